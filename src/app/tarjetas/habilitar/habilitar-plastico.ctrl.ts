/*
 * Loads the cards that wait to be enabled and takes an expiry date for the one that the customer
 * picks. Loading starts in the constructor, with the request for the type in the params. A date
 * that passes the check, or a card without one, leads to the confirmation screen; an empty list, a
 * wrong date or a failure leads to the error screen.
 */
import { Component, inject } from '@angular/core';
import { reasonOf } from '../../core/http/outcome';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { ScreenComponent } from '../../core/screen/screen.component';
import { whileShown } from '../../core/while-shown';
import { NumberValidationDirective } from '../../shared/directives/number-validation.directive';
import { FormsModule } from '../../shared/form/forms.module';
import { TarjetasResource } from '../tarjetas.resource';
import { titular } from '../titular';
import { DueDate, HABILITACIONES, Pendiente, comoYYMM } from './habilitaciones';
import type { ErrorHabilitar } from './habilitar-error.ctrl';

/** The new credit or debit cards, each with fields for the expiry date that is printed on it. */
@Component({
  imports: [FormsModule, NumberValidationDirective, ScreenComponent],
  templateUrl: './views/habilitar-plastico.html',
  styles: '.casillas { align-items: center; justify-content: start } .casillas .campo-caja { flex-basis: 72px }',
})
export class HabilitarPlasticoCtrl {
  private readonly resource = inject(TarjetasResource);
  private readonly navigation = inject(NavigationService);
  private readonly whileShown = whileShown();
  readonly tipo = screenParams<'banca.habilitar-plastico-debito'>().tipo;
  /**
   * Needs `tipo` above it, and the constructor needs both.
   */
  private readonly habilitacion = HABILITACIONES[this.tipo];

  readonly titular = titular().toUpperCase();
  pendientes: { card: Pendiente; dueDate: DueDate }[] = [];

  constructor() {
    // The failure handler is the second argument of `then`, so it receives a failed load and not
    // an error thrown by the first handler.
    this.whileShown(this.habilitacion.pendientes(this.resource)).then(
      (cards) => {
        // Each card gets its own date object, so typing in one row leaves the others alone.
        this.pendientes = cards.map((card) => ({ card, dueDate: { month: '', year: '' } }));
        if (!cards.length) this.fallar({ emptyCards: true });
      },
      (fallo) => this.fallar({ mensaje: reasonOf(fallo) }),
    );
  }

  /**
   * Returns false if the part is valid and otherwise the message. The month "3" passes for a
   * credit card and fails for a debit card.
   */
  falta(parte: keyof DueDate, dueDate: DueDate): string | false {
    return !this.habilitacion[parte].test(dueDate[parte]) && 'Ingrese el mes y el año que figuran en la tarjeta, con dos dígitos cada uno.';
  }

  avanzar(mes: HTMLInputElement, anio: HTMLInputElement): void {
    // Waits for two digits, since a lone "1" may still become "12".
    if (/^\d\d$/.test(mes.value)) anio.focus();
  }

  readonly validateDueDate = oneAtATime(async (card: Pendiente, dueDate: DueDate) => {
    try {
      // A debit card has no `validar`, so it goes straight to the confirmation. A false answer
      // means a wrong date; a failed request lands in the `catch` with its own reason.
      if (card.validar && !(await this.whileShown(card.validar(comoYYMM(dueDate))))) this.fallar({ fecha: true });
      else this.navigation.go(this.habilitacion.detalle, { card, dueDate });
    } catch (fallo) {
      this.fallar({ mensaje: reasonOf(fallo) });
    }
  });

  private fallar(error: ErrorHabilitar): void {
    this.navigation.go('banca.habilitar-error', { error });
  }
}
