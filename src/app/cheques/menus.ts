/*
 * Describes the cheque menus as data for one common menu component. The fixed menus are stored
 * under the name of their state, while the menu of own or third parties' cheques is built from
 * `LISTAS`, so a new row there appears without a change here. An entry either opens a `state`,
 * with params if needed, or runs an `action`.
 */
import { inject } from '@angular/core';
import { MenuEntry, isCompany } from '../core/menu/menu-entries';
import type { StateName } from '../core/navigation/states';
import { descontarCpd } from '../descuentos';
import { EntradaChequeMovil } from './cheque-movil/entrada';
import { LISTAS } from './consulta/listas';

export interface Menu {
  titulo: string;
  /**
   * Left out only in the top menu, 'banca.cheques.menu'.
   */
  volver?: StateName;
  entradas: MenuEntry[];
}

/**
 * Keeps the order of the table, which thus becomes the order of the entries on the screen.
 */
const listasDe = (tipo: 'propios' | 'deTerceros') => LISTAS.filter(({ tipoCheque }) => tipoCheque === tipo);

/**
 * A missing `propios` counts as third parties' cheques. With `true` there are two entries,
 * 'Ingresados por Cámara' and 'Rechazados', and each passes on the pair of type and subtype by
 * which `listaDelTipo` finds the row again.
 */
export const menuDeListas = (propios?: boolean): Menu => ({
  titulo: propios ? 'Cheques Propios' : 'Cheques de Terceros',
  volver: 'banca.cheques.menuChequesFisicos',
  entradas: listasDe(propios ? 'propios' : 'deTerceros').map(({ titulo, componente, tipoCheque, subtipoCheque }) => ({
    text: titulo,
    icon: subtipoCheque === 'rechazados' ? 'ban' : 'cheque',
    state: 'banca.cheques.indicarcuenta',
    params: { tipoCheque, subtipoCheque },
    pairs: [`${componente}/ingresar`],
    components: [componente],
  })),
});

/**
 * The keys must equal the state names, since `ChequesCtrl` looks up the current state here. The
 * type accepts any text as a key, so the compiler won't notice a misspelt one; that state would
 * then get the menu of `menuDeListas`.
 */
export const MENUS: Record<string, Menu> = {
  'banca.cheques.menu': {
    titulo: 'Operatoria con Cheques',
    entradas: [
      { text: 'Cheques Físicos', icon: 'cheque', state: 'banca.cheques.menuChequesFisicos' },
      {
        text: 'Cheques Electrónicos (Echeq)',
        icon: 'mobile',
        state: 'banca.cheques.menuChequesElectronicos',
        pairs: ['consultaGestionECheq/ingresar'],
      },
    ],
  },
  'banca.cheques.menuChequesFisicos': {
    titulo: 'Cheques Físicos',
    volver: 'banca.cheques.menu',
    entradas: [
      {
        text: 'Propios',
        icon: 'user',
        state: 'banca.cheques.menusiguiente',
        params: { chequesPropios: true },
        components: listasDe('propios').map(({ componente }) => componente),
      },
      {
        text: 'De Terceros',
        icon: 'people',
        state: 'banca.cheques.menusiguiente',
        params: { chequesPropios: false },
        components: listasDe('deTerceros').map(({ componente }) => componente),
      },
      { text: 'Cheque Móvil', icon: 'camera', state: 'banca.cheques.menuChequeMovil', shown: isCompany },
      {
        text: 'Solicitud de Chequeras Físicas',
        icon: 'cheque',
        state: 'banca.solicitudes.solicitudChequera',
        pairs: ['solicitudes/ingresar'],
        components: ['solicitudes'],
      },
      { text: 'Autorizados a Retirar Chequeras', icon: 'people', state: 'banca.retiroChequera.autorizacion' },
      {
        text: 'Descuento de CPD',
        icon: 'cash',
        shown: isCompany,
        pairs: ['compraChequesCustodia/ingresar'],
        components: ['descuentoCPD'],
        action: descontarCpd,
      },
    ],
  },
  'banca.cheques.menuChequeMovil': {
    titulo: 'Cheque Móvil',
    volver: 'banca.cheques.menuChequesFisicos',
    entradas: [
      {
        text: 'Digitalizar Cheque',
        icon: 'camera',
        // Offered only in the native app. The other two entries have no such condition.
        shown: (_user, { isNative }) => isNative,
        // `inject` would fail while this constant is being built, so the service is looked up only
        // when the entry is chosen. Whoever runs `action` must do so in an injection context.
        action: () => inject(EntradaChequeMovil).digitalizar(),
      },
      { text: 'Autorizar Operaciones', icon: 'check-circle', action: () => inject(EntradaChequeMovil).entrar('pendientes') },
      { text: 'Cheques Digitalizados', icon: 'search', action: () => inject(EntradaChequeMovil).entrar('digitalizados') },
    ],
  },
};
