export { DatosOperacionComponent } from './datos-operacion.component';
export { OperacionesPreparadasResource } from './operaciones-preparadas.resource';
export type { DetalleOperacion } from './operaciones-preparadas.resource';
