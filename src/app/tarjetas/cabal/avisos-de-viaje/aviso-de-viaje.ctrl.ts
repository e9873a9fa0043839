/*
 * Shows the account's travel notices, with a row for each card, and lets the customer delete them.
 * The controller only supplies a `Vigentes` with the functions that fetch the rows, word the
 * question and delete. Opening the screen also discards any notice left half made in the shared
 * service.
 */
import { Component, inject } from '@angular/core';
import { asText } from '../../../core/popup/safe-html';
import { IconComponent } from '../../../core/screen/icon.component';
import { ScreenComponent } from '../../../core/screen/screen.component';
import { compactDay, formatDay } from '../../../shared/calendar/dates';
import { DiaPipe } from '../../../shared/formats/fechas';
import { LeidoComponent } from '../../../shared/leido/leido.component';
import { listaDe, itemsDe } from '../../../shared/list/listas';
import type { AvisoViajeCabal, PlasticoCabal } from '../cabal.model';
import { panHablado } from '../plastico.component';
import { TarjetaCabalResource } from '../tarjeta-cabal.resource';
import { TarjetaCabalService } from '../tarjeta-cabal.service';
import { Vigentes } from '../vigentes';
import { VigentesComponent } from '../vigentes.component';

/** The account's travel notices. A notice for several cards has a row for each card. */
@Component({
  imports: [DiaPipe, IconComponent, LeidoComponent, ScreenComponent, VigentesComponent],
  templateUrl: './views/aviso-de-viaje.html',
  styles: '.registro { align-items: center } .boton-icono { margin: -10px } .extremos > .suave { flex: none }',
})
export class AvisoDeViajeCtrl {
  private readonly resource = inject(TarjetaCabalResource);
  readonly panHablado = panHablado;

  readonly avisos = new Vigentes<AvisoViajeCabal & { tarjeta: PlasticoCabal }>({
    // A notice with two cards becomes two rows with the same dates and country but a different
    // `tarjeta`; one with an empty list of cards gives no row.
    pedir: async (cuenta) =>
      listaDe(await this.resource.findAvisosViaje(cuenta)).flatMap((aviso) =>
        itemsDe(aviso.pan_DTO).map((tarjeta) => ({ ...aviso, tarjeta })),
      ),
    // The country's name is optional, and without the fallback the question would read
    // "undefined".
    pregunta: ({ nombrePais, fechaDesde, fechaHasta }) => ({
      titulo: 'Eliminar',
      texto: asText(
        `¿Desea eliminar el Aviso de Viaje de ${nombrePais ?? ''} desde el ${formatDay(fechaDesde)} hasta el ${formatDay(fechaHasta)} ?`,
      ),
    }),
    // The card comes from the row and the account number from the second argument, so the request
    // names a single card even if the notice covers several.
    eliminar: ({ tarjeta: { idTarjeta, componente }, fechaDesde, fechaHasta, pais }, { nroCuenta }) =>
      this.resource.eliminarAvisoViaje({
        idTarjeta,
        nroCuenta,
        componente,
        fechaDesde: compactDay(fechaDesde),
        fechaHasta: compactDay(fechaHasta),
        pais,
      }),
    falloAlEliminar: 'No se pudo eliminar el Aviso de Viaje.',
  });

  constructor() {
    // Without this, the cards and destination of an earlier notice would pass the checks of the
    // next steps. A new object is assigned, so a screen that still holds the old one keeps its
    // data.
    inject(TarjetaCabalService).aviso = {};
  }
}
