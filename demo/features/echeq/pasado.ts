/*
 * Gives one customer a stock of sample cheques, first as the one who receives them and then as the
 * one who issues them. Each sample states just what sets it apart; the loops in darPasado lay it
 * over default parties and hand the result to anotarEcheq. The shared list opens with LIMITE + 1 =
 * 26 paid cheques, one more than the limit, with amounts from 1,000,000 to 4,438,750.
 */
import { Bank, Cliente, dia } from '../../ground';
import { Echeq, anotarEcheq, terceros } from './cartera';

/** The bank sends at most this number of cheques to a phone. */
export const LIMITE = 25;

type Muestra = Partial<Echeq> & Pick<Echeq, 'importe'>;

const { aceros, cerealera, marta } = terceros;

/**
 * Refused cheques share their state and payment day; the marks and the amount tell them apart.
 */
const rechazado = (importe: number, marcas: Echeq['marcas']): Muestra => ({ estado: 'RECHAZADO', importe, pago: dia(-2), marcas });

/** The cheques that are in both lists: received and issued. */
const comunes = (): Muestra[] => [
  ...Array.from({ length: LIMITE + 1 }, (_, i) => ({
    estado: 'PAGADO',
    importe: 1_000_000 + i * 137_550,
    emision: dia(-i),
    pago: dia(-i),
  })),
  { estado: 'EMITIDO-PENDIENTE', importe: 8_450_000 },
  { estado: 'EMITIDO-PENDIENTE', importe: 1_313_000, rechazo: 'El cheque tiene una operación en curso en la cámara compensadora.' },
  { estado: 'ACTIVO-PENDIENTE', importe: 4_720_050, endosantes: [marta] },
  { estado: 'DEVOLUCION-PENDIENTE', importe: 2_980_000 },
  { estado: 'CUSTODIA', importe: 15_600_000, pago: dia(60) },
  { importe: 6_600_000, emision: dia(-45) },
  { importe: 3_300_000, marcas: { chequeCaracter: 'NO A LA ORDEN', totalCesiones: 1 } },
  { importe: 9_875_025, endosantes: [marta], pago: dia(45) },
  rechazado(510_000, { onp: true }),
  rechazado(520_000, { solicitandoAcuerdo: true }),
  rechazado(530_000, { chequeAcordado: true }),
  rechazado(540_000, { acuerdoRechazado: true }),
  rechazado(550_000, { certificadoEmitido: true }),
  rechazado(560_000, { rePresentar: true }),
];

const soloRecibidos = (): Muestra[] => [
  { importe: 2_200_000, marcas: { aptoEndoso: false } },
  { importe: 80_000, moneda: '2' },
  { importe: 125_050, moneda: '2', pago: dia(-1) },
  { importe: 5_000_000, pago: dia(-3), emisor: cerealera },
  { importe: 2_000_025, pago: dia(-2), emisor: marta },
  { importe: 12_345_650, pago: dia(-1) },
];

/** Gives a customer cheques in most states, received from and issued to customers of other banks. */
export function darPasado(bank: Bank, cliente: Cliente): void {
  const cuenta = cliente.cuentas.find(({ descripcionCorta }) => descripcionCorta === 'CC$');
  const dolares = cliente.cuentas.find(({ moneda }) => moneda === '2');
  for (const muestra of [...comunes(), ...soloRecibidos()]) anotarEcheq(bank, { beneficiario: cliente, ...muestra });
  for (const muestra of [...comunes(), { importe: 45_000, cuenta: dolares, beneficiario: cerealera }]) {
    // A sample with endorsers names marta as beneficiary and cerealera as holder; the others go to
    // aceros.
    const partes = muestra.endosantes ? { beneficiario: marta, tenedor: cerealera } : { beneficiario: aceros };
    // The sample must be spread last: the one of 45,000 brings its own account and beneficiary,
    // which replace the defaults before it.
    anotarEcheq(bank, { emisor: cliente, cuenta, ...partes, ...muestra });
  }
}
