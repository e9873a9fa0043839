/*
 * Turns a form's record into the request for its kind of transfer and keeps no state. The bodies
 * are built in layers: `transferencia`, then `aTerceros`, then `enElBanco` or `aOtroBanco`, and on
 * the latter `diferida` or `consultada`. Later keys replace earlier ones, so the order of the
 * spreads matters. The `!` marks check nothing at run time: the form must have filled in those
 * fields before a method is called.
 */
import { Injectable, inject } from '@angular/core';
import type { RespuestaCreacion } from '../segundo-factor';
import { paymentDay } from '../shared/calendar/dates';
import type { ConFirma } from '../shared/confirmacion/confirmacion.component';
import { sinGuiones } from '../shared/textos';
import { numeroFormateado } from './cuentas/beneficiario';
import { identificadorDe } from './cuentas/identificador';
import type { DatosTransferencia } from './datos-transferencia';
import type { TipoTransferencia } from './tipos-transferencia';
import { TransTercerosExtService, TransferenciasPropiasService, TransferenciasTercerosService } from './transferencias.service';

type Crear = (data: DatosTransferencia, conFirma: ConFirma) => Promise<RespuestaCreacion>;

/** Creates operations from a form's data: one method for each kind of transfer, including payments to suppliers. */
@Injectable({ providedIn: 'root' })
export class CreacionService implements Record<TipoTransferencia, Crear> {
  private readonly propias = inject(TransferenciasPropiasService);
  private readonly aTerceros = inject(TransferenciasTercerosService);
  private readonly externas = inject(TransTercerosExtService);

  /**
   * The methods are arrow functions in fields, so one that is picked by its kind keeps `this` even
   * when passed on alone.
   */
  readonly cuentaPropia: Crear = (data, conFirma) =>
    this.propias.save({ conFirma, ...transferencia(data), idCuentaDestino: data.cuentaDestino!.id! });

  /**
   * Uses the loaded instant and not `diaPago`; without one, `diaPago` is `undefined` and drops out
   * of the JSON.
   */
  readonly terceroMismoBanco: Crear = (data, conFirma) =>
    this.aTerceros.save({ conFirma, ...enElBanco(data), diaPago: relojDelBanco(data.diaPagoLong) });

  /**
   * Sends the day as plain text, such as "2026-05-10". An empty day becomes `undefined`, so the
   * key is left out, while a missing `cuit` is sent as an empty text.
   */
  readonly terceroMismoBancoProveedor: Crear = (data, conFirma) =>
    this.aTerceros.saveTransProveedor({
      conFirma,
      ...enElBanco(data),
      diaPago: data.diaPago || undefined,
      cuit: String(data.cuentaDestino!.cuit ?? ''),
    });

  /** Prefers the holder's name from the interbank networks to the saved one, unlike `credin`. */
  readonly inmediata: Crear = (data, conFirma) => {
    const { beneficiario } = data.cuentaDestino!;
    // A saved "Marta" with the holder "GIL MARTA" goes out as "GIL MARTA"; if the networks gave no
    // holder, "Marta" stays. The aliases are taken out here so that the next line can add them
    // conditionally.
    const { alias, aliasID, ...solicitud } = consultada(data, beneficiario && (titular(data)?.descripcion || beneficiario));
    // With "n" the last spread is of `false`, which adds no keys, so the aliases are sent only
    // with "s".
    return this.externas.inmediata({ conFirma, ...solicitud, ...(conFirma === 's' && { alias, aliasID }) });
  };

  readonly diferida: Crear = (data, conFirma) => this.externas.diferida({ conFirma, ...diferida(data) });

  /**
   * `propia` has to come after the spread: it overwrites the value from `aOtroBanco`, and as
   * `undefined` it isn't sent.
   */
  readonly diferidaProveedor: Crear = (data, conFirma) =>
    this.externas.diferidaProveedor({ conFirma, ...diferida(data), propia: undefined });

  readonly credin: Crear = (data, conFirma) => {
    const { beneficiario, cbu } = data.cuentaDestino!;
    // The holder's name only fills in for a missing saved one.
    const solicitud = consultada(data, beneficiario || titular(data)?.descripcion);
    // `solicitud` is spread first because `cbuDestino` and `idTributario` below replace its values
    // with versions without dashes. The slice for `sucursal` works with or without the dash, which
    // comes after the eighth digit: "28500012-…" gives "0001".
    return this.externas.crearDebinCredin({
      ...solicitud,
      conFirma: conFirma === 's',
      cbuDestino: sinGuiones(cbu),
      sucursal: String(cbu ?? '').slice(3, 7),
      idTributario: sinGuiones(solicitud.idTributario),
      moneda: data.cuentaOrigen!.simboloMoneda,
      numeroBanco: data.detalleDestino?.nroBanco,
      diaPago: relojDelBanco(data.diaPagoLong),
    });
  };
}

const transferencia = ({ cuentaOrigen, montoCompleto, conceptoIngresado }: DatosTransferencia) => ({
  idCuentaOrigen: cuentaOrigen!.id,
  monto: montoCompleto!,
  conceptoIngresado,
});

/**
 * Common to every kind except `cuentaPropia`, which sends neither a name nor mails.
 */
const aTerceros = (data: DatosTransferencia) => ({
  ...transferencia(data),
  beneficiario: data.cuentaDestino!.beneficiario!,
  mail: data.mails,
});

const enElBanco = (data: DatosTransferencia) => ({
  ...aTerceros(data),
  tipoCtaDestino: data.cuentaDestino!.tipoCuenta!,
  ctaDestinoFormateada: numeroFormateado(data.cuentaDestino!),
});

/**
 * `idTributario` is just the saved number at this stage; `consultada` and `diferida` put their own
 * value over it. Without a concept this throws.
 */
const aOtroBanco = (data: DatosTransferencia) => ({
  ...aTerceros(data),
  observacion: data.observacion,
  codigoConcepto: data.concepto!.businessPK,
  cbuDestino: data.cuentaDestino!.cbu!,
  idTributario: data.cuentaDestino!.cuit!,
  propia: data.cuentaPropia,
});

/**
 * `identificadorDe` comes second so that its identifier replaces the saved one. The date is taken
 * from the chosen day: "2026-06-01" is sent as "2026-06-01T00:00:00.000Z".
 */
const diferida = (data: DatosTransferencia) => ({
  ...aOtroBanco(data),
  ...identificadorDe(data),
  diaPago: paymentDay(data.diaPago),
});

/** For a destination that was looked up in the interbank networks: sends their data, which also fills the gaps of the saved beneficiary. */
const consultada = (data: DatosTransferencia, beneficiario: string | null | undefined) => ({
  ...aOtroBanco(data),
  beneficiario: beneficiario!,
  idTributario: data.cuentaDestino!.cuit || String(titular(data)?.idTributario ?? ''),
  tipoCtaDestino: data.cuentaDestino!.tipoCuenta || data.detalleDestino?.tipoCuenta,
  titular: beneficiario!,
  cuentaDestinoPBF: data.detalleDestino?.cuentaPBF,
  cuentaDestino: data.detalleDestino?.cuentaBancaria,
  estado: data.detalleDestino?.estado,
  tipoPersona: data.detalleDestino?.tipoPersona,
  alias: data.detalleDestino?.alias,
  aliasID: data.detalleDestino?.aliasTransac,
});

/**
 * Only the first holder counts. The result is `undefined` if there was no lookup or the list is
 * empty, so callers need `?.`.
 */
const titular = ({ detalleDestino }: DatosTransferencia) => detalleDestino?.titulares?.[0];

/** Local time of Buenos Aires (always UTC-3) in ISO format: the bank reads it as local time, despite its "Z". */
const relojDelBanco = (instante?: number) => (instante ? new Date(instante - 3 * 3_600_000).toISOString() : undefined);
