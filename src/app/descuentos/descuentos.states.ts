/*
 * Maps each state name of the discount flows to its path, its component and the type of its
 * parameters. Components are loaded with dynamic imports inside functions, and the parameter types
 * use type-only imports, so this table doesn't pull the screens' code in with it. Paper cheques go
 * through account, selection, detail and signing, each handing its data on as a parameter. The
 * controllers use the same state names in navigation.go and screenParams, so a renamed state must
 * change there too.
 */
import { screen } from '../core/navigation/states';
import type { Entrega } from '../segundo-factor';
import type { ErrorParams } from '../shared/error/error.ctrl';
import type { SolicitudCpd } from './cpd/solicitud';
import type { ConTasa, Declarada, Eleccion } from './echeq/solicitud';

/**
 * Two states share this screen. The controller compares the current state with
 * banca.echeq.negociado to decide whether it negotiates or discounts, so that name must match
 * there.
 */
const busqueda = () => import('./echeq/busqueda.ctrl').then((m) => m.EcheqDescuentoNegociadoCtrl);
/**
 * Also shared by two states, which differ in their preset salida: INICIO for electronic cheques,
 * FISICOS for paper ones.
 */
const error = () => import('../shared/error/error.ctrl').then((m) => m.ErrorCtrl);
/**
 * Start of the electronic flow, given to needs next to the parameter that each later screen can't
 * work without.
 */
const INICIO = 'banca.echeq.descuentoNegociado';
/**
 * The same for the paper flow. Its screens also go to this menu when the customer cancels.
 */
const FISICOS = 'banca.cheques.menuChequesFisicos';

/** The screens for selling cheques to the bank: electronic ones below `banca.echeq`, paper ones below `banca.cheques`. */
export const descuentosStates = {
  'banca.echeq.descuentoNegociado': screen('/descuentoNegociado', () => import('./echeq/menu.ctrl').then((m) => m.MenuDescuentosCtrl)),
  'banca.echeq.descuento': screen('/descuento', busqueda),
  'banca.echeq.negociado': screen('/negociado', busqueda),
  'banca.echeq.indicarCuenta': screen<{ solicitud: Eleccion }>('/cuenta', () =>
    import('./echeq/cuenta.ctrl').then((m) => m.EcheqCuentaDescNegCtrl),
  ).needs('solicitud', INICIO),
  'banca.echeq.informacionLegal': screen<{ solicitud: ConTasa }>('/descargar-pdf-descuento', () =>
    import('./echeq/informacion-legal.ctrl').then((m) => m.EcheqInformacionLegal),
  ).needs('solicitud', INICIO),
  'banca.echeq.detalleDescuento': screen<{ solicitud: Declarada }>('/detalle-operacion-descuento', () =>
    import('./echeq/detalle.ctrl').then((m) => m.EcheqDetalleDescuento),
  ).needs('solicitud', INICIO),
  'banca.echeq.firmarEnvioDescuento': screen<{ entrega: Entrega }>('/firmar-descuento', () =>
    import('./echeq/firma.ctrl').then((m) => m.FirmarDescuentoCtrl),
  ).needs('entrega', INICIO),
  'banca.echeq.envioExitoso': screen<{ mensaje: string }>('/enviado-firma-descuento', () =>
    import('./echeq/envio-exitoso.ctrl').then((m) => m.EcheqEnvioExitoso),
  ).needs('mensaje', INICIO),
  'banca.echeq.echeqError': screen<ErrorParams>('/echeq-error', error).preset({ salida: INICIO }),

  'banca.cheques.seleccionarCuentaCpd': screen<{ tasaCpd: number }>('/cuenta-cpd', () =>
    import('./cpd/cuenta.ctrl').then((m) => m.CuentaCpdCtrl),
  ).needs('tasaCpd', FISICOS),
  'banca.cheques.seleccionarChequesCpd': screen<{ solicitud: SolicitudCpd }>('/seleccionar-cpd', () =>
    import('./cpd/cheques.ctrl').then((m) => m.ChequesCpdCtrl),
  ).needs('solicitud', FISICOS),
  'banca.cheques.detalleFirmaCPD': screen<{ solicitud: SolicitudCpd }>('/detalle-cpd', () =>
    import('./cpd/detalle.ctrl').then((m) => m.ChequeDetalleCPD),
  ).needs('solicitud', FISICOS),
  'banca.cheques.segundofactorCPD': screen<{ entrega: Entrega }>('/', () => import('./cpd/firma.ctrl').then((m) => m.ChequesCpdSF)).needs(
    'entrega',
    FISICOS,
  ),
  'banca.cheques.chequesError': screen<ErrorParams>('/cheques-error', error).preset({ salida: FISICOS }),
};
