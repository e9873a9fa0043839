export { fechaDe } from './cheque';
export type { Cheque } from './cheque';
export { EcheqUtil } from './echeq-util';
export { EcheqResource } from './echeq.resource';
export { ajustesEcheq } from './firma/ajustes';
