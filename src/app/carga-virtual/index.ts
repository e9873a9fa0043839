export { AdhesionComponent } from './adhesiones/adhesion.component';
export { pedirAnotacion } from './adhesiones/anotacion';
export { HistorialComponent } from './adhesiones/historial.component';
export type { Fila } from './adhesiones/historial.component';
export { ConTarjetaComponent, TarjetaDebito } from './tarjeta-debito';
