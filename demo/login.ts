/*
 * Opens and closes sessions and answers a few public calls. A login goes through the user lookup,
 * the block, the password and the user's stored refusal, in that order, and ends with the session
 * object. A password change removes that refusal and answers with the same kind of object, so the
 * customer needs no second login. Failed attempts, password and refusal are kept on the bank's
 * user records, which the other features share.
 */
import type { Hono } from 'hono';
import { Bank, refuse } from './bank';
import { formatCents } from '../src/app/core/money';
import type { Cuenta, Usuario } from './usuarios';

export function login(api: Hono, bank: Bank): void {
  api.post('/login/v2', async (c) => {
    const { numeroAdherente, numeroDocumento, clave, usuario: nombre } = await c.req.json();
    // A person is found only if no `numeroAdherente` came along; for other users the document
    // number and `numeroAdherente` must both match.
    const usuario = bank.usuarios.find(
      (u) => u.dni === String(numeroDocumento) && (u.tipo === 'persona' ? !numeroAdherente : u.numero === String(numeroAdherente)),
    );
    if (!usuario || (nombre && usuario.usuario !== nombre)) return refuse(c, 403, -1, 'Los datos ingresados son incorrectos.');
    // This comes before the password check, so a blocked user is refused even with the right
    // password. The third wrong password still gets the ordinary message; the next call gets 151.
    if (usuario.intentos >= 3) return refuse(c, 403, 151, 'Su clave ha sido bloqueada.');
    if (usuario.clave !== clave) {
      usuario.intentos++;
      return refuse(c, 403, -1, 'Los datos ingresados son incorrectos.');
    }
    // Only failures in a row count towards the block.
    usuario.intentos = 0;
    // Sent only after the right password, and without opening a session.
    if (usuario.rechazo) return c.json(usuario.rechazo, 403);
    return c.json(sesion(bank, usuario));
  });

  api.post('/login/cambioclave', async (c) => {
    const { numeroDocumento, claveVieja, claveNueva, claveRep } = await c.req.json();
    const usuario = bank.usuarios.find(({ dni }) => dni === String(numeroDocumento));
    if (!usuario || usuario.clave !== claveVieja) return refuse(c, 400, -1, 'La clave actual es incorrecta.');
    if (claveNueva !== claveRep || claveNueva === claveVieja) return refuse(c, 400, -1, 'La clave nueva debe ser distinta de la actual.');
    usuario.clave = claveNueva;
    // Otherwise the next login would be refused again.
    usuario.rechazo = undefined;
    return c.json(sesion(bank, usuario));
  });

  api.post('/login/getFlagLogin', (c) => c.json({ data: { active: true } }));

  api.get('/publico/getmensajebancamovil', (c) => c.json({ mensaje: 'Tu banca personal se muda a la nueva aplicación Banca Orvalenta.' }));
  api.get('/publico/promociones/destacada', (c) => refuse(c, 400, -4));
  api.post('/publico/evento/estadistica', (c) => c.json({}));

  api.get('/privado/logout', (c) => {
    bank.sesiones.delete(c.req.header('authorization') ?? '');
    return c.json({});
  });
}

/**
 * Each call opens a new session. Accounts marked `sinVincular` are left out of `cuentas` and make
 * `onboardingNuevaCuenta` non-null instead. `respuesta` is spread last, so a user's own values
 * replace the ones above.
 */
const sesion = (bank: Bank, usuario: Usuario) => ({
  tipo: usuario.tipo === 'persona' ? 1 : 2,
  token: bank.abrirSesion(usuario),
  idSesion: bank.nuevoId(),
  nombreOperador: usuario.nombre,
  apellidoOperador: usuario.apellido,
  operadorFirmante: usuario.firmante,
  hasUsuario: !!usuario.usuario,
  bupAdherenteTipoDocumento: usuario.tipo === 'persona' ? '01' : '80',
  puedeOperarModo: true,
  ultimoIngreso: { string: '2026-12-24T10:32:00' },
  componentesDeshabilitados: [],
  cuentas: usuario.cuentas.filter(({ sinVincular }) => !sinVincular).map(cuentaVisible),
  onboardingNuevaCuenta: usuario.cuentas.some(({ sinVincular }) => sinVincular) ? { visto: false } : null,
  ...usuario.respuesta,
});

/** An account as every list of accounts shows it. */
export const cuentaVisible = (cuenta: Cuenta) => ({
  id: cuenta.id,
  tipo: cuenta.tipo,
  descripcionCorta: cuenta.descripcionCorta,
  cuentaFormateada: cuenta.cuentaFormateada,
  tipoYcuentaFormateada: `${cuenta.descripcionCorta} ${cuenta.cuentaFormateada}`,
  simboloMoneda: cuenta.moneda === '1' ? '$' : 'U$S',
  moneda: cuenta.moneda,
  saldo: formatCents(cuenta.saldo),
  sucursal: '001',
  numero: cuenta.cuentaFormateada.split('-')[2].replace('/', ''),
  banco: '947',
  cbu: cuenta.cbu,
  alias: cuenta.alias,
  consulta: true,
});
