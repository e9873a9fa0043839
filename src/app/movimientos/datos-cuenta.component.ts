/*
 * Shows an account's data and shares it as text. The account and the alias come from the parent,
 * and the function `compartir` combines them with the current user.
 */
import { Component, Input, inject } from '@angular/core';
import { Platform } from '../../platform/platform';
import { IconComponent } from '../core/screen/icon.component';
import type { Cuenta } from '../core/user/user.model';
import { UserService } from '../core/user/user.service';
import { CompartirService } from '../shared/compartir.service';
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
  private readonly compartidor = inject(CompartirService);
  readonly platform = inject(Platform);
  readonly user = inject(UserService).user;
  /**
   * Templates reach only members of the class, so the imported function is repeated as a field.
   */
  readonly cuentaHablada = cuentaHablada;

  @Input({ required: true }) cuenta!: Cuenta;
  @Input({ required: true }) alias!: string;

  /**
   * Built on each read, so it follows a change of the inputs, which aren't set yet when the fields
   * are initialised.
   */
  get datos() {
    return compartir(this.cuenta, this.user, this.alias);
  }

  /**
   * Uses the plain text; `publicar` and `mail` are addresses for links.
   */
  compartir(): void {
    this.compartidor.compartir(this.datos.texto, ASUNTO);
  }
}
