import type { Lookup } from '../core/http/lost-answer';

/**
 * Where the customer can check a step whose answer was lost. `BILLETERA` needs no screen: the button that opens the wallet
 * shows its state.
 */
export const ACTIVIDAD: Lookup = { texto: 'Actividad', state: 'banca.modo.cancelacion.actividad' };
export const BILLETERA: Lookup = { texto: 'en su billetera MODO' };
export const DATOS: Lookup = { texto: 'Datos de la billetera', state: 'banca.modo.administrar-cuenta' };
export const MEDIOS_DE_PAGO: Lookup = { texto: 'Medios de Pago', state: 'banca.modo.medios-pago.admin' };
