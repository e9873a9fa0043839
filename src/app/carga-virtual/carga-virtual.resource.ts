import { Injectable, inject } from '@angular/core';
import { Api } from '../core/http/api';
import type { Lookup } from '../core/http/lost-answer';
import type { RespuestaCreacion } from '../segundo-factor';

export interface Rubro {
  /**
   * The form for a new adhesion asks for a phone number if this is "TP", for another number if it is "TE" or "BI", and
   * otherwise for neither.
   */
  codigoRubro: string;
  descripcionRubro: string;
}

export interface Importe {
  codigo: string | number;
  /** In cents. */
  importe: number | string;
}

export interface Empresa {
  codigoEmpresa: string;
  nombreEmpresa: string;
  /** True if the amount must be one of `importesPosibles`. */
  importesFijos?: boolean;
  importesPosibles?: Importe[];
}

export interface Adhesion {
  codigoUsuario: string;
  /** The customer's annotation. */
  descripcionUsuario?: string;
}

/** An earlier top-up. The bank sends date and amount already formatted. */
export interface Recarga {
  fechaTransaccion?: string;
  importe?: string;
}

export interface NuevaCarga {
  idCuentaOrigen: string;
  monto: number;
  numeroIdentificador: string | null;
  numeroTarjetaDebito: string;
  rubro: string;
  codigoEmpresa: string;
  nombreEmpresa: string;
  anotacionPersonal?: string | null;
  codigoImporteCVAL?: Importe['codigo'];
}

type Tarjeta = { numeroTarjeta: string };
type DeEmpresa = Tarjeta & { rubro: string; codigoEmpresa: string };
type DeAdhesion = DeEmpresa & { codigoUsuario: string };

const CARGAS: Lookup = { texto: 'Carga Virtual', state: 'banca.cargavirtual.inicio' };

@Injectable({ providedIn: 'root' })
export class CargaVirtualResource {
  private readonly api = inject(Api);

  readonly getRubros = this.api.get<Tarjeta, { rubros?: Rubro[] } | undefined>('/privado/cargaVirtual/rubro/:numeroTarjeta');
  readonly getEmpresas = this.api.get<Tarjeta & { rubro: string }, { empresas?: Empresa[] } | undefined>(
    '/privado/cargaVirtual/empresas/:numeroTarjeta/:rubro',
  );
  readonly getAdhesiones = this.api.get<DeEmpresa, { adhesiones?: Adhesion[] } | undefined>(
    '/privado/cargaVirtual/adhesiones/:numeroTarjeta/:codigoEmpresa/:rubro',
  );
  readonly modificarAnotacion = this.api.post<Omit<DeAdhesion, 'rubro'> & { descripcionUsuario: string }, unknown>(
    '/privado/cargaVirtual/anotacionPersonal',
  );
  /** Between two ISO timestamps. */
  readonly getCargasEfectuadas = this.api.post<
    DeAdhesion & { fechaDesde: string; fechaHasta: string },
    { recargas?: { recargas?: Recarga[] } } | undefined
  >('/privado/cargaVirtual/cargasEfectuadas');
  readonly eliminarAdhesion = this.api.act(this.api.post<DeAdhesion, unknown>('/privado/cargaVirtual/eliminar'), CARGAS);
  /** The first top-up with a new identifier also saves the identifier as an adhesion. */
  readonly saveAndGetSegundoFactor = this.api.create<NuevaCarga, RespuestaCreacion | undefined>('/privado/cargaVirtual/cargar/s');
  readonly saveOnly = this.api.create<NuevaCarga, RespuestaCreacion | undefined>('/privado/cargaVirtual/cargar/n');
}
