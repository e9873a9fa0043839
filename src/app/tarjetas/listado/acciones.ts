/*
 * Declares the menu of card operations as plain data, which TarjetasCtrl hands to the menu
 * service. The order counts: a heading is an entry of the same list and has no link to the entries
 * below it except its position. Entries with common properties spread one of the three bases
 * first, so that what they write after it wins.
 */
import type { MenuEntry } from '../../core/menu/menu-entries';
import { User, esPersonaFisica } from '../../core/user/user.model';

export type Accion = Pick<MenuEntry, 'text' | 'label' | 'state' | 'shown' | 'components'>;

/** For persons and one-person businesses only. */
const shown = (user: User) => user.tipo === 'persona' || esPersonaFisica(user);
/**
 * Unlike the two bases below, this one has no `text`, so an entry that spreads it has to bring its
 * own.
 */
const cambio = { shown, components: ['cambioClaseTarjetaDebito'] };
const reposicion = { shown, text: 'Solicitud de Reposición', components: ['solicitudResposicionTarjeta'] };
/**
 * Without `components`: entries built on this base are tied to no component name, only to the
 * `shown` rule.
 */
const habilitacion = { shown, text: 'Habilitación de Plástico' };

/** An entry without a state is a heading. */
export const ACCIONES: Accion[] = [
  { ...cambio, text: 'Solicitar Stop Debit', state: 'banca.tarjetas-stop-debit' },
  { shown, text: 'Tarjeta Cabal Crédito' },
  { ...reposicion, label: 'Reposición Tarjeta CABAL Crédito', state: 'banca.reposicion-tarjetas.credito' },
  { ...habilitacion, label: 'Habilitación de Tarjeta de Crédito', state: 'banca.habilitar-plastico-credito' },
  { text: 'Tarjeta Cabal Débito' },
  { ...habilitacion, label: 'Habilitación de Tarjeta de Débito', state: 'banca.habilitar-plastico-debito' },
  { ...reposicion, label: 'Reposición Tarjeta  CABAL Débito', state: 'banca.reposicion-tarjetas.debito' },
  { ...cambio, text: 'Modificación de Límites', label: 'Modificación Límites Débito', state: 'banca.tarjetas-debito-listado' },
  {
    ...cambio,
    text: 'Modificación de Cuenta Principal',
    label: 'Modificación Cuenta Principal Débito',
    state: 'banca.tarjetas-modificar-cuenta-principal',
  },
  { shown, text: 'Denuncia de Tarjeta', label: 'Denuncia de Robo o Extravío', state: 'banca.denuncia-debito' },
];
