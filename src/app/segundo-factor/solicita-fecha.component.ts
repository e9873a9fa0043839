import { Component, EventEmitter, Input, OnInit, Output, inject } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { addDays, today } from '../core/calendar/dates';
import { FeriadosService } from '../core/calendar/feriados.service';
import { errorBody } from '../core/http/error-body';
import { IfStateDirective } from '../core/navigation/if-state.directive';
import { NavigationService } from '../core/navigation/navigation.service';
import { oneAtATime } from '../core/one-at-a-time';
import { DateFieldComponent } from '../shared/date/date-field.component';
import { ResultComponent } from '../shared/result/result.component';
import type { DataTransferencia, Resultado } from './host';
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
  /** Why it was refused; a further refusal takes its place. */
  @Input({ required: true }) resultado!: Resultado;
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

  readonly verificarFechaYactivar = oneAtATime(() => {
    const { idOperacion: id, tipoOperacion: tipo } = this.operacion;
    const diaPago = new Date(this.diaPago ?? Date.now()).toISOString();
    return this.resource.modificarFechaPago({ id, tipo, diaPago }).then(() => this.cambiada.emit(), this.rechazada);
  });

  readonly eliminarOperacion = oneAtATime(() => {
    const { idOperacion } = this.operacion;
    return this.resource
      .eliminarOperacion({ idOperacion })
      .then((respuesta) => this.eliminada.emit(respuesta?.mensaje ?? ''), this.rechazada);
  });

  private readonly rechazada = (failure: unknown) => {
    this.resultado.mensaje = errorBody(failure).mensaje || 'Fecha de pago expirada';
  };
}
