/*
 * Maps the state names of the loan request to their screens and types the parameters each one
 * takes. The start screen builds `data`, and the later ones receive it through navigation. The
 * screens share the path "/", so the path alone does not tell them apart.
 */
import { branch, screen } from '../core/navigation/states';
import type { Oferta, Prestamo } from './prestamo';
import type { OpcionDePago } from './prestamo.resource';

/**
 * Must stay equal to the key of the start screen below, the one that creates `data`.
 */
const INICIO = 'banca.prestamo.solicitud';

/**
 * The dynamic imports load a screen's code only when its function is called.
 */
export const prestamoStates = {
  'banca.prestamo': branch('/prestamo'),
  'banca.prestamo.actualizarApp': screen('/', () => import('./actualizar-app.ctrl').then((m) => m.PrestamoActualizarApp)),
  'banca.prestamo.solicitud': screen('/', () => import('./solicitud.ctrl').then((m) => m.PrestamoSolicitudCtrl)),
  'banca.prestamo.solicitud-prestamo': screen<{ data: Prestamo; oferta?: Oferta }>('/', () =>
    import('./propuesta.ctrl').then((m) => m.PropuestaCtrl),
  ).needs('data', INICIO),
  'banca.prestamo.solicitud-calcular-cuotas': screen<{ data: Prestamo; oferta?: Oferta }>('/', () =>
    import('./lineas.ctrl').then((m) => m.LineasCtrl),
  ).needs('data', INICIO),
  'banca.prestamo.solicitud-cuotas': screen<{ data: Prestamo; oferta: Oferta }>('/', () =>
    import('./cuotas.ctrl').then((m) => m.CuotasCtrl),
  ).needs('data', INICIO),
  /** Without `opcion`, the customer has accepted the payment option that the bank suggests. */
  'banca.prestamo.solicitud-detalle': screen<{ data: Prestamo; oferta: Oferta; opcion?: OpcionDePago }>('/', () =>
    import('./detalle.ctrl').then((m) => m.PrestamoDetalleCtrl),
  ).needs('data', INICIO),
};
