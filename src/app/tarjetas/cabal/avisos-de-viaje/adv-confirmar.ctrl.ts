/*
 * Last step of a travel notice, used both to confirm it and to show it once made, as the
 * `realizado` parameter decides. The notice itself comes from the object the earlier steps filled
 * in the shared service, so opening the screen without a destination leads back to the card list.
 * Confirming sends the notice for the current account and then moves on to the result.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, inject } from '@angular/core';
import { onBackButton } from '../../../core/navigation/back-button';
import { NavigationService, screenParams } from '../../../core/navigation/navigation.service';
import { oneAtATime } from '../../../core/one-at-a-time';
import { ScreenComponent } from '../../../core/screen/screen.component';
import { whileShown } from '../../../core/while-shown';
import { compactDay } from '../../../shared/calendar/dates';
import { ConfirmacionComponent } from '../../../shared/confirmacion/confirmacion.component';
import { DatoComponent } from '../../../shared/dato/dato.component';
import { DiaPipe } from '../../../shared/formats/fechas';
import { LeidoComponent } from '../../../shared/leido/leido.component';
import { ResultComponent } from '../../../shared/result/result.component';
import { panHablado } from '../plastico.component';
import { TarjetaCabalResource } from '../tarjeta-cabal.resource';
import { AvisoDeViaje, TarjetaCabalService } from '../tarjeta-cabal.service';

/** Shows the data of a travel notice, first to confirm it and then as its result. */
@Component({
  imports: [ConfirmacionComponent, DatoComponent, DiaPipe, LeidoComponent, NgTemplateOutlet, ResultComponent, ScreenComponent],
  templateUrl: './views/adv-confirmar.html',
  styles: 'p + p { margin-top: 8px }',
})
export class AdvConfirmarCtrl {
  private readonly cabal = inject(TarjetaCabalService);
  private readonly resource = inject(TarjetaCabalResource);
  private readonly whileShown = whileShown();
  readonly navigation = inject(NavigationService);

  readonly realizado = screenParams<'banca.adv-confirmar'>().realizado;
  /**
   * Keeps the object the service had when the screen was created; a later replacement there does
   * not alter what is shown here.
   */
  readonly adv = this.cabal.aviso;
  readonly productos: Record<string, string> = { TC: 'Crédito', TD: 'Débito' };
  readonly panHablado = panHablado;

  readonly irAMisAvisos = () => this.navigation.go('banca.aviso-de-viaje');

  constructor() {
    if (!this.adv.destino) this.navigation.go('banca.tarjetas-listado');
    // Once the notice is made, going back leads to the list of notices and not to the
    // confirmation, where it could be sent again.
    if (this.realizado) onBackButton(this.irAMisAvisos);
  }

  readonly confirmar = oneAtATime(async () => {
    // `Required` is only a promise to the compiler. The constructor checks the destination alone;
    // the cards and dates must come from the earlier steps.
    const { tarjetasSeleccionadas, destino, fechaDesde, fechaHasta } = this.adv as Required<AvisoDeViaje>;
    const idTarjetas = tarjetasSeleccionadas.map(({ idTarjeta }) => idTarjeta);
    // Days go as text such as "20261224", and the country as its id alone.
    const viaje = { idTarjetas, fechaDesde: compactDay(fechaDesde), fechaHasta: compactDay(fechaHasta), pais: destino.id };
    await this.whileShown(this.cabal.pedir((cuenta) => this.resource.avisoViaje({ ...cuenta, ...viaje })));
    // Reached only if the request succeeds. A rejection skips both lines, so the customer stays
    // here with the data intact.
    this.navigation.forgetWay();
    this.navigation.go('banca.adv-realizado');
  });

  readonly editar = () => this.navigation.go('banca.adv-destino');
}
