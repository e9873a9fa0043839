import { Component, Input, booleanAttribute } from '@angular/core';
import { NumeroEnPartes, NumeroEnPartesComponent } from '../shared/identificador/numero-en-partes.component';

export const nuevoCuit = () =>
  new NumeroEnPartes([
    'Ingrese los primeros dos dígitos del cuit',
    'Ingrese los siguientes ocho dígitos del cuit',
    'Ingrese el último dígito del cuit',
  ]);

/** The three boxes of a CUIT, with their caption. The form must validate the check digit itself. */
@Component({
  selector: 'app-cuit',
  imports: [NumeroEnPartesComponent],
  template: '<span aria-hidden="true">{{ titulo }}</span><app-numero-en-partes [required]="required" [de]="de" />',
  host: { campo: '', role: 'group', '[attr.aria-label]': 'titulo' },
})
export class CuitComponent {
  @Input({ required: true }) titulo!: string;
  @Input({ required: true }) de!: NumeroEnPartes;
  @Input({ transform: booleanAttribute }) required = false;
}
