/*
 * Serves a wallet's purchases and their refund from the objects kept in its `compras`. Seeding
 * puts them there, the list and detail endpoints read them, and a cancellation changes the status
 * in place, so later answers show it. Both the QR reading and the cancellation go through
 * `devolver`, which decides whether a refund is possible and whether it counts as an annulment.
 * Amounts are held in cents and divided by 100 in the answers.
 */
import type { ModoCancelacionResource as Pagos, Pago } from '../../../src/app/modo/cancelacion/cancelacion.service';
import { Api, Bank, Usuario, dia, diaDe, hoy, instante, mover, refuse } from '../../ground';
import { Billetera, Compra, cuentaModo, exigirBilletera, exigirFirma } from './billetera';
import { QR_DEVOLUCION } from './dispositivo';

/** Gives a wallet a purchase in every status. */
export function conCompras({ compras, favorita: cuenta, tarjetas: [tarjeta] }: Billetera): void {
  const pasado: Omit<Compra, 'id' | 'momento'>[] = [
    { comercio: 'Panadería La Espiga', importe: 845_000, status: 'APPROVED', cuenta },
    {
      comercio: 'Electro Sur',
      importe: 18_999_900,
      status: 'APPROVED',
      tarjeta,
      cuotas: { realQuantity: 6, label: 'sin interés' },
      sinQr: true,
    },
    { comercio: 'Farmacia del Puerto', importe: 1_230_050, status: 'IN_PROCESS', cuenta },
    { comercio: 'Librería Atenas', importe: 2_150_000, status: 'ANNULED', tarjeta, cuotas: { realQuantity: 1 } },
    { comercio: 'Calzados Paso Firme', importe: 6_490_000, status: 'REFUNDED', tarjeta },
    { comercio: 'Estación El Cruce', importe: 3_500_000, status: 'REJECTED', cuenta },
  ];
  // The dates go back from yesterday in steps of three days: index 0 gets dia(-1) and index 5 gets
  // dia(-16). None falls on the current day, so refunding a seeded purchase gives REFUND, not
  // ANNULMENT.
  compras.push(...pasado.map((compra, n) => ({ ...compra, id: `compra-${n + 1}`, momento: instante(dia(-1 - 3 * n), '12:30') })));
}

const pago = ({ id, comercio, importe, status }: Compra): Pago => ({
  banckPaymentId: id,
  merchantName: comercio,
  totalAmount: importe / 100,
  status,
});

/** The purchases that were paid by QR, and their refund. */
export function compras(api: Api, bank: Bank): void {
  bank.notas.push(`El código QR de cualquier devolución: ${QR_DEVOLUCION}`);

  function buscar(usuario: Usuario, body: { tokenBilletera: string; bankPaymentId: string }): Compra {
    return (
      exigirBilletera(usuario, body.tokenBilletera).compras.find(({ id }) => id === body.bankPaymentId) ??
      refuse('No encontramos la compra.')
    );
  }

  // Reading the QR and cancelling each run these checks afresh, so the cancellation doesn't depend
  // on an earlier reading.
  function devolver(usuario: Usuario, body: { tokenBilletera: string; bankPaymentId: string; qr: string }) {
    const compra = buscar(usuario, body);
    // One message covers three causes: a purchase that isn't approved, one made without QR, and a
    // different code. A refunded purchase is no longer APPROVED, so a second cancellation stops
    // here.
    if (compra.status !== 'APPROVED' || compra.sinQr || body.qr !== QR_DEVOLUCION)
      refuse('El código QR no corresponde a la devolución de esta compra.');
    return { compra, anula: diaDe(compra.momento) === hoy() };
  }

  api.post<Pagos['pagos']>('/privado/modo/pagos', ({ usuario, body }) => {
    const { compras } = exigirBilletera(usuario, body.tokenBilletera);
    return compras.length ? { payments: compras.map(pago) } : {};
  });

  api.post<Pagos['detalle']>('/privado/modo/pagos/detalle', ({ usuario, body }) => {
    const compra = buscar(usuario, body);
    // Stays undefined for a purchase paid by card, which has no `cuenta`.
    const account = compra.cuenta && cuentaModo(usuario.cliente, compra.cuenta);
    // The detail may omit what the list already contains.
    const detalle = { ...pago(compra), banckPaymentId: null!, installments: compra.cuotas };
    return { paymentPCTReportResponse: detalle, account, card: compra.tarjeta };
  });

  api.post<Pagos['instrucciones']>('/privado/modo/pagos/cancelacion/detalle', ({ usuario, body }) => {
    const { id, momento, sinQr } = buscar(usuario, body);
    const requiredValues = [
      { field: 'date', descripcion: 'Fecha de la compra', value: new Date(momento).toISOString() },
      { field: 'ticket', descripcion: null, value: id.toUpperCase() },
    ];
    return { type: sinQr ? 'MERCHANT_CANCELLATION' : 'QR_CANCELLATION', requiredValues };
  });

  api.post<Pagos['leerQr']>('/privado/modo/pagos/cancelacion/qr', ({ usuario, body }) => {
    const { compra, anula } = devolver(usuario, body);
    return { totalAmount: compra.importe / 100, merchantName: compra.comercio, operationType: anula ? 'ANNULMENT' : 'REFUND' };
  });

  api.post<Pagos['cancelar']>('/privado/modo/pagos/cancelacion', ({ usuario, body }) => {
    const { compra, anula } = devolver(usuario, body);
    // The signature is demanded before the status or the balance changes, so a refusal here leaves
    // both as they were.
    exigirFirma(bank, usuario, body.modoFirmaDTO);
    compra.status = anula ? 'ANNULED' : 'REFUNDED';
    // A card purchase changes its status without an account movement. For one paid from an
    // account, the amount comes back as a positive movement, such as 845_000 cents for the bakery.
    if (compra.cuenta) mover(compra.cuenta, compra.importe, `DEVOLUCION ${compra.comercio.toUpperCase()}`);
  });
}
