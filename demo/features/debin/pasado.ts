/*
 * Builds the starting DEBIN data of each customer: debits received and requested, recurrences and
 * preauthorizations. Short table rows are expanded around the client's first account, with dates
 * counted back from today so that the examples do not age. `stateOf` holds the resulting lists per
 * client, and the request handlers change those same objects in place, so the rows serve only as a
 * starting point.
 */
import type { Parte, Preautorizacion, Recurrencia } from '../../../src/app/debin/debin.model';
import { Cliente, Cuenta, cbu, cuit, dia, instante, stateOf } from '../../ground';

/** Without `cuenta`, this is a customer of another bank. */
export type Titular = Parte & { cuenta?: Cuenta };

/** Both parties have the same object in their lists. */
export interface Debin {
  idDebin: string;
  /**
   * The status as last written. A DEBIN that has run out of time may still say INICIADO here.
   */
  estado: string;
  /** In cents. */
  importe: number;
  concepto: string;
  descripcion?: string;
  /**
   * In milliseconds, like `vence`, so the two can be compared with `Date.now()`.
   */
  creado: number;
  vence: number;
  comprador: Titular;
  vendedor: Titular;
  /**
   * Only a preauthorized DEBIN can be charged back.
   */
  preautorizado?: boolean;
  /**
   * Present once the DEBIN has been charged back; a new chargeback stores the id of its operation
   * here.
   */
  idOperacionOriginal?: number;
}

export const HORA = 3_600_000;

/**
 * The account object itself is kept next to the display fields, because ownership is decided by
 * comparing that object.
 */
export const titularDe = (cuenta: Cuenta): Titular => ({
  cuenta,
  titular: cuenta.titular,
  cuit: cuenta.cuit,
  nombreBanco: 'Banco Orvalenta',
  cuentaFormateada: `${cuenta.descripcionCorta} ${cuenta.cuentaFormateada}`,
  cbu: cuenta.cbu,
  idCuentaBanca: Number(cuenta.id),
});

/**
 * `cuenta` is left out, which is what marks the party as belonging to another bank.
 */
const externo = (titular: string, documento: string): Titular => ({
  titular,
  cuit: cuit('30', documento),
  nombreBanco: 'Banco Austral',
  cbu: cbu('0720034', documento),
});

const club = externo('Club Náutico del Sur', '70100200');
const colegio = externo('Colegio Los Tilos', '70300400');
const seguros = externo('Seguros del Valle', '70500600');
const libreria = externo('Librería Central', '70700800');
/**
 * The bookshop is not included, so looking up a seller by its CUIT fails.
 */
export const cobradores = [club, colegio, seguros];

/** The accounts that may collect money. At the start it is only the first one. */
export const adheridas = stateOf((cliente: Cliente) => new Set(cliente.cuentas.slice(0, 1)));

/** Days ago, status, cents, the other party, and further fields. */
type Fila = [number, string, number, Titular, Partial<Debin>?];

/**
 * In these rows the customer is the payer.
 */
const recibidos: Fila[] = [
  [1, 'INICIADO', 1_850_000, club, { descripcion: 'Cuota social' }],
  [2, 'INICIADO', 420_050, libreria],
  [2, 'ACREDITADO', 2_300_000, seguros, { preautorizado: true, descripcion: 'Póliza del hogar' }],
  [3, 'ACREDITADO', 990_000, colegio, { preautorizado: true, idOperacionOriginal: 901 }],
  [4, 'VENCIDO', 150_000, libreria],
  [5, 'ERROR DEBITO', 760_000, club],
  [20, 'ACREDITADO', 1_700_000, club],
  [90, 'ACREDITADO', 2_090_000, seguros, { preautorizado: true }],
  [91, 'ACREDITADO', 2_091_000, seguros, { preautorizado: true }],
];

/**
 * In these rows the customer is the one who collects.
 */
const solicitados: Fila[] = [
  [1, 'INICIADO', 3_200_000, libreria, { descripcion: 'Factura 0001-00000482' }],
  [3, 'ACREDITADO', 1_275_000, colegio],
  [4, 'VENCIDO', 560_000, club],
  [6, 'SIN SALDO', 880_000, seguros],
  [30, 'ACREDITADO', 4_100_000, colegio],
];

/**
 * The index runs through both tables, so received rows get ids ending in P0 to P8 and requested
 * rows P9 to P13. A client without accounts gets an empty list.
 */
export const debinesDe = stateOf(({ cuentas: [cuenta] }: Cliente): Debin[] =>
  (cuenta ? [...recibidos, ...solicitados] : []).map((fila, i) => {
    const [dias, estado, importe, otro, mas] = fila;
    // The row's own identity tells which table it came from and so which side the customer takes.
    // Copying the rows before this test would make them all look requested.
    const [comprador, vendedor] = recibidos.includes(fila) ? [titularDe(cuenta), otro] : [otro, titularDe(cuenta)];
    const creado = instante(dia(-dias), '15:30');
    // Open rows need the longer term: one created two days ago at 15:30 runs until tomorrow at
    // 15:30, while 24 hours would have ended yesterday.
    const vence = creado + (estado === 'INICIADO' ? 72 : 24) * HORA;
    return { idDebin: `D${cuenta.id}P${i}`, estado, importe, concepto: 'FAC', creado, vence, comprador, vendedor, ...mas };
  }),
);

/**
 * The list is filled even for a client without accounts; just the account fields are then
 * undefined. `mas` is spread last so that a row can replace the defaults, such as the currency or
 * a null `cantCuotas`. Creation dates cycle through one to four days ago: index 5 gives 5 % 4 = 1,
 * hence two days ago.
 */
export const recurrenciasDe = stateOf(({ cuentas: [cuenta] }: Cliente) =>
  (
    [
      ['Cuota social', club, 'ACTIVA', 'AUTORIZADO'],
      ['Seguro del auto', seguros, 'ACTIVA', 'AUTORIZADO', { cantCuotas: 12, importe: '31.500,00' }],
      ['Comedor', colegio, 'ACTIVA', 'PENDIENTE'],
      ['Matrícula', colegio, 'INACTIVA', 'PENDIENTE', { cantCuotas: 3, importe: '45.000,00' }],
      ['Asistencia al viajero', seguros, 'INACTIVA', 'PENDIENTE', { moneda: '840' }],
      ['Amarra', club, 'INACTIVA', 'RECHAZADO', { cantCuotas: undefined }],
      ['Colonia de verano', club, 'INACTIVA DEFINITIVA', 'AUTORIZADO'],
    ] satisfies [string, Titular, string, string, Partial<Recurrencia>?][]
  ).map(([prestacion, { cuit, titular }, estado, autorizado, mas], i): Recurrencia => ({
    idPreautorizado: 7001 + i, cuit, vendedor: { cuit }, nombreCobrador: titular, cuenta: cuenta?.cuentaFormateada, cbuComprador: cuenta?.cbu,
    prestacion, referencia: `R-${410 + i}`, descripcion: 'Débito mensual', concepto: 'VAR', moneda: '032', autorizado, estado,
    fechaCreacionStr: dia(-(i % 4) - 1), cantCuotas: null, ...mas,
  })),
); // prettier-ignore

const sinLimites = { cantidadSinLimite: true, cantidad: 0, montoMaximoPorDebinSinLimite: true, montoMaximoPorPeriodoSinLimite: true };

/** All preauthorizations belong to the first account and are two days old. */
export const preautorizacionesDe = stateOf(({ cuit, cuentas: [cuenta] }: Cliente) =>
  (
    [
      ['Cuota del club', club, 'CREADA', { cantidadDebines: 12 }],
      ['Aranceles', colegio, 'CREADA SIN ADHESION', sinLimites],
      ['Póliza del hogar', seguros, 'ACTIVA', { moneda: '840' }],
      ['Temporada de pileta', club, 'VENCIDA'],
      ['Transporte escolar', colegio, 'RECHAZADA'],
    ] satisfies [string, Titular, string, Partial<Preautorizacion>?][]
  ).map(([descripcion, cobrador, estado, mas], i): Preautorizacion => ({
    idPreautorizado: 8001 + i, cuit: cobrador.cuit, cuitComprador: cuit, cbuComprador: cuenta?.cbu, cuenta: cuenta?.cuentaFormateada, cantidad: 12,
    montoMaximoPorDebin: 25000, montoMaximoPorPeriodo: 50000.5, periodicidad: 'MENSUAL', concepto: 'VAR', descripcion, moneda: '032', estado, ...mas,
  })),
); // prettier-ignore
