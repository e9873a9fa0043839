import { Context, Hono } from 'hono';
import { TrieRouter } from 'hono/router/trie-router';
import type { Bank } from './bank';
import type { Usuario } from './clientes';

const BACKEND = '/vexobmbackend/api';

type AnyAction = (...input: never[]) => Promise<unknown>;
type Untyped = (input: Record<string, unknown>) => Promise<unknown>;
type In<Action extends AnyAction> = Parameters<Action>[0];
type Out<Action extends AnyAction> = Awaited<ReturnType<Action>>;
type Texts<Values> = { [Name in keyof Values]: string };

interface Request<Action extends AnyAction> {
  /** The logged-in user. Below "/privado" there always is one. */
  usuario: Usuario;
  /** The values of the path and the query, always as texts. */
  params: Texts<NonNullable<In<Action>>>;
  body: In<Action>;
  /** Hono's context, for headers and repeated query values. */
  c: Context;
}

/** Answers with JSON, with nothing (an empty 200), with a whole response such as `pdf(…)`, or by `refuse(…)`. */
type Handler<Action extends AnyAction> = (request: Request<Action>) => Out<Action> | Response;

interface Route {
  method: 'GET' | 'POST';
  path: string;
  handler: (request: Request<Untyped>) => unknown;
}

interface Rechazo {
  codigoError?: number | string;
  mensaje?: string;
  [field: string]: unknown;
}

export class Refusal {
  constructor(
    readonly body: Rechazo,
    readonly status: number,
  ) {}
}

/** Ends the request with a refusal in the bank's format. A text alone gets the code -1. */
export function refuse(reason: string | Rechazo, status = 400): never {
  throw new Refusal(typeof reason === 'string' ? { codigoError: -1, mensaje: reason } : reason, status);
}

/** Refuses the request with the code -4, which the bank sends instead of an empty list. */
export function noData(mensaje = 'No se encontraron datos para la consulta.'): never {
  refuse({ codigoError: -4, mensaje });
}

/**
 * Features declare their paths here. The type argument is the application's own request: it types the parameters and the answer.
 * `api.post<OperacionesResource['activar']>('/privado/operaciones/activar', ({ usuario, body }) => …)`.
 */
export class Api {
  private readonly routes = new Map<string, Route>();

  constructor(private readonly bank: Bank) {}

  get<Action extends AnyAction = Untyped>(path: string, handler: Handler<Action>): void {
    this.add('GET', BACKEND + path, handler);
  }

  post<Action extends AnyAction = Untyped>(path: string, handler: Handler<Action>): void {
    this.add('POST', BACKEND + path, handler);
  }

  /** A page or picture outside the backend. The development server forwards the paths below "/sitio". */
  page(path: string, handler: (c: Context) => Response): void {
    this.add('GET', path, ({ c }: Request<Untyped>) => handler(c));
  }

  /** A fixed segment beats a parameter, whichever was declared first. A final slash makes no difference. */
  server(): Hono {
    const server = new Hono({ strict: false, router: new TrieRouter() });
    const routes = [...this.routes.values()].sort((a, b) => openness(a.path).localeCompare(openness(b.path)));
    for (const route of routes) server.on(route.method, route.path, (c) => this.answer(route, c));
    server.notFound((c) => {
      this.bank.fallar(`Sin respuesta para ${c.req.method} ${c.req.path}`);
      return c.json({ mensaje: 'No encontrado' }, 404);
    });
    server.onError((error, c) => {
      this.bank.fallar(`Falla en ${c.req.method} ${c.req.path}: ${error.stack}`);
      return c.json({}, 500);
    });
    return server;
  }

  private add(method: Route['method'], path: string, handler: (request: never) => unknown): void {
    path = path.replace(/\/$/, '');
    const key = `${method} ${path.replace(/:\w+/g, ':')}`;
    if (this.routes.has(key)) throw new Error(`${method} ${path} is answered twice`);
    this.routes.set(key, { method, path, handler: handler as Route['handler'] });
  }

  private async answer({ path, handler }: Route, c: Context): Promise<Response> {
    const token = c.req.header('authorization');
    const usuario = this.bank.sesiones.get(token ?? '');
    const json = (body: unknown, status = 200) =>
      new Response(JSON.stringify(body, usuario && formsFor(usuario, path)), { status, headers: { 'Content-Type': 'application/json' } });
    try {
      if (!usuario && path.startsWith(`${BACKEND}/privado/`)) {
        refuse({ codigoError: token ? 101 : 100, mensaje: 'Su sesión ha expirado.' }, 403);
      }
      const params = { ...c.req.query(), ...c.req.param() };
      const answer = handler({ usuario: usuario!, params, body: parse(await c.req.text()), c });
      return answer instanceof Response ? answer : json(answer);
    } catch (thrown) {
      if (thrown instanceof Refusal) return json(thrown.body, thrown.status);
      throw thrown;
    }
  }
}

/**
 * The real bank sends its codes sometimes as numbers and sometimes as texts. Here the user and the path decide, so that a test gets the
 * same form on every run.
 */
function formsFor({ tipo, dni, sinCentavos }: Usuario, path: string) {
  const form = (path.length + Number(dni) + Number(tipo === 'persona')) % 2 ? String : Number;
  return (name: string, value: unknown) => {
    if (/^(errorCode|codigoError|icono)$/.test(name) && /^-?\d+$/.test(String(value))) return form(value);
    return sinCentavos && typeof value === 'string' ? value.replace(/^([\sU$S]*\d{1,3}(\.\d{3})*),00$/, '$1') : value;
  };
}

/** The sort key of a path: a digit for each segment, from 0 (fixed) to 3 (wildcard). */
const openness = (path: string) =>
  path
    .split('/')
    .map((segment) => (segment === '*' ? 3 : !segment.startsWith(':') ? 0 : segment.includes('{') ? 1 : 2))
    .join('');

/** A body that is only a text may come without quotes. */
function parse(body: string) {
  try {
    return JSON.parse(body || '{}');
  } catch {
    return body;
  }
}
