/*
 * Keeps the progress of each password reset in a map, under the number that the first route
 * returns and the later ones send back. Each route tests what the step before it left there: the
 * record itself, then `codigo`, then `validado`. The last one writes the password into the
 * customer object that `bank.usuarios` also holds and drops the record.
 */
import type { Hono } from 'hono';
import { Bank, refuse } from './bank';
import { ficha } from './ficha';
import type { Usuario } from './usuarios';

/**
 * The optional fields are filled in this order; an absent one means that its step is still to
 * come.
 */
interface Blanqueo {
  usuario: Usuario;
  codigo?: string;
  validado?: boolean;
}

/** A forgotten password is set anew: card, then code, then password, each step only after the one before. */
export function blanqueoDeClave(api: Hono, bank: Bank): void {
  const blanqueos = new Map<number, Blanqueo>();

  api.post('/publico/altaBlanqueoKXT/solicitarBlanqueoClave', async (c) => {
    const datos = await c.req.json();
    // Customers of another `tipo` are refused like unknown documents, even if the number is the
    // same.
    const usuario = bank.usuarios.find(({ dni, tipo }) => dni === datos.nroDocumento && tipo === 'persona');
    const { nacimiento, tarjeta, celulares, correo } = ficha(datos.nroDocumento);
    // The expiry date is compared exactly as it is on file, whereas enrolment first removes a
    // slash.
    const matches =
      datos.fechaNacimiento === nacimiento &&
      datos.nroTarjetaDebito === tarjeta.numero &&
      datos.codigoSeguridadCvv === tarjeta.cvv &&
      datos.fechaVencimientoTarjeta === tarjeta.vencimiento;
    if (!usuario || !matches) return refuse(c, 400, -10, 'Los datos ingresados no coinciden con los registrados en el banco.');
    // The answer calls this number `identificardorBlanqueoClave`; later requests send it as
    // `idBlanqueoClave`.
    const identificardorBlanqueoClave = bank.nuevoId();
    blanqueos.set(identificardorBlanqueoClave, { usuario });
    return c.json({ identificardorBlanqueoClave, celulares, correo, tieneCelular: true, tieneCorreo: true });
  });

  api.post('/publico/altaBlanqueoKXT/generar-otp', async (c) => {
    const { idBlanqueoClave, idCelularSeleccionado } = await c.req.json();
    const blanqueo = blanqueos.get(idBlanqueoClave);
    if (!blanqueo) return refuse(c, 400, -10, 'La solicitud de blanqueo no existe.');
    const { celulares, correo } = ficha(blanqueo.usuario.dni);
    // Without a matching phone the code goes to the e-mail address. A new code replaces the former
    // one.
    blanqueo.codigo = bank.enviarCodigo(celulares.find(({ id }) => id === idCelularSeleccionado)?.numero ?? correo);
    return c.json({});
  });

  api.post('/publico/altaBlanqueoKXT/validar-otp', async (c) => {
    const { idBlanqueoClave, otpRecibido } = await c.req.json();
    const blanqueo = blanqueos.get(idBlanqueoClave);
    // The test for a missing code is needed: before any code is sent, `undefined` would equal an
    // answer that was left out.
    if (!blanqueo?.codigo || blanqueo.codigo !== otpRecibido) return refuse(c, 400, -10, 'El código ingresado es incorrecto.');
    blanqueo.validado = true;
    return c.json({});
  });

  api.post('/publico/altaBlanqueoKXT/blanqueo-clave', async (c) => {
    const { idBlanqueoClave, nuevaClave } = await c.req.json();
    const blanqueo = blanqueos.get(idBlanqueoClave);
    if (!blanqueo?.validado) return refuse(c, 400, -10, 'La solicitud de blanqueo no existe.');
    // This refusal keeps the record, so the customer can try another password without a new code.
    if (blanqueo.usuario.clave === nuevaClave) return refuse(c, 400, -10, 'La clave nueva debe ser distinta de la anterior.');
    Object.assign(blanqueo.usuario, { clave: nuevaClave, intentos: 0 });
    // With the record gone, the same number can't set a second password.
    blanqueos.delete(idBlanqueoClave);
    return c.json({});
  });
}
