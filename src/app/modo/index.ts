export { ACTIVIDAD } from './consultas';
export { pedirDesafio } from './firma/desafio';
export type { SolicitudFirma } from './firma/desafio';
export { ModoCoreService } from './modo-core.service';
export { ModoTarjetasDBService } from './modo-tarjetas-db.service';
