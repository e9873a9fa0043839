/*
 * Takes operations from creation through the signature to the movement of money, and serves the
 * paths for it. A create call records the operation and may return a challenge; the signing paths
 * check the answer with `verificar` before they change a state, and activation then moves the
 * money. The class holds the list of operations and the card cells last requested from each user.
 * `activar` in the class checks only the balance, so its callers must check signature and payment
 * date first.
 */
import type { Context, Hono } from 'hono';
import { CONST_CORE } from '../src/app/core/config/const-core';
import type { RespuestaCreacion, RespuestaFirma, ResultadoFirma } from '../src/app/segundo-factor';
import { Bank, refuse } from './bank';
import { codigosValidos } from './token';
import type { Cuenta, Usuario } from './usuarios';

/** What a feature has the bank do once the operation is signed and activated. */
export interface NuevaOperacion {
  /** The bank's number for the kind of operation. */
  tipo: number;
  /** What the movements of the accounts read. */
  descripcion: string;
  /** In cents. */
  importe?: number;
  /**
   * The amount leaves `origen` and reaches `destino`. Either can be missing, and then that side
   * has no movement.
   */
  origen?: Cuenta;
  destino?: Cuenta;
  diaPago?: Date;
  /** What else happens then. */
  alActivar?: () => void;
  /** What the receipt tells, besides. */
  comprobante?: Record<string, unknown>;
}

export interface Operacion extends NuevaOperacion {
  id: number;
  usuario: Usuario;
  /**
   * `firmarYActivar` goes from PREPARADA straight to ACTIVADA; the separate `activar` path
   * requires FIRMADA. Lookups for signing, changing or deleting skip ACTIVADA.
   */
  estado: 'PREPARADA' | 'FIRMADA' | 'ACTIVADA';
}

const MS_DIA = 86_400_000;

/** The operations of all customers, from their creation to the money that they move. */
export class Operaciones {
  readonly todas: Operacion[] = [];
  /**
   * The two cells last requested from each user. A new request replaces them, so answers to the
   * earlier challenge stop matching unless the cells coincide.
   */
  private readonly pedidas = new Map<Usuario, string[]>();

  constructor(private readonly bank: Bank) {}

  /** The answer of a create call: with the challenge, or waiting for its signers. */
  crear(usuario: Usuario, nueva: NuevaOperacion, conFirma: boolean): RespuestaCreacion {
    // Recorded in both cases; `conFirma` only decides whether a challenge comes with the answer.
    const { id } = this.anotar(usuario, nueva);
    if (!conFirma) return { idOperacion: id, errorMessage: 'La operación fue enviada a la firma.' };
    return { crearResponse: { idOperacion: id }, solicitarFirmaResponse: this.solicitarFirma(usuario) };
  }

  /**
   * `nueva` is spread first, so it can't override the identifier, the user or the initial state.
   */
  anotar(usuario: Usuario, nueva: NuevaOperacion): Operacion {
    const operacion: Operacion = { ...nueva, id: this.bank.nuevoId(), usuario, estado: 'PREPARADA' };
    this.todas.push(operacion);
    return operacion;
  }

  /** The challenge of the customer's factor. What the customer would read on a card or a second phone is on the console. */
  solicitarFirma(usuario: Usuario): RespuestaFirma {
    const { factor: tipoSegundoFactor, factorImpedido } = usuario;
    // This value means no challenge at all; any other impediment is passed on as the factor's
    // state.
    if (factorImpedido === 'NINGUNO') {
      const errorMessage = 'Para operar usted necesita una Tarjeta de Coordenadas o una Clave Móvil activa.';
      return { errorCode: 1, errorKeyMessage: CONST_CORE.constantesSF.sfNecesitaSF, errorMessage };
    }
    const firma = { tipoSegundoFactor, estadoSegunfoFactor: factorImpedido ?? 'ACTIVO' };
    if (tipoSegundoFactor === 'CLAVE_MOVIL') this.bank.log(`Clave móvil de ${usuario.nombre}: ${codigosValidos(usuario)[0]}`);
    // Only the card has cells to remember; the other factors are checked from the user's data
    // alone.
    if (tipoSegundoFactor !== 'TARJETA_COORDENADAS') return { errorCode: 0, firma };
    const coordenadas = [celda(), celda()];
    this.pedidas.set(usuario, coordenadas);
    this.bank.log(`Tarjeta de coordenadas: ${coordenadas.map((c) => `${c} = ${valorDeCelda(c)}`).join(', ')}`);
    return { errorCode: 0, firma: { ...firma, coordenadas, nroTarjetaCoordenadas: usuario.dni.slice(-4) } };
  }

  /** Whether what came with a signature is the customer's factor. */
  verificar(usuario: Usuario, claves: Record<string, unknown>): boolean {
    if (usuario.factor === 'SIN_SEGUNDO_FACTOR') return claves['claveIngreso'] === usuario.clave;
    if (usuario.factor === 'CLAVE_MOVIL') return codigosValidos(usuario).includes(String(claves['claveMovil']));
    // Without an earlier request both values are undefined, and an answer without coordinates
    // would match them; `!!a` prevents that. For cells A1 and J9 the answer must be the strings
    // "11" and "09".
    const [a, b] = (this.pedidas.get(usuario) ?? []).map(valorDeCelda);
    return !!a && claves['coordenadaA'] === a && claves['coordenadaB'] === b;
  }

  activar(operacion: Operacion): ResultadoFirma {
    const { importe = 0, origen, destino, descripcion } = operacion;
    // Checked before anything changes, so a refused operation keeps its state and can be tried
    // again. A balance equal to the amount is enough.
    if (origen && origen.saldo < importe) return { icono: '1', mensaje: 'La cuenta no tiene saldo suficiente para realizar la operación.' };
    operacion.estado = 'ACTIVADA';
    mover(origen, -importe, descripcion);
    mover(destino, importe, descripcion);
    operacion.alActivar?.();
    return { icono: '0', mensaje: 'La operación se realizó con éxito.', imprimeComprobante: 'true' };
  }
}

export function operaciones(api: Hono, bank: Bank): void {
  const { operaciones } = bank;
  // Skipping activated operations keeps the money from moving twice. `Number` lets identifiers
  // from the path, which are strings, match too.
  const buscar = (id: unknown) => operaciones.todas.find((o) => o.id === Number(id) && o.estado !== 'ACTIVADA');
  const terminada = (c: Context) => refuse(c, 400, 104, 'La operación ya no se encuentra disponible.');
  const claveErronea = (c: Context) => refuse(c, 400, 152, 'El dato ingresado para firmar es incorrecto.');
  // The one-day margin keeps a date at today's midnight valid: at 15:00 it is 15 hours old and
  // passes, while one 25 hours old is refused. Without a date nothing expires.
  const activar = (c: Context, operacion: Operacion) =>
    operacion.diaPago && operacion.diaPago.getTime() < Date.now() - MS_DIA
      ? refuse(c, 400, 105, 'La fecha de pago de la operación ha expirado.')
      : c.json(operaciones.activar(operacion));

  api.post('/privado/operaciones/firmar', async (c) => {
    const claves = await c.req.json();
    const operacion = buscar(claves.idOperacion);
    if (!operacion) return terminada(c);
    if (!operaciones.verificar(bank.usuario(c), claves)) return claveErronea(c);
    return c.json(firmada(operacion, bank.usuario(c)));
  });

  api.post('/privado/operaciones/firmarMultiples', async (c) => {
    const claves = await c.req.json();
    const varias = (claves.idOperaciones as number[]).map(buscar);
    // One unavailable operation refuses the whole batch before any is signed.
    if (!varias.every((operacion) => !!operacion)) return terminada(c);
    if (!operaciones.verificar(bank.usuario(c), claves)) return claveErronea(c);
    return c.json(varias.map((operacion) => firmada(operacion, bank.usuario(c))));
  });

  api.post('/privado/operaciones/firmarYActivar', async (c) => {
    const claves = await c.req.json();
    const operacion = buscar(claves.idOperacion);
    if (!operacion) return terminada(c);
    if (!operaciones.verificar(bank.usuario(c), claves)) return claveErronea(c);
    return activar(c, operacion);
  });

  api.post('/privado/operaciones/activar', async (c) => {
    const operacion = buscar((await c.req.json()).idOperacion);
    // No factor is asked for here, because FIRMADA is set only after one was checked.
    return operacion?.estado === 'FIRMADA' ? activar(c, operacion) : terminada(c);
  });

  api.post('/privado/operaciones/cambiarFecha', async (c) => {
    const { id, diaPago } = await c.req.json();
    const operacion = buscar(id);
    if (!operacion) return terminada(c);
    const fecha = new Date(diaPago);
    if (!diaPago || fecha.getTime() < Date.now() - MS_DIA) return refuse(c, 400, 111, 'La fecha de pago ingresada no es válida.');
    operacion.diaPago = fecha;
    return c.json({});
  });

  api.post('/privado/operaciones/eliminarOperacion', async (c) => {
    const operacion = buscar((await c.req.json()).idOperacion);
    if (!operacion) return terminada(c);
    // Removed from the list itself, so its receipt can't be found afterwards either.
    operaciones.todas.splice(operaciones.todas.indexOf(operacion), 1);
    return c.json({ mensaje: 'La operación fue eliminada.' });
  });

  // The operation only has to be available; the challenge depends on the user alone.
  api.get('/privado/operaciones/segundoFactor/:id', (c) =>
    buscar(c.req.param('id')) ? c.json(operaciones.solicitarFirma(bank.usuario(c))) : terminada(c),
  );
  api.post('/privado/operaciones/segundoFactor', (c) => c.json(operaciones.solicitarFirma(bank.usuario(c))));

  api.get('/privado/operaciones/findComprobante/:id', (c) => {
    // Searches the full list instead of using `buscar`, which would hide activated operations.
    const operacion = operaciones.todas.find(({ id }) => id === Number(c.req.param('id')));
    return operacion ? c.json({ comprobante: { idOperacion: operacion.id, ...operacion.comprobante } }) : terminada(c);
  });

  api.get('/privado/operaciones/fechaPago', (c) => c.json({ fechaPago: Date.now() }));
}

function firmada(operacion: Operacion, { firmante }: Usuario): ResultadoFirma {
  operacion.estado = 'FIRMADA';
  return { icono: '0', mensaje: 'La operación fue firmada con éxito.', aptoActivacion: firmante };
}

/**
 * `importe` is signed: a debit is negative. New movements go to the front, so the list runs from
 * newest to oldest.
 */
function mover(cuenta: Cuenta | undefined, importe: number, descripcion: string): void {
  if (!cuenta || !importe) return;
  cuenta.saldo += importe;
  cuenta.movimientos.unshift({ fecha: new Date(), descripcion, importe });
}

/**
 * The number stays within 1 to 9 because `valorDeCelda` reads just one character after the letter.
 */
const celda = () => 'ABCDEFGHIJ'[Math.floor(Math.random() * 10)] + (1 + Math.floor(Math.random() * 9));

/** What is printed in a cell of every coordinates card: the letter's place and the number, A1 = 11, B2 = 22 … J9 = 09. */
export const valorDeCelda = ([letra, numero]: string) => `${('ABCDEFGHIJ'.indexOf(letra) + 1) % 10}${numero}`;
