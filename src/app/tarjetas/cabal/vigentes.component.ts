import { Component, Input, inject } from '@angular/core';
import { NavigationService } from '../../core/navigation/navigation.service';
import type { StateName } from '../../core/navigation/states';
import { IconComponent } from '../../core/screen/icon.component';
import type { Listado } from '../../shared/list/listado';
import { ListadoComponent } from '../../shared/list/listado.component';

/** The button that creates a new item, above the list of the account's items. The screen draws the rows as content of this tag. */
@Component({
  selector: 'cabal-vigentes',
  imports: [IconComponent, ListadoComponent],
  host: { class: 'formulario' },
  template: `
    <button type="button" class="boton" [attr.aria-label]="etiquetaNuevo" (click)="navigation.go(state)">
      <app-icon name="add" />{{ nuevo }}
    </button>
    <app-listado [de]="de" [vacio]="vacio" [etiquetaVacio]="etiquetaVacio"><ng-content /></app-listado>
  `,
})
export class VigentesComponent {
  readonly navigation = inject(NavigationService);

  @Input({ required: true }) de!: Listado<unknown>;
  @Input({ required: true }) nuevo!: string;
  @Input() etiquetaNuevo?: string;
  @Input({ required: true }) state!: StateName;
  @Input({ required: true }) vacio!: string;
  @Input() etiquetaVacio?: string;
}
