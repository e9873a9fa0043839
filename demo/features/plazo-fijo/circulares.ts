/*
 * Holds the catalogue of deposit kinds and the rate arithmetic that deposits and certificates
 * share. `tipo` builds an entry from common defaults, `circular` finds one by its id, and
 * `interesDe` and `porciento` turn percent rates into cents and text.
 */
import type { Circular } from '../../../src/app/plazo-fijo/constitucion/nuevo';

/**
 * `montoMinimo` is in whole units of the currency, not in cents, and the terms are in days.
 */
export type Tipo = Circular & {
  idCircular: number;
  descripcionComercial: string;
  montoMinimo: number;
  plazoMinimo: number;
  plazoMaximo: number;
  tasa: number;
};

/**
 * The `mas` inside the tiers is a surcharge on the rate and hides the parameter of the same name.
 * A rate of 34 gives tiers of 35, 35.5, 34 and 34.5.
 */
const tipo = (idCircular: number, descripcionComercial: string, tasa: number, mas: Partial<Tipo> = {}): Tipo => ({
  idCircular, descripcionComercial, tasa, tipoMoneda: '$', montoMinimo: 1000, plazoMinimo: 30, plazoMaximo: 365,
  tramos: [[99_999_999, 30, 1], [99_999_999, 90, 1.5], [1_000_000, 30, 0], [1_000_000, 90, 0.5]].map(([monto, plazo, mas]) => ({ monto, plazo, tasa: tasa + mas })),
  ...mas,
}); // prettier-ignore

const subperiodos = [[90, 30], [180, 90], [180, 30], [180, 60]].map(([diasPlazo, subperiodo]) => ({ diasPlazo, subperiodo })); // prettier-ignore

/** The kinds of deposit, by the account's currency. */
export const circulares: Record<string, Tipo[]> = {
  1: [
    tipo(1, 'Plazo Fijo Tradicional', 34, { isRenovable: true }),
    tipo(98, 'Plazo Fijo UVA', 1, { plazoMinimo: 90, plazoMaximo: 730, indiceInicial: 1654.32 }),
    tipo(31, 'Plazo Fijo con Pago Periódico', 32, { plazoMinimo: 90, plazosSubperiodicos: subperiodos }),
    tipo(45, 'Plazo Fijo a Tasa Variable', 2, { plazoMinimo: 120, isTasaVariable: true, tasaEncuesta: '31,25' }),
    tipo(60, 'Plazo Fijo Precancelable', 30, { plazoMinimo: 90, isPrecancelable: true, tramosPrecancelacion: [{ plazo: 89, tasa: 22 }] }),
    tipo(70, 'CEDIP en Pesos', 35, { montoMinimo: 10_000, isCEDIP: true }),
  ],
  2: [tipo(2, 'Plazo Fijo en Dólares', 2, { tipoMoneda: 'U$S', montoMinimo: 100, isRenovable: true })],
};

/**
 * The id may arrive as text, hence `Number`; an unknown or non-numeric one gives undefined.
 */
export const circular = (id: unknown): Tipo | undefined =>
  Object.values(circulares)
    .flat()
    .find(({ idCircular }) => idCircular === Number(id));

/** The interest for the whole term, in cents like `capital`. */
export const interesDe = (capital: number, tasa: number, plazo: number): number => Math.round((capital * tasa * plazo) / 36_500);

/**
 * Two decimals with a comma and no thousands separator: 35.5 becomes '35,50'.
 */
export const porciento = (tasa: number): string => tasa.toFixed(2).replace('.', ',');
