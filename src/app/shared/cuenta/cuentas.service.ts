import { Injectable, inject } from '@angular/core';
import { keepFromAlert } from '../../core/connectivity/untold';
import { Api } from '../../core/http/api';
import { refusal } from '../../core/http/outcome';
import type { Cuenta } from '../../core/user/user.model';
import { onSessionEnd } from '../../core/session/session-end';
import { UserService } from '../../core/user/user.service';
import { CuentasPropiasResource } from './cuentas-propias.service';

/** The holdings at the end of the last year. */
export interface TenenciasAnuales {
  saldosCuentas?: {
    tipoCtaDescripcionCorta?: string;
    sucursal: string;
    numeroCuenta: string;
    cbu: string;
    saldoCuenta: string;
    fechaInformada: number;
  }[];
  plazosFijos?: {
    numeroCertificado: string;
    fechaVencimiento: number;
    moneda: string;
    capital: string;
    montoReembolso: string;
    fechaInformada: number;
  }[];
  cuentaTitulos?: {
    cuentaTipo: string;
    cuentaSucursal: string;
    cuentaNumero: string;
    especieTipo: string;
    especieNombre: string;
    especieCantidad: string;
    especieCotizacion: string;
    especieImporte: string;
    fechaInformada: number;
  }[];
  prestamosBSPS?: {
    nombreProducto: string;
    nroPrestamo: string;
    moneda: string;
    saldoCapital: string;
    saldoInteres: string;
    fecha: number;
  }[];
}

/** Amounts are texts as shown: "1.234,56". */
export interface EstadoCuenta {
  limiteDeCredito?: string;
  depositos24hs?: string;
  depositos48hs?: string;
  depositos72hs?: string;
  depositosEfectivo?: string;
  interesesDevengados?: string;
  importeChequesRechazados?: string;
  cantChequesRechazados?: number | string;
}

type Saldo = Pick<Cuenta, 'id' | 'saldo'>;

@Injectable({ providedIn: 'root' })
export class CuentasResource {
  private readonly api = inject(Api);

  readonly get = this.api.get<{ idCuentas: string }, EstadoCuenta | undefined>('/privado/cuentas/estado/:idCuentas', { quiet: true });
  readonly getSaldos = this.api.get<{ idCuentas: string[] }, Saldo[]>('/privado/saldos');
  /** Updates the balances while a result is shown. Without the loading overlay, the customer can leave that screen meanwhile. */
  readonly renovarSaldos = this.api.get<{ idCuentas: string[] }, Saldo[]>('/privado/saldos', { quiet: true });
  readonly getTenenciasAnuales = this.api.get<void, TenenciasAnuales>('/privado/saldos/getTenenciasAnuales');
}

/** The customer's accounts from the user record, and requests for their current data. */
@Injectable({ providedIn: 'root' })
export class CuentasService {
  private readonly resource = inject(CuentasResource);
  private readonly propias = inject(CuentasPropiasResource);
  private readonly users = inject(UserService);

  /**
   * Accounts were linked or unlinked, or may have been. The home then requests the account list each time it opens, until an
   * answer arrives.
   */
  cambiaron = false;
  /** Requests for the balances: how many there were, and the newest that was answered. */
  private readonly saldos = { pedidos: 0, puestos: 0 };

  constructor() {
    onSessionEnd(() => (this.cambiaron = false));
  }

  get(id: string | number): Cuenta | null {
    return this.getAll()?.find((cuenta) => String(cuenta.id) === String(id)) ?? null;
  }

  getAll(): Cuenta[] | null {
    return this.users.user.cuentas;
  }

  getTenenciasAnuales(): Promise<TenenciasAnuales> {
    return this.resource.getTenenciasAnuales();
  }

  /** For the home: requests the account list if it is unknown or has changed, otherwise only the balances. */
  async ponerAlDia(): Promise<void> {
    const cuentas = this.getAll();
    if (!cuentas || this.cambiaron) await this.pedirCuentas();
    else if (cuentas.length) await this.pedirSaldos();
  }

  /** Updates the balances after an operation. A failure shows no message: the customer might repeat the operation. */
  async actualizarSaldos(): Promise<void> {
    await this.pedirSaldos(this.resource.renovarSaldos).catch(keepFromAlert);
  }

  private async pedirCuentas(): Promise<void> {
    const answer = await this.propias.getAll({ componente: 'saldosConsolidados' });
    // A successful answer may have an error message instead of the accounts.
    if (!answer?.cuentas) throw refusal(answer);
    this.users.saveUserInformation({ ...this.users.user, mensajeCuentas: undefined, ...answer });
    this.cambiaron = false;
  }

  /** Updates the balances that all screens show. After a failure the old ones stay. */
  private async pedirSaldos(pedir = this.resource.getSaldos): Promise<void> {
    const idCuentas = (this.getAll() ?? []).filter(({ consulta }) => consulta).map(({ id }) => id);
    const turno = ++this.saldos.pedidos;
    const saldos = await pedir({ idCuentas });
    // A successful answer may have an error message instead of the balances. An outdated answer would hide later payments.
    if (!Array.isArray(saldos) || turno < this.saldos.puestos) return;
    this.saldos.puestos = turno;
    for (const { id, saldo } of saldos) {
      const cuenta = this.get(id);
      if (cuenta) cuenta.saldo = saldo;
    }
  }
}
