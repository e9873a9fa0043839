import { Injectable, inject } from '@angular/core';
import { Api } from '../core/http/api';
import type { Verdict } from '../core/http/outcome';
import type { Cuenta } from '../core/user/user.model';
import type { DatosFactor, RespuestaDesafio, TipoSegundoFactor } from '../segundo-factor';
import { leerLista } from '../shared/list/listas';

export interface CuentaAlias extends Pick<Cuenta, 'id' | 'descripcionCorta' | 'cuentaFormateada' | 'cbu' | 'alias'> {
  /** These two fields are only sent back to the bank. */
  idAlias?: number | string;
  idCtaReasigna?: number | string;
}

/** Assign, modify, delete. */
export type AccionAlias = 1 | 2 | 3;

export interface FirmaAlias extends Pick<CuentaAlias, 'cbu' | 'alias' | 'idAlias' | 'idCtaReasigna'> {
  accion: AccionAlias;
  aliasOriginal?: string;
  idCuenta: string;
  reasigna?: boolean;
  cuentas: CuentaAlias[];
  tipoSegundoFactor: TipoSegundoFactor;
  data2dofactor: DatosFactor;
}

interface Veredicto extends Verdict {
  errorKeyMessage?: string;
}

/** Contains one of the three parts below, or only `mensaje`. */
export interface RespuestaAlias extends Verdict {
  /** If `reasigna` is true, nothing has changed yet: another account of the customer has the alias. */
  asignarResponse?: Veredicto & { reasigna?: boolean; idAlias?: number | string };
  eliminarResponse?: Veredicto;
  /** A refusal. */
  data?: { mensaje?: string };
}

/** To the bank, changing an alias is not an operation: it has its own requests for the signature. */
@Injectable({ providedIn: 'root' })
export class AliasService {
  private readonly api = inject(Api);
  private readonly cuentas = this.api.get<void, { cuenta?: CuentaAlias[] } | undefined>('/privado/administraralias/cuentas');

  readonly solicitarFirma = this.api.get<{ idCuenta: string }, RespuestaDesafio>('/privado/administraralias/solicitarFirma');
  readonly firmar = this.api.post<FirmaAlias, RespuestaAlias | undefined>('/privado/administraralias/firmar');
  readonly reasignar = this.api.post<FirmaAlias, RespuestaAlias | undefined>('/privado/administraralias/reasignar');

  readonly obtenerListado = () => leerLista(this.cuentas().then((respuesta) => respuesta?.cuenta));
}
