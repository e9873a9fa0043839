import { Component, Input } from '@angular/core';
import { ultimosCuatro } from '../../shared/formats/cuentas';
import { LeidoComponent } from '../../shared/leido/leido.component';
import type { PlasticoCabal } from './cabal.model';

export const panHablado = (pan?: string) => `últimos cuatro números de la tarjeta: ${ultimosCuatro(pan)}`;

/** A card of the account. The content of this tag is shown beside the card's data. */
@Component({
  selector: 'cabal-plastico',
  imports: [LeidoComponent],
  template: `
    <span class="plastico" [class]="de.producto === 'TD' ? 'debito' : 'cabal'">
      <span class="lineas">
        <b class="destacado" [leido]="panHablado(de.pan)">{{ de.pan }}</b>
        <span>{{ de.descripcionComponente }}</span>
        <b leido="{{ titular }} {{ de.nombre }}">{{ de.nombre }}</b>
      </span>
      <ng-content />
    </span>
  `,
  styles: ':host { display: block; flex: 1 }',
})
export class PlasticoComponent {
  @Input({ required: true }) de!: PlasticoCabal;
  /** What screen readers say before the holder's name. */
  @Input() titular = 'Nombre:';
  readonly panHablado = panHablado;
}
