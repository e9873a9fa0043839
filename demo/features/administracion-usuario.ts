/*
 * Manages the user name stored on the customer. Creating one requires the answer to a challenge
 * from `bank.factor`, changing one requires the present name. Failed checks go through `exigir`
 * and `refuse`, after which the handlers simply carry on, so both have to throw to stop a change.
 */
import type { AdministracionUsuarioService as Usuarios } from '../../src/app/administracion-usuario/administracion-usuario.service';
import { Api, Bank, refuse } from '../ground';

/**
 * Takes four to eight characters of the set: `Sara.V` passes, while `Sara Vega` fails for its
 * space and its length of nine.
 */
const valido = (nombre: unknown) => /^[A-Za-z0-9_@.!$#]{4,8}$/.test(String(nombre));

export function administracionUsuario(api: Api, bank: Bank): void {
  api.get<Usuarios['solicitarFirma']>('/privado/administracionusuario/firma', ({ usuario }) => bank.factor.solicitar(usuario));

  api.post('/privado/administracionusuario/firmar', ({ usuario, body }) => {
    // Comes first, so that a wrong signature is reported before anything about the name.
    bank.factor.exigir(usuario, body);
    const { usuario: nombre, repitUsuario } = body;
    // Returned, not refused: the client gets an ordinary answer with `errorCode` 1.
    if (!valido(nombre) || nombre !== repitUsuario) return { errorCode: 1, errorMessage: 'El usuario no es válido.' };
    usuario.usuario = String(nombre);
    return { errorCode: 0, errorMessage: 'Su usuario fue creado con éxito.' };
  });

  api.post<Usuarios['modificar']>('/privado/administracionusuario/modificar', ({ usuario, body }) => {
    const { usuarioActual, nuevoUsuario, confirmacionUsuario } = body;
    if (usuario.usuario !== usuarioActual) refuse({ codigoError: 1, mensaje: 'El usuario actual es incorrecto.' });
    if (!valido(nuevoUsuario) || nuevoUsuario !== confirmacionUsuario)
      refuse({ codigoError: 1, mensaje: 'El nuevo usuario no es válido.' });
    usuario.usuario = nuevoUsuario;
    return { errorCode: 0, errorMessage: 'Su usuario fue modificado con éxito.' };
  });

  api.post('/privado/administracionusuario/baja', ({ usuario }) => {
    usuario.usuario = undefined;
    return { errorCode: 0, errorMessage: 'Ya no necesita un usuario para ingresar.' };
  });
}
