/*
 * Shows the slips that a search found, and filters, pays, deletes or downloads them. The first
 * list arrives ready in the parameters; filtering and deleting repeat the search from the same
 * `consulta` through `pedirVolantes`. `filtro.vigente` has to describe the list on screen, because
 * `pagar` passes both on together.
 */
import { Component, inject } from '@angular/core';
import { keepFromAlert } from '../../core/connectivity/untold';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { PopupService } from '../../core/popup/popup.service';
import { IconComponent } from '../../core/screen/icon.component';
import { ScreenComponent } from '../../core/screen/screen.component';
import { whileShown } from '../../core/while-shown';
import { addDays, today } from '../../shared/calendar/dates';
import { RangoDias, RangoDiasComponent } from '../../shared/calendar/rango-dias.component';
import { DatoComponent } from '../../shared/dato/dato.component';
import { OF_DOCUMENT, DocumentViewer } from '../../shared/files/document-viewer';
import { FileService } from '../../shared/files/file.service';
import { Filtro } from '../../shared/filter/filtro';
import { FiltroComponent } from '../../shared/filter/filtro.component';
import { DiaPipe } from '../../shared/formats/fechas';
import { Listado } from '../../shared/list/listado';
import { ListadoComponent } from '../../shared/list/listado.component';
import { TandasComponent } from '../../shared/list/tandas.component';
import { importeDe } from '../datos';
import { VEPResource, Volante } from '../vep.resource';
import { Consulta, DIAS, documentoDe, pedirVolantes } from './consulta';

/**
 * `pagar` builds the same shape as `lista`, so the list can be opened again as the customer left
 * it.
 */
export interface ListaParams {
  consulta: Consulta;
  pagos: Volante[];
  /** The filter with which `pagos` was requested. */
  dias?: RangoDias;
}

/** The payment slips (VEP) that a search found. Pending ones can be paid or deleted, paid ones can be downloaded as PDF. */
@Component({
  imports: [DatoComponent, DiaPipe, FiltroComponent, IconComponent, ListadoComponent, RangoDiasComponent, ScreenComponent, TandasComponent],
  templateUrl: '../views/volantes.html',
  styles: 'details > .datos { padding: 0 var(--espacio) 12px }',
})
export class VolantesCtrl {
  private readonly resource = inject(VEPResource);
  private readonly files = inject(FileService);
  private readonly documents = inject(DocumentViewer);
  private readonly navigation = inject(NavigationService);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();
  private readonly params = screenParams<'banca.pagosVEP.VEP-GeneradoUsuario-PagosPendientes'>();

  readonly importeDe = importeDe;
  readonly consulta = this.params.consulta;
  readonly volantes = new Listado<Volante>();
  readonly filtro = new Filtro<RangoDias>(this.params.dias ?? {}, () => ({}));
  /**
   * The filter may reach as far as the default search for paid slips: on 10 March 2024, from 10
   * January to 9 May.
   */
  readonly minimo = addDays(today(), -DIAS);
  readonly maximo = addDays(today(), DIAS);

  constructor() {
    // The slips are already here, so opening the screen sends no request.
    void this.volantes.cargar(Promise.resolve(this.params.pagos));
  }

  /** Without `dias`, requests the default days again. */
  filtrar(dias?: RangoDias): void {
    // Without `dias`, `cuerpoDe` picks the range: from today to 60 days ahead for pending slips,
    // and from 60 days back for paid ones.
    void this.filtro.filtrar(this.volantes, () => pedirVolantes(this.resource, this.consulta, dias), dias ?? {});
  }

  readonly eliminar = oneAtATime(async ({ nroVep }: Volante) => {
    if (!(await this.whileShown(this.popups.confirm('¿Desea eliminar el VEP?', 'Eliminar VEP', ['Cancelar', 'Continuar'])))) return;
    // If the deletion fails, the error leaves the method here, so neither the success message nor
    // the removal follows.
    await this.whileShown(this.resource.eliminarVep({ nroVEP: String(nroVep) }));
    await this.whileShown(this.popups.inform('Se ha eliminado el Pago correctamente.', ''));
    // Requested without the filter, so once this list is in place the filter in force has to be
    // emptied too. If the request fails, the filter stays, since no unfiltered list has replaced
    // the rows on screen. The handler is the second argument of `then`, so it covers the failure
    // of `quitar`.
    const todos = pedirVolantes(this.resource, this.consulta);
    await this.volantes.quitar((volante) => volante.nroVep === nroVep, todos).then(() => (this.filtro.vigente = {}), keepFromAlert);
  });

  pagar(pago: Volante): void {
    this.navigation.go('banca.pagosVEP.pagoVEP', {
      pago,
      lista: { consulta: this.consulta, pagos: this.volantes.items, dias: this.filtro.vigente },
    });
  }

  readonly descargar = oneAtATime(async (volante: Volante) => {
    // The whole list goes along because, after a search by number, `documentoDe` takes the
    // originator's CUIT from the first slip.
    await this.documents.show(this.files.getDocumentoVEP(documentoDe(this.consulta, this.volantes.items, volante)), OF_DOCUMENT);
  });

  /**
   * After pending slips, `data` is left out, so the chosen contributor and the loaded ones aren't
   * handed back.
   */
  readonly volver = () => {
    const { pendientes, data, dataUser } = this.consulta;
    this.navigation.go('banca.pagosVEP.VEP-ConsultayPago', pendientes ? { dataUser } : { data, dataUser });
  };
}
