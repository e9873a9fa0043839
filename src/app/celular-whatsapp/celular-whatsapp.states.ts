/*
 * Ties the names and addresses of the contact screens to their controllers, and types the
 * parameters they take. The data of a change travels in those parameters, from the list through
 * the forms and the detail to the signature. Some states share a controller, which tells its cases
 * apart by what it receives.
 */
import { branch, screen } from '../core/navigation/states';
import type { RespuestaDesafio } from '../segundo-factor';
import type { Contacto, Operador } from './celular-whatsapp.resource';
import type { Cambio } from './contacto';

const LISTA = 'banca.celular.whatsapp';
/**
 * The import runs when the function is called, not when this table is built.
 */
const persona = () => import('./persona.ctrl').then((m) => m.PersonaWhatsappCtrl);
const telefono = () => import('./telefono.ctrl').then((m) => m.TelefonoWhatsappCtrl);
const detalle = () => import('./detalle.ctrl').then((m) => m.DetalleWhatsappCtrl);
type Params = { cambio: Cambio };

/**
 * The keys are the names passed to navigation.go. detallesAltaCelular and detallesAgregar share
 * address and controller; the preset agrega changes the button's text and where cancelling leads.
 */
export const celularWhatsappStates = {
  'banca.celular': branch(''),
  'banca.celular.bienvenida': screen('/whatsapp-bienvenida', () => import('./bienvenida.ctrl').then((m) => m.BienvenidaWhatsappCtrl)),
  'banca.celular.whatsapp': screen('/celular-whatsapp', () => import('./contactos.ctrl').then((m) => m.CelularWhatsappCtrl)),
  'banca.celular.agregar': screen<{ otrosContactos?: Contacto[]; operador?: undefined }>('/agregar-celular-whatsapp', persona),
  'banca.celular.agregarNuevoOperadorNoDidivi': screen<{ otrosContactos?: undefined; operador: Operador }>(
    '/whatsapp-nuevoOperadorNoDidivi',
    persona,
  ).needs('operador', LISTA),
  'banca.celular.agregarNuevoOperador': screen<Params>('/whatsapp-nuevoOperador', telefono).needs('cambio', LISTA),
  'banca.celular.detallesAltaCelular': screen<Params>('/whatsapp-DetalleagregarNuevo', detalle).needs('cambio', LISTA),
  'banca.celular.detallesAgregar': screen<Params & { agrega?: boolean }>('/whatsapp-DetalleagregarNuevo', detalle)
    .preset({ agrega: true })
    .needs('cambio', LISTA),
  'banca.celular.modificar': screen<Params>('/modificar-celular-whatsapp', telefono).needs('cambio', LISTA),
  'banca.celular.detallesModificar': screen<Params>('/detalles-modificar-whatsapp', detalle).needs('cambio', LISTA),
  'banca.celular.segundoFactor': screen<{ response: RespuestaDesafio; cambio: Cambio | { baja: Contacto } }>(
    '/celular-whatsapp-segundo-factor',
    () => import('./firma.ctrl').then((m) => m.SegundoFactorWspCtrl),
  ).needs('response', LISTA),
};
