/*
 * Loads a list of items for the account and deletes them after a confirmation. The differences
 * between kinds of item come in through `Clase`: how to request, what to ask, how to delete and
 * what to say on failure. Loading starts on construction, and `listado` holds the state that the
 * screen shows. A deletion is followed by a new request to bring the list up to date.
 */
import { inject } from '@angular/core';
import { keepFromAlert } from '../../core/connectivity/untold';
import { alreadyReported } from '../../core/http/error-body';
import { oneAtATime } from '../../core/one-at-a-time';
import { PopupService } from '../../core/popup/popup.service';
import { whileShown } from '../../core/while-shown';
import { Listado } from '../../shared/list/listado';
import type { DeCuenta } from './cabal.model';
import { contarFallo } from './contar-fallo';
import { TarjetaCabalService } from './tarjeta-cabal.service';

interface Clase<T> {
  pedir: (cuenta: DeCuenta) => Promise<T[] | undefined>;
  /** If set, a failed request also opens an alert with this text. The reason is shown in place of the list. */
  falloAlPedir?: string;
  pregunta: (item: T) => { titulo: string; texto: string };
  eliminar: (item: T, cuenta: DeCuenta) => Promise<unknown>;
  falloAlEliminar: string;
}

/** The account's travel notices, plans or virtual cards, as a field of their screen's controller; `cabal-vigentes` shows them. */
export class Vigentes<T> {
  /**
   * `inject` needs an injection context, so a `Vigentes` must be created in a field initializer or
   * constructor.
   */
  private readonly cabal = inject(TarjetaCabalService);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();
  readonly listado = new Listado<T>();

  constructor(private readonly clase: Clase<T>) {
    void this.cargar();
  }

  readonly eliminar = oneAtATime(async (item: T) => {
    const { titulo, texto } = this.clase.pregunta(item);
    // Cancelling ends here, before any request is sent.
    if (!(await this.whileShown(this.popups.confirm(texto, titulo, ['Cancelar', 'Continuar'])))) return;
    try {
      await this.whileShown(this.cabal.pedir((cuenta) => this.clase.eliminar(item, cuenta)));
      // Not awaited: the item is already deleted, so a failure to refresh must not reach the
      // `catch` below and be told as a failed deletion.
      void this.listado.quitar((otro) => otro === item, this.pedir()).catch(keepFromAlert);
    } catch (fallo) {
      contarFallo(this.popups, fallo, this.clase.falloAlEliminar);
    }
  });

  private async cargar(): Promise<void> {
    const { listado, clase } = this;
    await listado.cargar(() => this.pedir());
    // Stays quiet if the load worked or if its failure has already been reported, so the customer
    // isn't told twice.
    const callado = listado.estado !== 'fallido' || alreadyReported(listado.fallo);
    if (clase.falloAlPedir && !callado) void this.popups.inform(clase.falloAlPedir, '');
  }

  private pedir(): Promise<T[] | undefined> {
    return this.cabal.pedir(this.clase.pedir);
  }
}
