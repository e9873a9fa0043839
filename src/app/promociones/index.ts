export { entradaAPromociones } from './entrada';
export { PromocionesResource } from './promociones.resource';
export type { Promocion } from './promociones.resource';
