import { inject } from '@angular/core';
import { CONST_CORE } from '../../core/config/const-core';
import { keepFromAlert } from '../../core/connectivity/untold';
import { foundNothing, reasonOf } from '../../core/http/outcome';
import { PopupService } from '../../core/popup/popup.service';
import { whileShown } from '../../core/while-shown';
import { listaDe } from './rows';

type Estado = 'sinPedir' | 'cargando' | 'cargado' | 'fallido';
export type Pedido<T> = Promise<readonly T[] | null | undefined>;

/**
 * A list that comes from the bank, as a field of its screen's controller; `app-listado` and the pickers show what it waits
 * for. Code -4 and an answer without its list mean that there is nothing. A request that a later one has overtaken, or whose
 * screen was left, never ends: what follows its `await` does not run.
 */
export class Listado<T> {
  private readonly whileShown = whileShown();
  private readonly popups = inject(PopupService);
  /** Asks again for what could not be had. */
  private repetir?: () => void;
  private ultimo?: object;

  estado: Estado = 'sinPedir';
  items: T[] = [];
  /** The last request's failure, also that of code -4. */
  fallo?: unknown;

  /** Given items are all there is. Given a question, a picker asks it as it opens. */
  constructor(origen?: readonly T[] | null | (() => Pedido<T>)) {
    if (typeof origen === 'function') this.repetir = () => void this.cargar(origen);
    else if (origen) this.mostrar('cargado', [...origen]);
  }

  /** The bank's own words for it. */
  get motivo(): string | undefined {
    return reasonOf(this.fallo);
  }

  /** It could not be had, and can be asked for again. */
  get repetible(): boolean {
    return this.estado === 'fallido' && !!this.repetir;
  }

  /** What stands in the place of its items: that they are on their way, that there are none, or why they can't be had. */
  aviso(vacio: string, fallo?: string): string {
    return {
      sinPedir: '',
      cargando: CONST_CORE.mensajes.loading,
      cargado: vacio || this.motivo || 'No se encontraron datos.',
      fallido: fallo || this.motivo || CONST_CORE.mensajeError.generico,
    }[this.estado];
  }

  /** Starts anew. Never rejects: a failure shows in place of the list. What is given as a function can be asked again. */
  async cargar(pedido: Pedido<T> | (() => Pedido<T>)): Promise<void> {
    this.repetir = typeof pedido === 'function' ? () => void this.cargar(pedido) : undefined;
    this.mostrar('cargando', []);
    await this.reemplazar(typeof pedido === 'function' ? pedido() : pedido).catch(() => undefined);
  }

  /** Asks for what was never asked for, or could not be had. */
  asegurar(): this {
    if (['sinPedir', 'fallido'].includes(this.estado)) this.repetir?.();
    return this;
  }

  /** Until the customer asks for it again. */
  reintento(): Promise<void> {
    return new Promise((pedido) => (this.repetir = pedido));
  }

  /** What shows stays until the answer has come, and stays if the request fails: the caller tells of that. */
  async reemplazar(pedido: Pedido<T>): Promise<void> {
    const turno = (this.ultimo = {});
    const { items, fallo } = await leer(pedido);
    if (turno !== this.ultimo) return new Promise(() => undefined);
    if (items) this.mostrar('cargado', items, fallo);
    else if (this.estado !== 'cargado') {
      this.mostrar('fallido', [], fallo);
      keepFromAlert(fallo);
    }
    return this.whileShown(items ? Promise.resolve() : Promise.reject(fallo));
  }

  /** For a filter, or another look: what is there stays until the answer has come, and an alert tells why it doesn't. True if it came. */
  async renovar(pedido: Pedido<T>, avisar = (fallo: unknown): unknown => this.popups.failure(fallo)): Promise<boolean> {
    const conserva = this.estado === 'cargado';
    if (!conserva) this.mostrar('cargando', []);
    try {
      await this.reemplazar(pedido);
      return true;
    } catch (fallo) {
      if (conserva) void avisar(fallo);
      return false;
    }
  }

  /** What the bank has removed leaves at once, and stays away whatever comes of asking anew. Rejects as `reemplazar` does. */
  quitar(quitado: (item: T) => boolean, pedido: Pedido<T>): Promise<void> {
    const resto = (items: readonly T[] | null | undefined) => items?.filter((item) => !quitado(item));
    this.items = resto(this.items)!;
    return this.reemplazar(pedido.then(resto));
  }

  private mostrar(estado: Estado, items: T[], fallo?: unknown): void {
    this.estado = estado;
    this.items = items;
    this.fallo = fallo;
  }
}

/** Without items where they can't be had. */
async function leer<T>(pedido: Pedido<T>): Promise<{ items?: T[]; fallo?: unknown }> {
  try {
    return { items: listaDe(await pedido) };
  } catch (fallo) {
    return foundNothing(fallo) ? { items: [], fallo } : { fallo };
  }
}
