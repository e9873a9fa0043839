import { Component, inject } from '@angular/core';
import { SETTINGS } from '../../settings';
import { ENV } from '../core/config/env';
import { MediaService } from '../core/media/media.service';
import { oneAtATime } from '../core/one-at-a-time';
import { IconComponent } from '../core/screen/icon.component';
import { ScreenComponent } from '../core/screen/screen.component';
import { UserService } from '../core/user/user.service';
import { collectorContext } from '../shared/collector/collector-context';
import { MesaAyudaService } from '../shared/mesa-de-ayuda/mesa-de-ayuda.service';

@Component({
  imports: [IconComponent, ScreenComponent],
  templateUrl: './views/ayuda.html',
  styles: 'footer { margin-top: auto; text-align: center }',
})
export class AyudaCtrl {
  private readonly mesaAyuda = inject(MesaAyudaService);
  readonly media = inject(MediaService);
  readonly tipo = inject(UserService).user.tipo;
  readonly version = ENV.version.version;
  readonly telefono = SETTINGS.phones.companyHelpDesk;
  readonly terminos = SETTINGS.termsPage;

  readonly abrirChat = oneAtATime(() => this.mesaAyuda.abrirChat(this.tipo));

  constructor() {
    void collectorContext('mesaAyuda');
  }
}
