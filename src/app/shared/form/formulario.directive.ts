import { Directive, ElementRef, booleanAttribute, inject, input } from '@angular/core';
import { ModalComponent } from '../../core/modal/modal.component';
import { BackButton } from '../../core/navigation/back-button';
import type { CampoDirective } from './campo.directive';

const formularios = new WeakMap<Element, FormularioDirective>();

/** The form of a button. The button may be outside the form and name it with `form="id"`. */
export const formularioDe = ({ form }: HTMLButtonElement): FormularioDirective | undefined => formularios.get(form!);

/**
 * Every form. `BotonDirective` submits it only when all fields are valid, and leaving it with changed fields asks first. A
 * component that projects fields into its own form needs this as a host directive.
 */
@Directive({ selector: 'form', host: { '(keydown.enter)': 'teclear($event)' } })
export class FormularioDirective {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  /** All fields of the form, including those inside its components. */
  readonly campos: Set<CampoDirective>;

  /** The form shows input from an earlier visit: leaving it asks first, even if nothing has changed. */
  readonly empezado = input(false);
  /** Leaving the form loses nothing: it is only a search, or its input is kept. */
  readonly sinPerdida = input(false, { transform: booleanAttribute });
  /** A later step of an operation: leaving for another part of the application asks first, even if no field has changed. */
  readonly enCurso = input(false, { transform: booleanAttribute });
  /** Submitting acts at once, without a confirmation or signature: so Enter in a field does not submit. */
  readonly soloToque = input(false, { transform: booleanAttribute });

  constructor() {
    const { element } = this;
    const anfitrion = inject(FormularioDirective, { skipSelf: true, optional: true });
    // A component with this host directive shares its set of fields with the form in its template. Every other form has its own set,
    // even in a sheet inside another form.
    this.campos = anfitrion && !(anfitrion.element instanceof HTMLFormElement) ? anfitrion.campos : new Set();
    formularios.set(element, this);
    if (!(element instanceof HTMLFormElement)) return;
    const button = inject(BackButton);
    const hoja = inject(ModalComponent, { optional: true });
    // Closing a sheet asks only if its form acts at once, not for a search or a choice.
    if (hoja) hoja.losesInput = () => this.soloToque() && this.sePerderia;
    else {
      button.whileShown(button.typed, () => this.sePerderia);
      button.whileShown(button.unconfirmed, () => this.enCurso());
    }
  }

  /** The first field that can't be sent. */
  get faltante(): CampoDirective | undefined {
    return [...this.campos]
      .filter(({ invalido }) => invalido)
      .reduce<CampoDirective | undefined>((primero, campo) => (primero?.estaAntesQue(campo) ? primero : campo), undefined);
  }

  private get sePerderia(): boolean {
    return !this.sinPerdida() && (this.empezado() || [...this.campos].some(({ cambiado }) => cambiado));
  }

  teclear(event: Event): void {
    if (this.soloToque() && event.target instanceof HTMLInputElement) event.preventDefault();
  }
}
