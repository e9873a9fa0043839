/*
 * Lets the customer give an operation a new payment date, or delete it, after its activation was
 * refused for an expired date. The new date is sent to the bank first, and `activar` runs only
 * once that has succeeded. A deletion reports its message through `eliminada` instead. Refusals of
 * both requests end in one shared handler.
 */
import { Component, EventEmitter, Input, OnInit, Output, inject } from '@angular/core';
import { CONST_CORE } from '../core/config/const-core';
import { codeOf } from '../core/http/outcome';
import { NavigationService } from '../core/navigation/navigation.service';
import { oneAtATime } from '../core/one-at-a-time';
import { PopupService } from '../core/popup/popup.service';
import { whileShown } from '../core/while-shown';
import { addDays, paymentDay, today } from '../shared/calendar/dates';
import { FeriadosService } from '../shared/calendar/feriados.service';
import { DateFieldComponent } from '../shared/calendar/date-field.component';
import { FormsModule } from '../shared/form/forms.module';
import { ResultComponent } from '../shared/result/result.component';
import type { OperacionAFirmar, AjustesFirma } from './ajustes';
import { OperacionesResource } from './operaciones.resource';

/** Asks for another payment date: the bank doesn't activate an operation whose date has passed. */
@Component({
  selector: 'solicita-fecha',
  imports: [DateFieldComponent, FormsModule, ResultComponent],
  templateUrl: './views/solicita-fecha.html',
  host: { class: 'formulario' },
})
export class SolicitaFechaComponent implements OnInit {
  private readonly resource = inject(OperacionesResource);
  private readonly feriados = inject(FeriadosService);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();
  private readonly navigation = inject(NavigationService);

  @Input({ required: true }) operacion!: OperacionAFirmar;
  /** The reason why the operation was not activated. */
  @Input({ required: true }) mensaje!: string;
  @Input({ required: true }) ajustes!: AjustesFirma;
  /** Activates the operation with its new date. */
  @Input({ required: true }) activar!: (diaPago: string) => Promise<void>;
  /** Emits the bank's message. */
  @Output() readonly eliminada = new EventEmitter<string>();

  /** `null` means today. */
  diaPago: string | null = null;
  readonly fechaDesde = today();
  /**
   * Counting both ends, the range spans 90 days: from 1 March it runs to 29 May.
   */
  readonly fechaHasta = addDays(this.fechaDesde, 89);
  /**
   * Stays empty until the answer in `ngOnInit` arrives, so the form doesn't wait for it.
   */
  diasDeshabilitados: string[] = [];

  async ngOnInit(): Promise<void> {
    this.diasDeshabilitados = await this.feriados.getDiasDeshabilitados(this.fechaDesde, this.fechaHasta);
  }

  readonly verificarFechaYactivar = oneAtATime(() => {
    const { idOperacion: id, tipoOperacion: tipo } = this.operacion;
    // Asks for today again instead of using `fechaDesde`, which would be yesterday in a form left
    // open past midnight.
    const dia = this.diaPago ?? today();
    const cambio = this.resource.modificarFechaPago({ id, tipo, diaPago: paymentDay(dia) });
    // With both handlers in one `then`, `rechazada` gets a refused change of date but not a
    // failure of `activar`. The activation receives `dia` as chosen, not the `paymentDay` value
    // sent to the bank.
    return this.whileShown(cambio).then(() => this.activar(dia), this.rechazada);
  });

  readonly eliminarOperacion = oneAtATime(() => {
    const baja = this.resource.eliminarOperacion({ idOperacion: this.operacion.idOperacion });
    // `||` puts the fixed text in place of an empty message too, not just a missing one.
    return this.whileShown(baja).then(
      (respuesta) => this.eliminada.emit(respuesta?.mensaje || 'La operación fue eliminada.'),
      this.rechazada,
    );
  });

  /** Opens the prepared operations. For a customer who came from their list (`eliminable`), the list keeps its filter. */
  cancelar(): void {
    const { eliminable, cancelar } = this.ajustes;
    if (eliminable && cancelar) this.navigation.go(cancelar.state, cancelar.params);
    else this.navigation.go('banca.operacionespreparadas.listado', { verificarFiltro: 'false' });
  }

  /**
   * An arrow function, because it is handed to `then` without its object and still needs `this`.
   */
  private readonly rechazada = (fallo: unknown) => {
    // The new date can expire as well. This replaces the reason that the parent passed in.
    if (codeOf(fallo) === CONST_CORE.codigosError.fechaExpirada) this.mensaje = 'Fecha de pago expirada';
    void this.popups.failure(fallo);
  };
}
