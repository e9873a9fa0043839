import { Hono } from 'hono';
import { adhesion } from './adhesion';
import { administracionUsuario } from './administracion-usuario';
import { altaDeAdherente } from './alta-de-adherente';
import { autenticacion } from './autenticacion';
import { avisos, imagenAviso } from './avisos';
import { Bank, refuse } from './bank';
import { blanqueoDeClave } from './blanqueo-de-clave';
import { cuentas } from './cuentas';
import { documentoLegal, documentos } from './documentos';
import { login } from './login';
import { mesaAyuda } from './mesa-ayuda';
import { operaciones } from './operaciones';
import { primerIngreso } from './primer-ingreso';
import { token } from './token';
import { transferencias } from './transferencias';

const features = [
  adhesion,
  administracionUsuario,
  altaDeAdherente,
  autenticacion,
  avisos,
  blanqueoDeClave,
  cuentas,
  documentos,
  login,
  mesaAyuda,
  operaciones,
  primerIngreso,
  transferencias,
];

/** The demonstration bank, with a file for each feature that it serves. */
export function createServer(bank: Bank): Hono {
  const api = new Hono();
  api.use('/privado/*', async (c, next) => {
    if (bank.usuario(c)) return next();
    return refuse(c, 403, c.req.header('authorization') ? 101 : 100, 'Su sesión ha expirado.');
  });
  for (const feature of features) feature(api, bank);

  const server = new Hono();
  server.route('/vexobmbackend/api', api);
  server.get('/vexobmbackendpdf/:nombre', documentoLegal);
  server.get('/avisos/:nombre', imagenAviso);
  server.get('/chat/*', (c) => c.html('<h1>Chat de la mesa de ayuda</h1>'));
  token(server, bank);
  server.notFound((c) => {
    bank.log(`Sin respuesta para ${c.req.method} ${c.req.path}`);
    return c.json({ mensaje: 'No encontrado' }, 404);
  });
  return server;
}
