import { inject } from '@angular/core';
import { CONST_CORE } from '../../core/config/const-core';
import { keepFromAlert } from '../../core/connectivity/untold';
import { foundNothing, reasonOf } from '../../core/http/outcome';
import { PopupService } from '../../core/popup/popup.service';
import { whileShown } from '../../core/while-shown';
import { listaDe } from './listas';

type Estado = 'sinPedir' | 'cargando' | 'cargado' | 'fallido';
export type EnCamino<T> = Promise<readonly T[] | null | undefined>;

/**
 * A list from the bank, as a field of the screen's controller. If a later request follows or the screen is left, the promise
 * of the earlier request never settles: code after its `await` does not run.
 */
export class Listado<T> {
  private readonly whileShown = whileShown();
  private readonly popups = inject(PopupService);
  /** Sends the request, or repeats it after a failure. */
  private repetir?: () => void;
  private ultimo?: object;

  estado: Estado = 'sinPedir';
  items: T[] = [];
  /** Why the list could not be loaded. Also set for code -4, which means an empty list. */
  fallo?: unknown;

  /** An array is the complete list. A function is called when `pedirSiFalta` runs or a picker opens. */
  constructor(origen?: readonly T[] | null | (() => EnCamino<T>)) {
    if (typeof origen === 'function') this.repetir = () => void this.cargar(origen);
    else if (origen) this.mostrar('cargado', [...origen]);
  }

  /** The bank's error message. */
  get motivo(): string | undefined {
    return reasonOf(this.fallo);
  }

  /** The request failed and can be repeated. */
  get repetible(): boolean {
    return this.estado === 'fallido' && !!this.repetir;
  }

  /** The text to show instead of the items: loading, empty, or the reason for a failure. */
  aviso(vacio: string, fallo?: string): string {
    return {
      sinPedir: '',
      cargando: CONST_CORE.mensajes.loading,
      cargado: vacio || this.motivo || 'No se encontraron datos.',
      fallido: fallo || this.motivo || CONST_CORE.mensajeError.generico,
    }[this.estado];
  }

  /** Empties the list and loads it. Never rejects: a failure shows in place of the list, with "Reintentar" if the request is a function. */
  async cargar(pedido: EnCamino<T> | (() => EnCamino<T>)): Promise<void> {
    this.repetir = typeof pedido === 'function' ? () => void this.cargar(pedido) : undefined;
    this.mostrar('cargando', []);
    await this.actualizar(typeof pedido === 'function' ? pedido() : pedido).catch(() => undefined);
  }

  /** Sends the request if it was not sent yet or has failed. */
  pedirSiFalta(): this {
    if (['sinPedir', 'fallido'].includes(this.estado)) this.repetir?.();
    return this;
  }

  /** Makes a failed list offer "Reintentar", and resolves when the customer taps it. */
  hastaReintentar(): Promise<void> {
    return new Promise((pedido) => (this.repetir = pedido));
  }

  /**
   * Loads new items; the current ones stay until the answer arrives. If the request fails they stay too, and the caller must
   * show the error.
   */
  async actualizar(pedido: EnCamino<T>): Promise<void> {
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

  /** Like `actualizar`, but returns false after a failure. An alert shows the reason, unless it shows in place of the list. */
  async actualizarOAvisar(pedido: EnCamino<T>, avisar = (fallo: unknown): unknown => this.popups.failure(fallo)): Promise<boolean> {
    const conserva = this.estado === 'cargado';
    if (!conserva) this.mostrar('cargando', []);
    try {
      await this.actualizar(pedido);
      return true;
    } catch (fallo) {
      if (conserva) void avisar(fallo);
      return false;
    }
  }

  /**
   * Removes deleted items at once, then reloads the list like `actualizar`. They stay away even if the reload fails or still
   * contains them.
   */
  quitar(quitado: (item: T) => boolean, pedido: EnCamino<T>): Promise<void> {
    const resto = (items: readonly T[] | null | undefined) => items?.filter((item) => !quitado(item));
    this.items = resto(this.items)!;
    return this.actualizar(pedido.then(resto));
  }

  private mostrar(estado: Estado, items: T[], fallo?: unknown): void {
    this.estado = estado;
    this.items = items;
    this.fallo = fallo;
  }
}

/** Returns no `items` if the request failed. Code -4 means an empty list. */
async function leer<T>(pedido: EnCamino<T>): Promise<{ items?: T[]; fallo?: unknown }> {
  try {
    return { items: listaDe(await pedido) };
  } catch (fallo) {
    return foundNothing(fallo) ? { items: [], fallo } : { fallo };
  }
}
