import { Injectable, inject } from '@angular/core';
import { Api, JSON_TYPE } from '../core/http/api';
import type { RespuestaCreacion } from '../segundo-factor';
import { CuentaPropia, CuentasPropiasService } from '../shared/cuenta/cuentas-propias.service';

/** A person who may collect an account's cheque books. */
export interface Autorizado {
  apellidoNombre: string;
  /** The kind of document: its code, its short text and its long one. */
  idTipoDoc: string | number;
  tipoDoc: string;
  DescripciontipoDoc?: string;
  nroDoc: string | number;
}

export interface TipoDocumento {
  businessPK: string | number;
  shortDescription: string;
  description: string;
}

interface CambioAutorizado {
  apellidoNombre: string;
  /** The code of the kind of document. In `Autorizado`, the field of this name has the short text. */
  tipoDoc: string | number;
  shortDescription: string;
  nroDoc: string | number;
  conFirma: boolean;
  accountId: string;
  nrocuenta: string;
  accion: 'ALTA' | 'BAJA';
}

const base = '/privado/retiroChequera';
const tambienEnLaConsulta = { query: (campos: object) => campos };

@Injectable({ providedIn: 'root' })
export class RetiroChequeraService {
  private readonly api = inject(Api);
  private readonly propias = inject(CuentasPropiasService);

  readonly getAutorizados = this.api.post<{ accountId: string }, { autorizados?: Autorizado[] } | undefined>(
    `${base}/findChequesAutorizados`,
    tambienEnLaConsulta,
  );
  readonly generarAutorizado = this.api.create<CambioAutorizado, RespuestaCreacion | undefined>(
    `${base}/generarAutorizado`,
    tambienEnLaConsulta,
  );
  readonly findTiposDocumento = this.api.get<void, TipoDocumento[]>(`${base}/findTiposDocumento`, { headers: JSON_TYPE });

  async findChequesAutorizados(accountId: string): Promise<Autorizado[] | undefined> {
    return (await this.getAutorizados({ accountId }))?.autorizados;
  }

  /** The current accounts in pesos, which can have paper cheque books, in the reverse order of the bank's list. */
  async getCuentasCorrientes(): Promise<CuentaPropia[]> {
    const cuentas = await this.propias.getCuentas('solicitudes', 'pesos');
    return cuentas.filter((cuenta) => cuenta.id && String(cuenta.tipo) === '0').reverse();
  }
}
