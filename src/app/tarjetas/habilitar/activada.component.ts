/*
 * Tells the customer that the card now works for purchases. Debit cards get two more paragraphs,
 * on creating a PIN for cash machines and on the phone number to call.
 */
import { Component, Input } from '@angular/core';
import { SETTINGS } from '../../../settings';

/** The result's text for a card that was enabled. */
@Component({
  selector: 'tarjeta-activada',
  host: { class: 'formulario centrado' },
  template: `
    <h2 class="subtitulo">¡Tarjeta Activada!</h2>
    <p>Ya podés utilizar tu tarjeta para realizar compras.</p>
    @if (tipo === 'debito') {
      <p>Ahora, genera tu clave para cajeros en el menú violeta en <b>Claves para Cajeros/Generar nueva clave numérica (PIN).</b></p>
      <p>Sino, podes comunicarte al {{ telefono }}, opción 0 y luego opción 2.</p>
    }
  `,
})
export class ActivadaComponent {
  /**
   * `NgComponentOutlet` sets this by name, so it must match the key in the `inputs` object that
   * the confirmation screen builds.
   */
  @Input({ required: true }) tipo!: 'debito' | 'credito';
  readonly telefono = SETTINGS.callCentrePhone;
}
