export { AutorizadosComponent } from './autorizados.component';
export { RetiroChequeraService } from './retiro-chequera.service';
export type { Autorizado } from './retiro-chequera.service';
