/*
 * Keeps what differs between the requests for a physical and a digital cheque book in two objects
 * with the same keys, and picks one by `isDigital`. The form and the confirmation share this
 * choice through the order that they pass each other.
 */
import type { Autorizado } from '../../retiro-chequera';
import type { CuentaPropia } from '../../shared/cuenta/cuentas-propias.service';
import type { TipoChequera } from '../solicitud.resource';

/** Passed from the form to the confirmation and back. It includes the lists, so that "Editar" needs no request. */
export interface PedidoChequera {
  /**
   * Missing counts as physical.
   */
  isDigital?: boolean;
  solicitud: TipoChequera;
  cuenta: CuentaPropia;
  tiposSolicitud: TipoChequera[];
  cuentasValidas: CuentaPropia[];
  autorizados: Autorizado[];
}

/**
 * `as const` keeps the exact texts as types, so that they fit where only certain names are
 * accepted. A key added here is needed in `digital` too, as callers read either object.
 */
const fisica = {
  titulo: 'Solicitud de Chequeras Físicas',
  campoTipo: 'Tipo de Chequera',
  tipos: 'gettiposchequesfisicos',
  menu: 'banca.cheques.menuChequesFisicos',
  confirmacion: 'banca.solicitudes.solicitud-sf-chequera',
} as const;

const digital = {
  titulo: 'Solicitud de Chequera Digital',
  campoTipo: 'Tipo de Chequera Digital',
  tipos: 'gettiposchequesdigitales',
  menu: 'banca.echeq.menuConsultaEcheq',
  confirmacion: 'banca.solicitudes.solicitud-sf-chequera-dig',
} as const;

/**
 * Takes a partial order, so it also works before anything is filled in: `{}` gives `fisica`.
 */
export const chequeraDe = ({ isDigital }: Partial<PedidoChequera>) => (isDigital ? digital : fisica);
