/*
 * Prepares one operation for its row: the permission that its details need, whether its state
 * counts as under way or done, and the documents to show. The parent supplies `registro` and hears
 * through `abrir` that the customer wants the details, so the row does not load them itself.
 * Receipts go from the file service straight to the document viewer.
 */
import { Component, EventEmitter, Input, Output, inject } from '@angular/core';
import { Platform } from '../../platform/platform';
import { oneAtATime } from '../core/one-at-a-time';
import type { Pair } from '../core/permissions/permissions';
import { SecurityDirective } from '../core/permissions/security.directive';
import { IconComponent } from '../core/screen/icon.component';
import { EstadoComponent } from '../shared/estado/estado.component';
import { DocumentViewer } from '../shared/files/document-viewer';
import { FileService } from '../shared/files/file.service';
import { terminosVrq } from '../shared/files/terminos-vrq';
import { DiaPipe, HoraPipe } from '../shared/formats/fechas';
import { FormatCurrencyPipe } from '../shared/formats/importes';
import type { Registro } from './registro-operaciones.resource';

/** Payroll operations: operators need a separate permission to see the details. */
const HABERES = ['10', '11', '16'];

/** A row of the log, with the documents that it offers. */
@Component({
  selector: 'app-registro',
  imports: [DiaPipe, EstadoComponent, FormatCurrencyPipe, HoraPipe, IconComponent, SecurityDirective],
  templateUrl: './views/registro.html',
})
export class RegistroComponent {
  private readonly files = inject(FileService);
  private readonly documents = inject(DocumentViewer);
  readonly platform = inject(Platform);

  @Input({ required: true }) registro!: Registro;
  @Output() readonly abrir = new EventEmitter<void>();

  /**
   * The kind may be a number or text, so it is compared as text: 10 and '10' both need
   * 'verDetalleHaberes', while 5 needs 'verDetalle'.
   */
  get permiso(): Pair {
    return `modelosOrdenesFrecuentes/${HABERES.includes(String(this.registro.idTipoOperacion)) ? 'verDetalleHaberes' : 'verDetalle'}`;
  }

  /**
   * The whole description has to match: 'Aceptada Parcialmente' gives false.
   */
  get cursada(): boolean {
    return ['Aceptada', 'En procesamiento'].includes(this.registro.estadoDescripcion);
  }

  readonly descargarTyCVrq = oneAtATime(terminosVrq());

  /**
   * `registro` is read at the call, because the input is not yet set when this field is created.
   */
  readonly generarComprobante = oneAtATime((options: { share: boolean }) =>
    this.documents.show(this.files.getComprobante(this.registro.idOperacion, this.registro.idTipoOperacion), options),
  );
}
