/*
 * Creates, changes and clears the user name kept on the customer object of the session. Creation
 * is signed: the first route hands out a challenge and `firmar` wants its answer along with the
 * name. A change asks for the present name instead.
 */
import type { Hono } from 'hono';
import { Bank, refuse } from './bank';

/**
 * Anchored at both ends: `ana_1` passes, `ana` is too short and `ana 1` contains a space. `String`
 * turns a missing field into `undefined`, whose nine letters are too many, so it fails as well.
 */
const valido = (nombre: unknown) => /^[A-Za-z0-9_@.!$#]{4,8}$/.test(String(nombre));

export function administracionUsuario(api: Hono, bank: Bank): void {
  api.get('/privado/administracionusuario/firma', (c) => c.json(bank.operaciones.solicitarFirma(bank.usuario(c))));

  api.post('/privado/administracionusuario/firmar', async (c) => {
    const claves = await c.req.json();
    const usuario = bank.usuario(c);
    if (!bank.operaciones.verificar(usuario, claves)) return refuse(c, 400, 152, 'El dato ingresado para firmar es incorrecto.');
    // A bad name is answered with status 200 and `errorCode` 1, whereas a wrong signature gives
    // 400.
    if (!valido(claves.usuario) || claves.usuario !== claves.repitUsuario)
      return c.json({ errorCode: 1, errorMessage: 'El usuario no es válido.' });
    usuario.usuario = claves.usuario;
    return c.json({ errorCode: 0, errorMessage: 'Su usuario fue creado con éxito.' });
  });

  api.post('/privado/administracionusuario/modificar', async (c) => {
    const { usuarioActual, nuevoUsuario, confirmacionUsuario } = await c.req.json();
    const usuario = bank.usuario(c);
    if (usuario.usuario !== usuarioActual) return refuse(c, 400, 1, 'El usuario actual es incorrecto.');
    if (!valido(nuevoUsuario) || nuevoUsuario !== confirmacionUsuario) return refuse(c, 400, 1, 'El nuevo usuario no es válido.');
    usuario.usuario = nuevoUsuario;
    return c.json({ errorCode: 0, errorMessage: 'Su usuario fue modificado con éxito.' });
  });

  api.post('/privado/administracionusuario/baja', (c) => {
    bank.usuario(c).usuario = undefined;
    return c.json({ errorCode: 0, errorMessage: 'Ya no necesita un usuario para ingresar.' });
  });
}
