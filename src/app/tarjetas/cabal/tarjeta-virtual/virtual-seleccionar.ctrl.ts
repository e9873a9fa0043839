/*
 * Loads the account's cards, keeps those that `deCredito` lets through and offers them for
 * selection. Choosing one goes straight to the form for the limit, with that card as its
 * parameter. The screen stores no selection of its own.
 */
import { Component, inject } from '@angular/core';
import { NavigationService } from '../../../core/navigation/navigation.service';
import { ScreenComponent } from '../../../core/screen/screen.component';
import { LeidoComponent } from '../../../shared/leido/leido.component';
import { Listado } from '../../../shared/list/listado';
import { deCredito } from '../cabal.model';
import { ElegirPlasticoComponent } from '../elegir-plastico.component';
import { TarjetaCabalResource } from '../tarjeta-cabal.resource';
import { TarjetaCabalService } from '../tarjeta-cabal.service';

/** Asks which physical card the virtual card belongs to. */
@Component({
  imports: [ElegirPlasticoComponent, LeidoComponent, ScreenComponent],
  template: `
    <app-screen titulo="Tarjeta Virtual" volver="banca.tarjeta-cabal-tvirtual">
      <h2 class="subtitulo" leido="A continuación seleccione una de sus tarjetas de crédito">Seleccione una Tarjeta.</h2>
      <elegir-plastico
        titular="El nombre del titular de la tarjeta es"
        [de]="tarjetas"
        (elegir)="navigation.go('banca.tarjeta-cabal-tvirtual-crear', { tarjetaSeleccionada: $event })"
      />
    </app-screen>
  `,
})
export class VirtualSeleccionarCtrl {
  private readonly cabal = inject(TarjetaCabalService);
  private readonly resource = inject(TarjetaCabalResource);
  readonly navigation = inject(NavigationService);
  /**
   * `findTarjetasPorCuenta` is handed over as a bare function, so it must work without the
   * resource as its `this`. The filter runs inside the loader, so the list only receives the
   * filtered cards.
   */
  readonly tarjetas = new Listado(() => this.cabal.pedir(this.resource.findTarjetasPorCuenta).then(deCredito)).pedirSiFalta();
}
