export { SegurosService } from './seguros.service';
