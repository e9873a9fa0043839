/*
 * Completes a `Pago` in place: the form writes the account, the amount and the reference into the
 * object received as a parameter, and `continuar` passes that object to the confirmation screen.
 * Building the screen starts two independent requests, one for the accounts and one for a person's
 * limits. Either may finish first, so the limit is worked out both when an account is chosen and
 * when the limits arrive.
 */
import { Component, inject } from '@angular/core';
import { toCents } from '../../core/money';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { ScreenComponent } from '../../core/screen/screen.component';
import { UserService } from '../../core/user/user.service';
import { whileShown } from '../../core/while-shown';
import { SaldoService } from '../../shared/comprobaciones/saldo.service';
import { collectorContext } from '../../shared/collector/collector-context';
import { CuentaComponent } from '../../shared/cuenta/cuenta.component';
import { CuentaPropia, CuentasPropiasService } from '../../shared/cuenta/cuentas-propias.service';
import { DatoComponent } from '../../shared/dato/dato.component';
import { DiaPipe } from '../../shared/formats/fechas';
import { FormatCorrencyPipe } from '../../shared/formats/importes';
import { FormsModule } from '../../shared/form/forms.module';
import { Listado } from '../../shared/list/listado';
import { Limite, MontoComponent } from '../../shared/monto/monto.component';
import { ContratoResource, Limites } from '../../shared/resources/contrato.resource';
import { Factura, PagoServiciosResource } from '../pago-servicios.resource';
import { ConceptoComponent } from './concepto.component';
import { Pago, esEditable, identificadorDe, importeDe, limiteDePago, nuevoPago } from './pago';

export interface PagarParams {
  data: Pago;
  /** The list from which the bill was chosen. Going back shows it without a new request. */
  agenda?: Factura[];
}

const componente = 'pagoServicios';
const proximos = 'banca.pagoservicios.listados.proximos';

/** The form of a bill: the account, and the amount and a reference where the bill asks for them. */
@Component({
  imports: [ConceptoComponent, CuentaComponent, DatoComponent, DiaPipe, FormatCorrencyPipe, FormsModule, MontoComponent, ScreenComponent],
  templateUrl: '../views/pagar.html',
})
export class PagoServiciosPagarCtrl {
  private readonly resource = inject(PagoServiciosResource);
  private readonly cuentasPropias = inject(CuentasPropiasService);
  private readonly contrato = inject(ContratoResource);
  private readonly saldos = inject(SaldoService);
  private readonly navigation = inject(NavigationService);
  private readonly whileShown = whileShown();
  private readonly params = screenParams<'banca.pagoservicios.detalle-proximos'>();
  /**
   * Empty until the limits arrive, and it stays so for users who are not a 'persona' or if the
   * request fails. `limiteDePago` then gives no limit and no maximum.
   */
  private limites: Limites = {};

  readonly data = this.params.data;
  readonly servicio = this.data.servicio;
  readonly identificador = identificadorDe(this.servicio);
  readonly editable = esEditable(this.servicio);
  /**
   * The negated comparison also counts NaN as having no amount, which `<= 0` would not. Editable
   * bills are left out because the customer enters their amount.
   */
  readonly sinImporte = !this.editable && !(toCents(this.servicio.importe) > 0);
  readonly cuentas = new Listado<CuentaPropia>();
  limite: Limite = {};

  constructor() {
    void collectorContext('pagoServicios.confeccion');
    void this.cuentas.cargar(() => this.pedirCuentas());
    if (inject(UserService).user.tipo === 'persona') void this.cargarLimites();
  }

  /**
   * Pesos are assumed until an account is chosen.
   */
  get simbolo(): string {
    return this.data.cuentaOrigen?.simboloMoneda ?? '$';
  }

  elegirCuenta(cuenta: CuentaPropia): void {
    // Has to be read before the assignment, since the getter derives the symbol from
    // `cuentaOrigen`. Going from no account to a peso account is no change, so a typed 1500 stays.
    // Going to a dollar account clears it, and coming back to pesos restores the bill's suggested
    // amount, if it has one.
    const antes = this.simbolo;
    this.data.cuentaOrigen = cuenta;
    this.limite = limiteDePago(this.limites, this.simbolo);
    // Don't keep the typed number after a change of currency: it would be a different amount.
    if (this.simbolo !== antes) this.data.montoCompleto = this.simbolo === '$' ? nuevoPago(this.servicio).montoCompleto : null;
  }

  readonly continuar = oneAtATime(async () => {
    const { data } = this;
    // `importeDe` gives the typed number or the bill's own amount. The trip through cents turns
    // both into a number with at most two decimals for the comparison with the balance.
    const sigue = await this.whileShown(this.saldos.confirmarSaldo(data.cuentaOrigen!.saldo, toCents(importeDe(data)) / 100));
    if (sigue) this.navigation.go('banca.pagoservicios.detalle-pago', { data });
  });

  /**
   * Hands the list back as it was received, so that the agenda can show it again.
   */
  readonly volver = () => this.navigation.go(proximos, { agenda: this.params.agenda });

  /** Offers dollar accounts only for the bank's own cards with an editable amount: a bill's fixed amount is in pesos. */
  private async pedirCuentas(): Promise<CuentaPropia[]> {
    const { tarjeta, usuario: numeroTarjeta, codigoEnte } = this.servicio;
    // The request is made only where its answer matters. For other bills `respuesta` stays
    // undefined, which leads to the peso accounts below.
    const respuesta =
      tarjeta && this.editable ? await this.whileShown(this.resource.esTarjetaOrvalenta({ numeroTarjeta, codigoEnte })) : undefined;
    if (respuesta?.esTarjetaOrvalenta) return this.cuentasPropias.getCuentas(componente);
    // The filter drops dollar accounts whatever the call with 'pesos' returns, so none can be
    // chosen for a bill in pesos.
    return (await this.cuentasPropias.getCuentas(componente, 'pesos')).filter(({ simboloMoneda }) => simboloMoneda !== 'U$S');
  }

  private async cargarLimites(): Promise<void> {
    // A failure is swallowed, because the form also works without limits. It ends in the same
    // empty object as an empty answer.
    this.limites = (await this.whileShown(this.contrato.getLimite({ componente })).catch(() => undefined)) ?? {};
    // An account may have been chosen while the request was running, when `elegirCuenta` had only
    // empty limits to work with. Without an account there is normally no limit to show, but
    // `maximo` is set already if a peso limit exists.
    this.limite = limiteDePago(this.limites, this.data.cuentaOrigen?.simboloMoneda);
  }
}
