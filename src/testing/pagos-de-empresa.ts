import type { Beneficiario } from '../app/transferencias';

export const corriente = {
  id: '11',
  descripcionCorta: 'CC$',
  tipoYcuentaFormateada: 'CC$ 947-001-50/0',
  simboloMoneda: '$',
  moneda: '1',
  sucursal: '001',
  numero: '500',
  saldo: '1.000,00',
  opera: true,
};

export const empleado = (id: number, mas: Partial<Beneficiario> = {}): Beneficiario => ({
  idCuentaTercero: id,
  beneficiario: `Empleado ${id}`,
  tipoCuenta: 'CA$',
  banco: '947',
  sucursal: '12',
  numero: `${id}9`,
  ...mas,
});

/** The 10th of May in UTC, and still the 9th in Buenos Aires. */
export const fechaPago = Date.parse('2099-05-10T02:00:00Z');
