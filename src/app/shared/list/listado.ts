import { foundNothing, reasonOf } from '../../core/http/outcome';
import { latestOnly } from '../latest-only';

type Estado = 'sinPedir' | 'cargando' | 'cargado' | 'fallido';
type Pedido<T> = Promise<readonly T[] | null | undefined>;

/**
 * A list that comes from the bank, as a field of its screen's controller; `app-listado` shows what it waits for. Code -4
 * and an answer without its list mean that there is nothing. A request that a later one has overtaken, or whose screen
 * was left, never ends: what follows its `await` does not run.
 */
export class Listado<T> {
  private readonly latestOnly = latestOnly();

  estado: Estado = 'sinPedir';
  items: T[] = [];
  /** The last request's failure, also that of code -4. */
  fallo?: unknown;

  /** The bank's own words for it. */
  get motivo(): string | undefined {
    return reasonOf(this.fallo);
  }

  /** Starts anew. Never rejects: a failure shows in place of the list. */
  async cargar(pedido: Pedido<T>): Promise<void> {
    this.mostrar('cargando', []);
    await this.reemplazar(pedido).catch(() => undefined);
  }

  /** What shows stays until the answer has come, and stays if the request fails: the caller tells of that. */
  async reemplazar(pedido: Pedido<T>): Promise<void> {
    try {
      this.mostrar('cargado', await this.latestOnly(leer(pedido)));
    } catch (fallo) {
      if (foundNothing(fallo)) return this.mostrar('cargado', [], fallo);
      if (this.estado !== 'cargado') this.mostrar('fallido', [], fallo);
      throw fallo;
    }
  }

  /** What the bank has removed leaves at once, and stays away whatever comes of asking anew. Rejects as `reemplazar` does. */
  quitar(quitado: (item: T) => boolean, pedido: Pedido<T>): Promise<void> {
    const resto = (items: T[]) => items.filter((item) => !quitado(item));
    this.items = resto(this.items);
    return this.reemplazar(leer(pedido).then(resto));
  }

  private mostrar(estado: Estado, items: T[], fallo?: unknown): void {
    this.estado = estado;
    this.items = items;
    this.fallo = fallo;
  }
}

async function leer<T>(pedido: Pedido<T>): Promise<T[]> {
  const items = (await pedido) ?? [];
  if (!Array.isArray(items)) throw new Error('The answer is no list');
  return [...items];
}
