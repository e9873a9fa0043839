/*
 * Turns an account's state into labelled rows and shows them. `filasDe` walks a fixed list of
 * fields, so the rows keep that order however the answer is arranged. The component loads nothing
 * itself: its parent fills the Listado that it receives.
 */
import { Component, Input } from '@angular/core';
import type { Cuenta } from '../core/user/user.model';
import { monedaHablada } from '../shared/cuenta/cuenta-texto.component';
import type { EstadoCuenta } from '../shared/cuenta/cuentas.service';
import { formatCurrency } from '../shared/formats/importes';
import type { Listado } from '../shared/list/listado';
import { ListadoComponent } from '../shared/list/listado.component';

/**
 * `keyof EstadoCuenta` makes the compiler reject a name that the type doesn't have.
 */
const campos: [keyof EstadoCuenta, string][] = [
  ['limiteDeCredito', 'Límite de Crédito'],
  ['depositos24hs', 'Depósitos 24hs'],
  ['depositos48hs', 'Depósitos 48hs'],
  ['depositos72hs', 'Depósitos 72hs'],
  ['depositosEfectivo', 'Depósitos en efectivo en el día'],
  ['interesesDevengados', 'Intereses devengados'],
  ['importeChequesRechazados', 'Importe de cheques rechazados'],
  ['cantChequesRechazados', 'Cantidad de cheques rechazados'],
];

/**
 * `esImporte` tells the amounts, which are already formatted, from the plain count of cheques.
 */
export interface FilaEstado {
  nombre: string;
  valor: string | number;
  esImporte: boolean;
}

/** The rows that the bank gives a value to. */
export const filasDe = (estado?: EstadoCuenta): FilaEstado[] =>
  campos.flatMap(([campo, nombre]) => {
    // Without a state each field reads as undefined, and the result is an empty list.
    const valor = estado?.[campo];
    const esImporte = campo !== 'cantChequesRechazados';
    // An empty array adds no row, because `flatMap` flattens it away. The test is for truthiness:
    // a number 0 or an empty text is left out, but a text such as "0,00" would get a row.
    return valor ? { nombre, valor: esImporte ? formatCurrency(valor) : valor, esImporte } : [];
  });

/** An account's credit limit, uncleared deposits, interest and rejected cheques. */
@Component({
  selector: 'estado-cuenta',
  imports: [ListadoComponent],
  templateUrl: './views/estado-cuenta.html',
  host: { class: 'contenido' },
  styles: ':host { min-height: 0 }',
})
export class EstadoCuentaComponent {
  readonly monedaHablada = monedaHablada;

  @Input({ required: true }) cuenta!: Cuenta;
  @Input({ required: true }) estado!: Listado<FilaEstado>;
}
