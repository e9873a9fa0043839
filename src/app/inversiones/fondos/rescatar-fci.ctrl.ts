/*
 * Lets the customer rescue fund units by amount, by number of units or in total. The screen opens
 * empty or with a holding already chosen, and in both cases the holding is looked up by custody
 * account and fund code. That lookup is repeated when either of the two changes, and its result
 * supplies the units for a total rescue. The chosen mode and the typed number then become a
 * request that the bank validates, and the validation goes to the inherited `verificar` together
 * with the amount.
 */
import { Component } from '@angular/core';
import { logFailure } from '../../core/log';
import { readAmount, readDecimal } from '../../core/money';
import { screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { HtmlDirective } from '../../core/screen/html.directive';
import { ScreenComponent } from '../../core/screen/screen.component';
import { CuentaComponent } from '../../shared/cuenta/cuenta.component';
import { DatoComponent } from '../../shared/dato/dato.component';
import { FormsModule } from '../../shared/form/forms.module';
import { ImporteDirective } from '../../shared/monto/importe.directive';
import { InformacionComponent } from '../../shared/informacion/informacion.component';
import { latestOnly } from '../../shared/latest-only';
import { SelectorComponent } from '../../shared/selector/selector.component';
import { CuentaComitenteComponent } from '../comun/cuenta-comitente.component';
import { conDecimales } from '../comun/numeros';
import type { CotizacionTenencia, Fondo, Numero, TenenciaFondo } from '../cuentas-comitentes.resource';
import { FondoComunDeInversionCtrl } from './fondo-comun-de-inversion.ctrl';
import { PlainTextPipe } from './plain-text.pipe';
import { VerificarFondoComponent } from './verificar-fondo.component';

/** Both are set if the customer chose a holding to rescue. Both are missing if the form asks for fund and account. */
export interface RescateParams {
  tenencia?: TenenciaFondo;
  cuenta?: string;
}

/**
 * `monto` takes a sum of money, `cuotaparte` a number of units, and `total` takes no typed number
 * because the units come from the loaded holding.
 */
type Modo = 'monto' | 'cuotaparte' | 'total';

@Component({
  imports: [
    CuentaComitenteComponent,
    CuentaComponent,
    DatoComponent,
    FormsModule,
    HtmlDirective,
    ImporteDirective,
    InformacionComponent,
    PlainTextPipe,
    ScreenComponent,
    SelectorComponent,
    VerificarFondoComponent,
  ],
  templateUrl: './views/rescatar-fci.html',
  styles:
    '.opcion > [campo], .campo-caja > input { flex: 1; width: 0; height: auto; } small { padding-right: 14px; } :placeholder-shown + small { display: none; }',
})
export class RescatarFciCtrl extends FondoComunDeInversionCtrl {
  /**
   * Shared by all lookups of a holding, since the account or the fund can change while an earlier
   * one is still running.
   */
  private readonly ultimaCotizacion = latestOnly();
  readonly conDecimales = conDecimales;
  readonly readAmount = readAmount;
  /**
   * The modes that need a typed number. `total` is left out because `valor` reads it from the
   * holding.
   */
  readonly cajas = [
    { modo: 'monto', texto: 'Por monto' },
    { modo: 'cuotaparte', texto: 'Por cuotapartes' },
  ] as const;

  /**
   * True while fund and account come from a chosen holding; `partirDe` takes it back if the quote
   * is missing.
   */
  rescatarDesdeDetalle = false;
  /** The customer's holding of the chosen fund in the chosen custody account, after it has been loaded. */
  cotizacionTenencia?: CotizacionTenencia;
  cotizando = false;
  modo?: Modo;
  /** The number typed for the chosen `modo`. */
  escrito: number | null = null;

  constructor() {
    super('rescatar');
    void this.cargarCuentas();
    const { tenencia, cuenta }: RescateParams = screenParams<'banca.cuentaComitente.rescatar'>();
    if (tenencia && cuenta) void this.partirDe(tenencia, cuenta);
  }

  /** Error message if a total rescue is chosen, but the customer has no units or they aren't loaded. */
  get sinTotal(): string | false {
    if (this.modo !== 'total' || this.valor) return false;
    const sinTenencia = this.cotizacionTenencia ? 'No tiene cuotapartes de este fondo.' : 'No se conoce su tenencia de este fondo.';
    return `${sinTenencia} Puede rescatar por monto o por cuotapartes.`;
  }

  /**
   * The base method goes first, because the lookup takes its fund code from `fondo` by default.
   */
  override setTipoFondo(fondo: Fondo): void {
    super.setTipoFondo(fondo);
    void this.findCotizacionTenencia();
  }

  setCuentaComitente(numero?: string): void {
    this.cuentaComitente = numero;
    // A linked account belongs to one custody account's list, so the old choice can't outlive a
    // change of account. The holding is reset even when the number is missing, which is why the
    // early return comes after it.
    this.cuentaVinculada = undefined;
    void this.findCotizacionTenencia();
    if (!numero) return;
    void this.cuentasVinculadas.cargar(async () => {
      return (await this.comitentes.getCuentasVinculadasFCIByCuentaComitente({ cuentaComitente: numero }))?.cuentasVinculadas;
    });
    void this.cargarFondos();
  }

  clickInput(modo: Modo): void {
    // A number means something else in another mode: 500 typed as money must not become 500 units.
    // Choosing the same mode again keeps what was typed.
    if (modo !== this.modo) this.escrito = null;
    this.modo = modo;
  }

  readonly validarRescate = oneAtATime(() => {
    // The number travels in one of two fields. 1500 by amount gives an empty `importe` and
    // `rescatePorMonto` 1500; 20 units give `importe` 20 and an empty `rescatePorMonto`. The form
    // must be filled in before this runs, as nothing here checks for a missing number.
    const isRescatePorMonto = this.modo === 'monto';
    const rescatePorMonto = isRescatePorMonto ? this.escrito! : '';
    const pedido = { ...this.pedido, importe: isRescatePorMonto ? '' : this.valor!, rescatePorMonto, isRescatePorMonto };
    return this.verificar(rescatePorMonto, this.comitentes.validarRescateFCI(pedido));
  });

  /** The typed number or, for a total rescue, all units that the customer has. */
  private get valor(): Numero | undefined {
    const tenidas = this.cotizacionTenencia?.saldo?.cuotasPartes ?? 0;
    // The held units are returned as they were received, and parsed just to detect zero. Zero
    // units and a typed 0 both become undefined, so callers have a single "nothing to rescue"
    // case.
    if (this.modo === 'total') return readDecimal(tenidas) === 0 ? undefined : tenidas;
    return this.escrito || undefined;
  }

  /** Prepares the form for the chosen holding. If its quote can't be loaded, the form asks for fund and account. */
  private async partirDe({ fondo }: TenenciaFondo, cuenta: string): Promise<void> {
    this.rescatarDesdeDetalle = true;
    this.cuentaComitente = cuenta;
    await this.findCotizacionTenencia(fondo);
    // Assigned directly, since `setTipoFondo` would look up the same holding a second time.
    this.fondo = this.cotizacionTenencia?.cotizacion;
    if (this.fondo) return;
    this.rescatarDesdeDetalle = false;
    this.cuentaComitente = this.cotizacionTenencia = undefined;
  }

  private async findCotizacionTenencia(codigoEspecie = this.fondo?.codigo): Promise<void> {
    const { cuentaComitente } = this;
    // The old holding goes before the checks and the request, so a total rescue can't use the
    // units of the previous fund or account.
    this.cotizacionTenencia = undefined;
    this.ultimaCotizacion.drop();
    this.cotizando = false;
    if (!cuentaComitente || !codigoEspecie) return;
    this.cotizando = true;
    try {
      this.cotizacionTenencia = await this.ultimaCotizacion(this.comitentes.findCotizacionTenencia({ cuentaComitente, codigoEspecie }));
    } catch (fallo) {
      // A failure is just logged: the holding stays undefined, `sinTotal` explains that it isn't
      // known, and the other two modes still work.
      logFailure('Quote of a holding', fallo);
    }
    this.cotizando = false;
  }
}
