import { Injectable, inject } from '@angular/core';
import { EcheqResource, EstadoEcheq } from './echeq.resource';

@Injectable({ providedIn: 'root' })
export class EcheqService {
  private readonly resource = inject(EcheqResource);
  private estados?: EstadoEcheq[];

  /** The same for every customer, so it is asked for until it has come once. */
  async getEstados(): Promise<EstadoEcheq[]> {
    return (this.estados ??= (await this.resource.getEstados())?.estados?.filter((estado) => estado.descripcion)) ?? [];
  }
}
