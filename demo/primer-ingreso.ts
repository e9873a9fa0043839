/*
 * Serves two signing procedures: the terms and conditions, and the first signature of a company's
 * operators. Each creates an operation to get a challenge, then checks the factor and records the
 * outcome in the user's `respuesta`, without activating the operation. Login spreads `respuesta`
 * into the session, so the changes show at the next login.
 */
import type { Context, Hono } from 'hono';
import { Bank, refuse } from './bank';
import type { Usuario } from './usuarios';

/** Terms that have to be signed before a company may operate. */
export function primerIngreso(api: Hono, bank: Bank): void {
  const { operaciones } = bank;
  const claveErronea = (c: Context) => refuse(c, 400, 152, 'El dato ingresado para firmar es incorrecto.');

  api.post('/privado/onboardingTyC/crearYSolicitarFirmaTyC', (c) =>
    c.json(operaciones.crear(bank.usuario(c), { tipo: 0, descripcion: 'TERMINOS Y CONDICIONES' }, true)),
  );
  api.post('/privado/onboardingTyC/firmarYActivarTyC', async (c) => {
    const usuario = bank.usuario(c);
    if (!operaciones.verificar(usuario, await c.req.json())) return claveErronea(c);
    usuario.respuesta['debeFirmarTyC'] = false;
    return c.json({ icono: '0', mensaje: 'Los Términos y Condiciones fueron firmados.' });
  });

  api.post('/privado/firmaPrimerIngresoZWO/crearYSolicitarFirma', (c) =>
    c.json({ errorCode: 0, ...operaciones.crear(bank.usuario(c), { tipo: 0, descripcion: 'PRIMERA FIRMA' }, true) }),
  );
  api.post('/privado/firmaPrimerIngresoZWO/firmarYActivar', async (c) => {
    const usuario = bank.usuario(c);
    if (!operaciones.verificar(usuario, await c.req.json())) return claveErronea(c);
    // The user must have a `firmaPrimerIngreso` entry, or this throws. The flag is cleared before
    // counting, so the signer is no longer among the pending.
    firma(usuario)!.operadorAptoFirma = false;
    const faltan = pendientes(bank);
    if (faltan) return c.json({ operadoresPendienteDeFirma: faltan });
    // After the last signature the entry goes from every user, so later sessions don't carry it.
    for (const operador of bank.usuarios) delete operador.respuesta['firmaPrimerIngreso'];
    return c.json({ mensaje: 'La banca de su empresa fue activada.' });
  });
  api.post('/privado/operaciones/findOperadoresPendienteDeFirma', (c) => c.json({ operadoresPendienteDeFirma: pendientes(bank) }));
}

/**
 * Returns the stored object itself, so changing its flag changes the user's data.
 */
const firma = ({ respuesta }: Usuario) => respuesta['firmaPrimerIngreso'] as { operadorAptoFirma: boolean } | undefined;

/**
 * Gives null instead of an empty list: an empty array is truthy, and the caller would never reach
 * the activation.
 */
function pendientes({ usuarios }: Bank): { nombreApellido: string }[] | null {
  const faltan = usuarios.filter((usuario) => firma(usuario)?.operadorAptoFirma);
  return faltan.length ? faltan.map(({ nombre, apellido }) => ({ nombreApellido: `${nombre} ${apellido}`.toUpperCase() })) : null;
}
