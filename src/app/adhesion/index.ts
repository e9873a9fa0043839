export { AdhesionService } from './adhesion.service';
export type { AvisoMigracion } from './adhesion.service';
