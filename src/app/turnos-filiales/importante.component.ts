import { Component } from '@angular/core';
import { InformacionComponent } from '../shared/informacion/informacion.component';

/** What the customer has to do on the day of the appointment. The content of this tag is an additional paragraph. */
@Component({
  selector: 'turnos-importante',
  imports: [InformacionComponent],
  template: `
    <app-informacion>
      <div class="parrafos">
        <p>
          <strong>Importante:</strong> Al llegar a la filial diríjase al turnero e ingrese su documento (DNI, CUIT, CUIL). De esa forma
          sabremos que ya se presentó para ser atendido.
        </p>
        <ng-content />
        <p>Los turnos solicitados a través de Orvalenta Móvil contarán con 10 minutos de tolerancia para su atención.</p>
        <p>Ejemplo: Si solicitó un turno de 10:30 - 11:00 hs. , usted será atendido si se anuncia en la filial de 10:20 hs. a 11:10 hs.</p>
      </div>
    </app-informacion>
  `,
  styles: '.parrafos { display: grid; gap: 8px }',
})
export class ImportanteComponent {}
