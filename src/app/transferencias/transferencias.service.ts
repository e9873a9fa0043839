import { Injectable, inject } from '@angular/core';
import { Api } from '../core/http/api';
import type { Lookup } from '../core/http/lost-answer';
import type { FirmaDeOperador, ResultadoFirma, RespuestaCreacion, RespuestaDesafio } from '../segundo-factor';
import type { ConFirma } from '../shared/confirmacion/confirmacion.component';

interface Transferencia {
  conFirma: ConFirma;
  idCuentaOrigen: string;
  monto: number;
  conceptoIngresado: string;
}

interface ATerceros extends Transferencia {
  beneficiario: string;
  /** E-mail addresses to notify; may contain an empty text. */
  mail: string[];
}

interface MismoBanco extends ATerceros {
  tipoCtaDestino: string;
  /** "947-12-345678/9" */
  ctaDestinoFormateada: string;
  diaPago?: string;
}

/**
 * Whether the destination is the customer's own account. Deferred transfers send "true" or "false", the others "S", "N" or
 * "C" (shared); `false` means unknown.
 */
export type EsPropia = 'true' | 'false' | 'S' | 'N' | 'C' | false;

interface OtroBanco extends ATerceros {
  observacion: string;
  codigoConcepto: string;
  cbuDestino: string;
  idTributario: string | number;
  propia?: EsPropia;
}

/** The interbank networks' data on the destination is sent back to the bank. */
interface Inmediata extends OtroBanco {
  tipoCtaDestino?: string;
  titular: string;
  cuentaDestinoPBF?: string;
  cuentaDestino?: string;
  estado?: string;
  tipoPersona?: string;
  alias?: string;
  aliasID?: string;
}

interface Diferida extends OtroBanco {
  diaPago?: string;
  tipoCuit?: number | string | null;
}

interface Credin extends Omit<Inmediata, 'conFirma'> {
  conFirma: boolean;
  sucursal: string;
  moneda: string;
  numeroBanco?: string;
  diaPago?: string;
}

/** A beneficiary that the bank proposes; sent back unchanged. */
export interface CuentaTerceroPendiente {
  /** The misspelt name is the bank's. */
  benficiario: string;
  cbu: string;
  [field: string]: unknown;
}

export const PENDIENTES: Lookup = { texto: 'Beneficiarios pendientes', state: 'banca.transferencias.cuentas-terceros' };

/** Transfers between the customer's own accounts. */
@Injectable({ providedIn: 'root' })
export class TransferenciasPropiasService {
  readonly save = inject(Api).create<Transferencia & { idCuentaDestino: string }, RespuestaCreacion>(
    '/privado/transferencias/orvalenta/propias/:conFirma',
  );
}

/** Transfers to somebody else's account in this bank, and the beneficiaries that a company has not saved yet. */
@Injectable({ providedIn: 'root' })
export class TransferenciasTercerosService {
  private readonly api = inject(Api);

  readonly save = this.api.create<MismoBanco, RespuestaCreacion>('/privado/transferencias/orvalenta/terceros/:conFirma');
  readonly saveTransProveedor = this.api.create<MismoBanco & { cuit: string }, RespuestaCreacion>(
    '/privado/transferencias/orvalenta/terceros/proveedores/:conFirma',
  );
  readonly esCooperativaDeTrabajo = this.api.get<void, { esCooperativaDeTrabajo?: boolean } | null>(
    '/privado/haberes/esCooperativaDeTrabajo',
  );

  readonly transferenciaCuentasTerceros = this.api.get<
    void,
    { listCuentaTercerosPendientesDTO?: CuentaTerceroPendiente[]; errorMessage?: string }
  >('/privado/transferenciaCuentasTerceros/TransferenciaCuentasTerceros');
  readonly transferenciaCuentasTercerosEliminar = this.api.act(
    this.api.post<{ cuentasTercerosPendientes: CuentaTerceroPendiente[] }, unknown>(
      '/privado/transferenciaCuentasTerceros/TransferenciaCuentasTercerosEliminar',
    ),
    PENDIENTES,
  );
  readonly transferenciaCuentasTercerosConfirmar = this.api.post<
    { beneficiarios: CuentaTerceroPendiente[]; operacion: FirmaDeOperador },
    ResultadoFirma
  >('/privado/transferenciaCuentasTerceros/TransferenciaCuentasTercerosConfirmar');
  readonly tieneSegundoFactor = this.api.get<void, RespuestaDesafio & { idOperacion?: number }>(
    '/privado/transferenciaCuentasTerceros/firma',
  );
}

/** The calls for transfers to other banks. */
@Injectable({ providedIn: 'root' })
export class TransTercerosExtService {
  private readonly api = inject(Api);

  readonly inmediata = this.api.create<Inmediata, RespuestaCreacion>('/privado/transferencias/externas/inmediatas/:conFirma');
  readonly diferida = this.api.create<Diferida, RespuestaCreacion>('/privado/transferencias/externas/diferidas/:conFirma');
  readonly diferidaProveedor = this.api.create<Diferida, RespuestaCreacion>(
    '/privado/transferencias/externas/diferidas/proveedores/:conFirma',
  );
  readonly crearDebinCredin = this.api.create<Credin, RespuestaCreacion>('/privado/debin/crearDebinCredito/:conFirma');
}
