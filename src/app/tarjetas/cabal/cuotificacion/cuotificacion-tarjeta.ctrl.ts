/*
 * Lets the customer pick the credit card for a new instalment plan and opens the amount screen
 * with it. The cards are part of the account's conditions, which `pedirTarjetas` requests once and
 * stores in `TarjetaCabalService`. The amount screen reads its limits from that same place, so
 * this screen has to come first.
 */
import { Component, inject } from '@angular/core';
import { NavigationService } from '../../../core/navigation/navigation.service';
import { ScreenComponent } from '../../../core/screen/screen.component';
import { whileShown } from '../../../core/while-shown';
import { InformacionComponent } from '../../../shared/informacion/informacion.component';
import { Listado } from '../../../shared/list/listado';
import { PlasticoCabal, deCredito } from '../cabal.model';
import { ElegirPlasticoComponent } from '../elegir-plastico.component';
import { TarjetaCabalResource } from '../tarjeta-cabal.resource';
import { TarjetaCabalService } from '../tarjeta-cabal.service';

/** Asks which card the plan is billed on. The cards come with the account's conditions, which are kept until the Cabal menu opens again. */
@Component({
  imports: [ElegirPlasticoComponent, InformacionComponent, ScreenComponent],
  template: `
    <app-screen titulo="Cuotificación" volver="banca.tarjeta-cabal-cuotificacion">
      <app-informacion>La cuotificación se verá reflejada en el resumen de la tarjeta seleccionada.</app-informacion>
      <h2 class="subtitulo">Seleccione una Tarjeta de Crédito</h2>
      <elegir-plastico
        [de]="tarjetas"
        (elegir)="navigation.go('banca.tarjeta-cabal-cuotificacion-validar', { tarjetaSeleccionada: $event })"
      />
    </app-screen>
  `,
})
export class CuotificacionTarjetaCtrl {
  private readonly cabal = inject(TarjetaCabalService);
  private readonly resource = inject(TarjetaCabalResource);
  /**
   * Must be declared before `tarjetas`, whose loader uses it and may start while the fields are
   * still being set.
   */
  private readonly whileShown = whileShown();
  readonly navigation = inject(NavigationService);
  readonly tarjetas = new Listado(() => this.pedirTarjetas()).pedirSiFalta();

  private async pedirTarjetas(): Promise<PlasticoCabal[]> {
    const { cabal } = this;
    // The right side runs only if nothing is stored, so coming back here sends no second request.
    // A failure or an answer without conditions stores nothing, and the next visit asks again. The
    // method is passed without its object, so it must not depend on how it is called.
    cabal.condicionesCuotificacion ??= (await this.whileShown(cabal.pedir(this.resource.findInformacionDeCuenta)))?.cuotificacion;
    // Reads the stored conditions, not the answer, so a first visit and a return give the same
    // list.
    return deCredito(cabal.condicionesCuotificacion?.pan_DTO);
  }
}
