import { Injectable, inject } from '@angular/core';
import { Api } from '../core/http/api';
import type { ResultadoFirma } from '../segundo-factor';
import type { BankDate } from '../shared/calendar/dates';

/** The fields of every operation. `cuentaDebtio` is the bank's spelling. */
export interface Operacion {
  idOperacion: number;
  tipoOperacion: number | string;
  descripcion: string;
  fechaPago: BankDate;
  estadoDescripcion: string;
  mostrarEstadoMensaje?: boolean;
  estadoMensaje?: string;
  monedaSimbolo?: string;
  importeTotal?: string;
  tipoCuentaDebito?: string;
  cuentaDebtio?: string;
}

/** Only these flags decide what the operator may do, never the operation's status. */
export interface OperacionPreparada extends Operacion {
  idCuentaDebtio?: string;
  nuevoBeneficiario?: boolean;
  aptaFirma?: boolean;
  operadorPerteneceAEsquema?: boolean;
  operadorTienePermisoDeFirma?: boolean;
  aptaActivacion?: boolean;
  mostrarDetalle?: boolean;
  operadorCuentaHabilitado?: boolean;
}

export interface DetalleOperacion {
  operacion?: Operacion;
  /** Both texts may contain HTML, and text that other people typed. */
  atributos?: { titulo?: string; valor?: string | number }[];
  /** Number of transfers in the operation. */
  cantidadTefs?: number | string;
}

/** Query between two instants, in epoch milliseconds. Without `estado` it finds operations in any state. */
export interface Consulta {
  fechaInicio: number;
  fechaFin: number;
  estado?: number | number[];
}

export interface AptoFirma {
  esAptoFirma?: string | boolean;
  mensaje?: string;
}

export interface Activacion {
  mensaje?: ResultadoFirma;
}

type Varias = { idOperaciones: number[] };

@Injectable({ providedIn: 'root' })
export class OperacionesPreparadasResource {
  private readonly api = inject(Api);

  readonly getOpPreparadas = this.api.get<Consulta, OperacionPreparada[] | undefined>(
    '/privado/operaciones/operacionesPendientes/:fechaInicio/:fechaFin',
  );
  readonly getDetalle = this.api.get<Pick<Operacion, 'idOperacion' | 'tipoOperacion'>, DetalleOperacion | undefined>(
    '/privado/operaciones/detalle/:idOperacion/:tipoOperacion',
  );
  readonly checkOperadorAptoFirma = this.api.get<{ idOperacion: number }, AptoFirma | undefined>(
    '/privado/operaciones/checkOperadorAptoFirma/:idOperacion',
  );
  readonly checkOperadorAptoFirmaMultiple = this.api.post<Varias, AptoFirma | undefined>('/privado/operaciones/checkOperadorAptoFirma');
  readonly activarMultipleOperatoria = this.api.post<Varias, Activacion[] | undefined>('/privado/operaciones/activarMultiples');
}
