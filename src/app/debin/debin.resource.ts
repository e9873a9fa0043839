/*
 * Turns each DEBIN endpoint into a typed function held in a field of one injectable class, all
 * built from the shared Api when the class is created. Queries are plain get or post functions,
 * several changes are wrapped in act together with a Lookup that names a list screen, and requests
 * whose path ends in conFirma come from one private helper. The class keeps no answers, so callers
 * hold what comes back. Many answer types admit undefined or missing keys, which callers must
 * handle before they read a list.
 */
import { Injectable, inject } from '@angular/core';
import { Api } from '../core/http/api';
import type { Lookup } from '../core/http/lost-answer';
import type { Verdict } from '../core/http/outcome';
import type { FechaServidor } from '../core/user/user.model';
import type { RespuestaCreacion } from '../segundo-factor';
import type { ConFirma } from '../shared/confirmacion/confirmacion.component';
import type { AceptacionDebin } from './aceptacion/aceptacion-debin';
import type { ContracargoDebin } from './contracargo/contracargo-debin';
import type { CuentaDebin, Debin, Id, Lado, Pagador, Preautorizacion, Recurrencia } from './debin.model';

interface Adhesion {
  email: string | null;
  idCuenta: string;
  guardaEmail: boolean;
  /** "AV" lets the account collect DEBINs, "BV" ends this. */
  codigoModificacion: 'AV' | 'BV';
}

interface Orden {
  /**
   * A number, though the screens hold account ids as text: the account '7' is sent as 7.
   */
  idCuenta: number;
  cuitComprador?: string;
  cbuComprador?: string;
  nombreComprador?: string;
  concepto: string;
  descConcepto: string;
  /** "15.05" */
  importe: string;
  /** In hours. */
  tiempoExpiracion: string;
  descripcion: string;
  titularidad: string;
}

/**
 * Describes a refusal too, because the verdict's fields arrive in the same object as the expiry.
 * The result screen reads errorCode '0' as success and an answer without a code as an error.
 */
export interface DebinCreado extends Verdict {
  fechaExpiracion?: FechaServidor;
}

interface Rechazo {
  idCuentaOrigen?: Id;
  idDebin: Id;
  monto: Debin['importeValue'];
  motivo: string;
}

export interface Consulta {
  fechaDesde: string;
  fechaHasta: string;
  estado?: string | null;
}

type ConsultaDeLado = Consulta & { tipoSujeto: Lado; idCuenta?: string };
type Recurrencias = { debinesRecurrentes?: { preautorizacion?: Recurrencia[] } };
/** `tipoBaja` "0": after the cancellation, both parties can renew the recurring DEBIN. "1": only the payer can. */
type PedidoRecurrencia = Recurrencia & { tipoBaja: '0' | '1' | null };
/**
 * The flag travels as text, so a boolean does not compile here; a rejection sends 'false'.
 */
export type PedidoPreautorizacion = Preautorizacion & { activo: 'true' | 'false' };

/**
 * The state of each Lookup must equal a key of debinStates, so renaming a state there means
 * changing it here as well.
 */
const SOLICITADOS: Lookup = { texto: 'DEBIN', state: 'banca.consultaPorEstados' };
const RECIBIDOS: Lookup = { ...SOLICITADOS, params: { listadoTabSelected: 'Pendientes' } };
const PREAUTORIZACIONES: Lookup = { texto: 'Preautorizaciones', state: 'banca.irAConsultaPorEstadoPreautorizaciones' };
const ADHESIONES: Lookup = { texto: 'Cuentas Adheridas', state: 'banca.debinAdhesiones' };

@Injectable({ providedIn: 'root' })
export class DebinResource {
  /**
   * Must stay the first field: initializers run in order of declaration, and the ones below read
   * this.api at once.
   */
  private readonly api = inject(Api);

  readonly findAdhesiones = this.api.get<void, { cuentas?: CuentaDebin[] } | undefined>('/privado/debin/findAdhesiones');
  readonly modificacionDeAdhesionDebin = this.api.act(this.api.post<Adhesion, unknown>('/privado/debin/modificar'), ADHESIONES);
  readonly findAdherente = this.api.get<void, { adherenteDTO?: { correoSeguro?: string | null } }>('/privado/debin/findAdherente');
  readonly getDatosPersonales = this.api.get<void, unknown>('/privado/debin/findDatosPersonales');

  readonly findTitular = this.api.post<{ cbu: string; alias: string }, Pagador | undefined>('/privado/administraralias/findTitular');
  readonly crearDebin = this.api.act(this.api.post<Orden, DebinCreado | undefined>('/privado/debin/crearDebin'), SOLICITADOS, {
    speaks: true,
  });
  readonly listarDebin = this.api.post<ConsultaDeLado & { tipo: 'Todos' }, { debin?: Debin[] } | undefined>('/privado/debin/findConFiltro');
  /**
   * The id fills the path, so 'AB1' requests /findDebin/AB1. The DEBIN comes back inside a list,
   * of which cargarDebin takes the first item and throws if there is none.
   */
  readonly findDebin = this.api.get<{ id: Id }, { debin?: Debin[] } | undefined>('/privado/debin/findDebin/:id');
  readonly eliminarDebin = this.api.act(this.api.post<string, unknown>('/privado/debin/eliminarDebin'), SOLICITADOS);
  readonly datosDebinVendedor = this.api.post<object, unknown>('/privado/debin/datosVendedor');

  /**
   * Takes the bare account id as text, as adherirComprador does. Accepting a DEBIN runs this check
   * first, then the adhesion, and only then save.
   */
  readonly checkFirmanteActivo = this.api.post<string, { esFirmante?: boolean } | undefined>('/privado/debin/checkFirmanteActivo');
  readonly adherirComprador = this.api.post<string, unknown>('/privado/debin/adherirComprador');
  readonly save = this.creacion<AceptacionDebin>('/privado/debin/aceptarDebin/:conFirma');
  readonly rechazarDebin = this.api.act(this.api.post<Rechazo, unknown>('/privado/debin/rechazarDebin'), RECIBIDOS);
  readonly solicitarContracargo = this.creacion<ContracargoDebin>('/privado/debin/solicitarContracargoDebin/:conFirma');

  readonly getDebinsRecurrentes = this.api.post<Consulta, Recurrencias | undefined>('/privado/debin/v2/consultarDebinesRecurrentes');
  readonly autorizarDebinRecurrente = this.creacion<PedidoRecurrencia>('/privado/debin/autorizarDebinRecurrente/:conFirma');
  readonly rechazarDebinRecurrente = this.creacion<PedidoRecurrencia>('/privado/debin/rechazarDebinRecurrente/:conFirma');
  readonly solicitarBajaDebinRecurrente = this.creacion<PedidoRecurrencia>('/privado/debin/solicitarBajaDebinRecurrente/:conFirma');

  readonly preautorizacionesDebin = this.api.post<ConsultaDeLado, { preautorizaciones?: Preautorizacion[] } | undefined>(
    '/privado/debin/findPreautorizaciones',
  );
  readonly findDatosVendedorDebin = this.api.post<string, { titular?: string } | undefined>('/privado/debin/findDatosVendedor');
  readonly savePreautorizacion = this.creacion<PedidoPreautorizacion>('/privado/debin/aceptarDebinPreautorizacion/:conFirma');
  readonly rechazarPreautorizacion = this.api.act(
    this.api.post<PedidoPreautorizacion, unknown>('/privado/debin/rechazarPreautorizacion'),
    PREAUTORIZACIONES,
  );

  /**
   * Adds conFirma to the type of the request. The value goes into the path and not into the body:
   * accepting with 'n' posts to /aceptarDebin/n. As a prototype method it can be called by the
   * field initializers above.
   */
  private creacion<Pedido>(path: string) {
    return this.api.create<Pedido & { conFirma: ConFirma }, RespuestaCreacion | undefined>(path);
  }
}
