export { AdhesionService } from './adhesion.service';
