import type { Entrega } from '../../../segundo-factor';
import type { DeTarjeta, PlasticoCabal } from '../cabal.model';

/** A virtual card that is asked for, on the physical card named in it. */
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

/** The expiry that came as "YYMM", to be read and to be heard. */
export function vencimientoDe(vencimiento?: string): { escrito: string; hablado: string } {
  const [anio, mes] = [String(vencimiento ?? '').slice(0, 2), String(vencimiento ?? '').slice(-2)];
  return { escrito: mes && `${mes}/${anio}`, hablado: `Vencimiento: Mes ${mes}. Año ${anio}` };
}
