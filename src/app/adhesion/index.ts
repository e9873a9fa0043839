export { AdhesionService } from './adhesion.resource';
export type { AvisoMigracion } from './adhesion.resource';
