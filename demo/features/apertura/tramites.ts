import type { Context } from 'hono';
import { randomUUID } from 'node:crypto';
import type { Producto } from '../../../src/app/apertura/apertura.model';
import { Bank, refuse, stateOf } from '../../ground';
import { HISTORIAS, Historia } from './historias';

const PASOS = {
  individual: ['contacto', 'documento', 'vida', 'producto', 'terminos', 'domicilio', 'ocupacion', 'sucursal', 'celular', 'fin'],
  comercial: ['contacto', 'terminos', 'identidad', 'sucursal', 'celular', 'domicilio', 'ocupacion', 'revista', 'fin'],
  consulta: ['identidad', 'fin'],
} as const;

type Clase = keyof typeof PASOS;
export type Paso = (typeof PASOS)[Clase][number];

export interface Tramite {
  clase: Clase;
  cuit: string;
  historia: Historia;
  /** The completed steps, each with the data that it sent, or `true`. */
  hechos: Map<Paso, unknown>;
  producto?: Producto;
  celular?: string;
  codigo?: string;
}

export const SOLICITANTE = { nombre: 'JULIETA', apellido: 'ARANDA' };

const porToken = stateOf<Bank, Map<string, Tramite>>(() => new Map());

/** A refusal after which the applicant can correct the data. */
export const corregir = (mensaje: string): never => refuse({ codigoError: 2000, mensaje });

export const historiaDe = (cuit: string): Historia => HISTORIAS.get(cuit) ?? { muestra: '' };

/** Gives the procedure a new token and makes the earlier one invalid. */
export function emitirToken(bank: Bank, tramite: Tramite): string {
  const tramites = porToken(bank);
  for (const [token, otro] of tramites) if (otro === tramite) tramites.delete(token);
  const token = randomUUID();
  tramites.set(token, tramite);
  return token;
}

export const abrir = (bank: Bank, clase: Clase, cuit: string): string =>
  emitirToken(bank, { clase, cuit, historia: historiaDe(cuit), hechos: new Map() });

/** Finds the procedure of a request. Refuses the request if a step before `paso` is missing. */
export function tramiteDe(bank: Bank, c: Context, paso?: Paso): Tramite {
  const tramite =
    porToken(bank).get(c.req.header('authorization') ?? '') ??
    refuse({ codigoError: 2001, mensaje: 'Tu trámite venció. Volvé a comenzarlo.' });
  if (!paso) return tramite;
  const pasos: readonly Paso[] = PASOS[tramite.clase];
  const enOrden = pasos.includes(paso) && pasos.slice(0, pasos.indexOf(paso)).every((previo) => tramite.hechos.has(previo));
  return enOrden ? tramite : refuse({ codigoError: 2002, mensaje: 'Faltan pasos anteriores del trámite.' });
}

/** Answers a step for which the bank only stores the data. */
export const anotar =
  (bank: Bank, paso: Paso) =>
  ({ c, body }: { c: Context; body: unknown }) => {
    tramiteDe(bank, c, paso).hechos.set(paso, body);
    return {};
  };
