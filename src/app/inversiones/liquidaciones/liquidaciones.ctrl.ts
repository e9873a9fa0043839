/*
 * Collects the filters for a voucher search and opens the screen with the results. Accounts,
 * voucher kinds and operation kinds each have their own request, and the choices land in plain
 * fields. `consultar` turns those fields into one query, waits for the documents and navigates to
 * the detail screen with them and the account. A failure goes to `avisar` instead.
 */
import { Component } from '@angular/core';
import { oneAtATime } from '../../core/one-at-a-time';
import { ScreenComponent } from '../../core/screen/screen.component';
import { FormsModule } from '../../shared/form/forms.module';
import { Listado } from '../../shared/list/listado';
import { Lista, leerLista, listaDe } from '../../shared/list/listas';
import { DatepickeryearmonthComponent } from '../../shared/month-range/datepickeryearmonth.component';
import { primerDia, rangoInicial } from '../../shared/month-range/rango-meses';
import { Opcion, SelectorComponent } from '../../shared/selector/selector.component';
import { CuentaComitenteComponent } from '../comun/cuenta-comitente.component';
import { PantallaInversion } from '../comun/pantalla-inversion';
import type { CuentaComitente, TipoComprobante, TipoOperacion } from '../cuentas-comitentes.resource';

/** The kind of voucher that sums up every kind of operation. */
const RESUMEN = 3;
/** The kind of operation to send with that voucher. */
const OPERACION_RESUMEN = 7;

/** The options of a list. Entries without a name are left out. */
const conTitulo = <T>(tipos: Lista<T>, titulo: (tipo: T) => string | undefined): Opcion<T>[] =>
  listaDe(tipos)
    .map((value) => ({ value, title: titulo(value) ?? '' }))
    .filter(({ title }) => title);

/** Asks which settlement vouchers are wanted. */
@Component({
  imports: [CuentaComitenteComponent, DatepickeryearmonthComponent, FormsModule, ScreenComponent, SelectorComponent],
  templateUrl: './views/liquidaciones.html',
})
export class LiquidacionesCtrl extends PantallaInversion {
  readonly cuentas = new Listado(() => this.pedirCuentas()).pedirSiFalta();
  readonly tiposComprobantes = new Listado(async () => {
    const respuesta = await this.comitentes.getTiposComprobantes();
    return conTitulo(respuesta?.tiposComprobantes, ({ descripcion }) => descripcion);
  }).pedirSiFalta();
  readonly tiposOperaciones = new Listado(async () => {
    const respuesta = await this.comitentes.getTiposOperaciones();
    return conTitulo(respuesta?.tiposOperaciones, ({ tipoOperacion }) => tipoOperacion?.descripcion);
  }).pedirSiFalta();
  /**
   * Filled as a side effect of `pedirCuentas`, because the account answer carries this text next
   * to the accounts.
   */
  mensajeCuentaBloqueada?: string;

  cuentaComitente?: string;
  comprobante: TipoComprobante | null = null;
  operacion: TipoOperacion | null = null;
  readonly meses = rangoInicial();

  /**
   * `Number` makes an id of '3' and an id of 3 both count as the summary. With no voucher chosen
   * it yields NaN, which equals nothing, so the result is false.
   */
  get esResumen(): boolean {
    return Number(this.comprobante?.id) === RESUMEN;
  }

  /**
   * Expects an account and a voucher kind to be chosen, and an operation kind too unless the
   * voucher is the summary. In that case `operacion` is not read and may be null.
   */
  readonly consultar = oneAtATime(async () => {
    // Copied before the wait, so the account passed on is the one that was queried even if the
    // form changes meanwhile.
    const { cuentaComitente, comprobante, operacion, meses } = this;
    const consulta = {
      tipoOperacion: this.esResumen ? OPERACION_RESUMEN : operacion!.codigoOperacionBuzon,
      tipoComprobante: comprobante!.codigoComprobanteBuzon,
      cuentaComitente: cuentaComitente!,
      fechaDesde: primerDia(meses.desde),
      fechaHasta: primerDia(meses.hasta),
    };
    try {
      const pedido = this.comitentes.getComprobantes(consulta).then((respuesta) => respuesta?.documentos);
      const documentos = await this.whileShown(leerLista(pedido));
      this.navigation.go('banca.cuentaComitente.liquidacionesDetalle', { documentos, cuenta: cuentaComitente! });
    } catch (fallo) {
      this.avisar(fallo);
    }
  });

  private async pedirCuentas(): Promise<CuentaComitente[] | undefined> {
    const respuesta = await this.comitentes.getCuentasVinculadasFCIV2({});
    this.mensajeCuentaBloqueada = respuesta?.mensajeCuentaBloqueada;
    return respuesta?.cuentasComitentes;
  }
}
