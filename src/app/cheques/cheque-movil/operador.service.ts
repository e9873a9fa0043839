import { Injectable } from '@angular/core';
import { onSessionEnd } from '../../core/session/session-end';
import type { CuentaPropia } from '../../shared/cuenta/cuentas-propias.service';
import { frase } from '../../shared/textos';
import type { CuentaDeOperador, Terminos } from '../cheques.resource';

/** What the bank allows this operator with paper cheques, as it said on the way in. */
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
    // A deposit names its account in the form that the bank did.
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
