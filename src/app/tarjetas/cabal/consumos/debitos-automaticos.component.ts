/*
 * Loads an account's automatic debits for the last twelve months and groups them under month
 * headings. The request starts in `ngOnInit`, and its answer passes through `listaDe` and `porMes`
 * into `meses`, the list behind the view. Days are worked out with `dayOf`, both for the start of
 * the period and for the month a debit belongs to.
 */
import { Component, Input, OnInit, inject } from '@angular/core';
import { addMonths, dayOf, daysBetween } from '../../../shared/calendar/dates';
import { DiaPipe, monthName } from '../../../shared/formats/fechas';
import { ConSignoPipe } from '../../../shared/formats/importes';
import { LeidoComponent } from '../../../shared/leido/leido.component';
import { Listado } from '../../../shared/list/listado';
import { ListadoComponent } from '../../../shared/list/listado.component';
import { listaDe } from '../../../shared/list/listas';
import type { DebitoAutomatico } from '../cabal.model';
import { TarjetaCabalResource } from '../tarjeta-cabal.resource';

interface Mes {
  titulo: string;
  debitos: DebitoAutomatico[];
}

/** A tab of the account's detail: the automatic debits of the last twelve months. */
@Component({
  selector: 'debitos-automaticos',
  imports: [ConSignoPipe, DiaPipe, LeidoComponent, ListadoComponent],
  host: { class: 'formulario' },
  templateUrl: './views/debitos-automaticos.html',
})
export class DebitosAutomaticosComponent implements OnInit {
  private readonly resource = inject(TarjetaCabalResource);
  @Input({ required: true }) nroCuenta!: string;
  /**
   * Has no loader yet: `nroCuenta` is an input and is not set while the fields are initialised.
   */
  readonly meses = new Listado<Mes>();

  ngOnInit(): void {
    const ahora = new Date();
    const hoy = dayOf(ahora);
    // Goes back a whole number of days, so both ends of the period have the same time of day. From
    // 29 February 2028 to 28 February 2027 that is 366 days.
    const desde = new Date(ahora.getTime() - daysBetween(addMonths(hoy, -12), hoy) * 86_400_000);
    const periodo = { fechaDesde: desde.toISOString(), fechaHasta: ahora.toISOString() };
    void this.meses.cargar(async () =>
      porMes(listaDe((await this.resource.findDebitosAutomaticos({ nroCuenta: this.nroCuenta, ...periodo }))?.debitos)),
    );
  }
}

/** Keeps the bank's order: if a month appears again further down, it gets a second heading. */
function porMes(debitos: DebitoAutomatico[]): Mes[] {
  const meses: Mes[] = [];
  for (const debito of debitos) {
    const [anio, mes] = dayOf(debito.fechaFacturacion).split('-');
    const titulo = `${monthName(mes)} ${anio}`.trim();
    // Looks only at the last group. With no group yet the comparison is with undefined, so the
    // first debit opens one.
    if (meses.at(-1)?.titulo !== titulo) meses.push({ titulo, debitos: [] });
    meses.at(-1)!.debitos.push(debito);
  }
  return meses;
}
