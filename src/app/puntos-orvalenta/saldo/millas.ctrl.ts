import { Component, inject } from '@angular/core';
import { SETTINGS } from '../../../settings';
import { takeReason } from '../../core/http/outcome';
import { MediaService } from '../../core/media/media.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { whileShown } from '../../core/while-shown';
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
      @if (datosMillas || error) {
        <programa-saldo
          titulo="Millas Acumuladas con Orvalenta"
          [total]="datosMillas?.totalDesdeAdhesion"
          [fallo]="error"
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
  readonly media = inject(MediaService);
  readonly aerolinea = new URL(SETTINGS.airlineSite);
  datosMillas?: Millas;
  error?: string;

  constructor() {
    whileShown()(inject(MillasResource).getSaldo()).then(
      (answer) => (answer?.millas ? (this.datosMillas = answer.millas) : (this.error = takeReason(answer))),
      (fallo) => (this.error = takeReason(fallo)),
    );
  }

  get filas(): [string, Cifra][] {
    const millas: Millas = this.datosMillas ?? {};
    return [
      ['Millas acumuladas durante el mes en curso', millas.totalMensual],
      ['Bonus acumulados durante el mes en curso', millas.totalMensualBonus],
      ['Millas acumuladas en el último año', millas.totalAnual],
      ['Millas totales acumuladas desde fecha de adhesión', millas.totalDesdeAdhesion],
      ['Millas Bonus totales acumuladas desde fecha de adhesión', millas.totalDesdeAdhesionBonus],
    ];
  }
}
