/*
 * Runs the signature step of a card operation with the shared signing component. The navigation
 * params name the operation and carry its `entrega`, and the table `FIRMAS` supplies the titles,
 * the buttons and the exits. Results come back through `alResultado`, which can take the back
 * arrow away.
 */
import { NgComponentOutlet } from '@angular/common';
import { Component, Type, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import type { StateName } from '../../core/navigation/states';
import { Entrega, PantallaFirmaComponent, AjustesFirma } from '../../segundo-factor';
import { ANTERIOR, FIRMAS, OperacionDeTarjeta } from './firmas';

export interface FirmaParams {
  operacion: OperacionDeTarjeta;
  entrega: Entrega;
  /** The component that shows the operation's data in the result. */
  detalle?: { component: Type<unknown>; inputs: Record<string, unknown> };
}

/** The signing screen of most card operations. Changes of limits, virtual cards and instalment plans use other screens. */
@Component({
  imports: [NgComponentOutlet, PantallaFirmaComponent],
  template: `
    <app-pantalla-firma
      [titulo]="firma.titulo"
      [tituloResultado]="firma.tituloResultado"
      [volver]="volver"
      [ajustes]="ajustes"
      [entrega]="params.entrega"
    >
      @if (params.detalle; as hecha) {
        <ng-template #detalle><ng-container *ngComponentOutlet="hecha.component; inputs: hecha.inputs" /></ng-template>
      }
    </app-pantalla-firma>
  `,
})
export class FirmaTarjetaCtrl {
  private readonly navigation = inject(NavigationService);
  readonly params: FirmaParams = screenParams<'banca.reposicion-tarjetas.sf'>();
  /**
   * Has to stay below `params`, because field initialisers run from top to bottom.
   */
  readonly firma = FIRMAS[this.params.operacion];

  /**
   * Not readonly, as a failed signature may clear it. `ANTERIOR` becomes a call to `back()`; a
   * state name or undefined passes through unchanged.
   */
  volver?: StateName | (() => void) = this.firma.volver === ANTERIOR ? () => this.navigation.back() : this.firma.volver;
  readonly ajustes: AjustesFirma = {
    ...this.firma.ajustes,
    // Comes after the spread, so it would replace an `alResultado` from the table. For example, a
    // failed 'final' step removes the arrow for `stopDebit`, but `habilitarCredito` has no such
    // flag and keeps it.
    alResultado: ({ paso, fallo }) => {
      if (this.firma.sinVolverTrasFallo && paso === 'final' && fallo) this.volver = undefined;
    },
  };
}
