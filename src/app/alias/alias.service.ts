import { Injectable, inject } from '@angular/core';
import { Api } from '../core/http/api';
import type { Verdict } from '../core/http/outcome';
import type { Cuenta } from '../core/user/user.model';
import type { Data2doFactor, RespuestaDesafio, TipoSegundoFactor } from '../segundo-factor';
import { pedirLista } from '../shared/list/rows';

export interface CuentaAlias extends Pick<Cuenta, 'id' | 'descripcionCorta' | 'cuentaFormateada' | 'cbu' | 'alias'> {
  /** These two are only handed back to the bank. */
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
  data2dofactor: Data2doFactor;
}

interface Veredicto extends Verdict {
  errorKeyMessage?: string;
}

/** Carries one of these, or only its `mensaje`. */
export interface RespuestaAlias extends Verdict {
  /** With `reasigna` nothing has changed yet: another account of the customer's has the alias. */
  asignarResponse?: Veredicto & { reasigna?: boolean; idAlias?: number | string };
  eliminarResponse?: Veredicto;
  /** A refusal. */
  data?: { mensaje?: string };
}

/** An alias is no operation: it is signed through calls of its own. */
@Injectable({ providedIn: 'root' })
export class AliasService {
  private readonly api = inject(Api);
  private readonly cuentas = this.api.get<void, { cuenta?: CuentaAlias[] } | undefined>('/privado/administraralias/cuentas');

  readonly solicitarFirma = this.api.get<{ idCuenta: string }, RespuestaDesafio>('/privado/administraralias/solicitarFirma');
  readonly firmar = this.api.post<FirmaAlias, RespuestaAlias | undefined>('/privado/administraralias/firmar');
  readonly reasignar = this.api.post<FirmaAlias, RespuestaAlias | undefined>('/privado/administraralias/reasignar');

  readonly obtenerListado = () => pedirLista(this.cuentas().then((respuesta) => respuesta?.cuenta));
}
