/*
 * Checks which limit applies to an account, by currency and by day, including the fallback when
 * the bank sent none.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { limiteDe, limiteUsual } from './limite';

/**
 * Kept so that the time zone set inside the test doesn't carry over to others.
 */
const zone = process.env['TZ'];
afterEach(() => {
  process.env['TZ'] = zone;
});

const limites = {
  limites: [
    { monedaSimbolo: '$', monto: '1.234,56' },
    { monedaSimbolo: 'U$S', monto: '500,00' },
  ],
};
const transitorio = (fechaDisponibilidad: string, limitePesos?: string) => ({
  ...limites,
  limiteTransitorio: { fechaDisponibilidad, limitePesos },
});
const diario = { limite: '1.234,56', textoLimite: 'Límite diario', maximo: 1234.56 };

it.each([
  ['the daily one', '$', limites, diario],
  ['that of its own currency', 'U$S', limites, { limite: '500,00', textoLimite: 'Límite diario', maximo: 500 }],
  [
    'the transitory one on its day',
    '$',
    transitorio('2026-12-31', '90.000,00'),
    { limite: '90.000,00', textoLimite: 'Límite transitorio del día 31/12/2026:', maximo: 90000 },
  ],
  ['no transitory one of another day', '$', transitorio('2027-01-01', '90.000,00'), diario],
  ['no transitory one of another currency', '$', transitorio('2026-12-31'), diario],
  ['the usual one where the currency has none', 'U$S', { limites: limites.limites.slice(0, 1) }, limiteUsual],
  ['the usual one where they could not be had', '$', undefined, limiteUsual],
])('an account has %s', (_, moneda, known, expected) => {
  // At this instant it is 23:30 on 31 December at UTC-3 but already 11:30 on 1 January in Tokyo.
  // The limit of the 31st must apply and that of the 1st must not, so the device's zone may not
  // decide the day.
  process.env['TZ'] = 'Asia/Tokyo';
  vi.useFakeTimers({ now: Date.parse('2026-12-31T23:30:00-03:00') });
  expect(limiteDe(moneda, known)).toEqual(expected);
});
