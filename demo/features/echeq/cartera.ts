import type { Cheque } from '../../../src/app/echeq';
import { Bank, Cliente, Cuenta, cbu, conGuiones, cuit, dia, fechaServidor, formatCents, hoy, instante, stateOf } from '../../ground';

/** A customer of this or of another bank. */
export type Parte = Pick<Cliente, 'nombre' | 'cuit'>;

export interface Echeq {
  id: string;
  numero: string;
  estado: string;
  /** In cents. */
  importe: number;
  moneda: Cuenta['moneda'];
  emisor: Parte;
  /** The issuer's account, if it is in this bank. */
  cuenta?: Cuenta;
  beneficiario: Parte;
  /** The holder, or the person who still has to accept the cheque. */
  tenedor: Parte;
  /** The endorsers, the latest last. */
  endosantes: Parte[];
  emision: string;
  pago: string;
  modificado: string;
  /** Additional fields for every list that shows the cheque, such as `{ onp: true }`. They override the usual ones. */
  marcas: Partial<Cheque>;
  /** Every action on this cheque is refused with this message. */
  rechazo?: string;
}

export const terceros = {
  aceros: { nombre: 'ACEROS DEL SUR S.A.', cuit: cuit('30', '70000000') },
  cerealera: { nombre: 'CEREALERA PAMPA HÚMEDA S.R.L.', cuit: cuit('30', '68555111') },
  marta: { nombre: 'GIL MARTA ELENA', cuit: cuit('27', '20000001') },
};

/** The eCheqs of all customers: what one issues or endorses, another receives. A change of `estado` moves an eCheq to another list. */
export const echeqs = stateOf<Bank, Echeq[]>(() => []);

/** Adds an eCheq. By default it is active, in pesos, from a customer of another bank, and due in a month. */
export function anotarEcheq(bank: Bank, datos: Pick<Echeq, 'beneficiario' | 'importe'> & Partial<Echeq>): Echeq {
  const orden = echeqs(bank).length + 1;
  const echeq: Echeq = {
    id: `E${(orden * 7_654_321 + 36 ** 9).toString(36).toUpperCase()}`,
    numero: String(40_000_000 + orden),
    estado: 'ACTIVO',
    moneda: datos.cuenta?.moneda ?? '1',
    emisor: terceros.aceros,
    tenedor: datos.beneficiario,
    endosantes: [],
    emision: dia(-5),
    pago: dia(30),
    modificado: datos.emision ?? dia(-5),
    marcas: {},
    ...datos,
  };
  echeqs(bank).push(echeq);
  return echeq;
}

export const recibidosPor = (bank: Bank, { cuit }: Parte): Echeq[] => echeqs(bank).filter(({ tenedor }) => tenedor.cuit === cuit);

export const emitidosPor = (bank: Bank, { cuit }: Parte): Echeq[] => echeqs(bank).filter(({ emisor }) => emisor.cuit === cuit);

export const tipoDeDocumento = ({ cuit }: Parte): string => (cuit.startsWith('3') ? 'CUIT' : 'CUIL');

const persona = (parte: Parte) => ({
  nombre: parte.nombre,
  documento: parte.cuit,
  documentoTipo: tipoDeDocumento(parte),
  cuitFormat: conGuiones(parte.cuit),
});

/** An eCheq as every list of them shows it. */
export function echeqVisible(echeq: Echeq): Cheque {
  const { id, numero, estado, emisor, cuenta, tenedor, endosantes, pago } = echeq;
  const activo = estado === 'ACTIVO';
  const endosante = endosantes.at(-1);
  const clave = cuenta?.cbu ?? cbu('0720034', emisor.cuit);
  return {
    chequeId: id,
    chequeNumero: numero,
    cmc7: `${clave.slice(0, 3)}0011043${numero}${clave.slice(-11)}`,
    estado: { descripcion: estado },
    monto: formatCents(echeq.importe),
    moneda: echeq.moneda === '1' ? '032' : '840',
    fechaEmision: fechaServidor(instante(echeq.emision)),
    fechaPago: fechaServidor(instante(pago)),
    fechaUltModificacion: fechaServidor(instante(echeq.modificado)),
    chequeCaracter: 'A LA ORDEN',
    emisorRazonSocial: emisor.nombre,
    emisorCuitFormat: conGuiones(emisor.cuit),
    emisorCbu: conGuiones(clave),
    bancoNombre: cuenta ? 'BANCO ORVALENTA' : 'BANCO AUSTRAL',
    emitidoA: persona(echeq.beneficiario),
    tenencia: estado === 'EMITIDO-PENDIENTE' ? undefined : persona(tenedor),
    ultimoEndoso: endosante && {
      emisorRazonSocial: endosante.nombre,
      emisorCuitFormat: conGuiones(endosante.cuit),
      emisorDocumentoTipo: tipoDeDocumento(endosante),
      beneficiario: persona(tenedor),
    },
    totalEndosos: endosantes.length,
    totalCesiones: 0,
    accionesHabilitadas: /PENDIENTE|ACTIVO|RECHAZADO|CUSTODIA/.test(estado),
    aptoDeposito: activo && pago <= hoy(),
    aptoCustodia: activo && pago > hoy(),
    aptoEndoso: activo,
    ...echeq.marcas,
  };
}
