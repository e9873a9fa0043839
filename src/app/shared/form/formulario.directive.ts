import { Directive, ElementRef, booleanAttribute, inject, input } from '@angular/core';
import { ModalComponent } from '../../core/modal/modal.component';
import { BackButton } from '../../core/navigation/back-button';
import type { CampoDirective } from './campo.directive';

const formularios = new WeakMap<Element, FormularioDirective>();

/** Of a button, also of one that stands elsewhere and names its form. */
export const formularioDe = ({ form }: HTMLButtonElement): FormularioDirective | undefined => formularios.get(form!);

/**
 * Every form. It is sent once no field has a fault (`boton.directive.ts`), and what was entered is not left without a
 * question. A component that projects fields into a form of its own has this as a host directive.
 */
@Directive({ selector: 'form', host: { '(keydown.enter)': 'teclear($event)' } })
export class FormularioDirective {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  /** Also those within the components that it holds. */
  readonly campos: Set<CampoDirective>;

  /** It holds what was entered on an earlier visit. */
  readonly empezado = input(false);
  /** Leaving loses nothing: it only asks, or what was entered is kept. */
  readonly sinPerdida = input(false, { transform: booleanAttribute });
  /** A step of what was begun on a screen before: the menu, a link and the phone's button ask, whatever is entered here. */
  readonly enCurso = input(false, { transform: booleanAttribute });
  /** What it does is done at once, with no confirmation or signature after it: Enter in a field does not send it. */
  readonly soloToque = input(false, { transform: booleanAttribute });

  constructor() {
    const { element } = this;
    const anfitrion = inject(FormularioDirective, { skipSelf: true, optional: true });
    // A sheet that opens from a form may have one of its own.
    this.campos = anfitrion && !(anfitrion.element instanceof HTMLFormElement) ? anfitrion.campos : new Set();
    formularios.set(element, this);
    if (!(element instanceof HTMLFormElement)) return;
    const button = inject(BackButton);
    const hoja = inject(ModalComponent, { optional: true });
    // A sheet closes before its screen is left, and keeps what was searched or chosen in it.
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
