/*
 * Maps the state names of the appointment section to their addresses and controllers. Controllers
 * are loaded through `import()` when needed, so they stay out of the initial bundle. The booking
 * steps hand one `Reserva` from screen to screen as `data`, and `home` is the state named beside
 * each required parameter.
 */
import { branch, screen } from '../core/navigation/states';
import type { Sucursal } from '../shared/lugares/filiales.service';
import type { Reserva } from './reserva/reserva';

const home = 'banca.turnosFiliales.home';

/**
 * Both lists use the same controller, and only the preset `cercanas` tells it which one to show.
 */
const listado = (url: string, cercanas: boolean) =>
  screen<{ cercanas: boolean }>(url, () => import('./sucursales/listado.ctrl').then((m) => m.ListadoCtrl)).preset({ cercanas });
/**
 * The booking steps share their address pattern with the branch's detail, so the state's name, not
 * the address, tells them apart. Each caller writes its own `import()`, because the bundler needs
 * a literal path.
 */
const paso = (controller: Parameters<typeof screen>[1]) =>
  screen<{ data: Reserva }>('/detalle-sucursal/:id', controller).needs('data', home);

export const turnosStates = {
  'banca.turnosFiliales': branch('/turnosFiliales'),
  'banca.turnosFiliales.home': screen('/home', () => import('./turnos.ctrl').then((m) => m.TurnosCtrl)),
  'banca.turnosFiliales.turnosVigentes': screen('/turnosVigentes', () => import('./vigentes.ctrl').then((m) => m.TurnosVigentesCtrl)),
  'banca.turnosFiliales.sucursales': branch('/sucursales', () =>
    import('./sucursales/sucursales.ctrl').then((m) => m.SucursalesTurnosCtrl),
  ),
  'banca.turnosFiliales.sucursales.listadoCercanas': listado('/listadoCercanas', true),
  'banca.turnosFiliales.sucursales.listado': listado('/listado', false),
  'banca.turnosFiliales.sucursales.detalle-sucursal': screen<{ sucursal: Sucursal }>('/detalle-sucursal/:id', () =>
    import('./sucursales/detalle.ctrl').then((m) => m.DetalleCtrl),
  ).needs('sucursal', home),
  'banca.turnosFiliales.sucursales.detalle-sucursal-SolicitarTurno': paso(() =>
    import('./reserva/tramites.ctrl').then((m) => m.TramitesCtrl),
  ),
  'banca.turnosFiliales.sucursales.detalle-sucursal-SolicitarTurnoCalendario': paso(() =>
    import('./reserva/calendario.ctrl').then((m) => m.CalendarioCtrl),
  ),
  'banca.turnosFiliales.sucursales.detalle-sucursal-SolicitarTurnoFinalizado': paso(() =>
    import('./reserva/confirmar.ctrl').then((m) => m.ConfirmarTurnoCtrl),
  ),
  'banca.turnosFiliales.sucursales.detalle-sucursal-SolicitarTurnoDetalle': paso(() =>
    import('./reserva/reservado.ctrl').then((m) => m.ReservadoCtrl),
  ),
};
