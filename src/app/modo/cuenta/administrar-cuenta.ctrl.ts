import { Component, inject } from '@angular/core';
import { ModoBilleteraService } from '../../core/modo/modo-billetera.service';
import { NavigationService } from '../../core/navigation/navigation.service';
import { IconComponent } from '../../core/screen/icon.component';
import { ScreenComponent } from '../../core/screen/screen.component';
import { UserService } from '../../core/user/user.service';
import { DatoComponent } from '../../shared/dato/dato.component';
import { given } from '../../shared/formats/given';
import { alResponder } from '../respuestas';

const enmascarar = given((celular) => {
  const nacional = celular.replace(/^\+?549/, '');
  return `(+549) ${nacional.slice(0, 2)}****${nacional.slice(6)}`;
});

/** Allows a line break before the "@" of a long e-mail address. */
const enDosLineas = given((correo) => correo.replace('@', '\u200b@'));

/** The phone and the e-mail address with which the wallet is registered. */
@Component({
  imports: [DatoComponent, IconComponent, ScreenComponent],
  templateUrl: './views/administrar-cuenta.html',
  styles: '.campo-caja > span { overflow-wrap: anywhere } app-icon { color: var(--tema) }',
})
export class AdministrarCuentaCtrl {
  readonly navigation = inject(NavigationService);
  readonly user = inject(UserService).user;
  readonly nombre = `${this.user.nombreOperador ?? ''} ${this.user.apellidoOperador ?? ''}`;
  readonly enmascarar = enmascarar;
  readonly enDosLineas = enDosLineas;

  constructor() {
    // Brings the phone and the e-mail into the user record.
    void alResponder({ alEntrar: true })(inject(ModoBilleteraService).tieneBilleteraMODOActiva(), () => undefined);
  }
}
