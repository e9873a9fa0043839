/*
 * Makes up statements of accounts and cards on request and stores none of them. Dates and figures
 * are computed from the month, so asking again for a month gives the same statement.
 */
import type { ResumenResource as Resource } from '../../src/app/resumen/resumen.resource';
import { addMonths } from '../../src/app/shared/calendar/dates';
import { Api, Bank, dia, formatCents, hoy, instante, noData, pdf } from '../ground';

/** The products with statements, by their code. There are none for Mastercard. */
const productos = ['Cuenta', 'Tarjeta Cabal', 'Tarjeta Visa'];

/** The first day of each completed month of the last three years. */
const meses = () => Array.from({ length: 36 }, (_, mes) => addMonths(`${hoy().slice(0, 8)}01`, mes - 36));

export function resumen(api: Api, bank: Bank): void {
  bank.permitir({
    buzonElectronico: ['ingresar'],
    consultarResumenesCabal: ['ingresar'],
    consultarLiquidacionesVisa: ['ingresar'],
    consultarLiquidacionesMastercard: ['ingresar'],
  });

  api.get<Resource['getResumenes']>('/privado/resumenelectronico/getResumenes', ({ usuario, params }) => {
    const { codTipo, numeroCuenta, fechaDesde, fechaHasta } = params;
    // Only product 0 is an account. For cards this stays undefined, and that decides the order and
    // the fields below.
    const cuenta = codTipo === '0' ? bank.cuentaPropia(usuario, numeroCuenta) : undefined;
    // Without hyphens, dates of eight digits sort as text. A month is included if its first day
    // falls in the period.
    const pedidos = meses().filter((mes) => mes.replaceAll('-', '') >= fechaDesde && mes.replaceAll('-', '') <= fechaHasta);
    if (!productos[Number(codTipo)] || !pedidos.length) noData('No existen resúmenes para el período consultado.');
    // Send the newest first, as the application sorts only the statements of accounts.
    if (!cuenta) pedidos.reverse();
    return {
      documentos: pedidos.map((mes) => {
        // The month as a number: 2024-05 gives 202405.
        const id = Number(mes.slice(0, 7).replace('-', ''));
        const fin = dia(-1, addMonths(mes, 1));
        // Varies by month but stays between 90,000.00 and 289,999.99. For 202405 the remainder is
        // 5,226,765, so the balance is 142,267.65.
        const saldo = 9_000_000 + ((id * 791_113) % 20_000_000);
        const deCuenta = { fechaContenidoDesde: instante(mes), fechaContenidoHasta: instante(fin) };
        // A card closes three days before the month ends and falls due eight days after it: for
        // May, on 28 May and 8 June. Only even months have a balance in dollars.
        const deTarjeta = {
          fechaCierreActual: instante(dia(-3, fin)),
          fechaVencimiento: instante(dia(8, fin)),
          pagoMinimo: formatCents(Math.round(saldo / 10)),
          saldoActualPesos: formatCents(saldo),
          saldoActualDolares: formatCents(id % 2 ? 0 : 1999),
        };
        const cuentaProducto = cuenta?.cuentaFormateada ?? `${codTipo}0${usuario.cliente.cuit.slice(2, 10)}`;
        return { id, encode: mes.slice(0, 7), cuentaProducto, ...(cuenta ? deCuenta : deTarjeta) };
      }),
    };
  });

  api.get('/privado/resumenelectronico/getPdfResumenElectronico', ({ usuario, params }) =>
    pdf('Resumen electrónico', [usuario.cliente.nombre, productos[Number(params['codTipo'])], `Mes: ${params['idDocumento']}`]),
  );
}
