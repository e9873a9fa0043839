/*
 * Maps the name of an operation on a certificate to the texts, rows, request and result of the
 * sheet that confirms it. `filas` turns the certificate into rows, `pide` tells what has to be
 * entered, and that input reaches `enviar` and `resumen` as an `Eleccion`. No state is kept here:
 * certificate, choice, user and resource all come in as arguments. The signing settings are shared
 * with the screen that transfers a certificate.
 */
import type { User } from '../../core/user/user.model';
import type { RespuestaCreacion } from '../../segundo-factor';
import type { ConFirma, Firmantes } from '../../shared/confirmacion/confirmacion.component';
import type { Fila } from '../../shared/dato/filas.component';
import { currencySymbolToWord } from '../../shared/formats/importes';
import type { PlazoFijoResource } from '../plazo-fijo.resource';
import { Cedip, CuentaAcreditacion, importe, textoCuenta, unirCuit } from './cedip';
import { Eleccion, cuerpoAdmision, cuerpoAnulacion, cuerpoDeposito, cuerpoModificacion, cuerpoRepudio } from './cuerpos';
import { DetalleFinal, cuit, emision, resumenAcreditacion, resumenAnulacion, resumenRecibido } from './filas';

/** An operation that is confirmed on a sheet over its list. */
export interface Hoja {
  titulo: string;
  encabezado?: string;
  /**
   * `cuentaOriginal` is used by the deposit and the modification only; the other operations build
   * their rows from the certificate alone.
   */
  filas: (cedip: Cedip, cuentaOriginal?: CuentaAcreditacion) => Fila[];
  /** What the customer enters: an own account; any account and the kind of crediting; or a reason. */
  pide?: 'cuentaPropia' | 'acreditacion' | 'motivo';
  /** Placeholder of the field for the kind of crediting. */
  sinTipo?: string;
  boton?: string;
  /**
   * In the table below an entry has either `boton` or `firmantes`. Only the cancellation can be
   * sent to others for signature, so only it has `firmantes`.
   */
  firmantes?: Firmantes;
  /**
   * `conFirma` matters just to an entry with `firmantes`; the others ignore it and have a single
   * request. The promise may resolve to `undefined`, so a caller must allow for a missing answer.
   */
  enviar: (resource: PlazoFijoResource, cedip: Cedip, eleccion: Eleccion, conFirma: ConFirma) => Promise<RespuestaCreacion | undefined>;
  resumen: (cedip: Cedip, eleccion: Eleccion, user: User) => DetalleFinal;
}

/**
 * A name added here must also get an entry in `hojas`, because its `Record` type doesn't compile
 * with a key missing.
 */
export type OperacionDeLista = 'depositarCedip' | 'modificarAcreditacion' | 'anularCedip' | 'admitirCedip' | 'repudiarCedip';

/**
 * The screen that transfers a certificate passes this same object to its confirmation, so a change
 * here affects both that screen and the cancellation.
 */
export const firmantes: Firmantes = {
  firmar: 'consultaGestionCedip/sign',
  enviarFirma: 'consultaGestionCedip/sendToSign',
  textoEnviar: 'Enviar a la Firma',
  paraTodos: true,
};

const montoYEmision = (cedip: Cedip): Fila[] => {
  // Formatted once, since the row needs the text twice: as shown, and with the currency symbol
  // replaced by a word for `leido`.
  const monto = importe(cedip, cedip.montoDepositado);
  return [
    ['Monto depositado', monto, { leido: currencySymbolToWord(monto) }],
    ['Fecha de Emisión', emision(cedip)],
  ];
};

export const hojas: Record<OperacionDeLista, Hoja> = {
  depositarCedip: {
    titulo: 'Depositar',
    filas: (cedip, cuenta) => [
      ['Cuenta de acreditación', textoCuenta(cuenta, '')],
      ['CUIT / CUIL / CDI', cuit(cedip.tenedorDocumento)],
      ...montoYEmision(cedip),
      ['Estado', cedip.estado?.businessPK],
    ],
    pide: 'cuentaPropia',
    boton: 'Depositar',
    enviar: (resource, cedip, eleccion) => resource.depositarCedip(cuerpoDeposito(cedip, eleccion)),
    // The account in the result comes from the choice, not from the `cuentaOriginal` that `filas`
    // received.
    resumen: (cedip, { cuentaActual }) => resumenAcreditacion(cedip, cuentaActual),
  },
  modificarAcreditacion: {
    titulo: 'Modificar Acreditación',
    filas: (cedip, cuenta) => [
      ['Cuenta de Acreditación Actual', textoCuenta(cuenta)],
      ['CUIT / CUIL / CDI', cuit(cedip.tenedorDocumento)],
      ...montoYEmision(cedip),
      ['Estado', cedip.estado?.descripcion],
    ],
    pide: 'acreditacion',
    sinTipo: 'Seleccionar tipo de Acreditación...',
    boton: 'Modificar',
    enviar: (resource, cedip, eleccion) => resource.modificarAcreditacion(cuerpoModificacion(cedip, eleccion)),
    resumen: (cedip, { cuentaActual }) => resumenAcreditacion(cedip, cuentaActual),
  },
  anularCedip: {
    titulo: 'Mis CEDIP',
    encabezado: 'Verifique sus datos',
    filas: (cedip) => [
      ['ID CEDIP', cedip.id],
      ['Transmitido a', cedip.ultimaTransmision?.razonSocialBeneficiario],
      ['CUIT Beneficiario', cuit(cedip.ultimaTransmision?.beneficiarioCuitString)],
      ...montoYEmision(cedip),
    ],
    firmantes,
    // The chosen function is called detached from `resource`, so neither of the two may depend on
    // `this`. Only the value 's' requests the cancellation itself; any other value sends it for
    // signature.
    enviar: (resource, cedip, _eleccion, conFirma) =>
      (conFirma === 's' ? resource.anularTransmision : resource.enviarAFirmarAnularTransmision)(cuerpoAnulacion(cedip)),
    resumen: (cedip, _eleccion, user) => resumenAnulacion(cedip, user),
  },
  admitirCedip: {
    titulo: 'Admitir CEDIP',
    // Names and state come from the last transmission, not from the certificate's own state as in
    // the deposit and the modification.
    filas: (cedip) => [
      ['Transmitido por', cedip.ultimaTransmision?.razonSocialTransmisor],
      ['CUIT/CUIL/CDI', unirCuit(cedip.ultimaTransmision?.cuitTransmisor, '-')],
      ...montoYEmision(cedip),
      ['Estado', cedip.ultimaTransmision?.estado],
    ],
    pide: 'acreditacion',
    sinTipo: 'Seleccionar tipo de Acreditación',
    boton: 'Admitir',
    enviar: (resource, cedip, eleccion) => resource.admitirTransmision(cuerpoAdmision(cedip, eleccion)),
    resumen: resumenRecibido,
  },
  repudiarCedip: {
    titulo: 'Repudiar CEDIP',
    encabezado: 'Verifique sus datos',
    // The transmitter is shown as the holder, because the transfer isn't complete until the
    // beneficiary admits it.
    filas: (cedip) => [
      ['Tenedor', cedip.ultimaTransmision?.razonSocialTransmisor],
      ['Beneficiario', cedip.ultimaTransmision?.razonSocialBeneficiario],
      ...montoYEmision(cedip),
      ['Estado', cedip.ultimaTransmision?.estado],
    ],
    pide: 'motivo',
    boton: 'Repudiar',
    enviar: (resource, cedip, eleccion) => resource.repudiarTransmision(cuerpoRepudio(cedip, eleccion)),
    resumen: resumenRecibido,
  },
};
