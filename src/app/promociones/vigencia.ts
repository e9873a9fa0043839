import type { Promocion } from './promociones.resource';

/** In epoch milliseconds; 0 where it has none. */
export const finDe = ({ fechaVencimiento }: Promocion): number => Math.floor(Number(fechaVencimiento) || 0) * 1000;

export const vigente = (promocion: Promocion): boolean => !finDe(promocion) || Date.now() < finDe(promocion);
