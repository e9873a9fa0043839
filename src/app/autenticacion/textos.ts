/*
 * Holds the customer-facing wording of the identity challenge, keyed by validation method. The
 * `Record` type makes the compiler demand an entry as soon as a method is added to `Metodo`. SMS
 * and e-mail carry an extra group of texts for entering and resending a code, while the card has
 * none.
 */
import type { IconName } from '../core/screen/icon.component';
import type { Metodo } from './desafio';

/**
 * `codigo` is absent for a method that sends no code, so readers have to allow for undefined. Its
 * `ingreso` and `info2` texts end open, without a full stop.
 */
interface Textos {
  boton: string;
  icono: IconName;
  codigo?: { ingreso: string; info1: string; info2: string; reenviar: string };
  /** Shown if the bank doesn't have a phone, an e-mail address or a card for this method. */
  sinMedio: string;
  /**
   * Shown for a failed check. The card's text covers number, security code and expiry together and
   * doesn't tell which one was wrong.
   */
  rechazo: string;
}

/**
 * Shared by SMS and e-mail, so a change here alters both.
 */
const codigoRechazado = 'No fue posible validar el código ingresado. Puedes reintentarlo o probar con otro método de validación.';

/** What the screen says for each method. */
export const textos: Record<Metodo, Textos> = {
  sms: {
    boton: 'Por SMS',
    icono: 'mobile',
    codigo: {
      ingreso: 'Ingresá el código de 6 dígitos que recibiste por SMS al',
      info1: '¿No recibiste el mensaje?',
      info2: 'Podés solicitar un reenvío del SMS en:',
      reenviar: 'Reenviar SMS',
    },
    sinMedio:
      'Para declarar un celular o modificar el que ves entrá en Seguridad Móvil/Certificación de celular. Luego, reintenta la operación de transferencia.',
    rechazo: codigoRechazado,
  },
  email: {
    boton: 'Por Correo Electrónico',
    icono: 'mail',
    codigo: {
      ingreso: 'Ingresá el código de 6 dígitos que recibiste en tu casilla',
      info1: '¿No recibiste el correo?',
      info2: 'Podés solicitar un reenvío en:',
      reenviar: 'Reenviar Correo',
    },
    sinMedio:
      'Para declarar un nuevo correo o modificar el que ves comunicate con nuestra Mesa de ayuda de Lunes a Viernes de 8 a 20 hs. o intenta con otro método de validación.',
    rechazo: codigoRechazado,
  },
  tarjeta: {
    boton: 'Datos de tu Tarjeta Cabal Débito',
    icono: 'card',
    sinMedio: 'Si no tenes tu tarjeta Cabal Débito o los datos no son legibles, intenta con otro método de validación.',
    rechazo: 'Alguno de los datos ingresados es incorrecto. Verificalos y volvé a intentar la validación.',
  },
};
