export { PromocionesResource } from './promociones.resource';
export type { Promocion } from './promociones.resource';
