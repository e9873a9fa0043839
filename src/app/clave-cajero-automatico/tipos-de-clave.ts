/*
 * Describes how the three ATM keys differ in their texts, screens, card lists and requests.
 * Screens pass on only the key type and look up the rest in the table from `tiposDeClave`, where
 * PIL and the credit card PIN start as copies of the debit card PIN. `leer` brings debit and
 * credit cards into one shape, and `fueRechazado` lets the screens tell a refusal from a lost
 * answer.
 */
import { inject } from '@angular/core';
import { errorBody } from '../core/http/error-body';
import { formatDebitCard } from '../shared/formats/cuentas';
import { leerLista } from '../shared/list/listas';
import { CreditoService, DebitoService, Pedido, Pin } from './clave-cajero.service';

export type TipoDeClave = 'PIN' | 'PIL' | 'PIN-CREDITO';

/**
 * In the lists built here `numero` and `pan` are never empty, because `leer` drops such cards.
 */
export interface Tarjeta {
  /** As shown. */
  numero: string;
  titular?: string;
  /** The card's number in requests. For a credit card these are the last four digits. */
  pan: string;
}

/** The differences between the three keys. */
interface Clave {
  title: string;
  titleTarjetas: string;
  subtitle: string;
  tituloBoton: string;
  tituloResultado: string;
  /** What the customer has to do afterwards, as HTML. */
  mensaje: string;
  lista: 'banca.clave-cajero-automatico.tarjetas-debito' | 'banca.clave-cajero-automatico.tarjetas-credito';
  resultado: 'banca.clave-cajero-automatico.mostrar-resultado' | 'banca.clave-cajero-automatico.mostrar-resultado-pil';
  /**
   * Sends its request when called; building the table loads nothing.
   */
  tarjetas(): Promise<Tarjeta[]>;
  /**
   * Resolves to undefined if there is no key to show.
   */
  pedir(pedido: Pedido): Promise<Pin | undefined>;
}

/** Needs an injection context. */
export function tiposDeClave(): Record<TipoDeClave, Clave> {
  const debito = inject(DebitoService);
  const credito = inject(CreditoService);
  // The other two entries spread this one, so a change here also reaches them wherever they don't
  // override the field.
  const PIN: Clave = {
    title: 'Generar Nueva Clave Numérica',
    titleTarjetas: 'Seleccione la tarjeta de débito de la cual desea generar su nueva clave PIN',
    subtitle: 'A continuación se generará una clave PIN temporal que tendrá validez hasta las 00hs. del día',
    tituloBoton: 'Generar',
    tituloResultado: 'Nueva Clave PIN',
    mensaje:
      'La clave generada tiene vigencia hasta las 24 hs. del día de hoy. Si no la utilizas en ese plazo deberás generar una nueva.<br><br>Dentro de las próximas horas, acude a un Cajero Automático Red Link, e ingresa tu Tarjeta de Débito. Se te solicitará ingresar la clave generada en tu Banca Internet o Orvalenta Móvil y reemplazarla por una nueva clave de cuatro dígitos, que será tu PIN definitivo.',
    lista: 'banca.clave-cajero-automatico.tarjetas-debito',
    resultado: 'banca.clave-cajero-automatico.mostrar-resultado',
    // The masked number is for display, the full one for the request. A missing full number
    // becomes an empty text, which makes `leer` drop the card.
    tarjetas: () =>
      leer(debito.findTarjetasPorDenominacion(), (tarjeta) => ({
        numero: formatDebitCard(tarjeta.numeroTarjetaDebitoEnmascarada),
        titular: tarjeta.apellidoYNombre,
        pan: tarjeta.numeroTarjetaDebito ?? '',
      })),
    pedir: debito.generarPin,
  };
  return {
    PIN,
    PIL: {
      ...PIN,
      title: 'Blanquear Clave Alfabética',
      titleTarjetas: 'Seleccione la tarjeta de débito de la cual desea blanquear la clave PIL',
      subtitle: 'A continuación se realizará el blanqueo de su clave alfabética, para operaciones en cajeros automáticos',
      tituloBoton: 'Blanquear',
      tituloResultado: 'Blanqueo de Clave Alfabética',
      mensaje:
        'Luego de realizar el blanqueo de su clave PIL, la primera vez que utilice un cajero automático y realice una operación que requiera clave PIL, el sistema le solicitará que genere su nueva clave.',
      resultado: 'banca.clave-cajero-automatico.mostrar-resultado-pil',
      // Drops the answer, so the caller sees no key. A refusal still rejects and reaches the
      // caller.
      pedir: (pedido) => debito.blanquearPil(pedido).then(() => undefined),
    },
    'PIN-CREDITO': {
      ...PIN,
      titleTarjetas: 'Seleccione la tarjeta de crédito de la cual desea generar su nueva clave PIN',
      lista: 'banca.clave-cajero-automatico.tarjetas-credito',
      // The slice takes characters 15 to 18, which are the last four digits of a number in four
      // groups with separators: three groups of four and three separators fill positions 0 to 14.
      // A text of 15 characters or fewer gives an empty `pan`, and `leer` then drops the card.
      tarjetas: () =>
        leer(credito.findTarjetasCredito(), (tarjeta) => ({
          numero: String(tarjeta.plastico ?? ''),
          titular: tarjeta.apellidoNombre,
          pan: String(tarjeta.plasticoEnmascarado ?? '').slice(15, 19),
        })),
      pedir: credito.generarPin,
    },
  };
}

/** Leaves out the cards without a number to show or to send. */
async function leer<T>(pedido: Promise<{ tarjetas?: T[] } | undefined>, una: (tarjeta: T) => Tarjeta): Promise<Tarjeta[]> {
  const tarjetas = await leerLista(pedido.then((respuesta) => respuesta?.tarjetas));
  // The filter comes after the mapping because it tests the finished texts, in which a missing
  // value has already become empty.
  return tarjetas.map(una).filter(({ numero, pan }) => numero && pan);
}

/** True if the bank refused the request, false if it did not answer. */
export const fueRechazado = (fallo: unknown): boolean => Object.keys(errorBody(fallo)).length > 0;
