export { descontarCpd } from './cpd/entrada';
