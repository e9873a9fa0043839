import { Component, EventEmitter, Input, Output } from '@angular/core';
import { FormsModule } from '../../shared/form/forms.module';
import { SelectorComponent } from '../../shared/selector/selector.component';
import { EstadoFiltro, nombreDe } from './criterio';

@Component({
  selector: 'debin-estado',
  imports: [FormsModule, SelectorComponent],
  template: `
    <app-selector
      etiqueta="Estado"
      placeholder="Seleccione un estado para filtrar"
      [titulo]="titulo"
      [opciones]="estados"
      [ngModel]="estado"
      (ngModelChange)="estadoChange.emit($event)"
    >
      <ng-template #fila let-value let-enLista="enLista"
        ><span>{{ texto(value, enLista) }}</span></ng-template
      >
    </app-selector>
  `,
})
export class DebinEstadoComponent {
  @Input({ required: true }) titulo!: string;
  @Input({ required: true }) estados!: EstadoFiltro[];
  @Input({ required: true }) estado!: string;
  @Output() readonly estadoChange = new EventEmitter<string>();

  texto(value: string, enLista: boolean): string {
    return enLista ? this.estados.find((estado) => estado.value === value)!.title : nombreDe(this.estados, value);
  }
}
