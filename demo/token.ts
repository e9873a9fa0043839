import type { Hono } from 'hono';
import { encryptSeed } from '../src/app/clave-movil/seed-format';
import { genTotp } from '../src/app/clave-movil/totp';
import type { Bank } from './bank';
import type { Usuario } from './usuarios';

/** The mobile key's 4 digits of every demonstration customer who has one. */
export const PASSCODE = '1234';

const semilla = ({ dni }: Usuario) => `SEMILLA${dni}`;

/** As a device stores it that this customer has activated the mobile key on. */
export const semillaCifrada = (usuario: Usuario) => encryptSeed(semilla(usuario), PASSCODE);

/** The code of this moment and the one before, which may have been on its way. */
export const codigosValidos = (usuario: Usuario) => [0, 40_000].map((ago) => genTotp(semilla(usuario), ago));

/** The token server: no part of the bank's backend. A coupon is the customer's document number. */
export function token(server: Hono, bank: Bank): void {
  server.get('/a.php', (c) => {
    const { cupon, callback } = c.req.query();
    const usuario = bank.usuarios.find(({ dni }) => dni === cupon);
    const seed = usuario ? semillaCifrada(usuario) : 'URL Incorrecta - contacte Soporte Security';
    return c.text(`${callback}(${JSON.stringify(cupon === undefined ? [Date.now(), 10] : [seed])})`);
  });
}
