export { ClaveMovilTotp } from './clave-movil-totp';
export { ClaveMovilService } from './clave-movil.service';
export { ClaveMovilResource } from './clave-movil.resource';
export type { CelularHabilitado } from './clave-movil.resource';
