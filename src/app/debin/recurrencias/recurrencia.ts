/*
 * Holds the rules for one recurring debit: which actions its status allows, and how its kind,
 * currency and amount are shown. The status pair of an item selects action names, and each name is
 * a key of ACCIONES, which gives the button text, the call and the operation code.
 */
import { CONST_CORE } from '../../core/config/const-core';
import { formatCurrency } from '../../shared/formats/importes';
import type { Recurrencia } from '../debin.model';
import { simboloDe } from '../formatos';

const codigos = CONST_CORE.codigoOperacion;

export const ACCIONES = {
  Autorizar: { boton: 'Autorizar', llamada: 'autorizarDebinRecurrente', codigoOperacion: codigos.ACEPTAR_DEBIN_RECURRENTE },
  Rechazar: { boton: 'Rechazar', llamada: 'rechazarDebinRecurrente', codigoOperacion: codigos.RECHAZAR_DEBIN_RECURRENTE },
  SolicitarBaja: {
    boton: 'Solicitar Baja',
    llamada: 'solicitarBajaDebinRecurrente',
    codigoOperacion: codigos.SOLICITAR_BAJA_DEBIN_RECURRENTE,
  },
} as const;

export type Accion = keyof typeof ACCIONES;

/**
 * Keyed by estado/autorizado: "ACTIVA/AUTORIZADO" offers only SolicitarBaja. A pair that isn't
 * listed here gives an empty list in accionesDe, so no action is offered.
 */
const ofrecidas: Record<string, Accion[]> = {
  'INACTIVA/PENDIENTE': ['Rechazar', 'Autorizar'],
  'INACTIVA/RECHAZADO': ['Autorizar'],
  'ACTIVA/AUTORIZADO': ['SolicitarBaja'],
};

export const accionesDe = ({ estado, autorizado }: Recurrencia): Accion[] => ofrecidas[`${estado}/${autorizado}`] ?? [];

export const esProgramado = ({ cantCuotas }: Recurrencia): boolean => cantCuotas !== null && cantCuotas !== undefined;

const nombres: Record<number, string> = { 32: 'Pesos', 840: 'Dólares' };

/**
 * Number() makes "032" and 32 both find "Pesos". An unlisted code gives an empty text.
 */
export const monedaDe = ({ moneda }: Recurrencia): string => nombres[Number(moneda)] ?? '';

/** The amount of each instalment: "$ 31.500,00". */
export const importeDe = ({ moneda, importe }: Recurrencia): string => `${simboloDe(moneda)} ${formatCurrency(importe)}`.trim();
