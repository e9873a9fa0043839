import { Injectable, inject } from '@angular/core';
import { SETTINGS } from '../../../settings';
import { ENV } from '../../core/config/env';
import { Api, JSON_TYPE } from '../../core/http/api';
import { partOf } from '../../core/http/outcome';
import { MediaService } from '../../core/media/media.service';
import { PopupService } from '../../core/popup/popup.service';
import { UserService } from '../../core/user/user.service';
import type { TipoUsuario } from '../../core/user/user.model';

const departments: Record<TipoUsuario, number> = { persona: 3, empresa: 2 };

/** The help desk's chat, a page outside the application. */
@Injectable({ providedIn: 'root' })
export class MesaAyudaService {
  private readonly media = inject(MediaService);
  private readonly popups = inject(PopupService);
  private readonly users = inject(UserService);
  readonly findJsonHash = inject(Api).get<void, { jsonHash?: string }>('/privado/mesaayuda/findJsonHash', { headers: JSON_TYPE });

  /** A key identifies a logged-in customer to the chat. If there is no key, the chat doesn't open and an alert shows the reason. */
  async abrirChat(tipo: TipoUsuario): Promise<void> {
    const chat = `${ENV.urlChatMesaDeAyuda.urlChatMesaDeAyuda}index.php/chat/startchat/(leaveamessage)/true/(department)/${departments[tipo]}?URLReferer=`;
    const conClave = (clave: string) => `${chat}${SETTINGS.mobileSiteHost}&value_items_admin[bi]=${clave}`;
    const url = this.users.getUserToken() === null ? `${chat}url_bi` : partOf(this.findJsonHash(), 'jsonHash').then(conClave);
    await this.media.openWebsite(url).catch((fallo) => void this.popups.failure(fallo));
  }
}
