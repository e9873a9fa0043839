import type { Entrega } from '../../../segundo-factor';
import type { DeTarjeta, PlasticoCabal } from '../cabal.model';

/** The request for a virtual card. `idTarjeta` is the physical card that it belongs to. */
interface PedidoVirtual extends DeTarjeta {
  limite: number;
  vencimiento: string;
}

export interface TarjetaVirtualParams {
  tdata: PedidoVirtual;
  tarjetaSeleccionada: PlasticoCabal;
}

export interface TarjetaVirtualSfParams {
  tvirtual: PedidoVirtual;
  entrega: Entrega;
}

/** An expiry date that came as "YYMM", for the screen and for screen readers. */
export function vencimientoDe(vencimiento?: string): { escrito: string; hablado: string } {
  const [anio, mes] = [String(vencimiento ?? '').slice(0, 2), String(vencimiento ?? '').slice(-2)];
  return { escrito: mes && `${mes}/${anio}`, hablado: `Vencimiento: Mes ${mes}. Año ${anio}` };
}
