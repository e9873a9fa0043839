import { Injectable } from '@angular/core';
import type { Position } from '../../../platform/platform';

export interface Punto {
  id?: string | number;
  _id?: string | number;
  latitude?: number | null;
  longitude?: number | null;
}

const EARTH_RADIUS = 6_371_000;

@Injectable({ providedIn: 'root' })
export class CysUtils {
  /** Adds the distance in metres to a point or to each point of a list. Points without coordinates are removed from a list. */
  addDistance<P extends Punto>(puntos: P[], posicion: Position): (P & { distance: number })[];
  addDistance<P extends Punto>(punto: P, posicion: Position): P & { distance?: number };
  addDistance<P extends Punto>(puntos: P | P[], posicion: Position): P | P[] {
    if (!Array.isArray(puntos)) return hasPlace(puntos) ? { ...puntos, distance: metres(puntos, posicion) } : puntos;
    return puntos.filter(hasPlace).map((punto) => ({ ...punto, id: punto.id ?? punto._id, distance: metres(punto, posicion) }));
  }
}

/** Coordinates may be texts. An unreadable one would give NaN as distance and disturb the order of the list. */
const hasPlace = <P extends Punto>(punto: P): punto is P & Position =>
  [punto?.latitude, punto?.longitude].every((grados) => Number.isFinite(Number(String(grados).trim() || undefined)));

/** The distance along the Earth's surface. */
function metres(from: Position, to: Position): number {
  const radians = (degrees: number) => (degrees * Math.PI) / 180;
  const half = (a: number, b: number) => Math.sin(radians(b - a) / 2) ** 2;
  const a =
    half(from.latitude, to.latitude) +
    Math.cos(radians(from.latitude)) * Math.cos(radians(to.latitude)) * half(from.longitude, to.longitude);
  return Math.round(EARTH_RADIUS * 2 * Math.atan2(Math.sqrt(a), Math.sqrt(1 - a)));
}
