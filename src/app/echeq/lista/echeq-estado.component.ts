/*
 * Wraps the general selector for choosing a cheque state, using the state's description both as
 * the value and as the visible text. The component keeps no choice of its own: a new one goes out
 * through `estadoChange`, and the field shows it once the parent passes it back as `estado`. In
 * the open list, a row also shows the state's explanation, rendered as HTML; the closed field
 * shows the description alone.
 */
import { Component, EventEmitter, Input, Output, booleanAttribute } from '@angular/core';
import { HtmlDirective } from '../../core/screen/html.directive';
import { FormsModule } from '../../shared/form/forms.module';
import { InformacionComponent } from '../../shared/informacion/informacion.component';
import type { Listado } from '../../shared/list/listado';
import { SelectorComponent } from '../../shared/selector/selector.component';
import type { EstadoEcheq } from '../echeq.resource';

/** A field that opens the list of states, each with its possible actions. */
@Component({
  selector: 'echeq-estado',
  imports: [FormsModule, HtmlDirective, InformacionComponent, SelectorComponent],
  template: `
    <span aria-hidden="true">{{ titulo }}</span>
    <app-selector
      titulo="Elegí el Estado del Echeq"
      [etiqueta]="titulo"
      [placeholder]="placeholder"
      vacio="No se encontraron estados."
      [required]="required"
      [de]="estados"
      [opciones]="opciones"
      [ngModel]="estado ?? null"
      (ngModelChange)="estadoChange.emit($event)"
    >
      @if (recibidos) {
        <app-informacion>Debajo de cada estado verás las acciones que podrás realizar sobre el Echeq.</app-informacion>
      }
      <ng-template #fila let-codigo let-enLista="enLista">
        @if (enLista) {
          <strong>{{ codigo }}</strong>
          <span class="suave" [appHtml]="descripcionDe(codigo)"></span>
        } @else {
          <span>{{ codigo }}</span>
        }
      </ng-template>
    </app-selector>
  `,
  host: { campo: '' },
})
export class EcheqEstadoComponent {
  @Input({ required: true }) titulo!: string;
  @Input({ required: true }) placeholder!: string;
  /**
   * Loaded by the parent. The selector receives it next to the options made from its items.
   */
  @Input({ required: true }) estados!: Listado<EstadoEcheq>;
  /** True for the holder, false for the issuer. */
  @Input({ required: true }) recibidos!: boolean;
  /**
   * The transform lets the bare attribute `required` count as true.
   */
  @Input({ transform: booleanAttribute }) required = false;
  /**
   * When undefined, the template hands null to the selector, meaning no choice.
   */
  @Input() estado?: string;
  @Output() readonly estadoChange = new EventEmitter<string>();

  /**
   * Computed on every read, so the options follow the list as soon as it has loaded.
   */
  get opciones() {
    return this.estados.items.map(({ descripcion }) => ({ value: descripcion, title: descripcion }));
  }

  /**
   * Looks the state up by its description, because that is the option's value. For 'ACTIVO', the
   * holder gets `descripcionRecibido` and the issuer `descripcionEmitido`; an unknown state gives
   * undefined.
   */
  descripcionDe(codigo: string): string | undefined {
    return this.estados.items.find(({ descripcion }) => descripcion === codigo)?.[
      this.recibidos ? 'descripcionRecibido' : 'descripcionEmitido'
    ];
  }
}
