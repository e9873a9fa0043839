import { isWithin } from '../../core/navigation/states';
import type { NavigationService } from '../../core/navigation/navigation.service';

/** The generator works with and without a session, and returns to the menu or to the login. */
export const salidaDelGenerador = ({ current }: NavigationService) => (isWithin(current, 'banca') ? 'banca.seguridad-movil.menu' : 'login');

export const SINCRONIZADA = 'La sincronización horaria se ha realizado correctamente.';
export const NO_SINCRONIZADA =
  'No se pudo realizar la sinconización de la zona horaria, revise su conexión a internet y vuelva a intentarlo';
