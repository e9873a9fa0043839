/*
 * Shows the settlement vouchers handed over as screen parameters and opens a chosen one. Nothing
 * is requested from this class until `getResumen` runs: it asks the file service for the voucher
 * by document `id` and account number, then passes what it gets to the viewer. `share` goes along
 * to the viewer on top of the `OF_STATEMENT` options.
 */
import { Component, inject } from '@angular/core';
import { Platform } from '../../../platform/platform';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { IconComponent } from '../../core/screen/icon.component';
import { ScreenComponent } from '../../core/screen/screen.component';
import { DatoComponent } from '../../shared/dato/dato.component';
import { OF_STATEMENT, DocumentViewer } from '../../shared/files/document-viewer';
import { FileService } from '../../shared/files/file.service';
import { DiaPipe } from '../../shared/formats/fechas';
import { TandasComponent } from '../../shared/list/tandas.component';
import type { Liquidacion } from '../cuentas-comitentes.resource';

/**
 * Both values are needed together: a document's `id` is not enough to request its voucher, since
 * the account number goes with it.
 */
export interface LiquidacionesParams {
  documentos: Liquidacion[];
  /** The custody account's number. */
  cuenta: string;
}

@Component({
  imports: [DatoComponent, DiaPipe, IconComponent, ScreenComponent, TandasComponent],
  templateUrl: './views/detalle-liquidaciones.html',
  styles: 'li { display: flex; align-items: center; padding: var(--espacio); } dl { flex: 1; }',
})
export class DetalleLiquidacionesCtrl {
  private readonly files = inject(FileService);
  private readonly viewer = inject(DocumentViewer);
  readonly navigation = inject(NavigationService);
  readonly platform = inject(Platform);
  readonly params: LiquidacionesParams = screenParams<'banca.cuentaComitente.liquidacionesDetalle'>();

  /** All vouchers are saved under the same file name, so only one is fetched at a time. */
  readonly getResumen = oneAtATime(({ id }: Liquidacion, share: boolean) =>
    this.viewer.show(this.files.getComprobanteLiquidacion(id, this.params.cuenta), { ...OF_STATEMENT, share }),
  );
}
