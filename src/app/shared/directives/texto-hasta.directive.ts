import { Directive, ElementRef, HostListener, Input, booleanAttribute, inject, numberAttribute } from '@angular/core';
import { NgControl } from '@angular/forms';
import { avisoDelCampo } from '../form/aviso';

/**
 * A text of so many characters at most. A key too many is passed over; a longer one that was pasted stays whole, is told,
 * and makes the form invalid.
 */
@Directive({ selector: 'input[textoHasta], textarea[textoHasta]' })
export class TextoHastaDirective {
  private readonly input = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;
  private readonly avisar = avisoDelCampo();

  @Input({ required: true, transform: numberAttribute }) textoHasta!: number;
  @Input({ transform: booleanAttribute }) sinBlancos = false;

  constructor() {
    const { input } = this;
    inject(NgControl, { self: true }).control!.addValidators(({ value }) => (this.sobra(value as string) ? { largo: true } : null));
    // The form reads what is left.
    const sinBlancos = () => this.sinBlancos && /\s/.test(input.value) && (input.value = input.value.replace(/\s/g, ''));
    input.addEventListener('input', sinBlancos, { capture: true });
  }

  @HostListener('beforeinput', ['$event']) detener(event: Event): void {
    const { value, selectionStart, selectionEnd } = this.input;
    if ((event as InputEvent).data?.length === 1 && value.length === this.textoHasta && selectionStart === selectionEnd)
      event.preventDefault();
  }

  @HostListener('input') medir(): void {
    const sobra = this.sobra(this.input.value);
    this.avisar(sobra ? `Ingrese hasta ${this.textoHasta} caracteres` : undefined, sobra);
  }

  private sobra(texto: string | null | undefined): boolean {
    return (texto ?? '').length > this.textoHasta;
  }
}
