import { Component, EventEmitter, Input, Output, inject } from '@angular/core';
import { Platform } from '../../platform/platform';
import { CONST_CORE } from '../core/config/const-core';
import { ModalComponent } from '../core/modal/modal.component';
import { PopupService } from '../core/popup/popup.service';
import { HtmlDirective } from '../core/screen/html.directive';
import { IconComponent } from '../core/screen/icon.component';
import { whileShown } from '../core/while-shown';
import { CuentasService, TenenciasAnuales } from '../shared/cuenta/cuentas.service';
import { DocumentViewer } from '../shared/files/document-viewer';
import { FileService } from '../shared/files/file.service';
import { fechaInforme, secciones } from './tenencias-secciones';

const aceptar = [{ text: 'Aceptar', type: 'button-energized' }];

/** The year-end holdings statement, with its PDF; asked for each time that it opens. */
@Component({
  selector: 'cuentas-tenencias',
  imports: [HtmlDirective, IconComponent, ModalComponent],
  templateUrl: './views/tenencias.html',
})
export class TenenciasComponent {
  private readonly cuentas = inject(CuentasService);
  private readonly popups = inject(PopupService);
  private readonly files = inject(FileService);
  private readonly viewer = inject(DocumentViewer);
  private readonly whileShown = whileShown();
  readonly platform = inject(Platform);
  tenencias?: TenenciasAnuales;
  secciones = secciones();
  abiertas = new Set<string>();

  isOpen = false;
  @Output() readonly openChange = new EventEmitter<boolean>();
  @Input() set open(open: boolean) {
    if (open && !this.isOpen) void this.load();
    this.isOpen = open;
  }

  get fecha(): string {
    return fechaInforme(this.tenencias);
  }

  /** Mortgage loans alone make no document. */
  get hasDocument(): boolean {
    return this.secciones.slice(0, 3).some(({ registros }) => registros.length);
  }

  toggle(titulo: string): void {
    if (!this.tenencias) void this.popups.getAlert('No hay items para mostrar. ', 'Problema con items', aceptar);
    else if (!this.abiertas.delete(titulo)) this.abiertas.add(titulo);
  }

  getDocumento(share: boolean): Promise<void> {
    const fallo = `Ocurrió un error en la descarga del ${share ? 'comprobante' : 'documento'}`;
    const documento = this.files.getComprobante(-1, CONST_CORE.codigoOperacion.ESTADO_FINANCIERO);
    return this.viewer.show(documento, { share, fallo, button: 'button-energized' });
  }

  private async load(): Promise<void> {
    try {
      this.tenencias = await this.whileShown(this.cuentas.getTenenciasAnuales());
      this.secciones = secciones(this.tenencias);
    } catch {
      void this.popups.getAlert('Ocurrió un error en la obtención de los saldos y tenencias.', 'Error', aceptar);
    }
  }
}
