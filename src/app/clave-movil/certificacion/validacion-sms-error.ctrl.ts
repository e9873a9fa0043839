/*
 * Shows why the phone could not be certified, with the message passed by the SMS screen. The
 * button leaves the way out to `PrimerIngresoEnCurso`, which decides where the customer goes next.
 */
import { Component, inject } from '@angular/core';
import { screenParams } from '../../core/navigation/navigation.service';
import { ErrorScreenComponent } from '../../shared/error/error-screen.component';
import { PrimerIngresoEnCurso } from '../primer-ingreso-en-curso';

@Component({
  imports: [ErrorScreenComponent],
  template: `
    <app-error-screen titulo="Certificá tu celular" boton="Ir al Inicio" [mensaje]="mensaje" (volver)="primerIngreso.volver()" />
  `,
})
export class ValidacionSmsErrorCtrl {
  readonly primerIngreso = inject(PrimerIngresoEnCurso);
  readonly mensaje = screenParams<'banca.clave-movil.certificacion-cel-validacion-sms-error'>().mensaje;
}
