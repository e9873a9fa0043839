import { Directive, ElementRef, HostListener, Input, booleanAttribute, inject, numberAttribute } from '@angular/core';
import { CampoDirective } from '../form/campo.directive';
import { stopSurplus, rewrite } from '../../core/typing/keys';

/** Limits the length of a text. Surplus keys are ignored; a longer pasted text is not cut, but makes the form invalid. */
@Directive({ selector: 'input[textoHasta], textarea[textoHasta]' })
export class TextoHastaDirective {
  private readonly input = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;
  private readonly campo = inject(CampoDirective);

  @Input({ required: true, transform: numberAttribute }) textoHasta!: number;
  @Input({ transform: booleanAttribute }) sinBlancos = false;

  constructor() {
    const { input } = this;
    this.campo.control.control!.addValidators(({ value }) => (this.sobra(value as string) ? { largo: true } : null));
    // Remove the blanks in the capture phase, before the form reads the text.
    const sinBlancos = (event: Event) => {
      if (this.sinBlancos && !(event as InputEvent).isComposing) rewrite(input, input.value.replace(/\s/g, ''));
    };
    input.addEventListener('input', sinBlancos, { capture: true });
  }

  @HostListener('beforeinput', ['$event']) detener(event: Event): void {
    stopSurplus(event, this.textoHasta);
  }

  @HostListener('input') medir(): void {
    this.campo.decir(this.sobra(this.input.value) ? `Ingresar hasta ${this.textoHasta} caracteres` : '');
  }

  private sobra(texto: string | null | undefined): boolean {
    return (texto ?? '').length > this.textoHasta;
  }
}
