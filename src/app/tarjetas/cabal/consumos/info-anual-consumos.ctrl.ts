/*
 * Shows a card account's consumption report as one block per period, with a row per concept in
 * pesos and dollars. `periodos` asks the service for the account, requests the report with its
 * number, and `describir` turns each period into a title and rows. A missing report is passed
 * through `listaDe` like an empty one.
 */
import { Component, inject } from '@angular/core';
import { ScreenComponent } from '../../../core/screen/screen.component';
import { DatoComponent } from '../../../shared/dato/dato.component';
import { monthName } from '../../../shared/formats/fechas';
import { formatCurrency, pesosAndCentsToText } from '../../../shared/formats/importes';
import { LeidoComponent } from '../../../shared/leido/leido.component';
import { Listado } from '../../../shared/list/listado';
import { ListadoComponent } from '../../../shared/list/listado.component';
import { listaDe } from '../../../shared/list/listas';
import type { Concepto, ConsumoPeriodo } from '../cabal.model';
import { TarjetaCabalResource } from '../tarjeta-cabal.resource';
import { TarjetaCabalService } from '../tarjeta-cabal.service';

/**
 * The order here is the order of the rows, and the styles below highlight the last one, so the
 * balance must stay at the end. The first item of a pair is also the prefix of two field names in
 * the answer: "pagos" reads `pagosEnPesos` and `pagosEnDolares`.
 */
const CONCEPTOS: [Concepto, string][] = [
  ['importeCuotas', 'Consumos/Retiros'],
  ['pagos', 'Pagos'],
  ['intereses', 'Interés'],
  ['pagoMinimo', 'Pago mínimo'],
  ['limite', 'Límites'],
  ['saldo', 'Saldo'],
];

/** A card account's last year by month: purchases, payments, interest, limits and balance. */
@Component({
  imports: [DatoComponent, LeidoComponent, ListadoComponent, ScreenComponent],
  templateUrl: './views/info-anual-consumos.html',
  styles: '.datos > :last-child .lineas { color: var(--tema); font-weight: 700 }',
})
export class InfoAnualConsumosCtrl {
  private readonly cabal = inject(TarjetaCabalService);
  private readonly resource = inject(TarjetaCabalResource);
  /**
   * Declared after the two services because its loader uses them, and fields are initialised from
   * top to bottom.
   */
  readonly periodos = new Listado(async () => {
    const informe = await this.cabal.pedir(({ nroCuenta }) => this.resource.findInformeAnual({ nroCuenta }));
    return listaDe(informe?.consumosProcesados).map(describir);
  }).pedirSiFalta();
}

function describir(consumo: ConsumoPeriodo) {
  const periodo = String(consumo.periodo ?? '');
  const filas = CONCEPTOS.map(([concepto, rotulo]) => {
    // An amount that formats to an empty text is shown as a dash, so a row keeps both its columns.
    const [pesos, dolares] = [consumo[`${concepto}EnPesos`], consumo[`${concepto}EnDolares`]].map((monto) => formatCurrency(monto) || '-');
    return { rotulo, hablada: `${pesosAndCentsToText(pesos)}, ${dolares} dólares`, pesos, dolares };
  });
  // The first two characters are the month and the year starts at the sixth: "03 - 2027" gives the
  // name of month 03 and "2027". A missing period has become an empty text, so slicing it doesn't
  // fail.
  return { titulo: `${monthName(periodo.slice(0, 2))} ${periodo.slice(5)}`, filas };
}
