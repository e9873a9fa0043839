/*
 * Defines the transfers menu and its sub-menus as data, keyed by navigation state, together with
 * the checks that guard two of the company entries. The menu screen picks a record by its current
 * state and passes `entradas` on to the menu component. An entry names the state it opens, the
 * customers it is for and the permissions tied to it. Where two entries open the same state, as
 * for own and third-party accounts, `params.tipoTransferencia` tells them apart.
 */
import { inject } from '@angular/core';
import { MenuEntry, isCompany, isPerson } from '../core/menu/menu-entries';
import type { StateName } from '../core/navigation/states';
import { PopupService } from '../core/popup/popup.service';
import { UserService } from '../core/user/user.service';
import { whileShown } from '../core/while-shown';
import { TransferenciasTercerosService } from './transferencias.service';

/**
 * One screen of the menu. The optional fields switch off what depends on them: without `lugar` no
 * notices are rendered, and without `contexto` the collector isn't called.
 */
interface Menu {
  titulo: string;
  /**
   * The state that the back button leads to. The main menu has none, and the sub-menus all return
   * to it.
   */
  volver?: StateName;
  /** The bank's name for this screen, which selects its notices. */
  lugar?: string;
  /** What the fraud-detection collector calls this screen. */
  contexto?: string;
  /**
   * An entry's `check` runs when it is tapped, and a result of false keeps the customer on the
   * menu. The checks here call `inject`, so they have to be started in an injection context.
   */
  entradas: MenuEntry[];
}

/**
 * Text and icon shared by the salary and supplier sub-menus, which add their own state and
 * permission. `as const` keeps the literal types through the spread.
 */
const enElBanco = { text: 'A Cuentas del Banco', icon: 'bank' } as const;
const enOtrosBancos = { text: 'A Cuentas de otros Bancos', icon: 'banks' } as const;
/**
 * Derives both permission fields from one component name: "payroll" gives the pair
 * "payroll/ingresar" and the component "payroll". Entries that need another function, such as
 * "confeccionar", write their pairs out instead.
 */
const conPermiso = (componente: string): Partial<MenuEntry> => ({ pairs: [`${componente}/ingresar`], components: [componente] });

/** The transfers menu and its sub-menus, by the state that shows them. */
export const menus: Record<string, Menu> = {
  'banca.transferencias.menu': {
    titulo: 'Transferencias',
    lugar: 'transferencias',
    contexto: 'menuTransferencias',
    entradas: [
      {
        text: 'Banco Orvalenta',
        icon: 'bank',
        label: 'Transferencias Dentro de Banco Orvalenta',
        state: 'banca.transferencias.menuMismoBanco',
      },
      {
        text: 'A cuentas de Otros Bancos',
        icon: 'banks',
        label: 'Transferencias a otros bancos',
        state: 'banca.transferencias.menuOtrosBancos',
      },
      {
        text: 'Pago de Haberes',
        icon: 'people',
        label: 'Acceso a pago de haberes',
        state: 'banca.pago-haberes.listado',
        shown: isPerson,
        pairs: [],
      },
      {
        text: 'Dinvexa',
        icon: 'atm',
        label: 'De dinvexa',
        state: 'banca.dinvexa.listado',
        shown: isPerson,
        components: ['dinvexa'],
      },
      { text: 'Pago de Haberes', icon: 'people', state: 'banca.pago-haberes.menuHaberes', shown: isCompany },
      { text: 'Pago a Proveedores', icon: 'shop', label: 'Proveedores', state: 'banca.pago-proveedores.menuProveedores', shown: isCompany },
      {
        text: 'Pago de Excedente',
        icon: 'cash',
        state: 'banca.pago-excedentes.cuentaDebitar',
        shown: isCompany,
        pairs: ['pagoExcedentes/ingresar'],
        components: ['pagoExcedentes'],
        check: validarCooperativaTrabajo,
      },
      {
        text: 'Agendar beneficiarios pendientes',
        icon: 'add',
        state: 'banca.transferencias.cuentas-terceros',
        shown: isCompany,
        check: validarFirmante,
      },
    ],
  },
  'banca.transferencias.menuMismoBanco': {
    titulo: 'Banco Orvalenta',
    volver: 'banca.transferencias.menu',
    contexto: 'menuTransferencias_MismoBanco',
    entradas: [
      {
        text: 'A Cuentas Propias',
        icon: 'user',
        state: 'banca.transferencias.cuentasPropias',
        params: { tipoTransferencia: 'cuentaPropia' },
        pairs: ['trfCtasPropias/confeccionar'],
        components: ['trfCtasPropias'],
      },
      {
        text: 'A Cuentas de Terceros',
        icon: 'people',
        state: 'banca.transferencias.cuentasPropias',
        params: { tipoTransferencia: 'terceroMismoBanco' },
        pairs: ['trfCtasTercerosMismoBanco/ingresar'],
        components: ['trfCtasTercerosMismoBanco'],
      },
    ],
  },
  'banca.transferencias.menuOtrosBancos': {
    titulo: 'A otros Bancos',
    volver: 'banca.transferencias.menu',
    contexto: 'menuTransferencias_OtrosBancos',
    entradas: [
      {
        text: 'Inmediatas',
        icon: 'transfer',
        state: 'banca.transferencias.inmediatas',
        params: { tipoTransferencia: 'inmediata' },
        pairs: ['transferenciaOnlineOtrosBancos/ingresar'],
        components: ['transferenciaOnlineOtrosBancos'],
      },
      {
        text: 'Diferidas',
        icon: 'calendar',
        state: 'banca.transferencias.diferidas',
        params: { tipoTransferencia: 'diferida' },
        pairs: ['trfOtrosBancos/Ingresar'],
        components: ['trfOtrosBancos'],
      },
    ],
  },
  'banca.pago-haberes.menuHaberes': {
    titulo: 'Pago de Haberes',
    volver: 'banca.transferencias.menu',
    entradas: [
      { ...enElBanco, state: 'banca.pago-haberes.cuentasPropiasTerceros', ...conPermiso('payroll') },
      { ...enOtrosBancos, state: 'banca.pago-haberes.diferidas', ...conPermiso('payrollOtherBanks') },
    ],
  },
  'banca.pago-proveedores.menuProveedores': {
    titulo: 'Pago a Proveedores',
    volver: 'banca.transferencias.menu',
    entradas: [
      { ...enElBanco, state: 'banca.pago-proveedores.cuentasPropiasTerceros', ...conPermiso('paymentProviders') },
      { ...enOtrosBancos, state: 'banca.pago-proveedores.diferidas', ...conPermiso('paymentProvidersOther') },
    ],
  },
};

/**
 * Lets a company into surplus payments only if the bank answers that it is a work cooperative. It
 * must stay a function declaration, like `validarFirmante`: `menus` refers to both above their
 * definitions, which works only because declarations are hoisted.
 */
async function validarCooperativaTrabajo(): Promise<boolean> {
  // Injected before the `await` although it is needed only after it, because the injection context
  // ends with the synchronous part of the function.
  const popups = inject(PopupService);
  // A failed request rejects here, so the customer gets the error and not the text below, which
  // would wrongly say that the company is no cooperative.
  const answer = await whileShown()(inject(TransferenciasTercerosService).esCooperativaDeTrabajo());
  // Only an explicit true admits the company; an empty answer or a missing field counts as a
  // refusal.
  if (answer?.esCooperativaDeTrabajo === true) return true;
  const texto = 'No es posible realizar este tipo de transferencias, dado que la misma sólo está habilitada para Cooperativas de Trabajo';
  void popups.inform(texto, 'Atención');
  return false;
}

/**
 * Needs no request, since the flag is already in the user's data. A user without the flag is
 * treated as one who doesn't sign.
 */
function validarFirmante(): boolean {
  if (inject(UserService).user.operadorFirmante) return true;
  // Injecting this late is possible because nothing is awaited before it. If the function became
  // asynchronous, the service would have to be obtained first, as in the check above.
  void inject(PopupService).inform('Esta funcionalidad solo se encuentra habilitada para operadores firmantes de la empresa');
  return false;
}
