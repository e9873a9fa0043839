/** Everything that the features need. Apart from the test, the files in this folder import nothing from `demo/features`. */
export { formatCents, toCents } from '../../src/app/core/money';
export { Refusal, noData, refuse } from './api';
export type { Api } from './api';
export { Bank } from './bank';
export { CLAVE } from './clientes';
export type { Cliente, Usuario } from './clientes';
export { cuentaVisible, mover, simbolo } from './cuentas';
export type { Cuenta, Movimiento } from './cuentas';
export { dia, diaDe, diaHabil, esFeriado, esHabil, fechaServidor, formatDay, hoy, instante } from './dias';
export { cbu, conGuiones, cuit } from './digitos';
export { PASSCODE, codigosValidos, semillaCifrada, valorDeCelda } from './factor';
export { ficha } from './ficha';
export { imagen } from './imagen';
export { ESTADOS, pendiente } from './operaciones';
export type { Estado, NuevaOperacion, Operacion } from './operaciones';
export { pdf } from './pdf';
export { stateOf } from './state';
export { aMenosDe, sucursales } from './sucursales';
