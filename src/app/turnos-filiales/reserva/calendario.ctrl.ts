/*
 * Offers the times of the chosen day for the booking. setHorarioDisponible asks for the slots,
 * turns them into selector options and lets the shared booking data check its earlier choice
 * against them.
 */
import { Component } from '@angular/core';
import { ScreenComponent } from '../../core/screen/screen.component';
import { DateFieldComponent } from '../../shared/calendar/date-field.component';
import { DatoComponent } from '../../shared/dato/dato.component';
import { FormsModule } from '../../shared/form/forms.module';
import { Opcion, SelectorComponent } from '../../shared/selector/selector.component';
import type { Franja } from '../turnos.resource';
import { PasoDeReserva } from './paso-de-reserva';
import { completa, horario } from './reserva';

@Component({
  imports: [DateFieldComponent, DatoComponent, FormsModule, ScreenComponent, SelectorComponent],
  templateUrl: '../views/calendario.html',
  styleUrl: '../views/calendario.css',
})
export class CalendarioCtrl extends PasoDeReserva {
  readonly horario = horario;
  readonly niveles: Record<string, string> = { ALTA: 'Alta', MEDIA: 'Media', BAJA: 'Baja', COMPLETO: 'No Disponible' };
  readonly leyenda = Object.keys(this.niveles);
  franjas: Opcion<Franja>[] = [];

  /**
   * Resolves to true whenever the request succeeds, even with an empty list, which brings a
   * message and clears the choice. On failure it resolves to false and leaves the previous options
   * in place.
   */
  readonly setHorarioDisponible = async (): Promise<boolean> => {
    try {
      const franjas = await this.whileShown(this.service.getHorariosFiliales(this.data));
      if (!franjas.length) void this.popups.inform('Ya no es posible solicitar el turno. Verifique el día y hora del mismo.', 'Informe');
      // A slot from 10:30 to 11:00 gets the title "10:30 a 11:00"; with the level COMPLETO it is
      // listed but disabled.
      this.franjas = franjas.map((value) => ({ value, title: horario(value), disabled: completa(value) }));
      this.data.revisarFranja(franjas);
      return true;
    } catch (fallo) {
      this.service.informar(fallo);
      return false;
    }
  };
}
