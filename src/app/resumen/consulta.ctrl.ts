/*
 * Lists the statements for the account or card chosen on the previous screen and opens their PDFs.
 * The choice arrives as the screen parameter `data`, from which one query is made for the life of
 * the screen. That query serves the list and later supplies the account number and type for each
 * PDF. `volver` hands the same `data` back.
 */
import { Component, inject } from '@angular/core';
import { Platform } from '../../platform/platform';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { oneAtATime } from '../core/one-at-a-time';
import { IconComponent } from '../core/screen/icon.component';
import { ScreenComponent } from '../core/screen/screen.component';
import { instantOf } from '../shared/calendar/dates';
import { collectorContext } from '../shared/collector/collector-context';
import { DatoComponent } from '../shared/dato/dato.component';
import { OF_STATEMENT, DocumentViewer } from '../shared/files/document-viewer';
import { FileService } from '../shared/files/file.service';
import { DiaPipe } from '../shared/formats/fechas';
import { FormatCurrencyPipe } from '../shared/formats/importes';
import { Listado } from '../shared/list/listado';
import { ListadoComponent } from '../shared/list/listado.component';
import { TandasComponent } from '../shared/list/tandas.component';
import { consultaDe } from './filtro-resumen';
import { Resumen, ResumenResource } from './resumen.resource';

/**
 * A statement without a usable date counts as 0 and so goes behind the dated ones. Without this
 * fallback a NaN could reach the sort. Two such statements compare as equal and stay in the bank's
 * order.
 */
const hasta = ({ fechaContenidoHasta }: Resumen) => instantOf(fechaContenidoHasta) || 0;

/** The statements of an account or a card, each with its PDF. */
@Component({
  imports: [DatoComponent, DiaPipe, FormatCurrencyPipe, IconComponent, ListadoComponent, ScreenComponent, TandasComponent],
  templateUrl: './views/consulta.html',
  styleUrl: './views/consulta.css',
})
export class ConsultaCtrl {
  private readonly resource = inject(ResumenResource);
  private readonly files = inject(FileService);
  private readonly viewer = inject(DocumentViewer);
  readonly navigation = inject(NavigationService);
  readonly platform = inject(Platform);

  readonly data = screenParams<'banca.resumen.consulta'>().data;
  /**
   * Fields are initialised from top to bottom, so this one has to stay below `data`.
   */
  private readonly consulta = consultaDe(this.data);
  readonly resumenes = new Listado<Resumen>();
  cuentaProducto?: string;

  constructor() {
    void collectorContext('consultaResumenElectronico');
    void this.resumenes.cargar(() => this.pedir());
  }

  readonly volver = () => this.navigation.go('banca.resumen.inicio', { data: this.data });

  /**
   * The default '1' applies when the query has no account number, as `consultaDe` leaves it for a
   * card.
   */
  readonly getDocumento = oneAtATime(({ encode }: Resumen, share: boolean) => {
    // The bank requires an account number for a card too.
    const { numeroCuenta = '1', codTipo } = this.consulta;
    return this.viewer.show(this.files.getResumenElectronico(encode, numeroCuenta, codTipo), { share, ...OF_STATEMENT });
  });

  private async pedir(): Promise<Resumen[]> {
    // An empty answer or one without `documentos` gives an empty list, not a failure.
    const documentos = (await this.resource.getResumenes(this.consulta))?.documentos ?? [];
    // Taken before the sorting, so from the first statement in the bank's order; undefined if
    // there is none.
    this.cuentaProducto = documentos[0]?.cuentaProducto;
    // Latest end date first.
    return documentos.sort((a, b) => hasta(b) - hasta(a));
  }
}
