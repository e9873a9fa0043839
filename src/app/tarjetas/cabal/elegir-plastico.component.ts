/*
 * Draws one button per card of a `Listado` and reports the customer's choice in one of two ways.
 * Without `seleccion`, a tap emits the card through `elegir`. With it, a tap ticks or unticks the
 * card inside the parent's `Seleccion`, and nothing is emitted.
 */
import { Component, EventEmitter, Input, Output } from '@angular/core';
import { IconComponent } from '../../core/screen/icon.component';
import type { Listado } from '../../shared/list/listado';
import { ListadoComponent } from '../../shared/list/listado.component';
import type { Seleccion } from '../../shared/list/seleccion';
import { TildeDirective } from '../../shared/list/tilde.directive';
import type { PlasticoCabal } from './cabal.model';
import { PlasticoComponent } from './plastico.component';

/** Lists the account's cards. The customer taps one or, if `seleccion` is set, ticks several. */
@Component({
  selector: 'elegir-plastico',
  imports: [IconComponent, ListadoComponent, PlasticoComponent, TildeDirective],
  host: { class: 'formulario' },
  template: `
    @let vacio = 'Usted no tiene tarjetas para esta cuenta.';
    <app-listado etiquetaVacio="No se puede continuar, usted no tiene tarjetas para esta cuenta" [de]="de" [vacio]="vacio">
      @for (tarjeta of de.items; track tarjeta) {
        @if (seleccion) {
          <button [appTilde]="seleccion.tiene(tarjeta)" (click)="seleccion.alternar(tarjeta)">
            <cabal-plastico [de]="tarjeta" [titular]="titular" />
          </button>
        } @else {
          <button type="button" (click)="elegir.emit(tarjeta)">
            <cabal-plastico [de]="tarjeta" [titular]="titular"
              ><app-icon name="chevron-right" role="img" aria-label="Seleccionar tarjeta"
            /></cabal-plastico>
          </button>
        }
      }
    </app-listado>
  `,
  styles: 'button { padding: 0; border-radius: var(--radio); background: none; font: inherit; cursor: pointer }',
})
export class ElegirPlasticoComponent {
  /**
   * Rows are tracked by object identity, so a reload that brings new card objects builds the
   * buttons anew.
   */
  @Input({ required: true }) de!: Listado<PlasticoCabal>;
  /**
   * The parent owns this object and reads the ticked cards from it. Leaving it out switches the
   * list to single choice.
   */
  @Input() seleccion?: Seleccion<PlasticoCabal>;
  /** What screen readers say before the holder's name. */
  @Input() titular = 'Nombre:';
  /**
   * Emits the same object that `de.items` holds, so the parent can compare it by identity.
   */
  @Output() readonly elegir = new EventEmitter<PlasticoCabal>();
}
