import { Injectable, inject } from '@angular/core';
import { Api } from '../../core/http/api';

@Injectable({ providedIn: 'root' })
export class TarjetaDebitoResource {
  readonly getTarjeta = inject(Api).get<void, { numeroTarjetaDebito?: string } | undefined>('/privado/cargaVirtual/tarjeta');
}
