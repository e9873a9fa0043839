/*
 * Lists the customer's current appointments and lets them be cancelled. The list comes from
 * `TurnosFilialesService`, the cancellation goes straight to the resource, and its failures are
 * shown through `informar`.
 */
import { Component, inject } from '@angular/core';
import { oneAtATime } from '../core/one-at-a-time';
import { PopupService } from '../core/popup/popup.service';
import { ScreenComponent } from '../core/screen/screen.component';
import { whileShown } from '../core/while-shown';
import { DatoComponent } from '../shared/dato/dato.component';
import { DiaPipe } from '../shared/formats/fechas';
import { Listado } from '../shared/list/listado';
import { ListadoComponent } from '../shared/list/listado.component';
import { unir } from '../shared/textos';
import { ImportanteComponent } from './importante.component';
import { Turno, TurnosFilialesResource } from './turnos.resource';
import { TurnosFilialesService } from './turnos.service';

@Component({
  imports: [DatoComponent, DiaPipe, ImportanteComponent, ListadoComponent, ScreenComponent],
  templateUrl: './views/vigentes.html',
})
export class TurnosVigentesCtrl {
  private readonly service = inject(TurnosFilialesService);
  private readonly resource = inject(TurnosFilialesResource);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();
  readonly unir = unir;
  /**
   * Has to stay below `service`: fields are initialised in order, and the loader reads it.
   */
  readonly turnos = new Listado(() => this.service.getAllTurnos()).pedirSiFalta();

  /**
   * Drops the first five characters, so 'ABCDE012' gives '012'. A missing code becomes empty text
   * instead of 'undefined'.
   */
  filial({ ouFilial, nombreFilial }: Turno): string {
    return unir([String(ouFilial ?? '').slice(5), nombreFilial], '-');
  }

  readonly delete = oneAtATime(async ({ id }: Turno) => {
    const pregunta = 'Ud. está cancelando un turno previamente solicitado. ¿Está seguro?';
    if (!(await this.whileShown(this.popups.confirm(pregunta, 'Confirma')))) return;
    try {
      await this.whileShown(this.resource.deleteTurnosFiliales({ id }));
      // The new list is requested only after the cancellation has succeeded, so it can't be read
      // too early. If that request fails, the cancelled appointment still leaves the list.
      await this.turnos.quitar((turno) => turno.id === id, this.service.getAllTurnos());
    } catch (fallo) {
      this.service.informar(fallo);
    }
  });
}
