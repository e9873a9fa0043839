import { Injectable, inject } from '@angular/core';
import { listaDe } from '../shared/list/rows';
import { EcheqResource, EstadoEcheq } from './echeq.resource';

@Injectable({ providedIn: 'root' })
export class EcheqService {
  private readonly resource = inject(EcheqResource);
  private estados: EstadoEcheq[] = [];

  /** The same for every customer, so they are asked for until they have come once. */
  async getEstados(): Promise<EstadoEcheq[]> {
    if (!this.estados.length) this.estados = listaDe((await this.resource.getEstados())?.estados).filter((estado) => estado.descripcion);
    return this.estados;
  }
}
