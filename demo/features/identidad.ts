/*
 * Plays the identity checks that come before a mobile key or a certified phone. Each customer has
 * one Identidad, which decides the path offered and collects the tokens issued on the way. A check
 * starts with a token stored as false, or with an external one kept elsewhere; a passed face or
 * external check issues a new token stored as true. The phone routes need such a proof before they
 * send a code, and they add the phone to the customer's record when the code comes back right.
 */
import { randomUUID } from 'node:crypto';
import type {
  Celular,
  CertificacionCelularResource as Certificacion,
  ProcesoBiometriaClaveMovilResource as Proceso,
} from '../../src/app/clave-movil/identidad/identidad.resource';
import { Api, Bank, Usuario, refuse, stateOf } from '../ground';
import { abrirVerificacion, exigirVerificacion } from './identidad-externa';

interface Identidad {
  /**
   * With 'omitida' the first token is already proof, and 'externa' sends the customer to the
   * external page. 'documento' and 'sinRegistro' both report that no record exists, but only
   * 'documento' also turns on the reading of the document.
   */
  camino: 'omitida' | 'externa' | 'rostro' | 'documento' | 'sinRegistro';
  /**
   * Makes exigirDispositivo refuse with code 153.
   */
  migrado?: boolean;
  /** The device must first pass a further challenge. */
  desafio?: boolean;
  /** How many faces are refused before one passes. */
  rechazos: number;
  /** The issued tokens: true if the token proves the identity, false if the check has only begun. */
  tokens: Map<unknown, boolean>;
  /**
   * The one code awaiting an answer, with the phone it went to. Undefined before a code is sent
   * and after it is used.
   */
  sms?: { celular: string; codigo: string };
}

/** How each customer's identity is checked, and with what result. What the pictures show is ignored. */
export const identidadDe = stateOf<Usuario, Identidad>(() => ({ camino: 'rostro', rechazos: 0, tokens: new Map() }));

/** Refuses customers whose mobile key moved to the new application, or whose device must first pass a challenge. */
export function exigirDispositivo(usuario: Usuario): void {
  // The migrated case is tested first, so a customer with both flags gets 153 and never 154.
  const { migrado, desafio } = identidadDe(usuario);
  if (migrado) refuse({ codigoError: 153, mensaje: 'Tu Clave Móvil se activa desde la nueva aplicación.' });
  if (!desafio) return;
  const medios = { otpCorreoHabilitado: true, tarjetaCabalHabilitado: true, correoOfuscado: 'cl******@correo.example' };
  refuse({ codigoError: 154, mensaje: 'Debe validar este dispositivo.', segundoDesafioHabilitado: true, ...medios });
}

/**
 * Needs a token stored as true. An unknown token gives undefined and a check that has only begun
 * gives false, so both are refused.
 */
export function exigirIdentidad(usuario: Usuario, token: unknown): void {
  if (!identidadDe(usuario).tokens.get(token)) refuse('No se pudo comprobar tu identidad. Iniciá nuevamente la solicitud.');
}

function emitir(usuario: Usuario, prueba: boolean) {
  const token = randomUUID();
  identidadDe(usuario).tokens.set(token, prueba);
  return { token };
}

/**
 * Uses has and not get, because a token stored as false is valid here: it belongs to a check still
 * under way.
 */
function exigirProceso(usuario: Usuario, token: unknown): void {
  if (!identidadDe(usuario).tokens.has(token)) refuse('El proceso de validación no es válido o ha vencido.');
}

/**
 * Any template that is not empty counts as read. The new token is still stored as false, since a
 * document alone does not prove the identity; the face must follow.
 */
function leerDocumento(usuario: Usuario, uiTemplate: string) {
  return uiTemplate ? emitir(usuario, false) : refuse('No se pudo leer el documento.');
}

const existencia = (usuario: Usuario) => ({
  existe: ['documento', 'sinRegistro'].includes(identidadDe(usuario).camino) ? 0 : 1,
  ...emitir(usuario, false),
});

/** The identity checks before activating a mobile key or certifying a phone, and the code for that phone. */
export function identidad(api: Api, bank: Bank): void {
  crearClientes(bank);
  const proceso = '/privado/procesoBiometria';
  const certificar = '/privado/certificarCelular';

  api.get<Proceso['validarByPassBiometriaClaveMovil']>(`${proceso}/v3/validarByPassBiometriaClaveMovil`, ({ usuario }) => {
    exigirDispositivo(usuario);
    const { camino } = identidadDe(usuario);
    // Both branches give a token, renamed here to tokenJwt. What remains in pagina is the url of
    // the external page, or nothing on the other paths.
    const { token: tokenJwt, ...pagina } = camino === 'externa' ? abrirVerificacion(bank) : emitir(usuario, camino === 'omitida');
    return {
      ...pagina,
      tokenJwt,
      isVeritranActivo: camino === 'externa',
      byPassBiometriaActivo: camino === 'omitida',
      claveMovilConLecturaDNI: Number(camino === 'documento'),
    };
  });
  api.get<Proceso['verificarExistenciaDeBioDni']>(`${proceso}/verificarExistencia`, ({ usuario }) => existencia(usuario));
  api.get<Certificacion['verificarExistenciaXDocumento']>(`${certificar}/v2/verificarExistencia`, ({ usuario }) => {
    const { camino } = identidadDe(usuario);
    // Returns before existencia, so no token is stored for the customer here; the proof comes
    // later through validarTokenVeritran.
    if (camino === 'externa') return { isVeritranActivo: true, ...abrirVerificacion(bank) };
    return { ...existencia(usuario), certCelularConLecturaDNI: Number(camino === 'documento') };
  });

  api.post<Proceso['validarDniUi']>(`${proceso}/validarDniUi`, ({ usuario, body }) => {
    exigirProceso(usuario, body.token);
    return leerDocumento(usuario, body.uiTemplate);
  });
  api.post<Certificacion['validarDniTemplate']>(`${certificar}/validarDniTemplate`, ({ usuario, body }) =>
    leerDocumento(usuario, body.uiTemplate),
  );

  // Five paths, two for the mobile key and three for the phone, share one handler because the face
  // check is the same.
  const rostros = [
    ...['validarPruebaDeVidaUi', 'registrarSinLecturaDni'].map((accion) => `${proceso}/${accion}`),
    ...['confirmarIdentidadTemplate', 'validarIdentidadTemplate', 'registrarSinLecturaDni'].map((accion) => `${certificar}/${accion}`),
  ];
  for (const path of rostros) {
    api.post<Certificacion['validarPruebaDeVida']>(path, ({ usuario, body }) => {
      exigirProceso(usuario, body.token);
      // The counter drops at each attempt that gets here, even one without a photo. With rechazos
      // at 1, the first attempt sees 1 and is refused; the second sees 0 and passes if it has a
      // photo.
      if (identidadDe(usuario).rechazos-- > 0 || !body.fotoRostro) refuse('No pudimos validar tu identidad.');
      return emitir(usuario, true);
    });
  }
  // Trades a passed external check for a token of this customer stored as true, in both areas
  // alike.
  for (const area of [proceso, certificar]) {
    api.post<Proceso['validarTokenVeritran']>(`${area}/validarTokenVeritran`, ({ usuario, body }) => {
      exigirVerificacion(bank, body);
      return emitir(usuario, true);
    });
  }

  // Sending and confirming must build the same text, as the two are compared. Country 54 and area
  // 11 give "+54 11 " and then the number.
  const enTexto = (celular: Celular) => `+${celular.codigoPaisCelular} ${celular.codigoAreaCelular} ${celular.numeroCelular}`;
  api.post<Certificacion['sendNumeroCel']>(`${certificar}/generar-otp`, ({ usuario, body }) => {
    const estado = identidadDe(usuario);
    exigirProceso(usuario, body.token);
    // The token sent may be one stored as false; what counts is that the customer holds some token
    // stored as true.
    if (![...estado.tokens.values()].includes(true)) refuse('Primero tenés que validar tu identidad.');
    // A new code replaces the one before it, so only the latest can be confirmed.
    estado.sms = { celular: enTexto(body), codigo: bank.enviarCodigo(enTexto(body), 4) };
  });
  api.post<Certificacion['procesarSolicitud']>(`${certificar}/procesarSolicitud`, ({ usuario, body }) => {
    const estado = identidadDe(usuario);
    exigirProceso(usuario, body.token);
    // With no code pending, the optional chaining gives undefined, which differs from any text, so
    // the request is refused before codigo is read. A wrong code leaves sms as it was, and the
    // customer can try again.
    if (estado.sms?.celular !== enTexto(body) || estado.sms.codigo !== body.smsIngresado) refuse('El código ingresado es incorrecto.');
    // Cleared before the phone is added, so the same code cannot add it twice.
    estado.sms = undefined;
    const { codigoPaisCelular, codigoAreaCelular: codigoArea, numeroCelular: numero } = body;
    usuario.ficha.celulares.push({ id: bank.nuevoId(), codigoPais: String(codigoPaisCelular), codigoArea, numero, empresa: 'Movistar' });
    const { firmaPrimerIngreso } = usuario.respuesta;
    if (firmaPrimerIngreso) firmaPrimerIngreso.tieneCelularSeguro = true;
  });
}

/** A customer for each special case. All other customers pass the check with a picture of their face. */
function crearClientes(bank: Bank): void {
  // Writes into the state object that identidadDe keeps for the new customer. Fields left out keep
  // their defaults: the face path, no refusals and no tokens.
  const persona = (dni: string, nombre: string, muestra: string, estado: Partial<Identidad>) =>
    Object.assign(identidadDe(bank.persona(dni, nombre, muestra)), estado);
  persona('35110001', 'Abel Acosta', 'Clave móvil sin validar la identidad', { camino: 'omitida' });
  persona('35110002', 'Berta Blanco', 'Valida su identidad en la página externa', { camino: 'externa' });
  persona('35110003', 'Ciro Cano', 'Valida con DNI y rostro', { camino: 'documento' });
  persona('35110004', 'Dora Díaz', 'Valida con el rostro, sin registro previo', { camino: 'sinRegistro' });
  persona('35110005', 'Emilio Espina', 'Su clave móvil pasó a la nueva aplicación', { migrado: true });
  persona('35110006', 'Flora Funes', 'Debe pasar un desafío antes de la clave móvil', { camino: 'omitida', desafio: true });
  persona('35110007', 'Gastón Gil', 'Su rostro es rechazado la primera vez', { rechazos: 1 });

  const imprenta = bank.empresa('511', 'Imprenta del Oeste S.R.L.');
  // The company's first account is the one named in the first sign-in data below.
  const [{ id, cuentaFormateada: nroCuentaFormateada }] = imprenta.cuentas;
  bank.operador(imprenta, '35110008', 'Helena Haro', 'Primer ingreso, sin celular certificado ni clave móvil', {
    factorImpedido: 'NINGUNO',
    respuesta: { firmaPrimerIngreso: { idCuenta: Number(id), nroCuentaFormateada, operadorAptoFirma: true } },
  }).ficha.celulares = [];
}
