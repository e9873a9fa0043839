/*
 * Shows one settlement and lets the customer share its document. The data on display comes from
 * the parameters that the previous screen handed over. Of these, `pedido` also says which document
 * to get, and `dia` goes back unchanged to the day's screen on return.
 */
import { Component, inject } from '@angular/core';
import { toCents } from '../../core/money';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { IconComponent } from '../../core/screen/icon.component';
import { ScreenComponent } from '../../core/screen/screen.component';
import { DatoComponent } from '../../shared/dato/dato.component';
import { OF_STATEMENT, DocumentViewer } from '../../shared/files/document-viewer';
import { FileService } from '../../shared/files/file.service';
import { capitalizeDate } from '../../shared/formats/fechas';
import { textoDeCuenta } from './consulta';
import { ImportesComponent } from './importes.component';
import { MedioDePagoComponent } from './medio-de-pago.component';

@Component({
  imports: [DatoComponent, IconComponent, ImportesComponent, MedioDePagoComponent, ScreenComponent],
  templateUrl: './views/liquidacion.html',
})
export class LiquidacionCtrl {
  private readonly files = inject(FileService);
  private readonly viewer = inject(DocumentViewer);
  private readonly navigation = inject(NavigationService);
  private readonly params = screenParams<'banca.plataforma-comercios.liquidacionesDetalle'>();

  readonly liquidacion = this.params.liquidacion;
  /**
   * `||` also replaces an empty text, which `??` would let through.
   */
  readonly fecha = capitalizeDate(this.params.pedido.fecha) || 'Fecha no disponible';
  readonly cuenta = this.liquidacion.cuenta && textoDeCuenta(this.liquidacion.cuenta, 'N/A');
  /**
   * The order must be that of `nombres` in `ImportesComponent`: commissions, taxes, financial
   * cost. Without a gross amount above zero the list is empty, and that component then finds
   * undefined for each name and shows no deductions.
   */
  readonly deducciones =
    toCents(this.liquidacion.bruto?.monto) > 0
      ? [this.liquidacion.descuento, this.liquidacion.impuestos, this.liquidacion.costoFinanciero]
      : [];

  readonly volver = () => this.navigation.go('banca.plataforma-comercios.AcreditacionesDetalle', this.params.dia);
  /**
   * `share` comes after the spread, so it wins over a value of the same name in `OF_STATEMENT`.
   */
  readonly compartir = oneAtATime(() =>
    this.viewer.show(this.files.getAcreditaciones(this.params.pedido), { ...OF_STATEMENT, share: true }),
  );
}
