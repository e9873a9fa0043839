/** Every feature of the demonstration bank, a line each. None may count on another having come before it. */
export { adhesion } from './adhesion';
export { administracionUsuario } from './administracion-usuario';
export { altaDeAdherente } from './alta-de-adherente';
export { autenticacion } from './autenticacion';
export { avisos } from './avisos';
export { blanqueoDeClave } from './blanqueo-de-clave';
export { catalogos } from './catalogos';
export { cuentas } from './cuentas';
export { datosBasicos } from './datos-basicos';
export { documentos } from './documentos';
export { login } from './login';
export { mesaAyuda } from './mesa-ayuda';
export { primerIngreso } from './primer-ingreso';
export { segundoFactor } from './segundo-factor';
export { token } from './token';
export { transferencias } from './transferencias';
