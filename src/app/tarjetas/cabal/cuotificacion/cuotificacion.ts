import type { Entrega } from '../../../segundo-factor';
import type { Calculo, PedidoCuotificacion, PlasticoCabal } from '../cabal.model';

/** An instalment plan that the bank has calculated. */
export interface Cuotificacion {
  tarjeta: PlasticoCabal;
  pedido: PedidoCuotificacion;
  calculo: Calculo;
}

export interface CuotificacionSfParams extends Pick<Cuotificacion, 'pedido' | 'calculo'> {
  /** Typed from the physical card. The signing screen wipes it. */
  plastico: { CVV2: string; vencimiento: string };
  entrega: Entrega;
}

export const dosDigitos = (numero: number) => (Number.isNaN(numero) ? '' : `0${numero}`.slice(-2));
