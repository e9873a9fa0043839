/*
 * Reports balances of the logged-in customer: the requested accounts as they are now, and a yearly
 * statement made of the present balances and one fixed deposit, dated at the end of last year.
 */
import type { Hono } from 'hono';
import type { Bank } from './bank';
import { cuentaVisible } from './login';
import { formatCents } from '../src/app/core/money';

export function cuentas(api: Hono, bank: Bank): void {
  api.get('/privado/saldos', (c) => {
    // Collects a repeated parameter: `?idCuentas=1&idCuentas=2` gives both ids. Without it the
    // list, and so the answer, is empty.
    const pedidas = c.req.queries('idCuentas') ?? [];
    return c.json(
      bank
        .usuario(c)
        .cuentas.filter(({ id }) => pedidas.includes(id))
        .map(cuentaVisible),
    );
  });

  api.get('/privado/saldos/getTenenciasAnuales', (c) => {
    // Months count from 0, so 11 is December. Noon keeps the day the same in time zones a few
    // hours away.
    const fechaInformada = new Date(new Date().getFullYear() - 1, 11, 31, 12).getTime();
    const saldosCuentas = bank.usuario(c).cuentas.map(({ descripcionCorta, cuentaFormateada, cbu, saldo }) => ({
      tipoCtaDescripcionCorta: descripcionCorta,
      sucursal: '001',
      numeroCuenta: cuentaFormateada.split('-')[2],
      cbu,
      saldoCuenta: formatCents(saldo),
      fechaInformada,
    }));
    const plazo = {
      numeroCertificado: '00012345',
      fechaVencimiento: fechaInformada + 30 * 86_400_000,
      moneda: '$',
      capital: '100.000,00',
      montoReembolso: '103.000,00',
      fechaInformada,
    };
    return c.json({ saldosCuentas, plazosFijos: [plazo], cuentaTitulos: [], prestamosBSPS: [] });
  });
}
