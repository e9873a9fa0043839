import { Component, Input, inject } from '@angular/core';
import { Platform } from '../../platform/platform';
import { logFailure } from '../core/log';
import { oneAtATime } from '../core/one-at-a-time';
import { IconComponent } from '../core/screen/icon.component';
import type { Cuenta } from '../core/user/user.model';
import { UserService } from '../core/user/user.service';
import { cuentaHablada } from '../shared/cuenta/cuenta-texto.component';
import { DatoComponent } from '../shared/dato/dato.component';
import { LeidoComponent } from '../shared/leido/leido.component';
import { ASUNTO, compartir } from './compartir';

/** What somebody needs to send money to the account. */
@Component({
  selector: 'datos-cuenta',
  imports: [DatoComponent, IconComponent, LeidoComponent],
  templateUrl: './views/datos-cuenta.html',
  host: { class: 'contenido' },
  styles: ':host { min-height: 0 }',
})
export class DatosCuentaComponent {
  readonly platform = inject(Platform);
  readonly user = inject(UserService).user;
  readonly cuentaHablada = cuentaHablada;

  @Input({ required: true }) cuenta!: Cuenta;
  @Input({ required: true }) alias!: string;

  get datos() {
    return compartir(this.cuenta, this.user, this.alias);
  }

  readonly compartir = oneAtATime(() =>
    this.platform.pages.share(this.datos.texto, ASUNTO).catch((failure) => logFailure('Sharing', failure)),
  );
}
