/*
 * Describes the bank's requests for service payments and the shapes of their answers. The screens
 * call these functions with named values, which fill the placeholders of the routes or form the
 * body. Many answers are typed as possibly undefined, with optional lists, so callers must cope
 * with both being absent.
 */
import { Injectable, inject } from '@angular/core';
import { Api } from '../core/http/api';
import type { Lookup } from '../core/http/lost-answer';
import type { RespuestaCreacion } from '../segundo-factor';
import type { BankDate } from '../shared/calendar/dates';

/** A bill that is due. To pay it, the complete object is sent back. */
export interface Factura {
  descripcion: string;
  /** The payer's identifier at the company. */
  usuario?: string;
  /** True for the bill of a card: `usuario` is then the card's number. */
  tarjeta?: boolean;
  codigoEnte: string;
  /**
   * May come as text: "600.5" and 600.5 both give a starting amount of 600.5 in `nuevoPago`.
   */
  importe?: number | string;
  vencimiento?: BankDate;
  fechaVencimiento?: BankDate;
  cuotaAnio?: string;
  anotacionPersonal?: string;
  /** True if the company reports the amount due. An editable amount then starts with it. */
  conBase?: boolean;
  /**
   * `importeEditable` can be text too, and the text "false" must not count as editable, so a plain
   * truth test would be wrong.
   */
  concepto?: { descripcion?: string; cuotaAnio?: string; fechaVencimiento?: BankDate; importeEditable?: boolean | string };
  ingresoReferencia?: boolean;
}

/**
 * `servicioId` names the registration when it is changed or cancelled, while
 * `codigoIdentificacion` and `codigoEnte` together find its past payments.
 */
export interface Servicio {
  servicioId: string | number;
  nombreEnte: string;
  codigoIdentificacion: string;
  codigoEnte: string;
  anotacionPersonal?: string;
}

export interface PagoEfectuado {
  fechaPago?: BankDate;
  importe?: number | string;
  cuota?: string;
  codSeg?: string;
}

export interface Rubro {
  codigo: string;
  descripcion: string;
}

export interface Ente {
  codigoEnte: string;
  descripcion: string;
  /**
   * Goes back to the bank unchanged when the service is registered.
   */
  conBase?: boolean;
}

type Tarjeta = { tarjetaDebito: string };
type Anotado = Tarjeta & { anotacionPersonal: string };
/**
 * Takes the type of the identifier from `Servicio`, so that the two cannot drift apart.
 */
type DeServicio = Anotado & { idServicio: Servicio['servicioId'] };

/**
 * Points to the list in which the effect of a registration or a cancellation can be seen. Both of
 * those operations pass it to `act`.
 */
const ADHERIDOS: Lookup = { texto: 'Servicios Adheridos', state: 'banca.pagoservicios.listados.consulta' };

@Injectable({ providedIn: 'root' })
export class PagoServiciosResource {
  private readonly api = inject(Api);

  /**
   * The card number becomes the last part of the path: "55" asks for ".../agendaPagos/55".
   */
  readonly getAgenda = this.api.get<Tarjeta, { agendaDePagos?: Factura[] } | undefined>(
    '/privado/pagoservicios/agendaPagos/:tarjetaDebito',
  );
  readonly getAdhesiones = this.api.get<Tarjeta, { serviciosAdheridos?: Servicio[] } | undefined>(
    '/privado/pagoservicios/adheridos/:tarjetaDebito',
  );
  readonly getRubros = this.api.get<Tarjeta, { rubros?: Rubro[] } | undefined>('/privado/pagoservicios/rubros/:tarjetaDebito');
  readonly getEmpresas = this.api.get<Tarjeta & { idRubro: string }, { listaEmpresas?: Ente[] } | undefined>(
    '/privado/pagoservicios/empresas/:tarjetaDebito/:idRubro',
  );
  readonly adherir = this.api.act(
    this.api.post<Anotado & { codigoIdentificador: string; codigoRubro: string; codigoEnte: string; conBase?: boolean }, unknown>(
      '/privado/pagoservicios/adherir',
    ),
    ADHERIDOS,
  );
  /**
   * The keys must match the placeholders, hence `ente` here and not `codigoEnte`.
   */
  readonly getPagos = this.api.get<
    Tarjeta & { codigoIdentificacion: string; ente: string },
    { pagosEfectuados?: PagoEfectuado[] } | undefined
  >('/privado/pagoservicios/pagos/:tarjetaDebito/:codigoIdentificacion/:ente');
  readonly modificarAnotacion = this.api.post<DeServicio, unknown>('/privado/pagoservicios/modificarAnotacion');
  readonly bajaServicio = this.api.act(this.api.post<DeServicio, unknown>('/privado/pagoservicios/baja'), ADHERIDOS);
  /**
   * `pago` is the bill as it was received, with the card number and the source account added; the
   * amount to pay travels in its `importe`.
   */
  readonly pagar = this.api.create<
    { pago: Factura & { numeroTarjeta: string; idCuentaOrigen: string }; referencia: string; conFirma: boolean },
    RespuestaCreacion | undefined
  >('/privado/pagoservicios/pagar');
  /** Whether the card that is paid is one of the bank's own. */
  readonly esTarjetaOrvalenta = this.api.post<{ numeroTarjeta?: string; codigoEnte: string }, { esTarjetaOrvalenta?: boolean } | undefined>(
    '/privado/pagoservicios/esTarjetaOrvalenta',
  );
  /**
   * The one request here that takes no values at all.
   */
  readonly getEntes = this.api.get<void, unknown[]>('/privado/properties/entesHabilitados');
}
