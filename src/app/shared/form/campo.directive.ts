import { Directive, DoCheck, ElementRef, OnDestroy, booleanAttribute, inject, input } from '@angular/core';
import { NgControl } from '@angular/forms';
import { afterTap } from '../../core/typing/leave-field';
import { wholeAmounts } from '../../core/whole-amounts';
import { FormularioDirective } from './formulario.directive';

/** Key of a validation error that is shown only on submit. */
export const AL_ENVIAR = 'alEnviar';

/** Every field with `ngModel`. Its error message shows at the end of the surrounding element with the attribute `campo`. */
@Directive({ selector: '[ngModel]', host: { '(focusin)': 'dejado = false', '(focusout)': 'dejar()' } })
export class CampoDirective implements DoCheck, OnDestroy {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly campos = inject(FormularioDirective, { optional: true })?.campos;
  private readonly aviso = Object.assign(document.createElement('span'), { className: 'campo-error', role: 'alert' });
  readonly control = inject(NgControl, { self: true });
  /** The message was shown on submit or because of `avisa`: the next change removes it. */
  private deEnvio = false;
  dejado = false;
  /** The value before the customer changed it. */
  private inicial: unknown;

  readonly required = input(false, { transform: booleanAttribute });
  /** The field's name in the error message, if its caption doesn't fit. */
  readonly nombre = input<string>();
  /** Error message if the value breaks a rule of the screen. It shows on submit, and earlier with `avisa`. */
  readonly impide = input<string | false | null>();
  /**
   * Shows the error message not only on submit: always after the field was left, with `alEscribir` also during typing, and with
   * `alAbrir` also before the first change.
   */
  readonly avisa = input<'alDejar' | 'alEscribir' | 'alAbrir'>();

  constructor() {
    this.campos?.add(this);
    this.control.valueChanges!.subscribe((value) => {
      // A field that the screen itself has emptied shows no error.
      const vaciado = !value && !this.element.contains(document.activeElement);
      if (vaciado) this.dejado = false;
      if (vaciado && value !== false) this.control.control!.markAsPristine();
      // Keep the message during typing: screen readers would repeat it each time it is replaced.
      if (vaciado || (this.deEnvio && !this.seEscribe)) this.decir();
    });
  }

  /** Another field or an answer may have changed the error. */
  ngDoCheck(): void {
    if (this.control.pristine) this.inicial = this.control.value;
    // A closed sheet only takes its fields out of the page. Clear their messages, except those that only typing creates:
    // nothing would show them again.
    const estaFuera = !this.element.isConnected;
    if (estaFuera) this.dejado = false;
    if ((estaFuera && this.motivo) || ((estaFuera || this.deEnvio) && !this.invalido)) this.decir();
    else if (!this.control.disabled && (this.dejado || this.seEscribe || (this.avisa() === 'alAbrir' && !this.control.dirty)))
      this.avisar();
  }

  ngOnDestroy(): void {
    this.campos?.delete(this);
    this.aviso.remove();
  }

  get invalido(): boolean {
    return !this.control.disabled && (this.vacio || !!this.control.errors || !!this.impide());
  }

  /** Restoring the initial value is not a change. Unreadable input is a change, although the value is then empty. */
  get cambiado(): boolean {
    const { dirty, value } = this.control;
    return !!dirty && (this.sinNada ? !!this.inicial : value !== this.inicial || !String(value ?? ''));
  }

  /** Shows an error message below the field, or removes it. */
  decir(motivo = '', deEnvio = false): void {
    // Some messages come a moment after the field is left: it may have been removed meanwhile.
    if (motivo && !this.element.isConnected) return;
    const texto = wholeAmounts(motivo);
    this.deEnvio = deEnvio;
    if (texto === this.aviso.textContent) return;
    this.aviso.textContent = texto;
    this.caja.setAttribute('aria-invalid', String(!!texto));
    if (texto) this.lugar.append(this.aviso);
    else this.aviso.remove();
  }

  dejar(): void {
    if (this.avisa()) afterTap(() => (this.dejado = !this.element.contains(document.activeElement)));
  }

  /** Scrolls to the field, focuses it and shows its error message. */
  mostrar(): void {
    // Some fields check their input only when they lose the focus.
    (document.activeElement as HTMLElement | null)?.blur();
    if (this.motivo) this.decir(this.motivo, true);
    this.element.closest('details')?.setAttribute('open', '');
    this.lugar.scrollIntoView({ block: 'center' });
    // If the field has several boxes, focus the incomplete one.
    (this.element.querySelector<HTMLElement>('[data-falta]') ?? this.caja).focus({ preventScroll: true });
  }

  estaAntesQue(otro: CampoDirective): boolean {
    return !!(this.element.compareDocumentPosition(otro.element) & Node.DOCUMENT_POSITION_FOLLOWING);
  }

  private get vacio(): boolean {
    return this.required() && this.sinNada;
  }

  /**
   * Whether nothing was entered or chosen. `false` counts as nothing, because many records start with it; unreadable input
   * doesn't, although its value is empty.
   */
  private get sinNada(): boolean {
    const { value, errors } = this.control;
    const sinValor = value === false || !String(value ?? '').trim();
    return sinValor && Object.keys(errors ?? {}).every((error) => error === 'required');
  }

  /** Error message to show on submit; undefined if the field shows its own. */
  private get motivo(): string | undefined {
    if (this.vacio) return `Completar “${this.rotulo}” para continuar.`;
    return this.impide() || this.control.errors?.[AL_ENVIAR];
  }

  /** True if the field shows errors during typing and the customer has typed something. */
  private get seEscribe(): boolean {
    const { dirty, value } = this.control;
    // 0 counts as typed. An emptied field shows no error yet.
    return this.avisa() === 'alEscribir' && !!dirty && (!!value || (value === 0 && !!this.impide()));
  }

  private avisar(): void {
    // An empty field may already show why it rejected a paste: keep that message.
    const dicho = !this.deEnvio && this.aviso.textContent;
    const motivo = this.impide() || (this.vacio && !dicho && 'Campo obligatorio.');
    if (motivo) this.decir(motivo, true);
    else if (this.deEnvio && this.seEscribe) this.decir();
  }

  private get lugar(): Element {
    return this.element.closest('[campo]') ?? (this.element === this.caja ? this.element.parentElement! : this.element);
  }

  /** The element that takes the focus. In our own components it is an inner input or button. */
  private get caja(): HTMLElement {
    return this.element.querySelector<HTMLElement>('input, button') ?? this.element;
  }

  /** The field's name as the customer reads it. The first text is the caption. */
  private get rotulo(): string {
    if (this.nombre()) return this.nombre()!;
    const textos = document.createTreeWalker(this.lugar, NodeFilter.SHOW_TEXT);
    while (textos.nextNode()) {
      const texto = textos.currentNode.textContent!.trim().replace(/:$/, '');
      if (texto) return texto;
    }
    return this.caja.getAttribute('placeholder') ?? '';
  }
}
