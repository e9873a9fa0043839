/*
 * Loads the holdings when the parent opens the statement, and offers the matching document to view
 * or share. The `abierta` input drives it all: opening starts `pedir`, which sets the date and
 * delivers the sections to the list. The set of unfolded titles is separate from the data, so it
 * outlives a new request.
 */
import { Component, EventEmitter, Input, Output, inject } from '@angular/core';
import { Platform } from '../../platform/platform';
import { CONST_CORE } from '../core/config/const-core';
import { ModalComponent } from '../core/modal/modal.component';
import { HtmlDirective } from '../core/screen/html.directive';
import { IconComponent } from '../core/screen/icon.component';
import { CuentasService } from '../shared/cuenta/cuentas.service';
import { DocumentViewer } from '../shared/files/document-viewer';
import { FileService } from '../shared/files/file.service';
import { Listado } from '../shared/list/listado';
import { ListadoComponent } from '../shared/list/listado.component';
import { Seccion, fechaInforme, secciones } from './tenencias-secciones';

/** The year-end holdings statement, with its PDF. It is requested each time that it opens. */
@Component({
  selector: 'cuentas-tenencias',
  imports: [HtmlDirective, IconComponent, ListadoComponent, ModalComponent],
  templateUrl: './views/tenencias.html',
})
export class TenenciasComponent {
  private readonly cuentas = inject(CuentasService);
  private readonly files = inject(FileService);
  private readonly viewer = inject(DocumentViewer);
  readonly platform = inject(Platform);
  readonly secciones = new Listado<Seccion>();
  /**
   * Holds the titles of the unfolded sections, which works because each section has a different
   * title.
   */
  readonly abiertas = new Set<string>();
  fecha = '';

  estaAbierta = false;
  @Output() readonly abiertaChange = new EventEmitter<boolean>();
  @Input() set abierta(open: boolean) {
    // Must compare with the old state before the next line replaces it. Only the change from
    // closed to open sends a request; setting true twice sends one.
    if (open && !this.estaAbierta) void this.secciones.actualizarOAvisar(this.pedir());
    this.estaAbierta = open;
  }

  /** The bank has no document if the customer only has mortgage loans. */
  get hasDocument(): boolean {
    // The first three sections are accounts, fixed terms and securities. This depends on the order
    // in `secciones`, so a new section placed before the loans would change the answer.
    return this.secciones.items.slice(0, 3).some(({ registros }) => registros.length);
  }

  toggle(titulo: string): void {
    // `delete` returns true if the title was there, which folds the section; otherwise it is added
    // and unfolds.
    if (!this.abiertas.delete(titulo)) this.abiertas.add(titulo);
  }

  getDocumento(share: boolean): Promise<void> {
    const fallo = `Ocurrió un error en la descarga del ${share ? 'comprobante' : 'documento'}`;
    const documento = this.files.getComprobante(-1, CONST_CORE.codigoOperacion.ESTADO_FINANCIERO);
    // The viewer gets the promise itself, not the finished file, together with the text for a
    // failure.
    return this.viewer.show(documento, { share, fallo });
  }

  private async pedir(): Promise<Seccion[]> {
    const tenencias = await this.cuentas.getTenenciasAnuales();
    // Set before the sections are returned, so the date is in place when the list receives them.
    this.fecha = fechaInforme(tenencias);
    return secciones(tenencias);
  }
}
