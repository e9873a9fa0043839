import { inject } from '@angular/core';
import { keepFromAlert } from '../../../core/connectivity/untold';
import { whileShown } from '../../../core/while-shown';
import { Listado } from '../../../shared/list/listado';
import { DeCuenta, PlasticoCabal, deCredito } from '../cabal.model';
import { TarjetaCabalResource } from '../tarjeta-cabal.resource';
import { TarjetaCabalService } from '../tarjeta-cabal.service';

/** The account's credit cards, and the categories of the selected one. It is a field of a controller; `cabal-rubros` shows it. */
export class PorTarjeta<T> {
  private readonly cabal = inject(TarjetaCabalService);
  private readonly resource = inject(TarjetaCabalResource);
  private readonly whileShown = whileShown();

  tarjetas: PlasticoCabal[] = [];
  tarjeta?: PlasticoCabal;
  readonly listado = new Listado<T>();

  constructor(private readonly rubrosDe: (tarjeta: PlasticoCabal, cuenta: DeCuenta) => Promise<T[]>) {
    void this.listado.cargar(() => this.empezar());
  }

  cargar(tarjeta = this.tarjeta): void {
    this.tarjeta = tarjeta;
    void this.listado.cargar(() => this.pedir(this.rubrosDe));
  }

  /** Reloads the list after a saved change. The list shows the change already, so a failed request keeps it and opens no alert. */
  renovar(): void {
    void this.listado.actualizar(this.pedir(this.rubrosDe)).catch(keepFromAlert);
  }

  /** Makes a request for the selected card. */
  pedir<R>(accion: (tarjeta: PlasticoCabal, cuenta: DeCuenta) => Promise<R>): Promise<R> {
    const tarjeta = this.tarjeta!;
    return this.whileShown(this.cabal.pedir((cuenta) => accion(tarjeta, cuenta)));
  }

  private async empezar(): Promise<T[]> {
    this.tarjetas = deCredito(await this.whileShown(this.cabal.pedir(this.resource.findTarjetasPorCuenta)));
    this.tarjeta = this.tarjetas[0];
    return this.tarjeta ? this.pedir(this.rubrosDe) : [];
  }
}

/** Writes a category as "Casas de cambio", whatever capitals the bank uses. */
export const nombreDeRubro = (descripcion?: string) =>
  String(descripcion ?? '')
    .toLowerCase()
    .replace(/./, (inicial) => inicial.toUpperCase());

export const porNumero = (a: number | string, b: number | string) => String(a).localeCompare(String(b), 'es', { numeric: true });
