import { inject } from '@angular/core';
import { abrirAlias } from '../alias';
import { MenuEntry, firmas, isCompany, isPerson, transferencias } from '../core/menu/menu-entries';
import { AccesoModo } from '../core/modo/acceso-modo';
import type { StateName } from '../core/navigation/states';
import { pagarConQR } from '../qr';

/** The round buttons below the accounts. Legal entities (`esPersonaJuridica`) don't have them. */
export const accesosRapidos: MenuEntry[] = [
  { text: 'Transferir', icon: 'transfer', state: 'banca.modo.home', action: () => inject(AccesoModo).enviarModo() },
  { text: 'Echeq', icon: 'cheque', state: 'banca.cheques.menuChequesElectronicos', shown: isCompany },
  { text: 'Invertir', icon: 'chart', state: 'banca.inversiones' },
  { text: 'Ingresar dinero', icon: 'wallet', state: 'banca.billeteras.ingresoDinero', shown: isPerson },
];

/** Until January 3rd, 2020 the last tab opened the chances of a raffle, since then the appointments at branches. */
const controlIcon = (): { url: StateName; turn: boolean } =>
  Date.now() > Date.UTC(2020, 0, 3) ? { url: 'banca.turnosFiliales.home', turn: true } : { url: 'banca.chances-detalle', turn: false };

/** The tabs at the foot of the home. */
export const accesosPie: MenuEntry[] = [
  transferencias,
  {
    text: 'Servicios',
    icon: 'bill',
    state: 'banca.pagoservicios.listados.proximos',
    pairs: ['pagoServicios/ingresar', 'serviciosAdheridos/ingresar'],
    components: ['pagoServicios'],
  },
  { text: 'MODO', icon: 'qr', shown: (user) => !user.esPersonaJuridica, action: () => pagarConQR(true) },
  { text: 'Tarjetas', icon: 'card', state: 'banca.tarjetas-listado', shown: isPerson, components: ['consultasTarjeta'] },
  {
    text: 'Firmar',
    icon: 'pen',
    state: 'banca.operacionespreparadas.listado',
    params: { verificarFiltro: true },
    shown: isCompany,
    pairs: firmas,
    badge: (user) => (user.operadorFirmante ? user.operacionesPendFirma : null),
  },
  {
    text: 'Turnos',
    icon: 'calendar',
    get state() {
      return controlIcon().url;
    },
    shown: (user) => controlIcon().turn || (isPerson(user) && Number(user.chancesUsalo) > 0),
  },
];

/** What the button at the end of the bar offers besides the holdings statement. */
export const menuContextual: MenuEntry[] = [
  {
    text: 'Solicitud Caja Ahorro Dólar',
    icon: 'add',
    state: 'banca.solicitudes.solicitudCuentaDolar',
    params: { tipoSolicitud: 'dolar' },
    shown: isPerson,
    components: ['solicitarAperturaCuentaDolar'],
  },
  { text: 'Administración Alias', icon: 'edit', pairs: ['admAliasCta/Ingresar'], components: ['admAliasCta'], action: abrirAlias },
];
