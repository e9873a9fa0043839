/*
 * Moves eCheqs through their life cycle. Two tables describe the steps: those in `directos` change
 * the cheque within the request, while those in `firmados` create an operation and change the
 * cheque when it is activated. Both kinds go through `buscar`, which checks side, state and
 * refusal message, and then through `cambiar`, which updates the shared cheque object in place.
 * Deposits have their own route, because one request covers several cheques and also moves money.
 */
import type { EcheqResource as Resource } from '../../../src/app/echeq/echeq.resource';
import { Api, Bank, Cuenta, Usuario, hoy, mover, refuse } from '../../ground';
import { Echeq, Parte, echeqVisible, emitidosPor, recibidosPor, terceros } from './cartera';

type Cuerpo = Record<string, unknown>;

/** A step in a cheque's life: who can do it, in which states, and what it changes. */
interface Paso {
  /**
   * Selects the side that may act: the cheques that the customer holds, or those that the customer
   * issued.
   */
  de: typeof recibidosPor;
  admite: (echeq: Echeq) => boolean;
  /**
   * Returns only the fields to change and leaves the cheque itself alone, so it can also be called
   * to preview a result. It may refuse the request, as `endosar` does for an unknown beneficiary.
   */
  cambio: (echeq: Echeq, body: Cuerpo, bank: Bank) => Partial<Echeq>;
  texto: string;
}

/** A company's savings account in pesos takes no cheques. */
export const aceptaDepositos = ({ descripcionCorta, cuit }: Cuenta): boolean => descripcionCorta !== 'CA$' || !cuit.startsWith('3');

/** Finds somebody by document. Refuses the request if they have no account in any bank. */
export function bancarizado(bank: Bank, documento: unknown): Parte {
  // Stored numbers have no hyphens, so the document matches with or without them. A missing
  // document becomes the text "undefined", matches nobody and is refused.
  const cuit = String(documento).replaceAll('-', '');
  const parte = [...bank.clientes, ...Object.values(terceros)].find((parte) => parte.cuit === cuit);
  return parte ?? refuse('El beneficiario no se encuentra bancarizado.');
}

const en =
  (...estados: string[]) =>
  ({ estado }: Echeq) =>
    estados.includes(estado);
const a = (estado: string) => () => ({ estado });
/**
 * Keeps the other marks and clears the pending agreement request, unless `mas` sets it again. With
 * an empty `mas` it just withdraws the request.
 */
const marcar = ({ marcas }: Echeq, mas: Echeq['marcas']) => ({ marcas: { ...marcas, solicitandoAcuerdo: false, ...mas } });
/**
 * An agreement request is a mark on a rejected cheque, not a state of its own; the cheque stays
 * RECHAZADO throughout.
 */
const pideAcuerdo = ({ estado, marcas }: Echeq) => estado === 'RECHAZADO' && !!marcas.solicitandoAcuerdo;
const porRecibir = en('EMITIDO-PENDIENTE', 'ACTIVO-PENDIENTE');
const porDevolver = en('DEVOLUCION-PENDIENTE');

/** These steps need no signature. `texto` is the answer's message. */
const directos: Record<string, Paso> = {
  recibir: { de: recibidosPor, admite: porRecibir, cambio: a('ACTIVO'), texto: 'El cheque fue recibido.' },
  repudiar: {
    de: recibidosPor,
    admite: porRecibir,
    // Repudiating an endorsement undoes just that endorsement. With endorsers A and B and holder
    // C, the cheque goes back to B as active and A remains the only endorser. Without endorsers it
    // ends as REPUDIADO.
    cambio: ({ endosantes }) =>
      endosantes.length ? { estado: 'ACTIVO', tenedor: endosantes.at(-1), endosantes: endosantes.slice(0, -1) } : { estado: 'REPUDIADO' },
    texto: 'El cheque fue repudiado.',
  },
  custodiar: { de: recibidosPor, admite: en('ACTIVO'), cambio: a('CUSTODIA'), texto: 'El cheque qued&oacute; en custodia.' },
  rescatar: { de: recibidosPor, admite: en('CUSTODIA'), cambio: a('ACTIVO'), texto: 'El cheque fue rescatado.' },
  solicitarDevolucion: {
    de: emitidosPor,
    admite: en('ACTIVO', 'RECHAZADO'),
    // The same request means two things: for an active cheque it asks for its return through a new
    // state, and for a rejected one it asks for an agreement through a mark.
    cambio: (echeq) => (echeq.estado === 'ACTIVO' ? { estado: 'DEVOLUCION-PENDIENTE' } : marcar(echeq, { solicitandoAcuerdo: true })),
    texto: 'La solicitud fue enviada al tenedor del cheque.',
  },
  anularDevolucion: {
    de: emitidosPor,
    admite: (echeq) => porDevolver(echeq) || pideAcuerdo(echeq),
    cambio: (echeq) => (porDevolver(echeq) ? { estado: 'ACTIVO' } : marcar(echeq, {})),
    texto: 'La solicitud fue anulada.',
  },
};

/** These steps take effect after signature and activation. `texto` is the operation's description. */
const firmados: Record<string, Paso> = {
  endosar: {
    de: recibidosPor,
    admite: en('ACTIVO'),
    // The new beneficiary becomes the holder at once, so the cheque moves to their received list,
    // where they can receive or repudiate it. The old holder goes last in the list, which is where
    // `repudiar` looks for the person to give it back to.
    cambio: ({ tenedor, endosantes }, body, bank) => ({
      estado: 'ACTIVO-PENDIENTE',
      tenedor: bancarizado(bank, body['docNuevoBeneficiario']),
      endosantes: [...endosantes, tenedor],
    }),
    texto: 'ENDOSO DE ECHEQ',
  },
  anular: { de: emitidosPor, admite: en('EMITIDO-PENDIENTE'), cambio: a('ANULADO'), texto: 'ANULACION DE ECHEQ' },
  aceptarDevolucion: { de: recibidosPor, admite: porDevolver, cambio: a('DEVUELTO'), texto: 'ACEPTAR DEVOLUCION DE ECHEQ' },
  rechazarDevolucion: { de: recibidosPor, admite: porDevolver, cambio: a('ACTIVO'), texto: 'RECHAZAR DEVOLUCION DE ECHEQ' },
  aceptarAcuerdo: {
    de: recibidosPor,
    admite: pideAcuerdo,
    // Clearing the request along with setting the result makes `pideAcuerdo` false, so the same
    // request cannot be answered twice.
    cambio: (echeq) => marcar(echeq, { chequeAcordado: true }),
    texto: 'ACEPTAR ACUERDO DE ECHEQ',
  },
  rechazarAcuerdo: {
    de: recibidosPor,
    admite: pideAcuerdo,
    cambio: (echeq) => marcar(echeq, { acuerdoRechazado: true }),
    texto: 'RECHAZAR ACUERDO DE ECHEQ',
  },
};

/**
 * Uses the flag that the lists show, so a mark that overrides aptoDeposito also decides whether
 * the deposit is accepted.
 */
const depositable = { de: recibidosPor, admite: (echeq: Echeq) => !!echeqVisible(echeq).aptoDeposito };

/**
 * Changes the object that every list reads. The new date also brings the cheque to the top, as
 * lists sort by `modificado`.
 */
const cambiar = (echeq: Echeq, cambio: Partial<Echeq>) => void Object.assign(echeq, cambio, { modificado: hoy() });

export function acciones(api: Api, bank: Bank): void {
  function buscar({ cliente }: Usuario, { de, admite }: Pick<Paso, 'de' | 'admite'>, body: Cuerpo): Echeq {
    // Request bodies name the cheque by either of two keys. Searching only the customer's own side
    // means that another customer's cheque counts as not found.
    const echeq = de(bank, cliente).find(({ id }) => id === (body['chequeId'] ?? body['idCheque']));
    if (!echeq || !admite(echeq)) refuse('El estado del cheque no permite esta operación.');
    return echeq.rechazo ? refuse(echeq.rechazo) : echeq;
  }

  for (const [nombre, paso] of Object.entries(directos)) {
    api.post<Resource['recibir']>(`/privado/echeq/${nombre}`, ({ usuario, body }) => {
      const echeq = buscar(usuario, paso, body);
      cambiar(echeq, paso.cambio(echeq, body, bank));
      return { errorCode: 0, errorMessage: paso.texto };
    });
  }

  // The position in `firmados` sets the operation type: `endosar` gets 184, `anular` 185, and so
  // on to 189. Inserting or reordering entries renumbers the types.
  Object.entries(firmados).forEach(([nombre, paso], orden) => {
    api.post<Resource['generarOperacionAnular']>(`/privado/echeq/${nombre}/:conFirma`, ({ usuario, params, body }) => {
      const echeq = buscar(usuario, paso, body);
      if (nombre === 'anular') bank.cuentaPropia(usuario, body['cuentaEmisora']);
      const { importe, moneda, numero } = echeq;
      // Find the cheque again: somebody may have changed it while the operation waited for its signers.
      const alActivar = () => cambiar(buscar(usuario, paso, body), paso.cambio(echeq, body, bank));
      // Working out the change now makes an endorsement to an unknown beneficiary fail before an
      // operation exists. The other signed steps set no holder, so their Beneficiario is undefined
      // and the receipt omits it.
      const atributos = { 'Nro. de Cheque': numero, Beneficiario: paso.cambio(echeq, body, bank).tenedor?.nombre };
      const operacion = { tipo: 184 + orden, descripcion: paso.texto, importe, moneda, atributos, alActivar };
      return bank.operaciones.crear(usuario, operacion, params.conFirma);
    });
  });

  api.post<Resource['generarOperacionDepositarSinFirma']>('/privado/echeq/confirmarYActivar', ({ usuario, body }) => {
    const destino = bank.cuentaPropia(usuario, body['idCuentaOrigen']);
    // All cheques are checked before anything changes, so one unsuitable cheque stops the whole
    // deposit.
    const cheques = (body['cheques'] as Cuerpo[]).map((linea) => buscar(usuario, depositable, linea));
    if (!aceptaDepositos(destino) || cheques.some(({ moneda }) => moneda !== destino.moneda)) {
      return { errorCode: -1, errorMessage: 'La cuenta no admite el depósito de estos cheques.' };
    }
    const importe = cheques.reduce((total, { importe }) => total + importe, 0);
    // The operation is recorded as already signed and activated right away, since this route asks
    // for no signature.
    const operacion = bank.operaciones.anotar(usuario, {
      tipo: 183,
      descripcion: 'DEPOSITO DE ECHEQ',
      importe,
      destino,
      estado: 'Firmada',
    });
    bank.operaciones.activar(operacion);
    for (const echeq of cheques) {
      // Only a cheque drawn on this bank has an account to debit; one from another bank is just
      // marked as paid.
      if (echeq.cuenta) mover(echeq.cuenta, -echeq.importe, 'PAGO DE ECHEQ');
      cambiar(echeq, { estado: 'PAGADO' });
    }
    const estado = { tipoEstado: { iconoBusinessPK: 0 } };
    const estadoDetalle = 'El depósito se realizó con éxito.';
    const activarResponse = { idOperacion: operacion.id, estadoDetalle, estado, imprimeComprobante: 'true' };
    return { errorCode: 0, activarResponse: { activarResponse } };
  });
}
