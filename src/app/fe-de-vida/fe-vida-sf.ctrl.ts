/*
 * Signs the proof of life on the shared second-factor screen, using the `entrega` that the
 * statement screen passed on. This class adds the success text, the way out, and a callback that
 * acts on each result.
 */
import { Component, inject } from '@angular/core';
import { screenParams } from '../core/navigation/navigation.service';
import { UserService } from '../core/user/user.service';
import { PantallaFirmaComponent, AjustesFirma, irAlInicio } from '../segundo-factor';

@Component({
  imports: [PantallaFirmaComponent],
  template: `
    <app-pantalla-firma
      titulo="Consulta Pagos ANSES y Fe de Vida"
      [volver]="mostrarVolverAtras ? 'banca.fe-de-vida.ddjj' : undefined"
      [ajustes]="ajustes"
      [entrega]="entrega"
    >
      <ng-template #detalle>
        <p class="centrado">
          La declaración de Fe de Vida fue relizada con éxito. Recordá que debés realizarla todos los meses antes de tu fecha de cobro.
        </p>
      </ng-template>
    </app-pantalla-firma>
  `,
})
export class FeVidaSFCtrl {
  private readonly users = inject(UserService);

  readonly entrega = screenParams<'banca.fe-de-vida.sf'>().entrega;
  mostrarVolverAtras = true;

  readonly ajustes: AjustesFirma = {
    boton: 'Continuar',
    salidas: [irAlInicio],
    alResultado: ({ paso, error }) => {
      // If creating the operation fails, the customer can still go back and sign again. An error
      // at a later step removes the way back, and nothing here restores it.
      if (error && paso !== 'creacion') this.mostrarVolverAtras = false;
      // Without this date, the home screen no longer reminds the customer.
      if (!error && paso === 'final') this.users.user.fechaPagoANSES = null;
    },
  };
}
