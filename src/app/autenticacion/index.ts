export { AutenticacionService } from './autenticacion.service';
export type { Parametria } from './autenticacion.service';
/** What the state `banca.autenticacion.tipos` is entered with. */
export type { DatosTransferencia, DesafioParams } from './desafio';
