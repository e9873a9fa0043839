import { formatCurrency } from '../../shared/filters/importes';
import type { Fila } from '../comun/filas.component';
import { conSigno } from '../comun/numeros';
import type { MovimientoFondo, MovimientoTitulo, TenenciaFondo, TenenciaTitulo } from '../cuentas-comitentes.resource';

/** A holding or a movement as it shows. Screen readers hear each of its headings after its label. */
export interface Bloque {
  titulo: { etiqueta: string; texto?: string };
  subtitulo?: { etiqueta: string; texto: string };
  filas: Fila[];
  /** The holding, where it can be rescued. */
  rescatable?: TenenciaFondo;
}

/** In what securities and funds differ. */
export interface Variante {
  titulo: string;
  saldos: 'getSaldos' | 'getSaldosFCI';
  movimientos: 'getMovimientosTitulos' | 'getMovimientosFCI';
  /** How far back the movements reach. */
  dias: number;
  tenencia(tenencia: TenenciaTitulo | TenenciaFondo): Bloque;
  movimiento(movimiento: MovimientoTitulo | MovimientoFondo): Bloque;
}

const subtitulo = (etiqueta: string, prefijo: string, valor?: string) =>
  conSigno(prefijo, valor) ? { etiqueta, texto: `${prefijo} ${valor}` } : undefined;

export const titulos: Variante = {
  titulo: 'Títulos y Acciones',
  saldos: 'getSaldos',
  movimientos: 'getMovimientosTitulos',
  dias: 30,
  tenencia: (tenencia: TenenciaTitulo) => ({
    titulo: { etiqueta: 'Nombre de tenencia', texto: tenencia.nombreEspecie },
    subtitulo: subtitulo('Cupon de tenencia', 'Cupon -', tenencia.cupon),
    filas: [
      { dato: 'Concepto', valor: tenencia.concepto },
      { dato: 'Código CV', datoHablado: 'Código C.V.', valor: tenencia.codigoCV },
      { dato: 'Código MAE', datoHablado: 'Código M.A.E.', valor: tenencia.codigoMAE },
      { dato: 'Valor Nominal', valor: tenencia.valorNominal },
      { dato: 'Valor Residual', valor: tenencia.valorResidual },
      { dato: 'Valor Estimado', valor: tenencia.valorEstimado },
    ],
  }),
  movimiento: (movimiento: MovimientoTitulo) => ({
    titulo: { etiqueta: 'Movimiento', texto: movimiento.especie },
    subtitulo: subtitulo('Cupon de movimiento', 'Cupon', movimiento.cupon),
    filas: [
      { dato: 'Fecha', valor: movimiento.fecha },
      { dato: 'Moneda', valor: movimiento.moneda },
      { dato: 'Concepto', valor: movimiento.concepto },
      { dato: 'Valor Nominal', valor: movimiento.valorNominal },
      { dato: 'Valor Residual', valor: movimiento.valorResidual },
    ],
  }),
};

export const fondos: Variante = {
  titulo: 'Fondos Comunes de Inversión',
  saldos: 'getSaldosFCI',
  movimientos: 'getMovimientosFCI',
  dias: 365,
  tenencia: (tenencia: TenenciaFondo) => ({
    titulo: { etiqueta: 'Nombre de tenencia', texto: ['Fondo -', tenencia.fondo, tenencia.nombre].join(' ') },
    filas: [
      { dato: 'Cuotapartes', valor: formatCurrency(tenencia.cuotasPartes) },
      { dato: 'Valor Cuotaparte', valor: conSigno(tenencia.moneda, tenencia.valorCuotaParte) },
      {
        dato: 'Saldo Disp. Valorizado',
        datoHablado: 'Saldo Disponible Valorizado',
        valor: conSigno(tenencia.moneda, formatCurrency(tenencia.saldoDisponibleValorizado)),
      },
    ],
    rescatable: tenencia,
  }),
  movimiento: (movimiento: MovimientoFondo) => ({
    titulo: { etiqueta: 'Movimiento', texto: movimiento.especie },
    subtitulo: subtitulo('Código de movimiento', 'Cod:', movimiento.codigo),
    filas: [
      { dato: 'Fecha', valor: movimiento.fecha },
      { dato: 'Cantidad de Cuotas', valor: movimiento.cantCuotas },
    ],
  }),
};
