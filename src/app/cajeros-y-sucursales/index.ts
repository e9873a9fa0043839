export { SucursalService } from './sucursales/sucursal.service';
