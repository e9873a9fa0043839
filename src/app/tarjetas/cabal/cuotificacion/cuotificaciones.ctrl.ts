/*
 * Shows the instalment plans of the chosen account and cancels one ahead of time. The class itself
 * keeps no list: it gives `Vigentes` the request for the plans, the question for the customer, the
 * request that cancels, and a text for each failure. What it adds for the screen is the count of
 * instalments already paid.
 */
import { Component, inject } from '@angular/core';
import { ScreenComponent } from '../../../core/screen/screen.component';
import { DatoComponent } from '../../../shared/dato/dato.component';
import type { CuotificacionVigente } from '../cabal.model';
import { PesosComponent } from '../pesos.component';
import { TarjetaCabalResource } from '../tarjeta-cabal.resource';
import { Vigentes } from '../vigentes';
import { VigentesComponent } from '../vigentes.component';
import { dosDigitos } from './cuotificacion';

/** The account's instalment plans. Each can be cancelled early. */
@Component({
  imports: [DatoComponent, PesosComponent, ScreenComponent, VigentesComponent],
  templateUrl: './views/cuotificaciones.html',
})
export class CuotificacionesCtrl {
  private readonly resource = inject(TarjetaCabalResource);

  readonly planes = new Vigentes<CuotificacionVigente>({
    pedir: this.resource.findCuotificaciones,
    falloAlPedir: 'Ocurrió un error al obtener las Cuotificaciones',
    pregunta: () => ({
      titulo: 'Cancelación Anticipada',
      texto:
        'Luego de confirmar la operación, en el primer proceso de facturación que ocurra de la fecha de solicitud, se incluirá en tu resumen la cuota del período más el capital de las cuotas restantes.',
    }),
    // The plan supplies its own `idTarjeta`, as the account data from `Vigentes` names no card.
    // The plan's `id` travels as `idCuotificacion`.
    eliminar: ({ id, cuotasRestantes, idTarjeta }, cuenta) =>
      this.resource.cancelarCuotificacion({ ...cuenta, idCuotificacion: id, cuotasRestantes, idTarjeta }),
    falloAlEliminar: 'No se pudo eliminar la Cuotificación.',
  });

  cuotasPagas({ cuotasOriginal, cuotasRestantes }: CuotificacionVigente): string {
    // With "12" original and "3" remaining instalments this gives "09". A missing or unreadable
    // count makes the difference NaN, which `dosDigitos` turns into an empty text.
    return dosDigitos(Number(cuotasOriginal) - Number(cuotasRestantes));
  }
}
