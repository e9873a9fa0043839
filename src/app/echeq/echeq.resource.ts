import { Injectable, inject } from '@angular/core';
import { Api } from '../core/http/api';
import type { Lookup } from '../core/http/lost-answer';
import type { Verdict } from '../core/http/outcome';
import type { RespuestaCreacion } from '../segundo-factor';
import type { CuentaPropia } from '../shared/cuenta/cuentas-propias.service';
import type { Cheque } from './cheque';

/** A state that the lists can show. Both texts, for the holder and for the issuer, list the possible actions and may contain HTML. */
export interface EstadoEcheq {
  descripcion: string;
  descripcionRecibido?: string;
  descripcionEmitido?: string;
}

export interface Consulta {
  codigoEstado?: string;
  fechaEmisionDesde?: string;
  fechaEmisionHasta?: string;
  fechaPagoDesde?: string;
  fechaPagoHasta?: string;
  documentoTipo?: string;
  documento?: string;
  idCuenta?: string[];
}

export interface ListaCheques {
  cheques?: Cheque[];
  /** True if more cheques match than the bank sends to a phone. */
  excedeLimiteBM?: boolean;
  msgNoAptoEndoso?: string;
}

export type Notificaciones = Partial<
  Record<'cobrados' | 'onp' | 'pagados' | 'pedidosDevolucion' | 'pendienteDeAdmitir' | 'rechazados' | 'repudiados', boolean>
>;

export interface Beneficiario {
  razonSocial?: string;
  /** With its hyphens. */
  cuitCuil?: string;
  /** "1" CUIT, "2" CUIL, "3" CDI. */
  cuitCuilTipo?: string;
}

export interface CuentaPorHabilitar extends CuentaPropia {
  habilitada?: boolean;
  idCuentaDidivi?: string | number;
  cuit?: string;
  razonSocial?: string;
  altaCuenta?: string | number;
  codPostal?: string;
  domicilio?: string;
  sucursalEmisora?: { codPostal?: string; domicilio?: string; nombre?: string; provincia?: string };
}

export interface RespuestaDeposito extends Verdict {
  activarResponse?: {
    activarResponse?: {
      idOperacion?: number;
      estadoDetalle?: string;
      estado?: { tipoEstado?: { iconoBusinessPK?: string | number } };
      /** Text "true" if there is a receipt to download. */
      imprimeComprobante?: string;
    };
  };
}

type Cuerpo = Record<string, unknown>;

const ECHEQ = '/privado/echeq';

/** After a lost answer, the cheque's state in these lists shows whether the operation was done. */
const ECHEQS: Lookup = { texto: 'eCheqs', state: 'banca.echeq.menuConsultaEcheq' };

@Injectable({ providedIn: 'root' })
export class EcheqResource {
  private readonly api = inject(Api);
  private readonly get = <In, Out>(nombre: string, quiet = false) => this.api.get<In, Out | undefined>(`${ECHEQ}/${nombre}`, { quiet });
  private readonly post = <Out = Verdict>(nombre: string) => this.api.post<Cuerpo, Out | undefined>(`${ECHEQ}/${nombre}`);
  /** Declares an operation that needs no signature. */
  private readonly hacer = <Out extends object = Verdict>(nombre: string) => this.api.act(this.post<Out>(nombre), ECHEQS, { speaks: true });
  /** Declares an operation to sign: now, or later by the company's signers. */
  private readonly crear = (nombre: string, body?: (input: Cuerpo) => unknown) =>
    this.api.create<Cuerpo & { conFirma: boolean }, RespuestaCreacion | undefined>(`${ECHEQ}/${nombre}/:conFirma`, { body });

  readonly getNotificaciones = this.get<void, { notificaciones?: Notificaciones }>('getNotificaciones', true);
  /** Fails while the terms are not accepted. */
  readonly findTerminosYCondiciones = this.get<void, unknown>('findTerminosYCondiciones');
  readonly generarOperacionFirmaTerminosYCondiciones = this.crear('firmarTerminosYCondiciones', (input) => input);

  readonly findCuentasHabilitadasEmision = this.get<void, { cuentas?: CuentaPropia[] }>('findCuentasHabilitadasEmision');
  readonly findCuentasPorHabilitar = this.get<void, { cuentas?: CuentaPorHabilitar[] }>('findCuentasPorHabilitar');
  readonly generarOperacionHabilitarCuenta = this.crear('habilitarCuenta');
  readonly getEsCuentaAptaDeposito = this.get<{ nroCuenta: string }, { aceptaDepositoRemotoDTO?: { aceptaDeposito?: boolean } }>(
    'getEsCuentaAptaDepositos',
  );

  readonly getEstados = this.get<void, { estados?: EstadoEcheq[] }>('findEstados');
  readonly getChequesRecibidos = this.get<Consulta, ListaCheques>('chequesRecibidosV2');
  readonly getChequesGenerados = this.get<Consulta, ListaCheques>('chequesEmitidosV2');

  readonly getBeneficiarios = this.get<void, { beneficiarios?: Beneficiario[] }>('findBeneficiarios');
  readonly findBancarizado = this.get<
    { documento: string; tipoDocumento: string },
    { beneficiario?: { nombre?: string; documentoTipo?: string } }
  >('findBancarizado');
  readonly altaBeneficiario = this.post<unknown>('altaBeneficiario');

  readonly generarOperacionEmitir = this.crear('emitir');
  readonly generarOperacionEndosar = this.crear('endosar');
  readonly generarOperacionAnular = this.crear('anular');
  readonly generarOperacionAceptarDevolucion = this.crear('aceptarDevolucion');
  readonly generarOperacionRechazarDevolucion = this.crear('rechazarDevolucion');
  readonly generarOperacionAceptarAcuerdo = this.crear('aceptarAcuerdo');
  readonly generarOperacionRechazarAcuerdo = this.crear('rechazarAcuerdo');
  readonly generarOperacionDepositar = this.crear('depositar');
  /** Creates the deposit and activates it at once. */
  readonly generarOperacionDepositarSinFirma = this.hacer<RespuestaDeposito>('confirmarYActivar');

  readonly recibir = this.hacer('recibir');
  readonly repudiar = this.hacer('repudiar');
  readonly custodiar = this.hacer('custodiar');
  readonly rescatar = this.hacer('rescatar');
  /** `solicitarDevolucion` and `anularDevolucion` also request and cancel an agreement ("acuerdo") on a rejected cheque. */
  readonly solicitarDevolucion = this.hacer('solicitarDevolucion');
  readonly anularDevolucion = this.hacer('anularDevolucion');
}
