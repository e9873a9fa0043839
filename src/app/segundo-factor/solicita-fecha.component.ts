import { Component, EventEmitter, Input, OnInit, Output, inject } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { addDays, today } from '../core/calendar/dates';
import { FeriadosService } from '../core/calendar/feriados.service';
import { IfStateDirective } from '../core/navigation/if-state.directive';
import { NavigationService } from '../core/navigation/navigation.service';
import { oneAtATime } from '../core/one-at-a-time';
import { DateFieldComponent } from '../shared/date/date-field.component';
import { ResultComponent } from '../shared/result/result.component';
import type { DataTransferencia } from './host';
import { OperacionesResource } from './operaciones.resource';

/** Asks for another payment date: that of the operation has passed, and the bank does not activate it. */
@Component({
  selector: 'solicita-fecha',
  imports: [DateFieldComponent, FormsModule, IfStateDirective, ResultComponent],
  templateUrl: './views/partials/solicitaFecha.html',
  host: { class: 'formulario' },
})
export class SolicitaFechaComponent implements OnInit {
  private readonly resource = inject(OperacionesResource);
  private readonly feriados = inject(FeriadosService);
  readonly navigation = inject(NavigationService);

  @Input({ required: true }) operacion!: DataTransferencia;
  @Input({ required: true }) mensaje!: string;
  @Input() eliminable = false;
  @Output() readonly cambiada = new EventEmitter<void>();
  /** With the bank's message. */
  @Output() readonly eliminada = new EventEmitter<string>();

  /** None chosen means now. */
  diaPago: string | null = null;
  readonly fechaDesde = today();
  readonly fechaHasta = addDays(this.fechaDesde, 89);
  diasDeshabilitados: string[] = [];

  async ngOnInit(): Promise<void> {
    this.diasDeshabilitados = await this.feriados.getDiasDeshabilitados(this.fechaDesde, this.fechaHasta);
  }

  // Why one of these is refused is told by the widget, which listens to the bank's refusals.

  readonly verificarFechaYactivar = oneAtATime(async () => {
    const { idOperacion: id, tipoOperacion: tipo } = this.operacion;
    const diaPago = new Date(this.diaPago ?? Date.now()).toISOString();
    const cambiada = await this.resource.modificarFechaPago({ id, tipo, diaPago }).then(
      () => true,
      () => false,
    );
    if (cambiada) this.cambiada.emit();
  });

  readonly eliminarOperacion = oneAtATime(async () => {
    const { idOperacion } = this.operacion;
    const respuesta = await this.resource.eliminarOperacion({ idOperacion }).catch(() => undefined);
    if (respuesta) this.eliminada.emit(respuesta.mensaje ?? '');
  });
}
