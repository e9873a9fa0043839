/*
 * Offers the current query as a CSV file, after showing in a sheet which filters apply to it.
 * Opening the sheet requests nothing. Both of its buttons call `exportar`, which asks for the
 * file, stores it and gives it to the viewer, and they differ only in whether it is shared.
 */
import { Component, Input, inject } from '@angular/core';
import { Platform } from '../../../platform/platform';
import { ModalComponent } from '../../core/modal/modal.component';
import { oneAtATime } from '../../core/one-at-a-time';
import { IconComponent } from '../../core/screen/icon.component';
import { DatoComponent } from '../../shared/dato/dato.component';
import { OF_DOCUMENT, DocumentViewer } from '../../shared/files/document-viewer';
import { FileService } from '../../shared/files/file.service';
import { Consulta, PlataformaComerciosResource } from '../plataforma-comercios.resource';
import { periodoDe, resumenDe } from './consulta';

/** The button and the sheet that download or share the list as a file. */
@Component({
  selector: 'app-descarga-acreditaciones',
  imports: [DatoComponent, IconComponent, ModalComponent],
  template: `
    <button type="button" class="boton-icono" aria-label="Descargar acreditaciones" aria-haspopup="dialog" (click)="abierta = true">
      <app-icon name="download" />
    </button>
    <app-modal titulo="Descargar CSV" [(abierto)]="abierta">
      <div class="contenido">
        <p>
          Se creará un CSV de consulta de acreditaciones de la plataforma comercios con los siguientes filtros aplicados para descargar en
          tu móvil o compartirlo.
        </p>
        @let filtros = resumenDe(consulta);
        <dl class="tarjeta datos">
          <div dato="Fechas" [valor]="periodoDe(consulta)"></div>
          <div dato="Cuentas" [valor]="filtros.cuenta ?? 'Todas las cuentas'"></div>
          <div dato="Procesadoras" [valor]="filtros.procesadora ?? 'Todas las procesadoras'"></div>
          <div dato="Tarjetas">Marca: {{ filtros.marca ?? 'Todas las marcas' }}</div>
          <div dato="Comercios" [valor]="filtros.comercio ? 'Número de comercio: ' + filtros.comercio : 'Todos los comercios'"></div>
        </dl>
        <div class="botones">
          @if (isNative) {
            <button type="button" class="boton secundario" (click)="exportar(true)">Compartir</button>
          }
          <button type="button" class="boton" (click)="exportar(false)">Descargar</button>
        </div>
      </div>
    </app-modal>
  `,
})
export class DescargaComponent {
  private readonly resource = inject(PlataformaComerciosResource);
  private readonly files = inject(FileService);
  private readonly viewer = inject(DocumentViewer);
  /**
   * Decides whether the sheet has a share button. Elsewhere only the download is offered.
   */
  readonly isNative = inject(Platform).isNative;
  /**
   * A template reaches only members of its class, so the imported functions are exposed as fields.
   */
  readonly periodoDe = periodoDe;
  readonly resumenDe = resumenDe;

  /**
   * The summary and the request both read this one value, so the file is asked for with the
   * filters that the sheet lists. A filter that is not set appears there as "all", for example
   * 'Todas las marcas'.
   */
  @Input({ required: true }) consulta!: Consulta;
  /**
   * Bound both ways: the button sets it to true, and the modal can write it back when it closes.
   */
  abierta = false;

  /**
   * One wrapped function serves both buttons, so sharing and downloading go through the same
   * `oneAtATime`.
   */
  readonly exportar = oneAtATime((share: boolean) => {
    // Not awaited: the viewer receives the promise, which covers both the request and the storing.
    // A failure of either therefore reaches the viewer as a rejection.
    const archivo = this.resource.postCsv(this.consulta).then((csv) => this.files.guardar('Detalle-acreditaciones.csv', csv));
    // `share` and `type` come after the spread, so they win over the same options in
    // `OF_DOCUMENT`.
    return this.viewer.show(archivo, { ...OF_DOCUMENT, share, type: 'text/csv' });
  });
}
