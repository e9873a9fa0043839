/*
 * Declares the bank's requests for term deposits and CEDIP certificates as ready-made functions,
 * one per field. Screens inject the single shared instance and call the fields. Each field fixes
 * the path and the types of what is sent and answered, while `Api` does the sending. Plain queries
 * use `get`, and operations are built with `post`, `create` or `act`. A new deposit goes through
 * `validar` and then `crear`, and an early cancellation through `solicitarFirma` and then
 * `precancelar`.
 */
import { Injectable, inject } from '@angular/core';
import { Api, JSON_TYPE } from '../core/http/api';
import type { Lookup } from '../core/http/lost-answer';
import type { Verdict } from '../core/http/outcome';
import type { RespuestaCreacion, RespuestaDesafio } from '../segundo-factor';
import type { Beneficiario, ConsultaCedips, CuentaAcreditacion, EstadoCedip, RespuestaCedips, Titular } from './cedip/cedip';
import type { CuerpoOperacion, cuerpoAnulacion, cuerpoTransmision } from './cedip/cuerpos';
import type { Circular, NuevoValidado, cuerpoCreacion, cuerpoValidacion } from './constitucion/nuevo';
import type { Especificacion, PlazoFijo, cuerpoPrecancelacion } from './listado/plazo-fijo';

/**
 * The body types are taken from the functions that build the bodies, so a change in a builder
 * shows up here as a type error. The imports are types only and leave nothing at run time.
 */
type Transmision = ReturnType<typeof cuerpoTransmision>;
type Anulacion = ReturnType<typeof cuerpoAnulacion>;

/**
 * Where the customer can look up the result when the answer to a certificate operation is lost.
 */
const CEDIPS: Lookup = { texto: 'CEDIP', state: 'banca.plazofijo.cedip' };
/** After a lost answer, the customer checks the saved beneficiaries. Transferring a certificate from `miscedip` shows them. */
const BENEFICIARIOS: Lookup = { texto: 'Beneficiarios', state: 'banca.plazofijo.miscedip' };

@Injectable({ providedIn: 'root' })
export class PlazoFijoResource {
  /**
   * `api`, `operacion` and `hacer` must stay above the other fields. Fields are initialised from
   * top to bottom, and those below call them at once.
   */
  private readonly api = inject(Api);
  /**
   * `In` can't be inferred from the path, so each use names its body type. The answer type is the
   * same for all of them.
   */
  private readonly operacion = <In>(accion: string) => this.api.create<In, RespuestaCreacion | undefined>(`/privado/cedip/${accion}`);
  /** Declares an operation that the bank either does at once or wants signed. */
  private readonly hacer = (accion: string) =>
    this.api.act(this.api.post<CuerpoOperacion, RespuestaCreacion | undefined>(`/privado/cedip/${accion}`), CEDIPS, { speaks: true });

  readonly getPlazosFijos = this.api.get<void, { plazosFijos?: PlazoFijo[] } | undefined>('/privado/plazofijo');
  readonly especificaciones = this.api.get<void, { contenidos?: Especificacion[] } | undefined>('/privado/plazofijo/especificaciones');
  /**
   * The argument fills the named parts of the path: currency 2 with account 8 ends in `/2/8`.
   */
  readonly getCirculares = this.api.get<{ moneda: string; idCuenta: string }, { circulares?: Circular[] } | undefined>(
    '/privado/plazofijo/circulares/:moneda/:idCuenta',
  );
  /**
   * The answer carries the pricing that `crear` later sends back.
   */
  readonly validar = this.api.post<ReturnType<typeof cuerpoValidacion>, NuevoValidado | undefined>('/privado/plazofijo/validar');
  readonly crear = this.api.create<ReturnType<typeof cuerpoCreacion>, RespuestaCreacion | undefined>('/privado/plazofijo/crear');
  /**
   * Asks which second factor the customer must sign with. Its answer is what the signing screen
   * needs before it can call `precancelar`.
   */
  readonly solicitarFirma = this.api.get<void, RespuestaDesafio | undefined>('/privado/administracionusuario/firma', {
    headers: JSON_TYPE,
  });
  readonly precancelar = this.api.post<ReturnType<typeof cuerpoPrecancelacion>, Verdict | undefined>('/privado/plazofijo/v2/precancelar');

  readonly findNotificaciones = this.api.get<void, { notificaciones?: { isPendienteAdmitir?: boolean } } | undefined>(
    '/privado/cedip/findNotificaciones',
  );
  /** "T" requests the states of own and transferred certificates, "R" those of received ones. */
  readonly getEstadoCedip = this.api.get<{ tipoEstado: 'T' | 'R' }, { estados?: EstadoCedip[] } | undefined>('/privado/cedip/findEstados');
  readonly getCedipTransmitidos = this.api.get<ConsultaCedips, RespuestaCedips | undefined>('/privado/cedip/CedipsTransmitidos');
  readonly getCedipRecibidos = this.api.get<ConsultaCedips, RespuestaCedips | undefined>('/privado/cedip/CedipsRecibidos');
  readonly findCuentasDeDidivi = this.api.get<void, { cuentas?: CuentaAcreditacion[] } | undefined>('/privado/cedip/findCuentasDeDidivi');

  readonly getBeneficiarios = this.api.get<void, { beneficiarios?: Beneficiario[] } | undefined>('/privado/cedip/findBeneficiarios');
  readonly findBancarizado = this.api.post<Titular, { beneficiario?: Titular } | undefined>('/privado/cedip/findBancarizado');
  /**
   * The literal type of `baja` makes callers send it as false, since the compiler accepts no other
   * value.
   */
  readonly altaBeneficiario = this.api.act(
    this.api.post<Beneficiario & { baja: false }, unknown>('/privado/cedip/altaBeneficiario'),
    BENEFICIARIOS,
  );

  /**
   * A transfer and its annulment have two requests each, which take the same body and differ only
   * in the last part of the path.
   */
  readonly solicitarTransmision = this.operacion<Transmision>('solicitarTransmision/s');
  readonly enviarAFirmarTransmision = this.operacion<Transmision>('solicitarTransmision/n');
  readonly anularTransmision = this.operacion<Anulacion>('anularTransmision/s');
  readonly enviarAFirmarAnularTransmision = this.operacion<Anulacion>('anularTransmision/n');
  /**
   * These four share one body type and send the customer to the same lookup after a lost answer.
   */
  readonly depositarCedip = this.hacer('depositarCedip');
  readonly modificarAcreditacion = this.hacer('modificarAcreditacion');
  readonly admitirTransmision = this.hacer('admitirTransmision');
  readonly repudiarTransmision = this.hacer('repudiarTransmision');
}
