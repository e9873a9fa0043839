import { Injectable, inject } from '@angular/core';
import { Api } from '../core/http/api';
import { PREPARED_OPERATIONS } from '../core/http/lost-answer';
import type { Verdict } from '../core/http/outcome';

/** "SIN_SEGUNDO_FACTOR" is the login password. */
export type TipoSegundoFactor = 'SIN_SEGUNDO_FACTOR' | 'CLAVE_MOVIL' | 'TARJETA_COORDENADAS' | 'TARJETA_CVV';

/** The challenge: which factor signs, and whether the customer can use it. */
export interface Desafio {
  tipoSegundoFactor: TipoSegundoFactor;
  /** "ACTIVO" if the factor can be used. The misspelt name is the bank's. */
  estadoSegunfoFactor?: string;
  /** For a coordinates card: the two cells to ask for, and its last digits. */
  coordenadas?: string[];
  nroTarjetaCoordenadas?: string;
  /** The login password may replace the factor. */
  tieneByPassActivo?: boolean;
}

export interface RespuestaDesafio extends Verdict {
  errorKeyMessage?: string;
  firma?: Desafio;
}

/** The bank's answer to a signature or an activation. */
export interface ResultadoFirma extends Verdict {
  /** The text "true" if there is a receipt. */
  imprimeComprobante?: string;
  /** This operator may activate the operation now. */
  aptoActivacion?: boolean | string;
  datosAdicionales?: unknown;
}

export interface ClavesEnviadas {
  tipoSegundoFactor: TipoSegundoFactor;
  claveIngreso?: string;
  claveMovil?: string;
  coordenadaA?: string;
  coordenadaB?: string;
}

type Id = { idOperacion?: number };

@Injectable({ providedIn: 'root' })
export class OperacionesResource {
  private readonly api = inject(Api);

  readonly activar = this.api.post<Id, ResultadoFirma>('/privado/operaciones/activar');
  readonly firmar = this.api.post<Id & ClavesEnviadas, ResultadoFirma>('/privado/operaciones/firmar');
  readonly firmarMultiple = this.api.post<{ idOperaciones: number[] } & ClavesEnviadas, ResultadoFirma[]>(
    '/privado/operaciones/firmarMultiples',
  );
  readonly firmarYActivar = this.api.post<Id & ClavesEnviadas, ResultadoFirma>('/privado/operaciones/firmarYActivar');
  readonly modificarFechaPago = this.api.post<{ id?: number; tipo?: number | string; diaPago: string }, unknown>(
    '/privado/operaciones/cambiarFecha',
  );
  readonly eliminarOperacion = this.api.act(this.api.post<Id, { mensaje?: string }>('/privado/operaciones/eliminarOperacion'), {
    ...PREPARED_OPERATIONS,
    aviso: 'Verifique sus Operaciones Preparadas: si la operación ya no está allí, fue eliminada.',
  });
  /** More data of a completed operation, for its result. `quiet`: the result already shows, and the customer may be noting its PIN. */
  readonly findComprobante = this.api.get<Id, { comprobante?: Record<string, unknown> }>(
    '/privado/operaciones/findComprobante/:idOperacion',
    { quiet: true },
  );
  readonly getAll = this.api.get<void, { codigoComponente: string; descripcion: string }[]>('/privado/operaciones/getAll');
  /** The first possible payment date, in milliseconds. `componente` is the bank's code for a kind of operation. */
  readonly getFechaPago = this.api.get<{ componente: string }, { fechaPago: number }>('/privado/operaciones/fechaPago');
}
