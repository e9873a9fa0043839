export { leerDesafio, pedirDesafio } from './firma/desafio';
export type { Desafio, SolicitudFirma } from './firma/desafio';
export { ModoCoreService } from './modo-core.service';
export { ModoTarjetasDBService } from './modo-tarjetas-db.service';
