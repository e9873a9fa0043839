import { MenuEntry, isEmpresa, isPersona } from '../core/menu/menu-entries';

interface Menu {
  titulo: string;
  volver?: string;
  /** Where the bank's notices for this screen are addressed. */
  lugar?: string;
  /** What the fraud-detection collector calls it. */
  contexto: string;
  entradas: MenuEntry[];
}

/** The transfers menu and its sub-menus, by the state that shows them. */
export const menus: Record<string, Menu> = {
  'banca.transferencias.menu': {
    titulo: 'Transferencias',
    lugar: 'transferencias',
    contexto: 'menuTransferencias',
    entradas: [
      {
        text: 'Banco Orvalenta',
        icon: 'home',
        label: 'Transferencias Dentro de Banco Orvalenta',
        state: 'banca.transferencias.menuMismoBanco',
      },
      {
        text: 'A cuentas de Otros Bancos',
        icon: 'business',
        label: 'Transferencias a otros bancos',
        state: 'banca.transferencias.menuOtrosBancos',
      },
      { text: 'Pago de Haberes', icon: 'people', label: 'Acceso a pago de haberes', state: 'banca.pago-haberes.listado', shown: isPersona },
      {
        text: 'Dinvexa',
        icon: 'cash',
        label: 'De dinvexa',
        state: 'banca.dinvexa.listado',
        params: { tipoTransferencia: 'dinvexa' },
        shown: isPersona,
        components: ['dinvexa'],
      },
      { text: 'Pago de Haberes', icon: 'people', state: 'banca.pago-haberes.menuHaberes', shown: isEmpresa },
      { text: 'Pago a Proveedores', icon: 'shop', label: 'Proveedores', state: 'banca.pago-proveedores.menuProveedores', shown: isEmpresa },
      {
        text: 'Pago de Excedente',
        icon: 'cash',
        state: 'banca.pago-excedentes.cuentaDebitar',
        params: { tipoTransferencia: 'terceroMismoBancoExcedentes' },
        shown: isEmpresa,
        pairs: ['pagoExcedentes/ingresar'],
        components: ['pagoExcedentes'],
      },
      {
        text: 'Agendar beneficiarios pendientes',
        icon: 'add',
        state: 'banca.transferencias.cuentas-terceros',
        shown: isEmpresa,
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
        icon: 'refresh',
        state: 'banca.transferencias.cuentasPropias',
        params: { tipoTransferencia: 'cuentaPropia' },
        pairs: ['trfCtasPropias/confeccionar'],
        components: ['trfCtasPropias'],
      },
      {
        text: 'A Cuentas de Terceros',
        icon: 'user',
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
};
