import { inject } from '@angular/core';
import { oneAtATime } from '../../core/one-at-a-time';
import { PopupService } from '../../core/popup/popup.service';
import { whileShown } from '../../core/while-shown';
import { Listado } from '../../shared/list/listado';
import type { DeCuenta } from './cabal.model';
import { contarFallo } from './contar-fallo';
import { TarjetaCabalService } from './tarjeta-cabal.service';

interface Clase<T> {
  pedir: (cuenta: DeCuenta) => Promise<T[] | undefined>;
  /** Without it a list that fails only reads as empty. */
  falloAlPedir?: string;
  pregunta: (item: T) => { titulo: string; texto: string };
  eliminar: (item: T, cuenta: DeCuenta) => Promise<unknown>;
  falloAlEliminar: string;
}

/** The account's travel notices, plans or virtual cards, as a field of their screen's controller; `cabal-vigentes` shows them. */
export class Vigentes<T> {
  private readonly cabal = inject(TarjetaCabalService);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();
  readonly listado = new Listado<T>();

  constructor(private readonly clase: Clase<T>) {
    void this.cargar();
  }

  readonly eliminar = oneAtATime(async (item: T) => {
    const { titulo, texto } = this.clase.pregunta(item);
    if (!(await this.whileShown(this.popups.confirm(texto, titulo, ['Cancelar', 'Continuar'])))) return;
    try {
      await this.whileShown(this.cabal.pedir((cuenta) => this.clase.eliminar(item, cuenta)));
      void this.cargar();
    } catch (failure) {
      contarFallo(this.popups, failure, this.clase.falloAlEliminar);
    }
  });

  private async cargar(): Promise<void> {
    const { listado, clase } = this;
    await listado.cargar(this.cabal.pedir(clase.pedir));
    if (listado.estado === 'fallido' && clase.falloAlPedir) contarFallo(this.popups, listado.fallo, clase.falloAlPedir);
  }
}
