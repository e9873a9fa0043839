/*
 * Declares the cheque book screens, each loaded on demand. Adding and removing share one component
 * and differ in their preset `accion`. The removal and the signing screen also share the address
 * "/detalle/SF", so code must navigate by state name to tell them apart.
 */
import { branch, screen } from '../core/navigation/states';
import type { Entrega } from '../segundo-factor';
import type { DatosAutorizado } from './autorizacion-chequera.ctrl';
import type { ConfirmarAutorizadoParams } from './confirmar-autorizado.ctrl';

const inicio = 'banca.retiroChequera.autorizacion';
/**
 * Because `accion` is preset here, the authorization screen passes only the account, the person
 * and the typed data.
 */
const confirmacion = (url: string, accion: ConfirmarAutorizadoParams['accion']) =>
  screen<ConfirmarAutorizadoParams>(url, () => import('./confirmar-autorizado.ctrl').then((m) => m.ConfirmarAutorizadoCtrl))
    .needs('autorizado', inicio)
    .preset({ accion });

export const retiroChequeraStates = {
  'banca.retiroChequera': branch('/retiroChequera'),
  'banca.retiroChequera.autorizacion': screen<{ datos?: DatosAutorizado }>('/', () =>
    import('./autorizacion-chequera.ctrl').then((m) => m.AutorizacionChequeraCtrl),
  ),
  'banca.retiroChequera.detalle': confirmacion('/detalle/autorizacion', 'ALTA'),
  'banca.retiroChequera.segundoFactorEliminar': confirmacion('/detalle/SF', 'BAJA'),
  'banca.retiroChequera.segundo-factor': screen<{ entrega: Entrega }>('/detalle/SF', () =>
    import('./autorizado-sf.ctrl').then((m) => m.AutorizadoSFCtrl),
  ).needs('entrega', inicio),
};
