export { ClaveMovilTotp } from './clave-movil-totp';
export { ClaveMovilService, SIN_SEMILLA } from './clave-movil.service';
export { ClaveMovilResource } from './clave-movil.resource';
export type { CelularHabilitado } from './clave-movil.resource';
