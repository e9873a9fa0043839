/*
 * Reads the customer's accounts from the user record and fetches balances and yearly holdings from
 * the bank. New balances are written into the account objects of that record, which is then saved,
 * so `get` and `getAll` return them too.
 */
import { Injectable, inject } from '@angular/core';
import { Api } from '../http/api';
import { UserService } from '../user/user.service';
import type { Cuenta } from '../user/user.model';

/** The holdings at the end of the last year. */
export interface TenenciasAnuales {
  saldosCuentas?: {
    tipoCtaDescripcionCorta: string;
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

@Injectable({ providedIn: 'root' })
export class CuentasResource {
  private readonly api = inject(Api);

  readonly getSaldos = this.api.get<{ idCuentas: string[] }, Pick<Cuenta, 'id' | 'saldo'>[]>('/privado/saldos');
  readonly getTenenciasAnuales = this.api.get<void, TenenciasAnuales>('/privado/saldos/getTenenciasAnuales');
}

/** The customer's accounts, as the user record holds them, and what the bank says of them now. */
@Injectable({ providedIn: 'root' })
export class CuentasService {
  private readonly resource = inject(CuentasResource);
  private readonly users = inject(UserService);

  /**
   * Compared as text, so 7 finds the account with id "7". It gives null both for an unknown id and
   * when the record has no accounts.
   */
  get(id: string | number): Cuenta | null {
    return this.getAll()?.find((cuenta) => String(cuenta.id) === String(id)) ?? null;
  }

  getAll(): Cuenta[] | null {
    return this.users.user.cuentas;
  }

  getSaldos(idCuentas: string[]): Promise<Pick<Cuenta, 'id' | 'saldo'>[]> {
    return this.resource.getSaldos({ idCuentas });
  }

  getTenenciasAnuales(): Promise<TenenciasAnuales> {
    return this.resource.getTenenciasAnuales();
  }

  /** After money has moved: every screen shows the new balances. Without an answer the old ones stay. */
  async actualizarSaldos(): Promise<void> {
    const { user } = this.users;
    // Only accounts with `consulta` are asked for; the others keep the balance they have.
    const visibles = (user.cuentas ?? []).filter(({ consulta }) => consulta).map(({ id }) => id);
    // A failed request becomes an empty list, so the loop and the save below are skipped and the
    // caller sees no error.
    const saldos = await this.getSaldos(visibles).catch(() => []);
    for (const { id, saldo } of saldos) {
      // Looked up again after the wait, because the record's accounts may have changed meanwhile.
      // A balance without an account is ignored.
      const cuenta = this.get(id);
      if (cuenta) cuenta.saldo = saldo;
    }
    if (saldos.length) this.users.saveUserInformation(this.users.user);
  }
}
