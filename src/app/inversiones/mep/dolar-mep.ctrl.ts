/*
 * Takes an order to buy or sell dollars through a bond and has the bank validate it. The `compro`
 * parameter picks an entry of `lados`, which decides the requests, the accepted account currency
 * and the currency obtained. The constructor loads accounts and bond independently; the bond's
 * quote feeds both the estimate and the price sent. `validarOperacionDolarMep` sends the order
 * and, on success, fills `verificacion` with what the confirmation needs to create the operation.
 */
import { Component, inject } from '@angular/core';
import { CONST_CORE } from '../../core/config/const-core';
import { formatCents, toCents } from '../../core/money';
import { screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { IconComponent } from '../../core/screen/icon.component';
import { ScreenComponent } from '../../core/screen/screen.component';
import { CuentaComponent } from '../../shared/cuenta/cuenta.component';
import type { CuentaPropia } from '../../shared/cuenta/cuentas-propias.service';
import { DocumentoLegalComponent } from '../../shared/documento-legal/documento-legal.component';
import { FormsModule } from '../../shared/form/forms.module';
import { InformacionComponent } from '../../shared/informacion/informacion.component';
import { Listado } from '../../shared/list/listado';
import { leerLista, listaDe } from '../../shared/list/listas';
import { MontoComponent } from '../../shared/monto/monto.component';
import { tipoAdherente } from '../../shared/resources/ddjj.service';
import { TabsComponent } from '../../shared/tabs/tabs.component';
import { CuentaComitenteComponent } from '../comun/cuenta-comitente.component';
import { DocumentosService } from '../comun/documentos.service';
import { EstimadoComponent } from '../comun/estimado.component';
import { PantallaInversion } from '../comun/pantalla-inversion';
import type { CuentaComitente, EspecieMep, PedidoMep } from '../cuentas-comitentes.resource';
import { Moneda, OperacionMep, condiciones, lados, sinComisiones } from './operacion-mep';
import { VerificarDolarMepComponent } from './verificar-dolar-mep.component';

/** The form of a purchase or a sale of dollars through a bond. */
@Component({
  imports: [
    CuentaComitenteComponent,
    CuentaComponent,
    DocumentoLegalComponent,
    EstimadoComponent,
    FormsModule,
    IconComponent,
    InformacionComponent,
    MontoComponent,
    ScreenComponent,
    TabsComponent,
    VerificarDolarMepComponent,
  ],
  templateUrl: './views/dolar-mep.html',
  styles: 'details > p { padding: 0 var(--espacio) 12px; } [open] .puntos { display: none; }',
})
export class DolarMepCtrl extends PantallaInversion {
  readonly documentos = inject(DocumentosService);
  /**
   * Must stay above `lado` and `declaraciones`: fields are initialised in order, and those two
   * derive from it.
   */
  private readonly tipoAccion: PedidoMep['tipoAccion'] = screenParams<'banca.monex.dolar-mep'>().compro ? 'compra' : 'venta';

  readonly lado = lados[this.tipoAccion];
  readonly muestraCard = tipoAdherente(this.user) === 'empresa';
  readonly declaraciones = CONST_CORE.codTipoDocumento[this.lado.declaraciones];
  readonly textos = { condiciones, sinComisiones };
  readonly monedas: Moneda[] = ['Dólares', 'Pesos'];

  readonly cuentasVinculadas = new Listado<CuentaPropia>();
  readonly cuentasComitentes = new Listado<CuentaComitente>();
  mensajeCuentaBloqueada?: string;
  private especie?: EspecieMep;

  cuentaVinculada?: CuentaPropia;
  cuentaComitente?: string;
  /** The currency in which the amount is typed. */
  moneda: Moneda = 'Dólares';
  monto?: number | null;
  /** If set, the confirmation shows instead of the form. */
  verificacion?: OperacionMep;

  /**
   * Neither load waits for the other, so an amount can be typed before the quote arrives.
   */
  constructor() {
    super();
    void this.cuentasVinculadas.cargar(() => this.pedirCuentas());
    this.cargarEspecie().catch((fallo) => this.avisar(fallo));
  }

  get precio(): string {
    return formatCents(this.cotizacion);
  }

  /** The amount in the other currency, unrounded. */
  get estimado(): number {
    // The quote is in cents, hence the factor 100. At 1.250,00, which is 125000 cents, 100 dollars
    // give 100 * 125000 / 100 = 125000 pesos, and 125000 pesos give 125000 * 100 / 125000 = 100
    // dollars. No amount gives 0; an amount without a usable quote gives NaN, so it can't be
    // mistaken for a real estimate.
    const { monto, cotizacion } = this;
    if (!monto) return 0;
    if (!cotizacion) return NaN;
    return this.moneda === 'Dólares' ? (monto * cotizacion) / 100 : (monto * 100) / cotizacion;
  }

  setMoneda(moneda: Moneda): void {
    this.moneda = moneda;
    // `null` would not clear unreadable input: its value is already `null`, and the field reacts only to a change.
    this.monto = undefined;
  }

  readonly validarOperacionDolarMep = oneAtATime(async () => {
    const [cuentaVinculada, especie, monto] = [this.cuentaVinculada!, this.especie!, this.monto!];
    // Whether the typed amount is what the customer gets or what they give decides which quantity
    // carries it; the other is 0. In a purchase, 100 typed in dollars goes into `cantidadVN` and
    // 100 typed in pesos into `cantidadVETitulos`. In a sale it is the other way round.
    const escribeLoObtenido = this.moneda === this.lado.obtiene;
    // In the obtained currency whichever one was typed: 100 pesos for a purchase at 1.250,00
    // become 0.08 dollars.
    const obtenido = escribeLoObtenido ? monto : this.estimado;
    // The price goes without thousands dots, 1.250,00 as 1250,00. This object stays apart from
    // `cuerpo` because the confirmation sends it again, with a different set of account and bond
    // fields.
    const pedido: PedidoMep = {
      cuentaComitente: this.cuentaComitente!,
      precioVN: this.precio.replaceAll('.', ''),
      cantidadVETitulos: escribeLoObtenido ? 0 : monto,
      cantidadVN: escribeLoObtenido ? monto : 0,
      tipoAccion: this.tipoAccion,
    };
    const { cuentaComitente, ...importes } = pedido;
    const { tipo: tipoCuenta, sucursal: sucursalCuenta, numero: numeroCuenta } = cuentaVinculada;
    const cuerpo = {
      cuentaComitente,
      tipoCuenta,
      sucursalCuenta,
      numeroCuenta,
      codInternoEspecie: String(especie.codigoInterno),
      ...importes,
    };
    try {
      const respuesta = await this.whileShown(this.comitentes.validarOperacionDolarMepV2(cuerpo));
      // An answer without `resultado` is reported like a failure, and `verificacion` stays unset.
      if (respuesta?.resultado) this.verificacion = { pedido, cuentaVinculada, especie, obtenido, validacion: respuesta.resultado };
      else this.avisar(respuesta);
    } catch (fallo) {
      this.avisar(fallo);
    }
  });

  /** The bond's quote in cents; NaN until it is loaded. */
  private get cotizacion(): number {
    return toCents(this.especie?.cotizacion);
  }

  /** One answer contains both the bank accounts and the custody accounts. */
  private async pedirCuentas(): Promise<CuentaPropia[]> {
    const respuesta = await this.comitentes[this.lado.cuentas]();
    this.mensajeCuentaBloqueada = respuesta?.mensajeCuentaBloqueada;
    void this.cuentasComitentes.cargar(Promise.resolve(respuesta?.cuentasComitentes));
    // Keeps the accounts whose currency code fits the side, '1' for a purchase and '2' for a sale.
    // `String` lets a numeric code match too.
    return listaDe(respuesta?.cuentasVinculadas).filter(({ moneda }) => String(moneda) === this.lado.monedaCuenta);
  }

  private async cargarEspecie(): Promise<void> {
    // Takes the first bond of the answer and ignores the rest.
    [this.especie] = await this.whileShown(leerLista(this.comitentes[this.lado.especies]().then((respuesta) => respuesta?.especies)));
  }
}
