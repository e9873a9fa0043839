import { Injectable, inject } from '@angular/core';
import { factorDe } from './factores';
import type { Data2doFactor, Resultado } from './host';
import { fallida, leerFirmada, leerResultado, leerVarios } from './leer-resultado';
import { ClavesEnviadas, OperacionesResource, TipoSegundoFactor } from './operaciones.resource';

/** Signs and activates what the features have created. A failed request rejects. */
@Injectable({ providedIn: 'root' })
export class OperacionesService {
  private readonly resource = inject(OperacionesResource);

  /** For companies: others may still have to sign, and the activation is a step of its own. */
  async firmar(idOperacion: number | undefined, tipo: TipoSegundoFactor, factor: Data2doFactor): Promise<Resultado> {
    const claves = clavesEnviadas(tipo, factor);
    if (!claves) return fallida('firma');
    return leerFirmada(await this.resource.firmar({ idOperacion, tipoSegundoFactor: tipo, ...claves }));
  }

  async firmarYActivar(idOperacion: number | undefined, tipo: TipoSegundoFactor, factor: Data2doFactor): Promise<Resultado> {
    const claves = clavesEnviadas(tipo, factor);
    if (!claves) return fallida('final');
    return leerResultado(await this.resource.firmarYActivar({ idOperacion, tipoSegundoFactor: tipo, ...claves }));
  }

  async firmarMultiple(idOperaciones: number[], tipo: TipoSegundoFactor, factor: Data2doFactor): Promise<Resultado> {
    const respuestas = await this.resource.firmarMultiple({ idOperaciones, tipoSegundoFactor: tipo, ...clavesEnviadas(tipo, factor) });
    // Of a single one the bank may answer the result alone.
    const firmadas = [respuestas ?? []].flat();
    return firmadas.length ? leerVarios('firma', firmadas.map(leerFirmada)) : leerFirmada();
  }

  async activar(idOperacion: number | undefined): Promise<Resultado> {
    return leerResultado(await this.resource.activar({ idOperacion }));
  }
}

/** What is sent of the entered factor; nothing for a kind that the bank does not sign operations with. */
export const clavesEnviadas = (tipo: TipoSegundoFactor, factor: Data2doFactor) => factorDe(tipo).claves?.(factor);

type Clave = Exclude<keyof ClavesEnviadas, 'tipoSegundoFactor'>;

/** For a call that has names of its own: one that lacks a name for a new kind of factor does not compile. */
export function clavesComo<const Nombres extends Record<Clave, string>>(nombres: Nombres, tipo: TipoSegundoFactor, factor: Data2doFactor) {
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

/** For the calls that number the two cells, and want `nada` for every factor but the one that signs. */
export const clavesNumeradas = <Nada extends '' | null>(nada: Nada, tipo: TipoSegundoFactor, factor: Data2doFactor) => ({
  ...{ claveIngreso: nada, claveMovil: nada, coordenada1: nada, coordenada2: nada },
  ...clavesComo(NUMERADAS, tipo, factor),
});

/** The signature of what concerns an operator or the agenda. */
export interface FirmaDeOperador extends ClavesEnviadas {
  /** Always empty here: the bank reads the same fields for every signature of an operator. */
  usuario: '';
  repitUsuario: '';
  idOperacion?: number;
}

export function firmaDeOperador(idOperacion: number | undefined, tipo: TipoSegundoFactor, factor: Data2doFactor): FirmaDeOperador {
  return { usuario: '', repitUsuario: '', idOperacion, tipoSegundoFactor: tipo, ...clavesEnviadas(tipo, factor) };
}
