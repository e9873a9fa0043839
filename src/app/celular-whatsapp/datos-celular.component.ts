/*
 * Shows the person, phone and chosen options of a change as a read-only list, for the detail and
 * signature screens. A change to an existing contact has no persona, so its name is passed as
 * undefined.
 */
import { Component, Input } from '@angular/core';
import { DatoComponent } from '../shared/dato/dato.component';
import { Cambio, nombreCompleto } from './contacto';

@Component({
  selector: 'app-datos-celular',
  imports: [DatoComponent],
  template: `
    <dl class="datos">
      <div dato="Nombre y Apellido" [valor]="cambio.persona && nombreCompleto(cambio.persona)"></div>
      <div dato="Celular">{{ cambio.telefono.codigoArea }} {{ cambio.telefono.nroTelefono }}</div>
      <div dato="Relación" [valor]="cambio.telefono.relacion?.descripcion"></div>
      <div dato="Operatoria" [valor]="cambio.telefono.operatoria?.descripcion"></div>
    </dl>
  `,
})
export class DatosCelularComponent {
  /**
   * Templates see only members of the class, so the imported function is exposed as a field.
   */
  readonly nombreCompleto = nombreCompleto;
  @Input({ required: true }) cambio!: Cambio;
}
