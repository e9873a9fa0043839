import { randomUUID } from 'node:crypto';
import type { Context } from 'hono';
import { Operaciones } from './operaciones';
import { Cuenta, Usuario, crearUsuarios } from './usuarios';

/** Everything the demonstration bank knows; gone when it stops. */
export class Bank {
  readonly usuarios: Usuario[] = crearUsuarios();
  readonly sesiones = new Map<string, Usuario>();
  readonly operaciones = new Operaciones(this);
  private ultimoId = 1000;

  constructor(readonly log: (line: string) => void = () => undefined) {}

  nuevoId(): number {
    return ++this.ultimoId;
  }

  abrirSesion(usuario: Usuario): string {
    const token = randomUUID();
    this.sesiones.set(token, usuario);
    return token;
  }

  /** Whoever sent the request; the routes under "/privado" are reached with a session only. */
  usuario(c: Context): Usuario {
    return this.sesiones.get(c.req.header('authorization') ?? '')!;
  }

  /** Of all customers, by id or by any of the names that an account goes by. */
  cuenta(clave: string | number): Cuenta | undefined {
    const cuentas = this.usuarios.flatMap(({ cuentas }) => cuentas);
    return cuentas.find(({ id, cbu, alias, cuentaFormateada }) => [id, cbu, alias, cuentaFormateada].includes(String(clave)));
  }

  /** A one-time code, told on the console in place of an SMS or an e-mail. */
  enviarCodigo(destino: string, digitos = 6): string {
    const codigo = String(Math.floor(Math.random() * 10 ** digitos)).padStart(digitos, '0');
    this.log(`Código para ${destino}: ${codigo}`);
    return codigo;
  }
}

/** A refusal as the bank words it. */
export const refuse = (c: Context, status: 400 | 403 | 500, codigoError: number, mensaje?: string, more: object = {}) =>
  c.json({ codigoError, mensaje, ...more }, status);
