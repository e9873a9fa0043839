import { Injectable } from '@angular/core';
import { onSessionEnd } from '../../core/session/session-end';
import type { CuentaPropia } from '../../shared/cuenta/cuentas-propias.service';
import { frase } from '../../shared/textos';
import type { CuentaDeOperador, Terminos } from '../cheques.resource';

/** The operator's accounts and rights for paper cheques, as the bank returned them on entry. */
@Injectable({ providedIn: 'root' })
export class OperadorService {
  cuentas: CuentaPropia[] = [];
  esAdministrador = false;

  constructor() {
    onSessionEnd(() => this.recordar({}));
  }

  recordar({ cuentas }: Terminos): void {
    this.cuentas = (cuentas?.permisos?.cuentas ?? []).flatMap((entrada) => (entrada.cuenta?.id ? [comoCuenta(entrada.cuenta)] : []));
    this.esAdministrador = !!cuentas?.permisos?.esAdministrador;
  }
}

function comoCuenta({ id, nombre, shortDescription, bank, sucursal, number, moneda }: CuentaDeOperador): CuentaPropia {
  const numero = String(number ?? '');
  const cuentaFormateada = frase`${bank}-${sucursal}-${numero.slice(0, -1)}/${numero.slice(-1)}`;
  const simboloMoneda = moneda?.symbol ?? '$';
  return {
    // Don't convert the id: a deposit must send it exactly as the bank returned it.
    id: id as string,
    nombre,
    sucursal,
    numero,
    descripcionCorta: shortDescription,
    cuentaFormateada,
    tipoYcuentaFormateada: frase`${shortDescription} ${cuentaFormateada}`,
    simboloMoneda,
    moneda: simboloMoneda === '$' ? '1' : '2',
    opera: true,
  };
}
