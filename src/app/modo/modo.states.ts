import { branch, screen } from '../core/navigation/states';
import type { CompraParams, DevolucionParams, ReembolsoParams } from './cancelacion/cancelacion.service';
import type { CodigoParams } from './codigo/codigo.ctrl';
import type { Contacto } from './contactos/contactos.service';
import type { EnvioParams } from './envia/envia.service';
import type { FirmarEnvioParams } from './envia/firmar-envio.ctrl';
import type { FirmaParams } from './firma/firmas';
import type { Edicion } from './medios-pago/medios-pago.service';
import type { MensajeParams } from './mensaje/mensaje.ctrl';
import type { PedidoDinero } from './pedi/pedi.resource';
import type { TarjetaModo } from '../shared/modo/medios';

const HOME = 'banca.modo.home';
const ADMIN = 'banca.modo.medios-pago.admin';
const ACTIVIDAD = 'banca.modo.cancelacion.actividad';
const CONTACTOS = 'banca.modo.envia.seleccionar-contactos';
const CREAR_PEDIDO = 'banca.modo.pedi.crear-pedido';

const mensaje = (url: string) => screen<MensajeParams>(url, () => import('./mensaje/mensaje.ctrl').then((m) => m.MensajeCtrl));
const exito = (url: string) => mensaje(url).onlyFrom('banca.modo', 'banca.cuentas');
const educativa = (url: string) => screen(url, () => import('./onboarding/educativa.ctrl').then((m) => m.EducativaCtrl));
const codigo = (url: string) => screen<CodigoParams>(url, () => import('./codigo/codigo.ctrl').then((m) => m.CodigoCtrl));
const firma = <N extends keyof FirmaParams>(url: string) =>
  screen<FirmaParams[N]>(url, () => import('./firma/firma.ctrl').then((m) => m.FirmaModoCtrl));
const reembolso = (url: string) =>
  screen<ReembolsoParams>(url, () => import('./cancelacion/reembolso.ctrl').then((m) => m.ReembolsoCtrl)).needs('qr', ACTIVIDAD);

export const modoStates = {
  'banca.modo': branch('/modo'),
  'banca.modo.home': screen('/home', () => import('./home.ctrl').then((m) => m.ModoHomeCtrl)),

  'banca.modo.envia': branch('/envia'),
  'banca.modo.envia.seleccionar-contactos': screen('/seleccionar-contactos', () =>
    import('./contactos/seleccionar-contactos.ctrl').then((m) => m.SeleccionarContactosCtrl),
  ),
  'banca.modo.envia.detalle-envio': screen<EnvioParams>('/enviar-a-contacto', () =>
    import('./envia/enviar-a-contacto.ctrl').then((m) => m.EnviarAContactoCtrl),
  ).needs(['contacto', 'cupon'], CONTACTOS),
  'banca.modo.envia.confirmar-envio': screen<EnvioParams>('/confirmar-envio', () =>
    import('./envia/confirmar-envio.ctrl').then((m) => m.ConfirmarEnvioCtrl),
  ).needs('envioDinero', CONTACTOS),
  'banca.modo.envia.firmar-envio': screen<FirmarEnvioParams>('/firmar-envio', () =>
    import('./envia/firmar-envio.ctrl').then((m) => m.FirmarEnvioCtrl),
  )
    .once('envioDinero')
    .needs('envioDinero', CONTACTOS),
  'banca.modo.envia.invitar-contacto': screen<{ contacto: Contacto; isContactoDesconocido: boolean }>('/invitar-contacto', () =>
    import('./contactos/invitar-contacto.ctrl').then((m) => m.InvitarContactoCtrl),
  ).needs('contacto', CONTACTOS),
  'banca.modo.envia-nuevo-celular': screen('/enviar-nuevo-celular', () =>
    import('./contactos/enviar-nuevo-celular.ctrl').then((m) => m.EnviarNuevoCelularCtrl),
  ),

  'banca.modo.error': branch('/error'),
  'banca.modo.error.banca': mensaje('/error-banca'),
  'banca.modo.exito': branch('/exito'),
  'banca.modo.exito.cuenta-favorita-confirmada': exito('/cuenta-favorita-confirmada'),
  'banca.modo.exito.cuenta-unica-confirmada': exito('/cuenta-unica-confirmada'),
  'banca.modo.exito.onboarding': exito('/onboarding-exito'),
  'banca.modo.exito.desvincular-billetera': exito('/desvincular-billetera-exito'),
  'banca.modo.exito.modificar-celular': exito('/modificar-celular-exito'),
  'banca.modo.exito.modificar-email': exito('/modificar-email-exito'),
  'banca.modo.exito.cambio-favorita': exito('/cambio-favorita-exito'),
  'banca.modo.exito.medios-pago': exito('/modificar-medios-pago-exito'),

  'banca.modo.ob': branch('/onboarding'),
  'banca.modo.ob.educativa1': educativa('/educativa1'),
  'banca.modo.ob.educativa2': educativa('/educativa2'),
  'banca.modo.ob.registro': screen('/registro', () => import('./onboarding/registro.ctrl').then((m) => m.RegistroCtrl)),
  'banca.modo.ob.onboarding-otp': codigo('/onboarding-otp').needs('otpParams', 'banca.modo.ob.registro'),
  'banca.modo.ob.seleccionar-cuenta': screen<{ cuentasVEXO?: boolean }>('/seleccionar-cuenta', () =>
    import('./onboarding/seleccionar-cuenta.ctrl').then((m) => m.SeleccionarCuentaCtrl),
  ),
  'banca.modo.ob.cuentas-otro-banco': screen('/cuentas-otro-banco', () =>
    import('./onboarding/cuentas-otro-banco.ctrl').then((m) => m.CuentasOtroBancoCtrl),
  ),
  'banca.modo.ob.seleccionar-tarjetas': screen<{ elegidas?: TarjetaModo[] }>('/seleccionar-tarjetas', () =>
    import('./onboarding/seleccionar-tarjetas.ctrl').then((m) => m.SeleccionarTarjetasCtrl),
  ),
  'banca.modo.ob.confirmar-tarjetas': screen<{ tarjetas: TarjetaModo[] }>('/confirmar-tarjetas', () =>
    import('./onboarding/confirmar-tarjetas.ctrl').then((m) => m.ConfirmarTarjetasCtrl),
  ).needs('tarjetas', 'banca.modo.ob.seleccionar-tarjetas'),
  'banca.modo.ob.firmar-billetera': firma<'banca.modo.ob.firmar-billetera'>('/firmar-billetera'),

  'banca.modo.pedi': branch('/pedi'),
  'banca.modo.pedi.crear-pedido': screen<{ pedidoDinero?: PedidoDinero }>('/crear-pedido', () =>
    import('./pedi/crear-pedido.ctrl').then((m) => m.CrearPedidoCtrl),
  ),
  'banca.modo.pedi.detalle-pedido': screen<{ pedidoDinero: PedidoDinero }>('/detalle-pedido', () =>
    import('./pedi/detalle-pedido.ctrl').then((m) => m.DetallePedidoCtrl),
  ).needs('pedidoDinero', CREAR_PEDIDO),
  'banca.modo.pedi.pedido-creado': screen<{ pedidoDinero: PedidoDinero; linkResponse: { message: string } }>('/pedido-creado', () =>
    import('./pedi/pedido-creado.ctrl').then((m) => m.PedidoCreadoCtrl),
  ).needs('linkResponse', CREAR_PEDIDO),

  'banca.modo.medios-pago': branch('/medios-pago'),
  'banca.modo.medios-pago.admin': screen('/admin', () => import('./medios-pago/admin.ctrl').then((m) => m.AdminMediosPagoCtrl)),
  'banca.modo.medios-pago.agregar-y-quitar': screen<Edicion>('/agregar-quitar', () =>
    import('./medios-pago/agregar-quitar.ctrl').then((m) => m.AgregarQuitarCtrl),
  ).needs('mediosPagoView', ADMIN),
  'banca.modo.medios-pago.confirmar': screen<Edicion>('/confirmar', () =>
    import('./medios-pago/confirmar.ctrl').then((m) => m.ConfirmarMediosPagoCtrl),
  ).needs('mediosPagoView', ADMIN),
  'banca.modo.medios-pago.firmar': firma<'banca.modo.medios-pago.firmar'>('/firmar').needs('mediosPagoView', ADMIN),
  'banca.modo.medios-pago.firmar-favorita': firma<'banca.modo.medios-pago.firmar-favorita'>('/firmar-favorita').needs('cuenta', ADMIN),

  'banca.modo.cancelacion': branch('/cancelacion'),
  'banca.modo.cancelacion.actividad': screen('/actividad', () => import('./cancelacion/actividad.ctrl').then((m) => m.ActividadCtrl)),
  'banca.modo.cancelacion.compra-detalle': screen<CompraParams>('/compra-detalle', () =>
    import('./cancelacion/compra-detalle.ctrl').then((m) => m.CompraDetalleCtrl),
  ).needs('pago', ACTIVIDAD),
  'banca.modo.cancelacion.devolucion': screen<DevolucionParams>('/devolucion', () =>
    import('./cancelacion/devolucion.ctrl').then((m) => m.DevolucionCtrl),
  ).needs('pago', ACTIVIDAD),
  'banca.modo.cancelacion.scan': screen<DevolucionParams>('/scan', () => import('./cancelacion/scan.ctrl').then((m) => m.ScanCtrl)).needs(
    'pago',
    ACTIVIDAD,
  ),
  'banca.modo.cancelacion.devolucion-detalle': reembolso('/devolucion-detalle'),
  'banca.modo.cancelacion.firmar-devolucion': firma<'banca.modo.cancelacion.firmar-devolucion'>('/firmar-devolucion').needs(
    'qr',
    ACTIVIDAD,
  ),
  'banca.modo.cancelacion.confirmada': reembolso('/cancelacion-confirmada'),

  'banca.modo.administrar-cuenta': screen('/administrar-cuenta', () =>
    import('./cuenta/administrar-cuenta.ctrl').then((m) => m.AdministrarCuentaCtrl),
  ),
  'banca.modo.nuevo-celular': screen('/nuevo-celular', () => import('./cuenta/nuevo-celular.ctrl').then((m) => m.NuevoCelularCtrl)),
  'banca.modo.nuevo-email': screen<{ email?: string }>('/nuevo-email', () =>
    import('./cuenta/nuevo-email.ctrl').then((m) => m.NuevoEmailCtrl),
  ),
  'banca.modo.adm-cuenta-otp': codigo('/adm-cuenta-otp').needs('otpParams', HOME),
  'banca.modo.desvincular-billetera': screen('/desvincular-billetera', () =>
    import('./cuenta/desvincular.ctrl').then((m) => m.DesvincularCtrl),
  ),
  'banca.modo.firmar-desvinculacion': firma<'banca.modo.firmar-desvinculacion'>('/firmar-desvinculacion'),
};
