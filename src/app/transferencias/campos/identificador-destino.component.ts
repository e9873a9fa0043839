/*
 * Joins the known type and the saved number into one line, and opens the entry field only while a
 * part is missing. `faltaTipo` and `faltaNumero` decide which parts are asked for. What is typed
 * goes to `tipoIdentificador` and `numIdentificador` of the record, not into the saved account in
 * `cuentaDestino`.
 */
import { Component, Input } from '@angular/core';
import { IdentificadorComponent } from '../../shared/identificador/identificador.component';
import { ConIdentificador, faltaNumero, faltaTipo, nombreDelTipo } from '../cuentas/identificador';

/** Shows what is saved of a beneficiary's tax number, and asks for the rest. Edits the given record. */
@Component({
  selector: 'app-identificador-destino',
  imports: [IdentificadorComponent],
  template: `
    @if (guardado) {
      <p class="suave">{{ guardado }}</p>
    }
    @if (faltaTipo(datos) || faltaNumero(datos)) {
      <app-identificador
        required
        aria-label="Identificador del beneficiario"
        placeholder="Num.Identificador"
        [pideTipo]="faltaTipo(datos)"
        [pideNumero]="faltaNumero(datos)"
        [(tipo)]="datos.tipoIdentificador"
        [(numero)]="datos.numIdentificador"
      >
        <span class="suave">Ingrese tipo y/o número de identificador</span>
      </app-identificador>
    }
  `,
  styles: ':host { display: contents }',
})
export class IdentificadorDestinoComponent {
  /**
   * Templates reach only members of the class, so the imported functions are repeated as fields.
   */
  readonly faltaTipo = faltaTipo;
  readonly faltaNumero = faltaNumero;

  @Input({ required: true }) datos!: ConIdentificador;

  /**
   * A missing type gives `false` and a missing number a falsy value; both are filtered out. With
   * neither, the text is empty and the paragraph isn't rendered.
   */
  get guardado(): string {
    return [!faltaTipo(this.datos) && nombreDelTipo(this.datos), this.datos.cuentaDestino?.cuit].filter(Boolean).join(' ');
  }
}
