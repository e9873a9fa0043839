/*
 * Signs an instalment plan with the customer's second factor and shows the resulting figures. The
 * generic signing component drives the flow through `ajustes`: it calls `firmar` with the factor,
 * which is sent together with the plan and the card's data, and later `alResultado`. The card's
 * data lives in the screen's parameters and is blanked after a result or when the screen is
 * destroyed, whichever comes first.
 */
import { Component, OnDestroy, inject } from '@angular/core';
import { toCents } from '../../../core/money';
import { screenParams } from '../../../core/navigation/navigation.service';
import { PantallaFirmaComponent, AjustesFirma } from '../../../segundo-factor';
import { FIRMAS } from '../../firma/firmas';
import type { Calculo } from '../cabal.model';
import { firmarCon } from '../firmar';
import { CONSULTAS, TarjetaCabalResource } from '../tarjeta-cabal.resource';
import { PlanComponent } from './plan.component';

/**
 * `plan` can be null even after a success, so the instalment falls back to the calculated one here
 * and the total does so in `totalDe`.
 */
@Component({
  imports: [PantallaFirmaComponent, PlanComponent],
  template: `
    <app-pantalla-firma [titulo]="titulo" [ajustes]="ajustes" [entrega]="params.entrega">
      <ng-template #detalle let-resultado>
        @let plan = resultado.respuesta.cuotificacion;
        <cabal-plan [total]="totalDe(plan)" [cuotas]="params.pedido.cuotas" [cuota]="plan?.montoCuota ?? params.calculo.montoCuota" />
      </ng-template>
    </app-pantalla-firma>
  `,
})
export class CuotificacionSfCtrl implements OnDestroy {
  private readonly resource = inject(TarjetaCabalResource);
  readonly params = screenParams<'banca.tarjeta-cabal-cuotificacion-crear-sf'>();

  readonly titulo = FIRMAS.cuotificacion.titulo;
  /**
   * The shared settings are spread first, so the entries below win. `firmar` reads the parameters
   * only when it is called, so it must run before `borrarPlastico`.
   */
  readonly ajustes: AjustesFirma = {
    ...FIRMAS.cuotificacion.ajustes,
    consulta: CONSULTAS.planes,
    firmar: firmarCon(
      (factor) => this.resource.firmarCuotificacion({ ...factor, ...this.params.pedido, ...this.params.plastico }),
      'Su Cuotificación ha sido realizada exitosamente',
    ),
    alResultado: () => this.borrarPlastico(),
  };

  /** In this answer `montoTotal` does not include interest and VAT. If a figure is missing, use the total that the customer signed. */
  totalDe(plan?: Calculo): Calculo['montoTotal'] {
    // `??` also covers a null plan, which a default value for the parameter would not.
    const { montoTotal, intereses, ivaintereses } = plan ?? {};
    // Added in cents to avoid rounding errors: 900, "90.10" and 0 give 99010, which is 990.10.
    const total = toCents(montoTotal) + toCents(intereses) + toCents(ivaintereses);
    // One unreadable figure makes the whole sum NaN, so a partial total is never shown.
    return Number.isNaN(total) ? this.params.calculo.montoTotal : total / 100;
  }

  ngOnDestroy(): void {
    // Covers leaving the screen without a result. Wiping twice does no harm.
    this.borrarPlastico();
  }

  /** Wipes the card's security code: the navigation keeps a screen's parameters after it closes, to go back to it. */
  private borrarPlastico(): void {
    // Changes the object in place. Putting a new one in `params` would leave the code in the
    // object that the navigation still holds.
    Object.assign(this.params.plastico, { CVV2: '', vencimiento: '' });
  }
}
