import { Injectable, inject } from '@angular/core';
import { SETTINGS } from '../../../settings';
import { ENV } from '../../core/config/env';
import { Api } from '../../core/http/api';
import { refusal } from '../../core/http/outcome';

/** What the account openings share with other screens. */
@Injectable({ providedIn: 'root' })
export class OnBoardingService {
  private readonly getChatHash = inject(Api).get<void, { department: number; hashKey: string }>('/onbording/cuentacorriente/chat/hash');

  /** The help desk's chat for somebody who is opening an account. */
  async getURLMesaAyuda(): Promise<string> {
    const answer = await this.getChatHash();
    if (!answer?.hashKey) throw refusal(answer);
    const { department, hashKey } = answer;
    const chat = `${ENV.urlChatMesaDeAyuda.urlChatMesaDeAyuda}index.php/chat/startchat/(leaveamessage)/true`;
    return `${chat}/(department)/${department}?URLReferer=${SETTINGS.internetBankingHost}&value_items_admin[bi]=${hashKey}`;
  }
}
