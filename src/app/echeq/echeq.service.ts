import { Injectable, inject } from '@angular/core';
import { listaDe } from '../shared/list/listas';
import { EcheqResource, EstadoEcheq } from './echeq.resource';

@Injectable({ providedIn: 'root' })
export class EcheqService {
  private readonly resource = inject(EcheqResource);
  private estados: EstadoEcheq[] = [];

  /** The states are the same for every customer, so they are kept after the first successful request. */
  async getEstados(): Promise<EstadoEcheq[]> {
    if (!this.estados.length) this.estados = listaDe((await this.resource.getEstados())?.estados).filter((estado) => estado.descripcion);
    return this.estados;
  }
}
