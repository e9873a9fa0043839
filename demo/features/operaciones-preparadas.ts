/*
 * Lists the operations that wait for signature or activation, shows their detail, checks whether a
 * user may sign, and activates several at once. The operations themselves live in the bank; these
 * endpoints filter and reshape them, with `resumen` giving the fields that list and detail have in
 * common. Registration also seeds one company with operations in different states, so that the
 * signing rules can be tried right after the start.
 */
import type { OperacionesPreparadasResource as Preparadas } from '../../src/app/operaciones-preparadas';
import { Api, Bank, ESTADOS, NuevaOperacion, Operacion, Refusal, Usuario } from '../ground';
import { dia, diaDe, formatCents, instante, pendiente, refuse, simbolo } from '../ground';
import { ADELANTO_DE_CUPONES } from './registro-operaciones';

const RESERVADA = 'PAGO RESERVADO';
/** A signer who fails the check before the signature. */
const SIN_PODER = '24111001';

export function operacionesPreparadas(api: Api, bank: Bank): void {
  const { operaciones } = bank;
  bank.permitir({ viewPrepared: ['verDetalle'] });
  // Counted at login for the user who enters, so an operation they have already signed isn't
  // included.
  bank.alIngresar.push((usuario) => ({ operacionesPendFirma: operaciones.de(usuario).filter((op) => leFalta(usuario, op)).length }));
  preparar(bank);

  api.get<Preparadas['getOpPreparadas']>('/privado/operaciones/operacionesPendientes/:fechaInicio/:fechaFin', ({ usuario, params, c }) => {
    // The parameter may be repeated. When it is absent the result is undefined, and the filter
    // below then accepts operations in any state.
    const estados = c.req.queries('estado')?.map(Number);
    // Both ends of the date range are included, and they apply to the payment day, not to the day
    // of preparation. The reversal puts the latest first and acts on the filtered copy, not on the
    // bank's own list.
    return operaciones
      .de(usuario)
      .filter((op) => pendiente(op) && (estados?.includes(ESTADOS[op.estado]) ?? true))
      .filter(({ diaPago }) => diaPago >= diaDe(params.fechaInicio) && diaPago <= diaDe(params.fechaFin))
      .reverse()
      .map((op) => ({
        ...resumen(op),
        nuevoBeneficiario: op.nuevoBeneficiario,
        aptaFirma: op.estado !== 'Firmada' && !op.firmantes.includes(usuario),
        operadorPerteneceAEsquema: usuario.firmante,
        operadorTienePermisoDeFirma: usuario.firmante,
        aptaActivacion: op.estado === 'Firmada' && usuario.firmante,
        mostrarDetalle: op.descripcion !== RESERVADA,
        operadorCuentaHabilitado: true,
      }));
  });

  api.get<Preparadas['getDetalle']>('/privado/operaciones/detalle/:idOperacion/:tipoOperacion', ({ usuario, params }) => {
    const op = operaciones.buscar(usuario, params.idOperacion);
    // The list merely hides the link to the detail through `mostrarDetalle`; a direct request is
    // refused here.
    if (op.descripcion === RESERVADA) refuse('No posee permisos para ver el detalle de esta operación.');
    const nombres = (usuarios: Usuario[]) => usuarios.map(({ nombre, apellido }) => `${nombre} ${apellido}`).join(', ');
    // For an advance on coupons the main account is the destination itself, so it isn't repeated
    // as a credit account.
    const credito = op.destino === cuentaDe(op) ? undefined : op.destino?.cuentaFormateada;
    const atributos = {
      ...op.atributos,
      'Cuenta crédito': credito,
      'Preparada por': nombres([op.usuario]),
      'Firmada por': nombres(op.firmantes),
    };
    return {
      operacion: resumen(op),
      atributos: Object.entries(atributos).map(([titulo, valor]) => ({ titulo, valor })),
      cantidadTefs: op.cantidad ? String(op.cantidad) : 1,
    };
  });

  // The lookups are made for their refusal: an id that isn't pending for this user ends the
  // request, and the found operations aren't used. The answer holds 'true' or 'false' as text, so
  // both values are truthy.
  const aptitud = (usuario: Usuario, ids: unknown[]) => {
    for (const id of ids) operaciones.buscarPendiente(usuario, id);
    return usuario.dni === SIN_PODER ? { esAptoFirma: 'false', mensaje: 'Su poder para firmar está vencido.' } : { esAptoFirma: 'true' };
  };
  api.get<Preparadas['checkOperadorAptoFirma']>('/privado/operaciones/checkOperadorAptoFirma/:idOperacion', ({ usuario, params }) =>
    aptitud(usuario, [params.idOperacion]),
  );
  api.post<Preparadas['checkOperadorAptoFirmaMultiple']>('/privado/operaciones/checkOperadorAptoFirma', ({ usuario, body }) =>
    aptitud(usuario, body.idOperaciones),
  );

  /** A refusal becomes the result of this operation only: the operations before it have already moved their money. */
  function activarEntreVarias(op: Operacion) {
    try {
      return operaciones.activar(op);
    } catch (thrown) {
      // Any error other than a refusal is thrown again, so a programming error isn't shown as the
      // result of an operation.
      if (!(thrown instanceof Refusal)) throw thrown;
      // A refusal may carry its text in either of two fields, depending on the form in which it
      // was raised.
      return { icono: 1, mensaje: thrown.body.mensaje ?? thrown.body['errorMessage'] };
    }
  }

  api.post<Preparadas['activarMultipleOperatoria']>('/privado/operaciones/activarMultiples', ({ usuario, body }) => {
    if (body.idOperaciones.length > 5) refuse('No se pueden activar más de cinco operaciones a la vez.');
    // Finds every operation before activating the first. One wrong id therefore refuses the whole
    // request while no money has moved.
    const varias = body.idOperaciones.map((id) => operaciones.buscarPendiente(usuario, id));
    // Operations are activated one after another in the order of the ids. If two pay the same
    // debt, the first takes effect and the second reports its refusal with icon 1.
    return varias.map((op) => {
      const { icono, mensaje } = activarEntreVarias(op);
      return { mensaje: { icono, mensaje: `<b>Operación ${op.id}</b><br>${mensaje}` } };
    });
  });
}

/**
 * True while this user's signature could still be added: with two signatures needed and Bruno's
 * given, it is false for Bruno and true for Ana.
 */
const leFalta = (usuario: Usuario, op: Operacion) => pendiente(op) && op.estado !== 'Firmada' && !op.firmantes.includes(usuario);

/**
 * The account that stands for the operation in the summaries. It is the origin, except for an
 * advance on coupons, where the money comes in and the destination is used.
 */
const cuentaDe = ({ tipo, origen, destino }: Operacion) => (tipo === ADELANTO_DE_CUPONES ? destino : origen);

/**
 * Account fields stay undefined when the operation has no such account, and so does the total when
 * the amount is 0.
 */
function resumen(op: Operacion) {
  const cuenta = cuentaDe(op);
  return {
    idOperacion: op.id,
    tipoOperacion: op.tipo,
    descripcion: op.descripcion,
    fechaPago: instante(op.diaPago),
    estadoDescripcion: op.estado,
    mostrarEstadoMensaje: op.estado === 'Rechazada',
    estadoMensaje: 'La cuenta de destino está cerrada.',
    monedaSimbolo: simbolo(op),
    importeTotal: op.importe ? formatCents(op.importe) : undefined,
    tipoCuentaDebito: cuenta?.descripcionCorta,
    cuentaDebtio: cuenta?.cuentaFormateada,
    idCuentaDebtio: cuenta?.id,
  };
}

/** Gives the first company prepared operations of different kinds and states, and two operators who can't sign them. */
function preparar(bank: Bank): void {
  const { ana, bruno, carla } = bank.habituales;
  const [corriente, ahorro, dolares] = ana.cuentas;
  bank.operador(ana.cliente, SIN_PODER, 'Olga Ibarra', 'No es apta para firmar');
  bank.operador(ana.cliente, '24111002', 'Pablo Iturbe', 'Tarjeta de coordenadas sin activar', {
    factor: 'TARJETA_COORDENADAS',
    factorImpedido: 'INACTIVO',
  });

  // Records an operation prepared by Ana without going through an endpoint. What `mas` contains
  // replaces the defaults, so a row states just what differs from an immediate transfer in pesos.
  const pago = (Beneficiario: string, importe: number, mas: Partial<Operacion> = {}) => {
    const nueva: NuevaOperacion = { tipo: 50, descripcion: 'TRANSF. INMEDIATA', origen: corriente, importe, atributos: { Beneficiario } };
    bank.operaciones.anotar(ana, { ...nueva, ...mas });
  };
  // Sets the state and the signer together, so a signed operation never lacks one. Carla signs,
  // and further fields can be passed along.
  const firmada = (mas: Partial<Operacion> = {}): Partial<Operacion> => ({ estado: 'Firmada', firmantes: [carla], ...mas });
  const diferida = (dias: number) => ({ tipo: 8, descripcion: 'TRANSF. DIFERIDA', diaPago: dia(dias) });

  // The payment day of these two was yesterday, so a list that starts today leaves them out.
  pago('Fletes Paraná', 2_150_000, firmada(diferida(-1)));
  pago('Seguros del Plata', 1_870_000, firmada(diferida(-1)));
  pago('Silos Rosario', 45_000_000, firmada({ origen: ahorro }));
  pago('Repuestos Oeste', 100_000, firmada({ origen: dolares }));
  pago('Marta Gil', 1_200_000, firmada());
  pago('Pedro Lamas', 864_050, firmada());
  pago('Rosa Nieto', 3_300_000, firmada());
  pago('Estudio Ledesma', 9_000_000, diferida(30));
  // The description itself marks the operation as reserved: the list compares it to switch off the
  // detail, and the detail endpoint to refuse.
  pago('Directorio', 7_500_000, { descripcion: RESERVADA });
  // Half signed: Bruno sees it as not apt for his signature, while another signer can still
  // complete it.
  pago('Aceros del Sur', 31_000_000, { firmasNecesarias: 2, estado: 'En proceso de firma', firmantes: [bruno] });
  // The count of 3 appears in the detail as `cantidadTefs`; operations without a count report 1.
  pago('Tres empleados', 48_600_000, { tipo: '10', descripcion: 'PAGO DE HABERES', cantidad: 3, diaPago: dia(2) });
  pago('Envases Norte', 5_425_075, { nuevoBeneficiario: true });
}
