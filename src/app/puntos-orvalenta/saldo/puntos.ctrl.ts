import { Component, inject } from '@angular/core';
import { takeReason } from '../../core/http/outcome';
import { NavigationService } from '../../core/navigation/navigation.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { whileShown } from '../../core/while-shown';
import { formatDay } from '../../shared/calendar/dates';
import { VacioComponent } from '../../shared/list/vacio.component';
import { unir } from '../../shared/textos';
import { Cifra, Puntos, PuntosOrvalentaResource } from '../programas.resource';
import { BajaComponent } from './baja.component';
import { SaldoComponent } from './saldo.component';

@Component({
  imports: [BajaComponent, SaldoComponent, ScreenComponent, VacioComponent],
  template: `
    <app-screen titulo="Puntos Orvalenta" volver="banca.programa.menu">
      <programa-baja barra programa="puntosorvalenta" />
      @if (error) {
        <app-vacio fallo [texto]="error" />
      } @else if (puntos) {
        <programa-saldo [total]="puntosAcumulados" [fallo]="sinSaldo" [filas]="filas" />
        @if (puntosAcumulados !== undefined || sinSaldo) {
          <button type="button" class="boton" (click)="canjear()">{{ +(puntosAcumulados ?? 0) === 0 ? 'Ver Cátalogo' : 'Canjear' }}</button>
        }
      }
    </app-screen>
  `,
})
export class DetallePuntosOrvalentaCtrl {
  private readonly navigation = inject(NavigationService);
  puntos?: Puntos;
  puntosAcumulados: Cifra;
  error?: string;
  sinSaldo?: string;

  constructor() {
    const resource = inject(PuntosOrvalentaResource);
    const shown = whileShown();
    shown(resource.getPuntos()).then(
      (answer) => (this.puntos = answer?.puntos) ?? (this.error = takeReason(answer)),
      (fallo) => (this.error = takeReason(fallo)),
    );
    shown(resource.getSaldo()).then(
      (answer) => (this.puntosAcumulados = answer?.saldo?.balance) ?? (this.sinSaldo = takeReason(answer)),
      (fallo) => (this.sinSaldo = takeReason(fallo)),
    );
  }

  get filas(): [string, Cifra][] {
    const { puntos } = this;
    return [
      ['Acumulado Mes Anterior', puntos?.acumMesAnt],
      ['Puntos ganados en el mes', puntos?.puntosMesCur],
      ['Puntos canjeados del mes', puntos?.puntosCanjeadosMes],
      ['Saldo de su Cuenta Puntos', this.puntosAcumulados],
      [unir(['Puntos a Vencer', formatDay(puntos?.fechaVencimiento)], ' al '), puntos && (puntos.puntosAVencer ?? 0)],
    ];
  }

  canjear(): void {
    this.navigation.go('banca.puntosorvalenta.filtros', { puntos: this.puntosAcumulados });
  }
}
