/*
 * Keeps password reset requests in memory and moves each one through four POST routes that share
 * the map blanqueos. The first route checks personal and card data and hands out an id, and the
 * later routes find the request by that id. Each step leaves a mark that the next one tests: the
 * entry itself, then codigo, then validado. The last step writes the new password on the user and
 * removes the entry.
 */
import type { BlanqueoDeClaveResource as Blanqueos } from '../../src/app/blanqueo-de-clave/blanqueo-de-clave.resource';
import { Api, Bank, Usuario, refuse } from '../ground';

interface Blanqueo {
  usuario: Usuario;
  codigo?: string;
  validado?: boolean;
}

/**
 * The return type never lets TypeScript treat the values tested before a call as narrowed
 * afterwards, and lets the call stand on the right of a ?? operator.
 */
function rechazar(mensaje: string): never {
  refuse({ codigoError: -10, mensaje });
}

/** Resets a forgotten password: first the card, then a code, then the new password. No step can be skipped. */
export function blanqueoDeClave(api: Api, bank: Bank): void {
  const blanqueos = new Map<unknown, Blanqueo>();
  const buscar = (id: unknown) => blanqueos.get(id) ?? rechazar('La solicitud de blanqueo no existe.');

  api.post<Blanqueos['postBlanqueo']>('/publico/altaBlanqueoKXT/solicitarBlanqueoClave', ({ body }) => {
    const usuario = bank.usuario(body.nroDocumento);
    // An unknown document leaves usuario undefined, so the first comparison fails and the caller
    // gets the same message as for a wrong card.
    const matches =
      usuario?.tipo === 'persona' &&
      body.fechaNacimiento === usuario.ficha.nacimiento &&
      body.nroTarjetaDebito === usuario.ficha.tarjeta.numero &&
      body.codigoSeguridadCvv === usuario.ficha.tarjeta.cvv &&
      body.fechaVencimientoTarjeta === usuario.ficha.tarjeta.vencimiento;
    if (!matches) rechazar('Los datos ingresados no coinciden con los registrados en el banco.');
    const identificardorBlanqueoClave = bank.nuevoId();
    blanqueos.set(identificardorBlanqueoClave, { usuario });
    const { celulares, correo } = usuario.ficha;
    return { identificardorBlanqueoClave, celulares, correo, tieneCelular: celulares.length > 0, tieneCorreo: !!correo };
  });

  api.post<Blanqueos['postGenerarOtp']>('/publico/altaBlanqueoKXT/generar-otp', ({ body }) => {
    const blanqueo = buscar(body.idBlanqueoClave);
    const { celulares, correo } = blanqueo.usuario.ficha;
    // An id that matches none of the user's phones falls back to the mail address. With neither,
    // the request is refused before a code is made. A second call replaces the earlier code.
    const destino = celulares.find(({ id }) => id === body.idCelularSeleccionado)?.numero ?? correo;
    blanqueo.codigo = bank.enviarCodigo(destino ?? rechazar('No hay adónde enviar el código.'));
    return {};
  });

  api.post<Blanqueos['postValidarOtp']>('/publico/altaBlanqueoKXT/validar-otp', ({ body }) => {
    const blanqueo = buscar(body.idBlanqueoClave);
    // The first test matters when no code was sent yet: a body without otpRecibido would otherwise
    // compare undefined with undefined and pass.
    if (!blanqueo.codigo || blanqueo.codigo !== body.otpRecibido) rechazar('El código ingresado es incorrecto.');
    blanqueo.validado = true;
  });

  api.post<Blanqueos['postBlanqueoClave']>('/publico/altaBlanqueoKXT/blanqueo-clave', ({ body: { idBlanqueoClave, nuevaClave } }) => {
    const { usuario, validado } = buscar(idBlanqueoClave);
    if (!validado) rechazar('La solicitud de blanqueo no existe.');
    if (usuario.clave === nuevaClave) rechazar('La clave nueva debe ser distinta de la anterior.');
    Object.assign(usuario, { clave: nuevaClave, intentos: 0 });
    // The id works for one change only. A refusal above leaves the entry in place, so the customer
    // can try another password with the same id.
    blanqueos.delete(idBlanqueoClave);
  });
}
