import type { RespuestaCreacion, ResultadoFirma } from '../../src/app/segundo-factor';
import { refuse } from './api';
import type { Bank } from './bank';
import type { Cliente, Usuario } from './clientes';
import { Cuenta, mover } from './cuentas';
import { diaDe, hoy } from './dias';

/** The states of an operation, and the bank's codes for them. */
export const ESTADOS = {
  'Enviada a la Firma': 2,
  Confirmada: 3,
  Cancelada: 4,
  'En proceso de firma': 5,
  Firmada: 6,
  Retenida: 8,
  'Aceptada Parcialmente': 9,
  Aceptada: 10,
  Rechazada: 11,
  'Enviada a proceso': 13,
  'En procesamiento': 14,
  'Pendiente de Autorizacion': 15,
  Anulada: 17,
};

export type Estado = keyof typeof ESTADOS;

/** What a feature tells the bank about an operation: how to show it, and what happens when it is activated. */
export interface NuevaOperacion {
  /** The bank's code for the kind of operation. */
  tipo: number | string;
  /** The text in lists, receipts and account movements. */
  descripcion: string;
  /** In cents: the total that is shown. It leaves `origen` and reaches `destino`, unless `partidas` say otherwise. */
  importe?: number;
  /** Set it only if it differs from the accounts' currency. */
  moneda?: Cuenta['moneda'];
  origen?: Cuenta;
  destino?: Cuenta;
  /** All the amounts that move, for a batch or an exchange. Debits are negative. */
  partidas?: { cuenta: Cuenta; importe: number }[];
  diaPago?: string;
  /** The lines of the operation's detail and receipt, by their captions. A line without a value is not shown. */
  atributos?: Record<string, string | undefined>;
  /** How many transfers a batch holds. */
  cantidad?: number;
  nuevoBeneficiario?: boolean;
  /** 1 by default. */
  firmasNecesarias?: number;
  /**
   * Runs on activation before the money moves, and can still refuse; it doesn't run if the payment date is in the future. Its
   * result is added to the answer.
   */
  alActivar?: (operacion: Operacion) => Partial<ResultadoFirma> | void;
  /** Additional data for the receipt. */
  comprobante?: Record<string, unknown>;
}

export interface Operacion extends NuevaOperacion {
  id: number;
  /** The user who prepared the operation. */
  usuario: Usuario;
  /** Only this customer sees the operation. */
  cliente: Cliente;
  moneda: Cuenta['moneda'];
  diaPago: string;
  estado: Estado;
  /** When it got its present state. */
  momento: number;
  /** The channel through which the operation was created. */
  medio: string;
  firmantes: Usuario[];
}

/** Whether the operation can still be signed or activated. */
export const pendiente = ({ estado }: Operacion) => ['Enviada a la Firma', 'Confirmada', 'En proceso de firma', 'Firmada'].includes(estado);

/** The operations of all customers, from their creation to the money that they move. */
export class Operaciones {
  readonly todas: Operacion[] = [];

  constructor(private readonly bank: Bank) {}

  /** Creates an operation. If `conFirma` is true, "true" or "s", this user signs it now; otherwise it waits for its signers. */
  crear(usuario: Usuario, nueva: NuevaOperacion, conFirma: boolean | string = true): RespuestaCreacion {
    const ahora = ['s', 'true'].includes(String(conFirma).toLowerCase());
    const { id } = this.anotar(usuario, { ...nueva, estado: ahora ? 'Confirmada' : 'Enviada a la Firma' });
    if (!ahora) return { idOperacion: id, errorMessage: 'La operación fue enviada a la firma.' };
    return { crearResponse: { idOperacion: id }, solicitarFirmaResponse: this.bank.factor.solicitar(usuario) };
  }

  /** Adds an operation to the list. With `estado` and `momento` it can be one from the past. */
  anotar(usuario: Usuario, nueva: NuevaOperacion & Partial<Operacion>): Operacion {
    const operacion: Operacion = {
      id: this.bank.nuevoId(),
      usuario,
      cliente: usuario.cliente,
      estado: 'Enviada a la Firma',
      momento: Date.now(),
      medio: 'Banca Móvil',
      firmantes: [],
      ...nueva,
      moneda: nueva.moneda ?? (nueva.origen ?? nueva.destino)?.moneda ?? '1',
      diaPago: nueva.diaPago ?? hoy(),
    };
    this.todas.push(operacion);
    return operacion;
  }

  de({ cliente }: Usuario): Operacion[] {
    return this.todas.filter((operacion) => operacion.cliente === cliente);
  }

  /** Refuses the request if the customer has no such operation. */
  buscar(usuario: Usuario, id: unknown): Operacion {
    return this.de(usuario).find((operacion) => operacion.id === Number(id)) ?? noDisponible();
  }

  /** Like `buscar`, but also refuses operations that can no longer be signed or activated. */
  buscarPendiente(usuario: Usuario, id: unknown): Operacion {
    const operacion = this.buscar(usuario, id);
    return pendiente(operacion) ? operacion : noDisponible();
  }

  /** Adds a signature whose factor has been checked. */
  firmar(usuario: Usuario, operacion: Operacion): ResultadoFirma {
    if (!usuario.firmante) return { icono: '1', mensaje: 'El operador no está habilitado para firmar.' };
    if (!operacion.firmantes.includes(usuario)) operacion.firmantes.push(usuario);
    const completa = operacion.firmantes.length >= (operacion.firmasNecesarias ?? 1);
    pasar(operacion, completa ? 'Firmada' : 'En proceso de firma');
    return { icono: '0', mensaje: 'La operación fue firmada con éxito.', aptoActivacion: completa };
  }

  /** Refuses an operation that is not signed or whose payment date has passed. If the date is in the future, no money moves. */
  activar(operacion: Operacion): ResultadoFirma {
    if (operacion.estado !== 'Firmada') noDisponible();
    // Midnight may have passed while the customer was signing.
    const haceUnaHora = diaDe(Date.now() - 3_600_000);
    if (operacion.diaPago < haceUnaHora) refuse({ codigoError: 105, mensaje: 'La fecha de pago de la operación ha expirado.' });
    const { id, importe = 0, origen, destino, descripcion } = operacion;
    const partidas = operacion.partidas ?? [
      ...(origen && importe ? [{ cuenta: origen, importe: -importe }] : []),
      ...(destino && importe ? [{ cuenta: destino, importe }] : []),
    ];
    const queda = (cuenta: Cuenta) => partidas.reduce((saldo, p) => saldo + (p.cuenta === cuenta ? p.importe : 0), cuenta.saldo);
    if (partidas.some(({ cuenta, importe }) => importe < 0 && queda(cuenta) < 0)) {
      return { icono: '1', mensaje: 'La cuenta no tiene saldo suficiente para realizar la operación.' };
    }
    if (operacion.diaPago > hoy()) {
      pasar(operacion, 'Enviada a proceso');
      return { icono: '0', mensaje: 'La operación se realizó con éxito.', imprimeComprobante: 'true' };
    }
    const ademas = operacion.alActivar?.(operacion);
    for (const { cuenta, importe } of partidas) mover(cuenta, importe, descripcion, id);
    pasar(operacion, 'Aceptada');
    return { icono: '0', mensaje: 'La operación se realizó con éxito.', imprimeComprobante: 'true', ...ademas };
  }

  /** Signs and activates in one step, as persons do. */
  firmarYActivar(usuario: Usuario, operacion: Operacion, claves: object): ResultadoFirma {
    this.bank.factor.exigir(usuario, claves);
    const firma = this.firmar(usuario, operacion);
    return firma.aptoActivacion ? this.activar(operacion) : firma;
  }
}

function noDisponible(): never {
  refuse({ codigoError: 104, mensaje: 'La operación ya no se encuentra disponible.' });
}

function pasar(operacion: Operacion, estado: Estado): void {
  operacion.estado = estado;
  operacion.momento = Date.now();
}
