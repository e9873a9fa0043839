/*
 * Holds the demo's QR codes as plain data: each key is the text read from a code, and its value is
 * the payment it describes plus a few fields for the demo alone. Two small builders give the base
 * of an entry, closed with a fixed amount or open with none, and the fields written after the
 * spread add to it.
 */
import type { Payment } from '../../../src/app/qr/modo-wallet.resource';

/**
 * The fields added here are not part of the payment. infoDe overwrites them with undefined in its
 * answer, so a new field of this kind must be blanked there too.
 */
export interface Codigo extends Payment {
  muestra: string;
  /**
   * Without this flag promosDe gives no rewards, whatever the amount.
   */
  promos?: boolean;
  /** How many times the application must ask until the cashier has decided. */
  demora?: number;
}

const cerrado = (merchantName: string, amount: number) => ({ status: 'CLOSED', merchantName, amount });
/**
 * An amount of 0 means that there is no price yet: infoDe then sends no plans and promosDe gives
 * no rewards.
 */
const abierto = (merchantName: string) => ({ status: 'OPEN', merchantName, amount: 0 });
const financiado = { installmentsFinancingEnable: true };

/** The merchants' codes, by their text. The browser loads this file too, so it imports nothing of the bank. */
export const codigos: Record<string, Codigo> = {
  CERRADO: { muestra: 'monto fijo', ...cerrado('Panadería La Espiga', 8450.5) },
  CUOTAS: { muestra: 'cuotas del comercio', ...cerrado('Calzados Paso Firme', 64_500), installments: { realQuantity: 3, label: 'Plan Verano', amount: 21_500 } },
  FINANCIADO: { muestra: 'planes del banco', ...cerrado('Electro Sur', 240_000), ...financiado },
  ABIERTO: { muestra: 'monto libre', ...abierto('Kiosco El Trébol') },
  RANGO: { muestra: 'entre $100 y $500', ...abierto('Estacionamiento Centro'), minAmount: 100, maxAmount: 500 },
  MINIMO: { muestra: 'monto libre, con planes y promociones', ...abierto('Pinturería Arco Iris'), minAmount: 1000, ...financiado, promos: true },
  INCONSISTENTE: { muestra: 'no se puede pagar', ...abierto('Feria del Parque'), maxAmount: 5000 },
  PROPINA: { muestra: 'con propina', ...cerrado('Café del Bajo', 12_000), tip: 1200, totalAmount: 13_200 },
  DOLARES: { muestra: 'en dólares', ...cerrado('Viajes Horizonte', 150), currency: 'USD' },
  PROMOS: { muestra: 'con promociones', ...cerrado('Farmacia del Puerto', 20_000), promos: true },
  LIMITE: { muestra: 'sobre el límite diario', ...abierto('Corralón San José'), exceedUserAvailableLimit: true, userAvailableLimit: 500_000 },
  CAJERO: { muestra: 'el cajero fija monto y cuotas', ...cerrado('Supermercado La Rueda', 30_000), selectPaymentMethod: true, demora: 2 },
  AUSENTE: { muestra: 'el cajero nunca termina', ...cerrado('Almacén Don Tito', 4200), selectPaymentMethod: true, demora: Infinity },
}; // prettier-ignore
