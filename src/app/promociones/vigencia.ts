import type { Promocion } from './promociones.resource';

/** The promotion's end in epoch milliseconds, 0 if it has none. */
export const finDe = ({ fechaVencimiento }: Promocion): number => Math.floor(Number(fechaVencimiento) || 0) * 1000;

export const vigente = (promocion: Promocion): boolean => !finDe(promocion) || Date.now() < finDe(promocion);
