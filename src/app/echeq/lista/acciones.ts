/*
 * Declares which actions the holder and the issuer of a cheque have, and selects those that fit.
 * An entry combines the cheque states it applies to, an optional further condition, the permission
 * it needs and the screen it leads to. Entries share the constants below, so that actions offered
 * in the same situation can't drift apart. `accionesPara` filters a table without reordering it,
 * so the order of the entries is the order of the result.
 */
import type { StateName } from '../../core/navigation/states';
import type { Cheque } from '../cheque';
import { TipoDirecta, directas } from '../directas/directas';

/** An action in a cheque's open row, and in the bar for ticked cheques. The bar offers the actions of the first ticked cheque. */
export interface Accion {
  texto: string;
  principal?: boolean;
  /**
   * Compared with `estado.descripcion` letter by letter, so the spelling must match exactly.
   */
  estados: string[];
  /**
   * Further condition on the cheque; without it, the state alone decides.
   */
  si?: (cheque: Cheque) => boolean;
  /** The action needs the permission "consultaGestionECheq/" plus this name. */
  funcion: string;
  state: StateName;
  /**
   * Handed to the target screen along with the cheque.
   */
  tipo?: TipoDirecta;
  /** If several cheques are ticked: hide the action, or open another screen with all of them. */
  conVarios?: 'oculta' | { state: StateName };
  /** Reason why the row's button is blocked. The bar's button ignores it. */
  impedimento?: (cheque: Cheque) => string | false;
}

/**
 * Takes type and screen from one entry of `directas`, so the two always belong together.
 */
const directa = (tipo: TipoDirecta) => ({ tipo, state: directas[tipo].formulario });

/**
 * True as long as none of the four outcomes has been recorded for a rejected cheque.
 */
const sinResolver = (cheque: Cheque) =>
  !(cheque.chequeAcordado || cheque.rePresentar || cheque.certificadoEmitido || cheque.acuerdoRechazado);
/**
 * Splits unresolved rejected cheques with `acuerdoPorPedir`, so never both apply. With
 * `solicitandoAcuerdo` set, the holder can accept or reject the agreement and the issuer can
 * cancel it; otherwise the issuer can request it.
 */
const acuerdoPendiente = { estados: ['RECHAZADO'], si: (cheque: Cheque) => sinResolver(cheque) && !!cheque.solicitandoAcuerdo };
const acuerdoPorPedir = { estados: ['RECHAZADO'], si: (cheque: Cheque) => sinResolver(cheque) && !cheque.solicitandoAcuerdo };
const porRecibir = { estados: ['EMITIDO-PENDIENTE', 'ACTIVO-PENDIENTE'] };
const porDevolver = { estados: ['DEVOLUCION-PENDIENTE'] };
const activo = { estados: ['ACTIVO'] };

export const accionesDelTenedor: Accion[] = [
  { texto: 'Repudiar', ...porRecibir, funcion: 'repudiar', ...directa('repudiar') },
  { texto: 'Recibir', principal: true, ...porRecibir, funcion: 'aceptar', ...directa('recibir') },
  { texto: 'Endosar', ...activo, funcion: 'endosar', state: 'banca.echeq.endosar', conVarios: 'oculta' },
  {
    texto: 'Poner en Custodia',
    ...activo,
    si: ({ aptoCustodia }) => !!aptoCustodia,
    funcion: 'ponerCustodia',
    ...directa('custodiar'),
    // `String` lets a code match as number or text. With any other currency the result is false,
    // which means no impediment.
    impedimento: ({ moneda }) => ['2', '840'].includes(String(moneda)) && 'Sólo se ponen en custodia cheques en pesos.',
  },
  {
    texto: 'Depositar',
    principal: true,
    ...activo,
    si: ({ aptoDeposito }) => !!aptoDeposito,
    funcion: 'depositar',
    state: 'banca.echeq.depositar',
    conVarios: { state: 'banca.echeq.depositar-multiples' },
  },
  { texto: 'Rechazar Devolución', ...porDevolver, funcion: 'noAceptarDevolucion', state: 'banca.echeq.rechazarDevolucion' },
  { texto: 'Aceptar Devolución', principal: true, ...porDevolver, funcion: 'aceptarDevolucion', state: 'banca.echeq.aceptarDevolucion' },
  { texto: 'Rechazar Acuerdo', ...acuerdoPendiente, funcion: 'noAceptarDevolucion', state: 'banca.echeq.rechazarAcuerdo' },
  { texto: 'Aceptar Acuerdo', principal: true, ...acuerdoPendiente, funcion: 'aceptarDevolucion', state: 'banca.echeq.aceptarAcuerdo' },
  { texto: 'Rescatar', estados: ['CUSTODIA'], funcion: 'rescatar', ...directa('rescatar') },
];

export const accionesDelEmisor: Accion[] = [
  { texto: 'Anular', estados: ['EMITIDO-PENDIENTE'], funcion: 'anular', state: 'banca.echeq.anular' },
  { texto: 'Solicitar Devolución', ...activo, funcion: 'pedirDevolucion', ...directa('solicitarDevolucion') },
  { texto: 'Anular Devolución', ...porDevolver, funcion: 'anularDevolucion', ...directa('anularDevolucion') },
  { texto: 'Solicitar Acuerdo', ...acuerdoPorPedir, funcion: 'pedirDevolucion', ...directa('solicitarAcuerdo') },
  { texto: 'Anular Acuerdo', ...acuerdoPendiente, funcion: 'anularDevolucion', ...directa('anularAcuerdo') },
];

/**
 * Judges by the first cheque and uses the others only to tell whether there are several, so the
 * list must not be empty. A cheque without a state matches no entry. With two ticked active
 * cheques that can be deposited, 'Endosar' drops out and 'Depositar' stays.
 */
export function accionesPara(acciones: Accion[], [cheque, ...otros]: readonly Cheque[]): Accion[] {
  return acciones.filter(
    ({ estados, si, conVarios }) =>
      estados.includes(cheque.estado?.descripcion ?? '') && (!si || si(cheque)) && !(otros.length && conVarios === 'oculta'),
  );
}
