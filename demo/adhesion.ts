/*
 * Serves the accounts of the logged-in customer with a mark telling whether each is linked, and
 * stores changes to it. The mark is kept negated on the account itself, as `sinVincular`, so an
 * account without that field counts as linked and the next listing shows a change at once.
 */
import type { Hono } from 'hono';
import type { Bank } from './bank';

export function adhesion(api: Hono, bank: Bank): void {
  api.get('/privado/adherentes/findCuentasVinculadasIndividuo', (c) =>
    c.json({
      listaCuentasVinculadasIndividuo: bank.usuario(c).cuentas.map(({ id, tipo, moneda, cuentaFormateada, sinVincular }) => ({
        id,
        descripcion: `${tipo === '0' ? 'Cuenta Corriente' : 'Caja de Ahorro'} ${moneda === '1' ? '$' : 'U$S'}`,
        moneda: moneda === '1' ? '$' : 'U$S',
        numero: cuentaFormateada,
        vinculada: !sinVincular,
      })),
    }),
  );

  api.post('/privado/adherentes/vincularCuentasIndividuo', async (c) => {
    const { cuentas } = bank.usuario(c);
    // The ids must be those of the customer's own accounts, because the search covers no others.
    // Accounts left out of the list keep their state.
    for (const { id, vinculada } of await c.req.json<{ id: string; vinculada: boolean }[]>()) {
      cuentas.find((cuenta) => cuenta.id === id)!.sinVincular = !vinculada;
    }
    return c.json({ errorCode: 0 });
  });

  api.get('/privado/adherentes/getPopup', (c) => c.json({}));
  api.get('/privado/adherentes/getCUIT', (c) => c.json({ cuit: bank.usuario(c).cuentas[0].cuit }));
}
