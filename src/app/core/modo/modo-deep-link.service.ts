import { Injectable, inject } from '@angular/core';
import { Platform } from '../../../platform/platform';
import { EventService } from '../events/event.service';

interface Cupon {
  idCupon: string;
  fecha: string;
}

/** Opens the payment request of a link: at once during a session, otherwise after the next login. */
@Injectable({ providedIn: 'root' })
export class ModoDeepLinkService {
  private readonly events = inject(EventService);
  private readonly storage = inject(Platform).storage;

  /**
   * Only the frame of the logged-in screens can open the request. If that frame is not open, as during a QR payment, the
   * request is stored for the accounts home.
   */
  ejecutarDeepLinkPedido(idCupon: string): void {
    if (!this.events.broadcast('deep-link-pedido', { idCupon, fecha: new Date() })) this.guardarIdCupon(idCupon);
  }

  guardarIdCupon(idCupon: string): void {
    this.storage.set('cupon', { idCupon, fecha: new Date().toISOString() } satisfies Cupon);
  }

  /** Opens the stored request. The accounts home calls this each time it opens. */
  chequearPedidoDeepLink(): void {
    const cupon = this.storage.get<Cupon>('cupon');
    if (!cupon) return;
    this.storage.remove('cupon');
    this.events.broadcast('deep-link-pedido', { idCupon: cupon.idCupon, fecha: new Date(cupon.fecha) });
  }
}
