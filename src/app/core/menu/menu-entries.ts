/*
 * Describes the side menu as data: one list for the customer's money and one for general services.
 * `CoreCtrl` asks `MenuService` which entries to offer, and shows the two lists as separate
 * groups. A tap goes to the function from `entryOpener`, which runs `check` first, and then either
 * `action` or the change to `state`. It runs both functions in an injection context, so the
 * entries can look up services at the tap, and none is needed when the lists are created.
 */
import { inject } from '@angular/core';
import type { Platform } from '../../../platform/platform';
import { CONST_CORE } from '../config/const-core';
import { MediaService } from '../media/media.service';
import { AccesoModo } from '../modo/acceso-modo';
import type { StateName } from '../navigation/states';
import type { Pair } from '../permissions/permissions';
import type { IconName } from '../screen/icon.component';
import type { User } from '../user/user.model';

/**
 * An entry needs a text and an icon; the rest is optional. An entry without `state` and `action`
 * would do nothing when tapped. If it has both, the tap runs `action` alone.
 */
export interface MenuEntry {
  /**
   * The menu tests find an entry by this text, so a new wording has to be changed there too.
   */
  text: string;
  icon: IconName;
  /** A second line, in a menu screen. */
  detail?: string;
  /** What screen readers say in place of the text. */
  label?: string;
  /**
   * `CoreCtrl` also passes the states of the offered entries to `Prefetch`, even that of an entry
   * whose tap runs `action`.
   */
  state?: StateName;
  /**
   * Goes to `navigation.go` together with `state`, so it has no effect on an entry with an
   * `action`.
   */
  params?: object;
  /**
   * Receives the user and the platform as arguments, so unlike `check` it needs no `inject`. It
   * decides whether the entry is offered, not what a tap does. An entry without this function,
   * `pairs` and `components`, such as "Beneficios", is offered to a company too.
   */
  shown?: (user: User, platform: Platform) => boolean;
  pairs?: readonly Pair[];
  /**
   * Plain strings, so the compiler doesn't notice a misspelt name here, whereas `pairs` has its
   * own type.
   */
  components?: readonly string[];
  /** The number shown on the entry, such as that of the operations to be signed. */
  badge?: (user: User) => number | null;
  /** Whether the entry may open; if not, this function shows the reason. Both this and `action` may call `inject`. */
  check?: () => boolean | Promise<boolean>;
  /** What the tap does in place of entering the state. */
  action?: () => unknown;
}

/**
 * Compares with the word in `User`, not with a code such as "1" that the tests pass as the user's
 * source.
 */
export const isPerson = (user: User) => user.tipo === 'persona';
/**
 * Not the opposite of `isPerson`: a user with any other `tipo` is neither, and fails the condition
 * of both kinds of entries.
 */
export const isCompany = (user: User) => user.tipo === 'empresa';

/**
 * `operations` contains this same object, so a change here also changes the menu. Its `pairs` are
 * about entering or preparing transfers; the rights to sign them are in `firmas`.
 */
export const transferencias: MenuEntry = {
  text: 'Transferencias',
  icon: 'transfer',
  label: 'Acceso a transferencias',
  state: 'banca.transferencias.menu',
  pairs: [
    'trfCtasPropias/confeccionar',
    'trfCtasTercerosMismoBanco/ingresar',
    'transferenciaOnlineOtrosBancos/ingresar',
    'trfOtrosBancos/Ingresar',
  ],
  components: ['trfCtasPropias', 'trfCtasTercerosMismoBanco', 'transferenciaOnlineOtrosBancos', 'trfOtrosBancos'],
};

/** Any right to sign transfers, or to send them to be signed. */
// prettier-ignore
export const firmas: readonly Pair[] = [
  'trfCtasPropias/firmar', 'trfCtasTercerosMismoBanco/firmar', 'transferenciaOnlineOtrosBancos/sign', 'trfOtrosBancos/firmar',
  'trfCtasPropias/enviarFirma', 'trfCtasTercerosMismoBanco/enviarFirma', 'transferenciaOnlineOtrosBancos/sendToSign', 'trfOtrosBancos/enviarFirma',
];

/** The entries about the customer's money, in the colour of personal or company banking. */
export const operations: MenuEntry[] = [
  { text: 'Cuentas', icon: 'bank', label: 'Acceso a tus cuentas', state: 'banca.cuentas', components: ['buzonElectronico'] },
  { text: 'Operatoria con Cheques', icon: 'cheque', label: 'Acceso a cheques electronicos', state: 'banca.cheques.menu' },
  transferencias,
  { text: 'Ingreso de Dinero', icon: 'wallet', label: 'Acceso a billeteras', state: 'banca.billeteras.menu', shown: isPerson },
  { text: 'Tarjetas', icon: 'card', label: 'Acceso a tus tarjetas', state: 'banca.tarjetas-listado', components: ['consultasTarjeta'] },
  {
    text: 'Pagos y Recargas',
    icon: 'bill',
    label: 'Acceso a tus pagos y compras',
    state: 'banca.pagos.menu',
    pairs: [
      'pagoServicios/ingresar',
      'serviciosAdheridos/ingresar',
      'consultarContribuyente/viewContribuyentes',
      'adhesionCargaCredito/ingresar',
    ],
    components: ['pagoServicios', 'serviciosAdheridos', 'consultarContribuyente', 'adhesionCargaCredito'],
  },
  {
    text: 'Inversiones',
    icon: 'chart',
    label: 'Acceso a tus Inversiones',
    state: 'banca.inversiones',
    pairs: [
      'constitucionPlazoFijo/constituir', 'consultaPlazosFijosVigentes/ingresar', 'monex/prepararCompraVentaMonex', 'saldosTitulos/ingresar',
      'saldosTitulos/buscar', 'saldosFCI/ingresar', 'saldosFCI/buscar',
    ], // prettier-ignore
    components: ['constitucionPlazoFijo', 'consultaPlazosFijosVigentes', 'monex', 'saldosTitulos', 'saldosFCI'],
  },
  {
    text: 'Comercios',
    icon: 'shop',
    label: 'Acceso a Plataforma de Comercios',
    state: 'banca.plataforma-comercios.submenu',
    pairs: ['consultaAcreditaciones/ingresar'],
    components: ['consultaAcreditaciones'],
  },
  {
    text: 'MODO',
    icon: 'qr',
    label: 'Acceso a MODO',
    state: 'banca.modo.home',
    // A user for whom `esPersonaJuridica` is missing sees the entry too.
    shown: (user) => !user.esPersonaJuridica,
    // Takes the place of entering `state`, so `AccesoModo` decides where the tap leads. `inject`
    // must be called at once, before any await, because the injection context ends when the
    // function returns.
    action: () => inject(AccesoModo).accederAModo(),
  },
  { text: 'Pagos DEBIN', icon: 'debit', label: 'Acceso a tus pagos DEBIN', state: 'banca.menuDebin' },
  {
    text: 'Para Colocación a Plazo',
    icon: 'time',
    label: 'Acceso a tus pagos DEBIN',
    state: 'banca.listadoAceptacionDeDebin',
    params: { listadoTabSelected: 'Pendientes' },
    pairs: ['consDebin/ingresar'],
    components: ['dinvexa', 'aceptarDebin'],
  },
  {
    text: 'Contratar Producto',
    icon: 'add',
    label: 'Contratar Producto',
    state: 'banca.contratarProducto.listado',
    shown: isPerson,
    components: ['contratarProducto'],
  },
  {
    text: 'Seguros',
    icon: 'umbrella',
    label: 'Seguros',
    state: 'banca.seguros.home',
    // Both conditions must hold: a company with a campaign doesn't see the entry, nor does a
    // person without one. `!!` turns a missing field into false.
    shown: (user) => isPerson(user) && !!user.existeCampaniaVigente,
  },
  {
    text: 'Préstamos Automáticos',
    icon: 'cash',
    label: 'Acceso a préstamos automáticos',
    state: 'banca.prestamo.actualizarApp',
    // One account with `moneda` 1 is enough, as a number or as text: accounts with "2" and "1"
    // show the entry, a single one with "2" doesn't. Without a list of accounts the result is
    // false.
    shown: (user) => !!user.cuentas?.some(({ moneda }) => Number(moneda) === 1),
    pairs: ['solPrestamosOnLine/ingresar'],
    components: ['solPrestamosOnLine'],
  },
  { text: 'Jubilados y Pensionados', icon: 'heart', label: 'Acceso a jubilados y pensionados', state: 'banca.fe-de-vida.intro' },
  {
    text: 'Operaciones Preparadas',
    icon: 'pen',
    label: 'Acceso a operaciones preparadas',
    state: 'banca.operacionespreparadas.listado',
    params: { verificarFiltro: 'false' },
    shown: isCompany,
    pairs: firmas,
    components: ['viewPrepared'],
  },
  {
    text: 'Resumen Electrónico',
    icon: 'document',
    label: 'Acceso a consulta de resumenes electronicos',
    state: 'banca.resumen.inicio',
    pairs: [
      'consultarResumenesCabal/ingresar',
      'consultarLiquidacionesVisa/ingresar',
      'consultarLiquidacionesMastercard/ingresar',
      'buzonElectronico/ingresar',
    ],
    components: ['consultarLiquidacionesVisa', 'consultarLiquidacionesMastercard', 'consultarResumenesCabal', 'buzonElectronico'],
  },
  {
    text: 'Registro de Operaciones',
    icon: 'list',
    label: 'Acceso a tu registro de operaciones',
    state: 'banca.registrooperacion.listado',
    pairs: ['modelosOrdenesFrecuentes/ingresar'],
    components: ['modelosOrdenesFrecuentes'],
  },
  {
    text: 'Puntos y Millas',
    icon: 'star',
    label: 'Acceso a programa puntos y millas',
    state: 'banca.programa.menu',
    shown: isPerson,
    components: ['sistemaPuntosYAerolinea'],
  },
];

/** The general services, in the colour of the public screens. */
export const services: MenuEntry[] = [
  { text: 'Seguridad Móvil', icon: 'shield', label: 'Seguridad Móvil', state: 'banca.seguridad-movil.menu' },
  {
    text: 'Celulares Whatsapp',
    icon: 'chat',
    label: 'Celulares Whatsapp',
    state: 'banca.celular.bienvenida',
    shown: isCompany,
    pairs: ['contactoWhatsapp/ingresar'],
    components: ['contactoWhatsapp'],
  },
  {
    text: 'Claves para Cajeros',
    icon: 'key',
    label: 'Acceso a Claves para Cajeros Automáticos',
    state: 'banca.clave-cajero-automatico.menu-tarjetas',
    shown: isPerson,
  },
  {
    text: 'Beneficios',
    icon: 'gift',
    label: 'Acceso a beneficios',
    // Has no `state`, so there is nothing to prefetch. The address is a string and not a promise,
    // so the page opens directly if the tap still counts, and otherwise after a popup. An address
    // that `mayBeOpened` rejects opens nothing and shows no message.
    action: () => inject(MediaService).openWebsite(CONST_CORE.urlBeneficios),
  },
  { text: 'Turnos para Filiales', icon: 'calendar', label: 'Acceso a turnos para filiales', state: 'banca.turnosFiliales.home' },
  { text: 'Buscadores', icon: 'place', label: 'Acceso a buscadores', state: 'banca.cajerosysucursales.home' },
  { text: 'Ayuda', icon: 'help', label: 'Acceso a seccion de ayuda', state: 'banca.mesaayuda' },
];
