/*
 * Shows the points balance and its breakdown, and leads to the filters of the reward catalogue.
 * Two independent requests feed it: saldo gives the total, and puntos gives the monthly figures
 * and the points about to expire. The outer list follows puntos, while the total and the button
 * follow saldo. The balance also goes along as a parameter when the customer continues.
 */
import { Component, inject } from '@angular/core';
import { partOf, refusal } from '../../core/http/outcome';
import { NavigationService } from '../../core/navigation/navigation.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { formatDay } from '../../shared/calendar/dates';
import { Listado } from '../../shared/list/listado';
import { ListadoComponent } from '../../shared/list/listado.component';
import { unir } from '../../shared/textos';
import { Cifra, PuntosOrvalentaResource } from '../programas.resource';
import { BajaComponent } from './baja.component';
import { SaldoComponent } from './saldo.component';

@Component({
  imports: [BajaComponent, ListadoComponent, SaldoComponent, ScreenComponent],
  template: `
    <app-screen titulo="Puntos Orvalenta" volver="banca.programa.menu">
      <programa-baja barra programa="puntosorvalenta" />
      <app-listado [de]="puntos">
        <programa-saldo [total]="puntosAcumulados" [de]="saldo" [filas]="filas" />
        @if (saldo.estado !== 'cargando') {
          <button type="button" class="boton" (click)="canjear()">{{ +(puntosAcumulados ?? 0) === 0 ? 'Ver Cátalogo' : 'Canjear' }}</button>
        }
      </app-listado>
    </app-screen>
  `,
})
export class DetallePuntosOrvalentaCtrl {
  private readonly navigation = inject(NavigationService);
  private readonly resource = inject(PuntosOrvalentaResource);
  readonly puntos = new Listado(async () => [await partOf(this.resource.getPuntos(), 'puntos')]).pedirSiFalta();
  readonly saldo = new Listado(async () => {
    const respuesta = await this.resource.getSaldo();
    // The loose comparison catches both null and undefined but lets a balance of 0 through. The
    // throw turns an answer without a balance into a failed request, so SaldoComponent can show
    // the reason.
    if (respuesta?.saldo?.balance == null) throw refusal(respuesta);
    return [respuesta.saldo];
  }).pedirSiFalta();

  /**
   * Undefined until saldo has an item. The button counts that as 0, so its label is then the same
   * as for an empty account.
   */
  get puntosAcumulados(): Cifra {
    return this.saldo.items.at(0)?.balance;
  }

  get filas(): [string, Cifra][] {
    const puntos = this.puntos.items.at(0);
    // The fourth row comes from saldo and the others from puntos, so one request can fill its rows
    // without the other. In the last row, puntos && keeps the figure undefined before the answer,
    // while ?? 0 shows 0 when the answer has no such count.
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
