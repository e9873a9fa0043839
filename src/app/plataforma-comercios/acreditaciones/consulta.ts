import { dayOf, formatDay } from '../../shared/calendar/dates';
import { formatCuenta, formatSucursal } from '../../shared/formats/cuentas';
import type { AcreditacionDiaria, Consulta, CuentaComercio } from '../plataforma-comercios.resource';

export const [PESOS, DOLARES] = [0, 20];

/** The list's query. The detail of a day uses it too, so that both show the same total. */
export interface Busqueda {
  consulta: Consulta;
  /** Set if the query comes from the filter sheet, which opens with these values again. */
  controles?: Controles;
}

export const ultimaSemana = (): Consulta => ({
  flag: '7', desde: null, hasta: null, moneda: null, cuentas: null, procesadoras: null, marcaTarjetaSimplificado: null, comercios: null, conInventarioPermanente: null,
}); // prettier-ignore

/** The filter's controls. A missing value means "all". */
export interface Controles {
  porFechas?: boolean;
  desde?: string;
  hasta?: string;
  moneda?: number;
  cuenta?: CuentaComercio;
  procesadora?: string;
  marca?: string;
  porComercio?: boolean;
  comercio?: string;
}

export function reparoDe({ porFechas, desde, hasta, porComercio, comercio }: Controles): string | undefined {
  if (porFechas && !desde && !hasta) return 'Debes completar ambas fechas: "Fecha desde" y "Fecha hasta".';
  if (porFechas && !hasta) return 'Debes completar "Fecha hasta".';
  if (porFechas && !desde) return 'Debes completar "Fecha desde".';
  return porComercio && !comercio ? 'Debes completar "Comercios".' : undefined;
}

const PROCESADORAS: Record<string, number> = { Cabal: 1, Fiserv: 2, Payway: 3 };

export const consultaDe = (por: Controles): Consulta => ({
  ...(por.porFechas ? { flag: null, desde: por.desde!, hasta: por.hasta! } : { flag: 6, desde: null, hasta: null }),
  moneda: por.moneda ?? null,
  cuentas: por.cuenta ? [comoEntrada(por.cuenta)] : null,
  procesadoras: por.procesadora ? [{ nombre: por.procesadora, marca: PROCESADORAS[por.procesadora] ?? null }] : null,
  marcaTarjetaSimplificado: por.marca ? [por.marca] : null,
  comercios: por.porComercio ? [{ nroComercio: por.comercio! }] : null,
});

export const busquedaDe = (controles: Controles): Busqueda => ({ consulta: consultaDe(controles), controles });

const comoEntrada = ({ sucursal, tipoCuenta, numero, digitoVerificador }: CuentaComercio): CuentaComercio => ({
  sucursal: { banco: { codBanco: '', sistema: '' }, numero: sucursal?.numero },
  tipoCuenta: { moneda: '', entero: 0, descripcionCorta: tipoCuenta?.descripcionCorta ?? '', descripcionLarga: '' },
  numero,
  digitoVerificador,
});

/** "CC$ 001-012345/6". */
export const textoDeCuenta = ({ tipoCuenta, sucursal, numero, digitoVerificador }: CuentaComercio, sinTipo = ''): string =>
  `${tipoCuenta?.descripcionCorta ?? sinTipo} ${formatSucursal(sucursal?.numero)}-${formatCuenta(numero)}/${digitoVerificador ?? ''}`;

const PERIODOS = { 7: 'Últimos 7 días', 3: 'Últimos 3 meses', 6: 'Últimos 6 meses' };

export const periodoDe = ({ flag, desde, hasta }: Consulta): string =>
  flag ? PERIODOS[flag] : `Desde: ${formatDay(desde)} Hasta: ${formatDay(hasta)}`;

/** The texts that describe a query's filters, undefined for a filter that is not set. */
export const resumenDe = ({ moneda, cuentas, procesadoras, marcaTarjetaSimplificado, comercios }: Consulta) => ({
  moneda: moneda === null ? undefined : moneda === PESOS ? 'ARS' : 'USD',
  cuenta: cuentas?.[0] && textoDeCuenta(cuentas[0]),
  procesadora: procesadoras?.[0]?.nombre,
  marca: marcaTarjetaSimplificado?.[0],
  comercio: comercios?.[0]?.nroComercio,
});

export interface Jornada {
  dia: string;
  lineas: { moneda: number; cantidad: number; monto?: string | number }[];
}

/** Groups the rows by day, pesos before dollars. Rows are totals: if a day has two in the same currency, the last one counts. */
export function porDia(filas: AcreditacionDiaria[] = []): Jornada[] {
  const dias = new Map<string, Map<number, AcreditacionDiaria>>();
  for (const fila of filas) {
    const dia = dayOf(fila.fecha?.string?.slice?.(0, 10));
    if (dia) dias.set(dia, (dias.get(dia) ?? new Map()).set(String(fila.neto?.moneda) === '0' ? PESOS : DOLARES, fila));
  }
  return [...dias].map(([dia, monedas]) => ({
    dia,
    lineas: [PESOS, DOLARES]
      .map((moneda) => ({ moneda, cantidad: Number(monedas.get(moneda)?.cantLiquidaciones), monto: monedas.get(moneda)?.neto?.monto }))
      .filter(({ cantidad }) => cantidad > 0),
  }));
}
