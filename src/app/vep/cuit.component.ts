import { Component, Input, booleanAttribute } from '@angular/core';
import { NumeroEnPartes, NumeroEnPartesComponent } from '../shared/identificador/numero-en-partes.component';

export const nuevoCuit = () =>
  new NumeroEnPartes([
    'Ingrese los primeros dos dígitos del cuit',
    'Ingrese los siguientes ocho dígitos del cuit',
    'Ingrese el último dígito del cuit',
  ]);

/** A CUIT's three boxes under their caption. Whether its check digit is right is the form's to ask. */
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
