import { Injectable, inject } from '@angular/core';
import { Api, JSON_TYPE } from '../core/http/api';
import type { Lookup } from '../core/http/lost-answer';
import type { Verdict } from '../core/http/outcome';
import type { RespuestaCreacion } from '../segundo-factor';
import type { BankDate } from '../shared/calendar/dates';

/** A tax slip (VEP, "volante electrónico de pago"). To pay it, the complete object is sent back. */
export interface Volante {
  nroVep: string | number;
  descripcion?: string;
  importe?: string;
  /** "ARS" or "USD". */
  moneda?: string;
  fecha?: BankDate;
  concepto?: string;
  subConcepto?: string;
  periodoFiscal?: string;
  anticipoCuota?: string;
  cuitUsuario?: string;
  cuitContribuyente?: string;
  /** CUIT of the person who generated the slip. */
  cuitAutorizante?: string;
  esTipoCERA?: number | boolean;
  nroFormulario?: string | number;
}

export interface Contribuyente {
  /** 11 digits. */
  cuit: string;
  referencia?: string;
}

/** Searches between two days ("20261224"), or by a slip's number. */
export interface ConsultaVolantes {
  cuitOriginante?: string;
  cuitContribuyente?: string;
  fechaDesde?: string;
  fechaHasta?: string;
  destino?: 'propias' | 'terceros';
  nroVep?: string;
}

type Pendientes = { volantesPendientes?: Volante[] | null } | undefined;
type Pagados = { volantesPagados?: Volante[] | null } | undefined;

const VOLANTES: Lookup = { texto: 'Volantes Electrónicos de Pago', state: 'banca.pagosVEP.VEP-ConsultayPago' };
const CONTRIBUYENTES: Lookup = { texto: 'Contribuyentes', state: 'banca.pagosVEP.VEP-AFIP-Contribuyentes' };

@Injectable({ providedIn: 'root' })
export class VEPResource {
  private readonly api = inject(Api);

  /** If `tipo` is true, a list with only the customer's own CUIT. If it is false, the registered contributors. */
  readonly getContribuyentes = this.api.get<{ tipo: boolean }, { contribuyente?: Contribuyente[] } | undefined>(
    '/privado/VEP/findContribuyentes/:tipo',
    { headers: JSON_TYPE },
  );
  /** Takes the CUIT with its hyphens. */
  readonly adherirContribuyente = this.api.act(
    this.api.post<Contribuyente, Verdict | undefined>('/privado/VEP/adherirContribuyente'),
    CONTRIBUYENTES,
    { speaks: true },
  );
  readonly bajaContribuyente = this.api.act(this.api.post<Contribuyente, unknown>('/privado/VEP/bajaContribuyente'), CONTRIBUYENTES);
  readonly getVolantesPendientes = this.api.post<ConsultaVolantes, Pendientes>('/privado/VEP/getVolantesPendientes');
  readonly getVolantesPagados = this.api.post<ConsultaVolantes, Pagados>('/privado/VEP/getVolantesPagados');
  readonly getVolantesPendientesV2 = this.api.post<ConsultaVolantes, Pendientes>('/privado/VEP/v2/getVolantesPendientes');
  readonly getVolantesPagadosV2 = this.api.post<ConsultaVolantes, Pagados>('/privado/VEP/v2/getVolantesPagados');
  readonly generarPagoVEP = this.api.create<
    Pick<Volante, 'esTipoCERA' | 'nroFormulario'> & { volantePendienteDTO: Volante; conFirma: boolean; cuenta: string },
    RespuestaCreacion | undefined
  >('/privado/VEP/generarPagoVEP');
  readonly eliminarVep = this.api.act(this.api.post<{ nroVEP: string }, unknown>('/privado/VEP/eliminarVep'), VOLANTES);
}
