export { AvisosService } from './avisos.service';
