import { Component } from '@angular/core';
import { CONST_CORE } from '../../core/config/const-core';
import { reasonOrGeneric } from '../../core/http/outcome';
import { oneAtATime } from '../../core/one-at-a-time';
import { plainText } from '../../core/popup/safe-html';
import { ScreenComponent } from '../../core/screen/screen.component';
import { rows } from '../../shared/list/rows';
import { DatepickeryearmonthComponent } from '../../shared/month-range/datepickeryearmonth.component';
import { primerDia, rangoInicial } from '../../shared/month-range/rango-meses';
import { Opcion, SelectorComponent } from '../../shared/selector/selector.component';
import { CuentaComitenteComponent } from '../comun/cuenta-comitente.component';
import { PantallaInversion } from '../comun/pantalla-inversion';
import type { CuentasVinculadas, TipoComprobante, TipoOperacion } from '../cuentas-comitentes.resource';

/** The kind of voucher that sums up every kind of operation. */
const RESUMEN = 3;

/** Asks which settlement vouchers are wanted. */
@Component({
  selector: 'liquidaciones-view',
  imports: [CuentaComitenteComponent, DatepickeryearmonthComponent, ScreenComponent, SelectorComponent],
  templateUrl: './views/liquidaciones.html',
})
export class LiquidacionesCtrl extends PantallaInversion {
  cuentas?: CuentasVinculadas;
  tiposComprobantes: Opcion<TipoComprobante>[] = [];
  tiposOperaciones: Opcion<TipoOperacion>[] = [];
  errorCuentasPropias = '';
  errorMsg = '';

  cuentaComitente?: string;
  comprobante: TipoComprobante | null = null;
  operacion: TipoOperacion | null = null;
  readonly meses = rangoInicial();

  constructor() {
    super();
    this.cargarCuentas().catch((fallo) => (this.errorCuentasPropias = plainText(reasonOrGeneric(fallo))));
    Promise.all([this.cargarComprobantes(), this.cargarOperaciones()]).catch(
      (fallo) => (this.errorMsg = plainText(reasonOrGeneric(fallo))),
    );
  }

  get esResumen(): boolean {
    return Number(this.comprobante?.id) === RESUMEN;
  }

  get completo(): boolean {
    return !!(this.comprobante && (this.operacion || this.esResumen) && this.meses.monthYear && this.meses.monthYearHasta);
  }

  readonly consultar = oneAtATime(async () => {
    const { cuentaComitente, comprobante, operacion, meses } = this;
    if (!cuentaComitente) return;
    const consulta = {
      tipoOperacion: operacion?.codigoOperacionBuzon ?? CONST_CORE.conTipoOperacionResumen.CODIGO_TIPO_OPERACION_RESUMEN,
      tipoComprobante: comprobante!.codigoComprobanteBuzon,
      cuentaComitente,
      fechaDesde: primerDia(meses.year, meses.mes),
      fechaHasta: primerDia(meses.yearHasta, meses.mesHasta),
    };
    try {
      const respuesta = await this.whileShown(this.comitentes.getComprobantes(consulta));
      this.navigation.go('banca.cuentaComitente.liquidacionesDetalle', {
        documentos: rows(respuesta?.documentos),
        cuenta: cuentaComitente,
      });
    } catch (fallo) {
      this.avisar(fallo);
    }
  });

  private async cargarCuentas(): Promise<void> {
    this.cuentas = await this.whileShown(this.comitentes.getCuentasVinculadasFCIV2({}));
  }

  private async cargarComprobantes(): Promise<void> {
    const { tiposComprobantes } = await this.whileShown(this.comitentes.getTiposComprobantes());
    this.tiposComprobantes = rows(tiposComprobantes).map((value) => ({ value, title: value.descripcion }));
  }

  private async cargarOperaciones(): Promise<void> {
    const { tiposOperaciones } = await this.whileShown(this.comitentes.getTiposOperaciones());
    this.tiposOperaciones = rows(tiposOperaciones).map((value) => ({ value, title: value.tipoOperacion?.descripcion ?? '' }));
  }
}
