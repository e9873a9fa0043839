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
