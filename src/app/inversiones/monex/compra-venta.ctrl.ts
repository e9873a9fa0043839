/*
 * Takes an order to buy or sell dollars at the official quote and has the bank validate it.
 * `entrar` asks for access first, then loads the source accounts along with the limit, the special
 * quote and, for a purchase, the declaration. `datos` holds the form's values and travels to the
 * detail screen together with the validated result. Typed dollars and quotes are handled in cents,
 * and the special quote applies while the amount stays within its maximum.
 */
import { Component, ViewChild, inject } from '@angular/core';
import { logFailure } from '../../core/log';
import { formatAmount, readDecimal, toCents } from '../../core/money';
import { screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { ScreenComponent } from '../../core/screen/screen.component';
import { wait } from '../../core/wait';
import { SaldoService } from '../../shared/comprobaciones/saldo.service';
import { CuentaComponent } from '../../shared/cuenta/cuenta.component';
import { CuentaPropia, CuentasPropiasService } from '../../shared/cuenta/cuentas-propias.service';
import { FormatCurrencyPipe } from '../../shared/formats/importes';
import { FormsModule } from '../../shared/form/forms.module';
import { Listado } from '../../shared/list/listado';
import { listaDe, itemsDe } from '../../shared/list/listas';
import { MontoComponent } from '../../shared/monto/monto.component';
import { ContratoResource } from '../../shared/resources/contrato.resource';
import { Declaracion } from '../comun/declaracion';
import { DeclaracionComponent } from '../comun/declaracion.component';
import { EstimadoComponent } from '../comun/estimado.component';
import { PantallaInversion } from '../comun/pantalla-inversion';
import { CotizacionComponent } from './cotizacion.component';
import { CompraVentaParams, DatosCompraVenta, leerValidacion, operacionDe } from './datos-compra-venta';
import { MonedaExtranjeraResource } from './moneda-extranjera.resource';

const sobreElTope =
  'El monto ingresado supera el tope máximo otorgado para la cotización especial. ¿Desea realizar la operación con la cotización de referencia?';
const saldoInsuficiente = 'El saldo de la cuenta origen es inferior al monto de la operación.<br>Por favor, verifíquelo';

/** The form of a purchase or a sale of dollars at the official quote. */
@Component({
  imports: [
    CotizacionComponent,
    CuentaComponent,
    DeclaracionComponent,
    EstimadoComponent,
    FormatCurrencyPipe,
    FormsModule,
    MontoComponent,
    ScreenComponent,
  ],
  templateUrl: './views/compra-venta.html',
})
export class CompraVentaCtrl extends PantallaInversion {
  private readonly monex = inject(MonedaExtranjeraResource);
  private readonly contrato = inject(ContratoResource);
  private readonly propias = inject(CuentasPropiasService);
  private readonly saldos = inject(SaldoService);
  private readonly params: CompraVentaParams = screenParams<'banca.monex.compra-venta'>();
  /**
   * `static` makes the field available before the first change detection, so the getters below can
   * read it in the first render. It therefore can't sit inside a conditional block of the
   * template.
   */
  @ViewChild(MontoComponent, { static: true }) private readonly campoMonto!: MontoComponent;

  /**
   * With `data` in the parameters the form continues with that object and its earlier choices;
   * otherwise it starts empty.
   */
  readonly datos: DatosCompraVenta = this.params.data ?? {
    compro: this.params.compro,
    cotizacion: this.params.cotizacion,
    actividad: '',
    montoCompleto: null,
  };
  readonly operacion = operacionDe(this.datos);
  readonly declaracion = new Declaracion();
  readonly cuentasDestino = new Listado(itemsDe(this.user.cuentas));
  readonly cuentasOrigen = new Listado<CuentaPropia>();
  readonly sinCuentas =
    'NO TIENE VINCULADAS CUENTAS EN PESOS O EN LA MONEDA EXTRANJERA SELECCIONADA PARA OPERAR CON COMPRA-VENTA DE MONEDA EXTRANJERA';
  abriendo = true;
  limite?: string;
  /** The special quote for this customer, and the maximum amount in dollars for it. Both are in cents. */
  especial?: { cotizacion: number; tope: number };

  constructor() {
    super();
    void this.cuentasOrigen.cargar(() => this.entrar()).then(() => (this.abriendo = false));
  }

  /**
   * An account is a destination if its symbol differs from `simboloMonedaVenta`. `entrar` keeps
   * the opposite as sources, so one account can't be both.
   */
  readonly esDestino = ({ simboloMoneda }: CuentaPropia): boolean => simboloMoneda !== this.operacion.simboloMonedaVenta;

  get conEspecial(): boolean {
    // The maximum itself still qualifies: with a `tope` of 50000 cents, 500 dollars get the
    // special quote and 500,01 do not. An empty field does not qualify.
    return !!this.especial && !!this.campoMonto.entero && this.centavos <= this.especial.tope;
  }

  get calculoMontoEnPesos(): number {
    if (!this.centavos) return 0;
    const cotizacion = this.conEspecial ? this.especial!.cotizacion : toCents(this.datos.cotizacion.replace(/^\D+/, ''));
    // Cents times cents, divided by 100, gives cents again, which are rounded and turned into
    // pesos: 10,50 dollars at 1.250,00 are 1050 * 125000 / 100 = 1312500 cents, so 13125 pesos.
    return Math.round((this.centavos * cotizacion) / 100) / 100;
  }

  setCuentaOrigen(cuenta: CuentaPropia): void {
    // Choosing the same account again keeps the destination; another account clears it, so it has
    // to be chosen anew.
    if (cuenta.numero !== this.datos.cuentaOrigen?.numero) this.datos.cuentaDestino = undefined;
    this.datos.cuentaOrigen = cuenta;
  }

  readonly continuar = oneAtATime(async () => {
    const { compro, montoCompleto } = this.datos;
    // Asked in a purchase when there is a special quote but it does not cover the amount.
    // Declining ends here, before a request is sent.
    if (compro && this.especial && !this.conEspecial && !(await this.whileShown(this.popups.confirm(sobreElTope)))) return;
    // A sale takes the typed dollars from the account, so the balance can be checked before the
    // request. A purchase is paid in pesos, and that amount is taken from the bank's answer, so
    // its check has to follow the validation.
    if (!compro && !this.alcanza(montoCompleto!)) return;
    try {
      const respuesta = await this.whileShown(this.validar());
      const compraVenta = leerValidacion(compro, respuesta?.compraVenta);
      if (!compraVenta) return this.avisar(respuesta, 'Acceso denegado');
      if (compro && !this.alcanza(toCents(compraVenta.importePesos) / 100)) return;
      this.navigation.go('banca.monex.detalle-compra', { data: { ...this.datos, compraVenta } });
    } catch (fallo) {
      this.avisar(fallo, 'Acceso denegado');
    }
  });

  /** The typed dollars, in cents. Half-typed cents don't count yet. */
  private get centavos(): number {
    // While `montoCompleto` is null the whole part counts alone: '100' gives 10000. An empty field
    // gives 0.
    const { entero } = this.campoMonto;
    return entero ? toCents(this.datos.montoCompleto ?? Number(entero)) : 0;
  }

  private validar() {
    const { compro, montoCompleto, actividad, cuentaOrigen, cuentaDestino } = this.datos;
    // Worked out from the current amount, so an order above the special maximum goes as 'V' once
    // the customer has accepted the reference quote.
    const tipoCotizacion = this.conEspecial ? 'E' : 'V';
    const pedido = {
      monto: montoCompleto!,
      actividad,
      idCuentaOrigen: cuentaOrigen!.id,
      idCuentaDestino: cuentaDestino!.id,
      tipoCotizacion,
    } as const;
    return compro ? this.monex.validarCompra({ ...pedido, accesoACompra: true }) : this.monex.validarVenta(pedido);
  }

  /** Whether the source account has enough money. If not, an alert says so. */
  private alcanza(importe: number): boolean {
    const falta = this.saldos.saldoInsuficiente(this.datos.cuentaOrigen!.saldo, importe);
    if (falta) void this.popups.inform(saldoInsuficiente, 'Saldo Insuficiente');
    return !falta;
  }

  /** The other requests wait for `ingreso`, because the bank may refuse access. The limit, special quote and statement are optional. */
  private async entrar(): Promise<CuentaPropia[]> {
    await this.whileShown(this.monex.ingreso());
    // Both requests start at once, and each has its own `catch`: a failure is logged and does not
    // keep the form from opening.
    const adicionales = [this.cargarLimite(), this.cargarEspecial()].map((carga) =>
      carga.catch((fallo) => logFailure('Currency form', fallo)),
    );
    if (this.datos.compro) adicionales.push(this.declaracion.cargar('compra'));
    const cuentas = listaDe(await this.propias.getCuentas('monex'));
    // Wait for the extra sections, because they would move the fields when they appear. After one second open the form anyway.
    await Promise.race([Promise.all(adicionales), wait(1000)]);
    return cuentas.filter((cuenta) => !this.esDestino(cuenta));
  }

  private async cargarLimite(): Promise<void> {
    const { limites } = await this.whileShown(this.contrato.getLimite({ componente: 'monex' }));
    // If several limits match the currency, the last one is used.
    const propios = itemsDe(limites).filter(({ monedaSimbolo }) => monedaSimbolo === this.operacion.simboloMonedaVenta);
    this.limite = formatAmount(propios.at(-1)?.monto);
  }

  private async cargarEspecial(): Promise<void> {
    const otorgada = (await this.whileShown(this.monex[this.operacion.tasaEspecial]()))?.cotizacion;
    const [cotizacion, tope] = [toCents(readDecimal(otorgada?.cotEspecialPorUnidad)), toCents(otorgada?.importeCalificado)];
    // NaN fails both comparisons, so an unreadable quote or maximum leaves `especial` unset and
    // the reference quote applies. A maximum of 0 is accepted, but no amount above zero fits in
    // it.
    if (cotizacion > 0 && tope >= 0) this.especial = { cotizacion, tope };
  }
}
