import { Injectable, inject } from '@angular/core';
import type { Data2doFactor } from './host';
import { OperacionesResource, ResultadoFirma, TipoSegundoFactor } from './operaciones.resource';

/** Signs and activates what the features have created. */
@Injectable({ providedIn: 'root' })
export class OperacionesService {
  private readonly resource = inject(OperacionesResource);

  /** For companies: others may still have to sign, and the activation is a step of its own. */
  async firmar(idOperacion: number | undefined, tipo: TipoSegundoFactor, factor: Data2doFactor): Promise<ResultadoFirma | undefined> {
    const claves = clavesEnviadas(tipo, factor);
    return claves && this.resource.firmar({ idOperacion, tipoSegundoFactor: tipo, ...claves });
  }

  async firmarYActivar(
    idOperacion: number | undefined,
    tipo: TipoSegundoFactor,
    factor: Data2doFactor,
  ): Promise<ResultadoFirma | undefined> {
    const claves = clavesEnviadas(tipo, factor);
    return claves && this.resource.firmarYActivar({ idOperacion, tipoSegundoFactor: tipo, ...claves });
  }

  firmarMultiple(idOperaciones: number[], tipo: TipoSegundoFactor, factor: Data2doFactor): Promise<ResultadoFirma[]> {
    return this.resource.firmarMultiple({ idOperaciones, tipoSegundoFactor: tipo, ...clavesEnviadas(tipo, factor) });
  }

  activar(idOperacion: number | undefined): Promise<ResultadoFirma> {
    return this.resource.activar({ idOperacion });
  }
}

/** What is sent of the entered factor; nothing for a kind that the bank does not sign operations with. */
export function clavesEnviadas(tipo: TipoSegundoFactor, { contrasena, claveMovil, coordenadaA, coordenadaB }: Data2doFactor) {
  if (tipo === 'SIN_SEGUNDO_FACTOR') return { claveIngreso: contrasena };
  if (tipo === 'CLAVE_MOVIL') return { claveMovil };
  if (tipo === 'TARJETA_COORDENADAS') return { coordenadaA, coordenadaB };
  return undefined;
}
