/*
 * Declares the promotion screens under one branch and wraps them so that public twins exist too.
 * Controllers navigate by names without the 'banca.' prefix, through navigation.twin.
 */
import { branch, screen, withPublicTwins } from '../core/navigation/states';
import type { Promocion } from './promociones.resource';

export const promocionesStates = withPublicTwins({
  'banca.promocion': branch('/promociones'),
  'banca.promocion.home': screen('/home', () => import('./promociones.ctrl').then((m) => m.PromocionesCtrl)),
  'banca.promocion.listado': screen('/listado', () => import('./listado.ctrl').then((m) => m.PromocionesListadoCtrl)),
  'banca.promocion.detalle': screen<Pick<Promocion, 'id'>>('/detalle/:id', () =>
    import('./detalle.ctrl').then((m) => m.PromocionDetalleCtrl),
  ),
});
