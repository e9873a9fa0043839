import { Component, inject, input } from '@angular/core';
import { NavigationService } from '../../core/navigation/navigation.service';
import type { StateName } from '../../core/navigation/states';
import { BotonDirective } from './boton.directive';

/** The buttons at the end of a form: "Cancelar", and the main button with the tag's content as its text. */
@Component({
  selector: 'app-botones',
  imports: [BotonDirective],
  template: `
    <button type="button" class="boton secundario" (click)="salir()">Cancelar</button>
    <button type="submit" class="boton" [impide]="impide()"><ng-content /></button>
  `,
  host: { class: 'botones' },
})
export class BotonesComponent {
  private readonly navigation = inject(NavigationService);

  /** The state that "Cancelar" leads to, or what it does. */
  readonly cancelar = input.required<StateName | (() => void)>();
  /** Why the main button can't act yet, if no field shows the reason. */
  readonly impide = input<string | false | null>();

  salir(): void {
    const cancelar = this.cancelar();
    if (typeof cancelar === 'function') cancelar();
    else this.navigation.go(cancelar);
  }
}
