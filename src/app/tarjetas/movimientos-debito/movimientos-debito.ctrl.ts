/*
 * Requests the purchases of the account given by the navigation and regroups them for display. The
 * answer is an object with the card numbers as keys; it becomes a list with one `Consumos` per
 * card, each with its purchases sorted. If the request fails, the bank's text is read from the
 * failure that the list holds.
 */
import { Component, inject } from '@angular/core';
import { errorBody } from '../../core/http/error-body';
import { screenParams } from '../../core/navigation/navigation.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { tipoHablado } from '../../shared/cuenta/cuenta-texto.component';
import { DiaPipe } from '../../shared/formats/fechas';
import { FormatCurrencyPipe } from '../../shared/formats/importes';
import { LeidoComponent } from '../../shared/leido/leido.component';
import { Listado } from '../../shared/list/listado';
import { ListadoComponent } from '../../shared/list/listado.component';
import { DesplegableComponent } from '../desplegable.component';
import { recientes } from '../recientes';
import type { MovimientoDebito } from '../tarjetas.model';
import { TarjetasResource } from '../tarjetas.resource';

/**
 * One card's number with its purchases, the latest first.
 */
interface Consumos {
  numero: string;
  movimientos: MovimientoDebito[];
}

/** What each debit card of an account has bought. */
@Component({
  imports: [DesplegableComponent, DiaPipe, FormatCurrencyPipe, LeidoComponent, ListadoComponent, ScreenComponent],
  templateUrl: './views/movimientos-debito.html',
})
export class MovimientosDebitoCtrl {
  private readonly resource = inject(TarjetasResource);
  readonly cuenta = screenParams<'banca.tarjetas-debito-movimientos'>().cuenta;
  /**
   * Depends on `cuenta`, so it must stay below it.
   */
  readonly tipoDeCuenta = tipoHablado(this.cuenta.descripcionCorta);
  /**
   * For an answer with the keys "5001" and "5002", the list gets two elements, and a card keeps
   * its element even if it has no purchases. Without `movimientosTarjeta` the result is an empty
   * list, not undefined.
   */
  readonly listado = new Listado(async () => {
    const movimientos = (await this.resource.getMovimientos({ idCuenta: this.cuenta.id }))?.movimientosTarjeta;
    return Object.entries(movimientos ?? {}).map(([numero, todos]): Consumos => ({ numero, movimientos: recientes(todos) }));
  }).pedirSiFalta();
  /**
   * Unset at the start. As a single field, it can hold only one card's entry at a time.
   */
  abierta?: Consumos;

  /** The bank's reason for a failed request. Here it comes in `mensajeError`, not in the usual fields. */
  get mensajeError(): string | undefined {
    // A getter, so it follows the list's current failure. The cast isn't checked when the code
    // runs: a value that isn't a text would pass through unchanged.
    return errorBody(this.listado.fallo)['mensajeError'] as string | undefined;
  }
}
