import { Injectable, inject } from '@angular/core';
import { Api } from '../core/http/api';
import { errorMessageOf, evenIfRefused } from '../core/http/outcome';
import type { RespuestaCreacion } from '../segundo-factor';
import type { ConFirma } from '../shared/confirmacion/confirmacion.component';

export interface TipoChequera {
  id: number | string;
  /** The bank's code for this kind of cheque book. It may contain spaces. */
  tipo: string;
  descripcion: string;
  cantidad?: number | string;
}

export interface Solicitud {
  idCuenta: string;
  conFirma: ConFirma;
  /** A dollar account, a custody account, a cheque book. */
  tipo: '1' | '2' | 3;
  /** Only for a custody account. */
  mail?: string;
  /** This field and the next ones are only for a cheque book. */
  tipoChequera?: string;
  cantidad?: 1;
  descripcion?: string;
  id?: TipoChequera['id'];
}

const base = '/privado/solicitud';

@Injectable({ providedIn: 'root' })
export class SolicitudResource {
  private readonly api = inject(Api);
  private readonly solicitarCuenta = this.api.create<Solicitud, RespuestaCreacion | undefined>(`${base}/solicitarCuenta`);

  readonly gettiposchequesfisicos = this.api.get<void, TipoChequera[]>(`${base}/gettiposchequesfisicos`);
  readonly gettiposchequesdigitales = this.api.get<void, TipoChequera[]>(`${base}/gettiposchequesdigitales`);
  /** These two requests fail if the account does not qualify. */
  readonly aptoCuentaDolar = this.api.get<{ id: string }, unknown>(`${base}/aptoSolicitudCuentaDolar/:id`);
  readonly aptoCuentaComitente = this.api.get<{ id: string }, unknown>(`${base}/aptoSolicitudCuentaComitente/:id`);

  /**
   * Copies the bank's `errorMessage` over `mensaje`, because a refusal would show `mensaje` first. If the operation is left to
   * other signers, removes the challenge.
   */
  async generarSolicitud(solicitud: Solicitud): Promise<RespuestaCreacion> {
    const { solicitarFirmaResponse, ...respuesta } = (await evenIfRefused(this.solicitarCuenta(solicitud))) ?? {};
    const errorMessage = errorMessageOf(respuesta);
    return {
      ...respuesta,
      mensaje: errorMessage,
      crearResponse: respuesta.crearResponse && { ...respuesta.crearResponse, errorMessage },
      solicitarFirmaResponse: solicitud.conFirma === 's' ? solicitarFirmaResponse : undefined,
    };
  }
}
