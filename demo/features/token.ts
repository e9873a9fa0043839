import { Api, Bank, stateOf } from '../ground';

/** The encrypted seeds that devices can fetch, by coupon. */
export const cupones = stateOf<Bank, Map<string, string>>(() => new Map());

/** The token server, which is not part of the bank's backend. */
export function token(api: Api, bank: Bank): void {
  api.page('/a.php', (c) => {
    const { cupon, callback } = c.req.query();
    const seed = cupones(bank).get(cupon) ?? 'URL Incorrecta - contacte Soporte Security';
    return c.text(`${callback}(${JSON.stringify(cupon === undefined ? [Date.now(), 10] : [seed])})`);
  });
}
