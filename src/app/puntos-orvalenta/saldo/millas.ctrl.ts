/*
 * Shows the miles balance with its breakdown, a menu to leave the programme and a link to the
 * airline's site. One request fills saldo, from which both the total and the rows are read.
 * SaldoComponent receives the same Listado, so it can show a failure in place of the total. The
 * balance and its notes stay hidden while the state is 'cargando'.
 */
import { Component, inject } from '@angular/core';
import { SETTINGS } from '../../../settings';
import { partOf } from '../../core/http/outcome';
import { MediaService } from '../../core/media/media.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { Listado } from '../../shared/list/listado';
import { PreguntasComponent } from '../preguntas.component';
import { Cifra, Millas, MillasResource } from '../programas.resource';
import { BajaComponent } from './baja.component';
import { SaldoComponent } from './saldo.component';

@Component({
  imports: [BajaComponent, PreguntasComponent, SaldoComponent, ScreenComponent],
  template: `
    <app-screen titulo="Aerolíneas Plus" volver="banca.programa.menu">
      <programa-preguntas barra programa="millas" etiqueta="Menú lateral" />
      <programa-baja barra programa="millas" />
      @if (saldo.estado !== 'cargando') {
        <programa-saldo
          titulo="Millas Acumuladas con Orvalenta"
          [total]="saldo.items.at(0)?.totalDesdeAdhesion"
          [de]="saldo"
          [filas]="filas"
        />
        <p class="suave">Las presentes millas corresponden a las obtenidas por consumos con sus Tarjetas Orvalenta Aerolíneas Plus.</p>
        <p class="suave">
          Para conocer su saldo real y la caducidad de sus millas ingrese a
          <button type="button" class="sumate" (click)="media.openWebsite(aerolinea.href)">{{ aerolinea.host }}</button>.<br />
          La responsabilidad del Banco se limita exclusivamente al otorgamiento de millas por consumos.
        </p>
      }
    </app-screen>
  `,
})
export class CanjeMillasOrvalentaCtrl {
  private readonly resource = inject(MillasResource);
  readonly media = inject(MediaService);
  /**
   * Parsed once, so that the button can show the bare host and open the full href. The URL
   * constructor throws on a malformed setting, which would stop the creation of the screen.
   */
  readonly aerolinea = new URL(SETTINGS.airlineSite);
  /**
   * Listado works with lists, so the single balance is wrapped in an array of one and read back
   * with items.at(0).
   */
  readonly saldo = new Listado(async () => [await partOf(this.resource.getSaldo(), 'millas')]).pedirSiFalta();

  /**
   * Before an answer, or after a failure, the empty object makes each figure undefined.
   * SaldoComponent then decides with conocida which rows to show.
   */
  get filas(): [string, Cifra][] {
    const millas: Millas = this.saldo.items.at(0) ?? {};
    return [
      ['Millas acumuladas durante el mes en curso', millas.totalMensual],
      ['Bonus acumulados durante el mes en curso', millas.totalMensualBonus],
      ['Millas acumuladas en el último año', millas.totalAnual],
      ['Millas totales acumuladas desde fecha de adhesión', millas.totalDesdeAdhesion],
      ['Millas Bonus totales acumuladas desde fecha de adhesión', millas.totalDesdeAdhesionBonus],
    ];
  }
}
