import { Injectable, inject } from '@angular/core';
import { Api } from '../../core/http/api';
import type { Beneficiario, ListaBeneficiarios } from './beneficiario';

/** What the interbank networks know of an account. */
export interface DetalleCBU {
  titulares?: { idTributario: number | string; descripcion?: string }[];
  descripcionBanco?: string;
  nroBanco?: string;
  alias?: string;
  aliasTransac?: string;
  /** The CBU that the clearing house has, with "-" after the eighth digit. */
  cbuCoelsa?: string;
  /** The saved CBU differs from `cbuCoelsa`. */
  alertaDifiereCBU?: boolean;
  /** The clearing house could not be reached. */
  alertaErrConexionCoelsa?: boolean;
  /** Message for the customer in these two cases. */
  alertaMensaje?: string;
  tipoCuenta?: string;
  cuentaPBF?: string;
  cuentaBancaria?: string;
  estado?: string;
  tipoPersona?: string;
}

/** Looks up an account's holder, by its CBU, its alias or both. */
export interface Consulta {
  cbu?: string;
  alias?: string;
  /** Currency of the debited account: "$" or "U$S". */
  moneda: string;
  esLink: 'esLink' | 'esCoelsa';
}

/** The saved beneficiaries in other banks. */
@Injectable({ providedIn: 'root' })
export class TercerosExternosService {
  private readonly api = inject(Api);
  private readonly todas = this.api.get<void, ListaBeneficiarios>('/privado/cuentas/terceros/externas');
  private readonly detalle = this.api.get<Consulta, { detalleCBU: DetalleCBU }>('/privado/cuentas/terceros/externas/:cbu/:alias/:moneda');
  private readonly update = this.api.get<{ idCuentaTercero: number; cbuBloque1: string; cbuBloque2: string }, unknown>(
    '/privado/cuentas/terceros/externas/update/:idCuentaTercero/:cbuBloque1/:cbuBloque2',
  );

  async getAll(): Promise<Beneficiario[] | undefined> {
    return (await this.todas())?.cuentasTerceros;
  }

  /** The bank wants the text "null" for what is not known. */
  async getDetalle({ cbu = 'null', alias = 'null', moneda, esLink }: Consulta): Promise<DetalleCBU> {
    return (await this.detalle({ cbu, alias, moneda, esLink })).detalleCBU;
  }

  /** Replaces the saved CBU of a beneficiary. */
  updateDetalle(idCuentaTercero: number, cbu: string): Promise<unknown> {
    const digits = cbu.replace('-', '');
    return this.update({ idCuentaTercero, cbuBloque1: digits.slice(0, 8), cbuBloque2: digits.slice(8) });
  }
}
