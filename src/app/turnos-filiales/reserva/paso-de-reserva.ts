/*
 * Gives the booking steps their shared data, navigation and error handling. The Reserva arrives as
 * a route parameter and ir passes the same object on, so what one step writes the next one reads.
 * An empty diaPago is the signal to load the bookable range; if that fails, the customer returns
 * to the branch list.
 */
import { inject } from '@angular/core';
import { CONST_CORE } from '../../core/config/const-core';
import { listen } from '../../core/events/event.service';
import { alreadyReported } from '../../core/http/error-body';
import { reasonOf } from '../../core/http/outcome';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { PopupService } from '../../core/popup/popup.service';
import { whileShown } from '../../core/while-shown';
import { OperacionesResource } from '../../segundo-factor';
import { compactDay, dayOf } from '../../shared/calendar/dates';
import { itemsDe } from '../../shared/list/listas';
import { TurnosFilialesResource } from '../turnos.resource';
import { TurnosFilialesService } from '../turnos.service';

/** The base of the booking screens. If no day is chosen yet, it loads the days that can be booked. */
export abstract class PasoDeReserva {
  private readonly operaciones = inject(OperacionesResource);
  private readonly resource = inject(TurnosFilialesResource);
  private readonly navigation = inject(NavigationService);
  protected readonly service = inject(TurnosFilialesService);
  protected readonly popups = inject(PopupService);
  protected readonly whileShown = whileShown();
  readonly data = screenParams<'banca.turnosFiliales.sucursales.detalle-sucursal-SolicitarTurno'>().data;

  constructor() {
    listen('session:errorDeNegocio', (rechazo) => this.service.informar(rechazo));
    // cargarDias runs up to its first await before the fields of a subclass are initialised, so
    // that part may use only fields of this class.
    if (!this.data.diaPago) void this.cargarDias();
  }

  readonly cancelar = () => this.navigation.go('banca.turnosFiliales.sucursales.listado');

  readonly editar = () => {
    // The day is cleared before navigating, so that a step constructed afterwards finds diaPago
    // empty and loads the range again.
    this.data.elegirDia('');
    this.ir('');
  };

  ir(paso: '' | 'Calendario' | 'Finalizado' | 'Detalle'): void {
    this.navigation.go(`banca.turnosFiliales.sucursales.detalle-sucursal-SolicitarTurno${paso}`, { data: this.data });
  }

  private async cargarDias(): Promise<void> {
    let fechaDesde = '';
    try {
      fechaDesde = dayOf((await this.whileShown(this.operaciones.getFechaPago({ componente: '5' }))).fechaPago);
      if (!fechaDesde) throw new Error('The answer has no day');
      const fechas = await this.whileShown(this.resource.getFeriadosYFechaHasta({ fechaDesde: compactDay(fechaDesde), cantDias: '14' }));
      const dias = itemsDe(fechas).map(({ fecha }) => dayOf(fecha));
      // The last day of the answer ends the range and the others are disabled: for the 1st, 5th
      // and 14th, the range ends on the 14th, with the 1st and 5th disabled. pop shortens the same
      // array that is stored as disabled days. An empty answer gives a range of one day.
      this.data.dias = { fechaDesde, fechaHasta: dias.pop() || fechaDesde, diasDeshabilitados: dias };
      this.data.elegirDia(fechaDesde);
    } catch (fallo) {
      // fechaDesde tells which request failed. If it is still empty, the first one failed or had
      // no day, and the generic message appears unless the error was already reported.
      if (fechaDesde) void this.popups.failure(fallo, undefined, reasonOf(fallo) ? 'ERROR' : 'Aviso');
      else if (!alreadyReported(fallo)) void this.popups.inform(CONST_CORE.mensajeError.generico);
      this.cancelar();
    }
  }
}
