import type { Pair } from '../core/permissions/permissions';
import type { IconName } from '../core/screen/icon.component';
import type { User } from '../core/user/user.model';

export interface Acceso {
  texto: string;
  icon: IconName;
  state: string;
  params?: object;
  shown?: (user: User) => boolean;
  pairs?: readonly Pair[];
  components?: readonly string[];
  /** How many things wait behind it. */
  aviso?: (user: User) => number | null;
}

const isPersona = (user: User) => user.tipo === 'persona';
const isEmpresa = (user: User) => user.tipo === 'empresa';

/** The round buttons below the accounts; persons and their firms only. */
export const accesosRapidos: Acceso[] = [
  { texto: 'Echeq', icon: 'cheque', state: 'banca.cheques.menuChequesElectronicos', shown: isEmpresa },
  { texto: 'Invertir', icon: 'chart', state: 'banca.inversiones' },
  { texto: 'Ingresar dinero', icon: 'wallet', state: 'banca.billeteras.ingresoDinero', shown: isPersona },
];

/** The tabs at the foot of the home. */
export const accesosPie: Acceso[] = [
  {
    texto: 'Transferencias',
    icon: 'transfer',
    state: 'banca.transferencias.menu',
    pairs: [
      'trfCtasPropias/confeccionar',
      'trfCtasTercerosMismoBanco/ingresar',
      'transferenciaOnlineOtrosBancos/ingresar',
      'trfOtrosBancos/Ingresar',
    ],
    components: ['trfCtasPropias', 'trfCtasTercerosMismoBanco', 'transferenciaOnlineOtrosBancos', 'trfOtrosBancos'],
  },
  {
    texto: 'Servicios',
    icon: 'bill',
    state: 'banca.pagoservicios.listados.proximos',
    pairs: ['pagoServicios/ingresar', 'serviciosAdheridos/ingresar'],
    components: ['pagoServicios'],
  },
  { texto: 'Tarjetas', icon: 'card', state: 'banca.tarjetas-listado', shown: isPersona, components: ['consultasTarjeta'] },
  {
    texto: 'Firmar',
    icon: 'pen',
    state: 'banca.operacionespreparadas.listado',
    params: { verificarFiltro: true },
    shown: isEmpresa,
    pairs: [
      'trfCtasPropias/firmar', 'trfCtasTercerosMismoBanco/firmar', 'transferenciaOnlineOtrosBancos/sign', 'trfOtrosBancos/firmar',
      'trfCtasPropias/enviarFirma', 'trfCtasTercerosMismoBanco/enviarFirma', 'transferenciaOnlineOtrosBancos/sendToSign', 'trfOtrosBancos/enviarFirma',
    ], // prettier-ignore
    aviso: (user) => (user.operadorFirmante ? user.operacionesPendFirma : null),
  },
  { texto: 'Turnos', icon: 'calendar', state: 'banca.turnosFiliales.home' },
];

/** What the button at the end of the bar offers besides the holdings statement. */
export const menuContextual: Acceso[] = [
  {
    texto: 'Solicitud Caja Ahorro Dólar',
    icon: 'add',
    state: 'banca.solicitudes.solicitudCuentaDolar',
    params: { tipoSolicitud: 'dolar' },
    shown: isPersona,
    components: ['solicitarAperturaCuentaDolar'],
  },
];
