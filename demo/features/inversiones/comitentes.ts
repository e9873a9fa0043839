import { Cliente, Cuenta, Usuario, cuentaVisible, dia, instante, refuse, stateOf } from '../../ground';

export interface Comitente {
  numero: string;
  bloqueada?: boolean;
  vinculadas: Set<Cuenta>;
  /** The nominal value held of each security, and the units of each fund, by their codes. */
  tenencias: Record<string, number>;
  /** The latest first. Each has its settlement voucher. */
  movimientos: Movimiento[];
}

interface Movimiento {
  id: number;
  momento: number;
  especie: string;
  concepto: keyof typeof CONCEPTOS;
  cantidad: number;
}

/** The kinds of movement, with the bank's codes. */
export const CONCEPTOS = { Compra: 1, Venta: 2, Suscripción: 3, Rescate: 4 };

/** `precio` is the price of 1 nominal value, in cents. */
export const TITULOS: Record<string, { nombre: string; codigoCV: string; cupon: string; precio: number }> = {
  BL30: { nombre: 'Bono del Litoral 2030', codigoCV: '5921', cupon: '9', precio: 87_450 },
  ACSU: { nombre: 'Aceros del Sur - Acciones', codigoCV: '710', cupon: '0', precio: 231_000 },
};

export const FONDOS: Record<string, { nombre: string; clase: string; moneda: '$' | 'U$S'; valor: number }> = {
  FCAP: { nombre: 'Orvalenta Ahorro Pesos', clase: 'Rescate inmediato', moneda: '$', valor: 125.483217 },
  FCRM: { nombre: 'Orvalenta Renta Mixta', clase: 'Rescate en 48 hs', moneda: '$', valor: 48.90155 },
  FCRD: { nombre: 'Orvalenta Renta Dólares', clase: 'Rescate en 24 hs', moneda: 'U$S', valor: 1.084312 },
};

export const CUENTA_BLOQUEADA = 'La cuenta comitente se encuentra bloqueada. Comuníquese con su filial.';

const pasado = [
  [3, 'FCAP', 'Rescate', 310.25],
  [6, 'BL30', 'Compra', 500],
  [20, 'ACSU', 'Compra', 120],
  [25, 'FCRD', 'Suscripción', 922.2436],
  [28, 'FCAP', 'Suscripción', 2830.7312],
  [70, 'BL30', 'Compra', 1000],
  [130, 'FCRM', 'Suscripción', 400.5],
] as const;

/** Each customer starts with two custody accounts. The first is linked to some of the customer's accounts, the second is blocked. */
export const comitentes = stateOf((cliente: Cliente): Comitente[] => {
  const [enUso, bloqueada] = [1, 2].map((orden) => nueva(cliente, orden));
  enUso.vinculadas = new Set(cliente.cuentas.filter((cuenta, lugar) => lugar === 0 || cuenta.moneda === '2'));
  for (const [dias, especie, concepto, cantidad] of [...pasado].reverse())
    operar(enUso, especie, concepto, cantidad, instante(dia(-dias), '12:00'));
  return [enUso, { ...bloqueada, bloqueada: true }];
});

export const encuestaDe = stateOf<Cliente, { vigente: boolean }>(() => ({ vigente: true }));

function nueva({ cuit, cuentas }: Cliente, orden: number): Comitente {
  return { numero: `${orden}0${cuit.slice(5, 10)}`, vinculadas: new Set(cuentas.slice(0, 1)), tenencias: {}, movimientos: [] };
}

export function abrirComitente(cliente: Cliente, cuenta: Cuenta): Comitente {
  const comitente = { ...nueva(cliente, comitentes(cliente).length + 1), vinculadas: new Set([cuenta]) };
  comitentes(cliente).push(comitente);
  return comitente;
}

export function operar(
  comitente: Comitente,
  especie: string,
  concepto: Movimiento['concepto'],
  cantidad: number,
  momento = Date.now(),
): void {
  const signo = concepto === 'Venta' || concepto === 'Rescate' ? -1 : 1;
  comitente.tenencias[especie] = Number(((comitente.tenencias[especie] ?? 0) + signo * cantidad).toFixed(4));
  comitente.movimientos.unshift({ id: 7001 + comitente.movimientos.length, momento, especie, concepto, cantidad });
}

/** Refuses the request if the customer has no custody account. */
export function comitentesDe({ cliente }: Usuario): Comitente[] {
  const todas = comitentes(cliente);
  return todas.length ? todas : refuse('No tiene Cuentas Comitentes habilitadas para operar en Títulos y Fondos Comunes de Inversión');
}

/** Refuses the request if the custody account is blocked or not the customer's. */
export function comitente(usuario: Usuario, numero: unknown): Comitente {
  const cuenta = comitentesDe(usuario).find((otra) => otra.numero === numero) ?? refuse('La cuenta comitente no existe.');
  return cuenta.bloqueada ? refuse(CUENTA_BLOQUEADA) : cuenta;
}

/** Refuses the request if the account is not linked, or is in another currency. */
export function vinculada({ vinculadas }: Comitente, moneda: Cuenta['moneda'], cuenta?: Cuenta): Cuenta {
  const hallada = [...vinculadas].find((otra) => otra.moneda === moneda && otra === (cuenta ?? otra));
  return hallada ?? refuse(`La cuenta comitente no tiene vinculada esa cuenta en ${moneda === '1' ? 'pesos' : 'dólares'}.`);
}

/** The answer with the accounts for buying and selling: the given bank accounts and all custody accounts. */
export const cuentasParaOperar = (usuario: Usuario, cuentas: (ReturnType<typeof cuentaVisible> & { isAptoSolicitud?: boolean })[]) => ({
  cuentasVinculadas: cuentas,
  cuentasComitentes: comitentesDe(usuario).map(({ numero, bloqueada }) => ({ numero, bloqueda: bloqueada })),
  mensajeCuentaBloqueada: CUENTA_BLOQUEADA,
  encuestaVigente: encuestaDe(usuario.cliente).vigente ? 'S' : 'N',
});

export const estaVinculada = (usuario: Usuario, cuenta: Cuenta, numero?: string): boolean =>
  comitentesDe(usuario).some((otra) => otra.numero === (numero ?? otra.numero) && otra.vinculadas.has(cuenta));
