/*
 * Defines the states of the ATM and branch search below `banca`, and has `withPublicTwins` add the
 * same ones for use without a session. Each kind of place has a parent state, with a list and a
 * detail below it.
 */
import { branch, screen, withPublicTwins } from '../core/navigation/states';
import type { Sucursal } from '../shared/lugares/filiales.service';
import type { Cajero } from './cajeros/cajero.resource';

const home = () => screen('/home', () => import('./cajeros-y-sucursales.ctrl').then((m) => m.CajerosYSucursalesCtrl));
/**
 * Both kinds use the same list component. It takes its `Buscador` from the parent's component, so
 * it works only below a state that provides one.
 */
const listado = () => screen('/listado', () => import('./listado.ctrl').then((m) => m.ListadoCtrl));

/**
 * A detail screen gets the whole place as a parameter, since the `:id` in its address can't supply
 * the data. `needs` names that parameter and the list it comes from.
 */
export const cajerosYSucursalesStates = withPublicTwins({
  'banca.cajerosysucursales': branch('/cajerosysucursales'),
  'banca.cajerosysucursales.home': home(),
  'banca.cajerosysucursales.cajeros': branch('/cajeros', () => import('./cajeros/cajeros.ctrl').then((m) => m.CajerosCtrl)),
  'banca.cajerosysucursales.cajeros.listado': listado(),
  'banca.cajerosysucursales.cajeros.detalle-cajero': screen<{ cajero: Cajero }>('/detalle-cajero/:id', () =>
    import('./cajeros/cajero-detalle.ctrl').then((m) => m.CajeroDetalleCtrl),
  ).needs('cajero', 'banca.cajerosysucursales.cajeros.listado'),
  'banca.cajerosysucursales.sucursales': branch('/sucursales', () => import('./sucursales/sucursales.ctrl').then((m) => m.SucursalesCtrl)),
  'banca.cajerosysucursales.sucursales.listado': listado(),
  'banca.cajerosysucursales.sucursales.detalle-sucursal': screen<{ sucursal: Sucursal }>('/detalle-sucursal/:id', () =>
    import('./sucursales/sucursal-detalle.ctrl').then((m) => m.SucursalDetalleCtrl),
  ).needs('sucursal', 'banca.cajerosysucursales.sucursales.listado'),
});

/** Appointments need a session. Without one, their address opens the search for ATMs and branches. */
export const turnosSinSesionStates = { turnosFiliales: branch('/turnosFiliales'), 'turnosFiliales.home': home() };
