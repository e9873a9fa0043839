import { Api, Bank, semillaCifrada } from '../ground';

/** The token server: no part of the bank's backend. A coupon is the customer's document number. */
export function token(api: Api, bank: Bank): void {
  api.page('/a.php', (c) => {
    const { cupon, callback } = c.req.query();
    const usuario = bank.usuario(cupon);
    const seed = usuario ? semillaCifrada(usuario) : 'URL Incorrecta - contacte Soporte Security';
    return c.text(`${callback}(${JSON.stringify(cupon === undefined ? [Date.now(), 10] : [seed])})`);
  });
}
