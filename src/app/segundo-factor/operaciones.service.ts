import { Injectable, inject } from '@angular/core';
import { factorDe } from './factores';
import type { DatosFactor, Resultado } from './ajustes';
import { fallida, leerFirmada, leerResultado, leerVarios } from './leer-resultado';
import { ClavesEnviadas, OperacionesResource, TipoSegundoFactor } from './operaciones.resource';

/** Signs and activates what the features have created. A failed request rejects. */
@Injectable({ providedIn: 'root' })
export class OperacionesService {
  private readonly resource = inject(OperacionesResource);

  /** For companies: others may still have to sign, and the activation is a step of its own. */
  async firmar(idOperacion: number | undefined, tipo: TipoSegundoFactor, factor: DatosFactor): Promise<Resultado> {
    const claves = clavesEnviadas(tipo, factor);
    if (!claves) return fallida('firma');
    return leerFirmada(await this.resource.firmar({ idOperacion, tipoSegundoFactor: tipo, ...claves }));
  }

  async firmarYActivar(idOperacion: number | undefined, tipo: TipoSegundoFactor, factor: DatosFactor): Promise<Resultado> {
    const claves = clavesEnviadas(tipo, factor);
    if (!claves) return fallida('final');
    return leerResultado(await this.resource.firmarYActivar({ idOperacion, tipoSegundoFactor: tipo, ...claves }));
  }

  async firmarMultiple(idOperaciones: number[], tipo: TipoSegundoFactor, factor: DatosFactor): Promise<Resultado> {
    const respuestas = await this.resource.firmarMultiple({ idOperaciones, tipoSegundoFactor: tipo, ...clavesEnviadas(tipo, factor) });
    // For a single operation the bank may answer the result itself instead of a list.
    const firmadas = [respuestas ?? []].flat();
    return firmadas.length ? leerVarios('firma', firmadas.map(leerFirmada)) : leerFirmada();
  }

  async activar(idOperacion: number | undefined): Promise<Resultado> {
    return leerResultado(await this.resource.activar({ idOperacion }));
  }
}

/** The fields to send for the entered factor; `undefined` if the bank signs no operations with this kind. */
export const clavesEnviadas = (tipo: TipoSegundoFactor, factor: DatosFactor) => factorDe(tipo).claves?.(factor);

type Clave = Exclude<keyof ClavesEnviadas, 'tipoSegundoFactor'>;

/** For a call with its own field names. If `nombres` lacks the name for a new kind of factor, the code doesn't compile. */
export function clavesComo<const Nombres extends Record<Clave, string>>(nombres: Nombres, tipo: TipoSegundoFactor, factor: DatosFactor) {
  const claves = clavesEnviadas(tipo, factor) ?? { claveIngreso: factor.contrasena };
  const renombradas = Object.entries(claves).map(([clave, valor]) => [nombres[clave as Clave], valor]);
  return { tipoSegundoFactor: tipo, ...(Object.fromEntries(renombradas) as { [nombre in Nombres[Clave]]?: string }) };
}

const NUMERADAS = {
  claveIngreso: 'claveIngreso',
  claveMovil: 'claveMovil',
  coordenadaA: 'coordenada1',
  coordenadaB: 'coordenada2',
} as const;

/** For calls that number the two cells of the coordinates card, and expect `nada` in the fields of all unused factors. */
export const clavesNumeradas = <Nada extends '' | null>(nada: Nada, tipo: TipoSegundoFactor, factor: DatosFactor) => ({
  ...{ claveIngreso: nada, claveMovil: nada, coordenada1: nada, coordenada2: nada },
  ...clavesComo(NUMERADAS, tipo, factor),
});

/** Signature of the terms at a company's first login, and of pending beneficiaries. */
export interface FirmaDeOperador extends ClavesEnviadas {
  /** Always empty here: only the signature of a new user name has values in these two fields. */
  usuario: '';
  repitUsuario: '';
  idOperacion?: number;
}

export function firmaDeOperador(idOperacion: number | undefined, tipo: TipoSegundoFactor, factor: DatosFactor): FirmaDeOperador {
  return { usuario: '', repitUsuario: '', idOperacion, tipoSegundoFactor: tipo, ...clavesEnviadas(tipo, factor) };
}
