import { Directive, DoCheck, ElementRef, OnDestroy, booleanAttribute, inject, input } from '@angular/core';
import { NgControl } from '@angular/forms';
import { afterTap } from '../../core/typing/leave-field';
import { wholeAmounts } from '../../core/whole-amounts';
import { FormularioDirective } from './formulario.directive';

/** The error of a field that says nothing while it is being filled in: its value is told to who would send it. */
export const AL_ENVIAR = 'alEnviar';

/** Every field with a model. The words about it stand at the end of the `campo` around it. */
@Directive({ selector: '[ngModel]', host: { '(focusin)': 'dejado = false', '(focusout)': 'dejar()' } })
export class CampoDirective implements DoCheck, OnDestroy {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly campos = inject(FormularioDirective, { optional: true })?.campos;
  private readonly aviso = Object.assign(document.createElement('span'), { className: 'campo-error', role: 'alert' });
  readonly control = inject(NgControl, { self: true });
  /** Told to who would send it, and gone with the next change. */
  private deEnvio = false;
  dejado = false;
  /** What it held before the customer changed it. */
  private inicial: unknown;

  readonly required = input(false, { transform: booleanAttribute });
  /** What it is called, where its caption doesn't say so. */
  readonly nombre = input<string>();
  /** What is wrong with it by the screen's own rule: told to who would send it. */
  readonly impide = input<string | false | null>();
  /** When else its error message shows: after the field was left, and also during typing, or before it was first edited. */
  readonly avisa = input<'alDejar' | 'alEscribir' | 'alAbrir'>();

  constructor() {
    this.campos?.add(this);
    this.control.valueChanges!.subscribe((value) => {
      // What the screen has emptied has nothing wrong.
      const vaciado = !value && !this.element.contains(document.activeElement);
      if (vaciado) this.dejado = false;
      if (vaciado && value !== false) this.control.control!.markAsPristine();
      // Taken away and put back at every key, a word would be read out each time.
      if (vaciado || (this.deEnvio && !this.seEscribe)) this.decir();
    });
  }

  /** What is wrong may change with another field, or with an answer. */
  ngDoCheck(): void {
    if (this.control.pristine) this.inicial = this.control.value;
    // A sheet's fields outlive it. When it opens again they say nothing, but what they tell only while they are typed into.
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

  /** What is put back, or emptied again, is no loss. What can't be read leaves no value, and is one. */
  get cambiado(): boolean {
    const { dirty, value } = this.control;
    return !!dirty && (this.sinNada ? !!this.inicial : value !== this.inicial || !String(value ?? ''));
  }

  /** Puts a word below the field, or takes it away. */
  decir(motivo = '', deEnvio = false): void {
    // What waits until a field is left may come when the field is gone.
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

  /** Leads the customer to it, with the reason. */
  mostrar(): void {
    // A field has more to say once it is left.
    (document.activeElement as HTMLElement | null)?.blur();
    if (this.motivo) this.decir(this.motivo, true);
    this.element.closest('details')?.setAttribute('open', '');
    this.lugar.scrollIntoView({ block: 'center' });
    // Of several boxes, the one that lacks something.
    (this.element.querySelector<HTMLElement>('[data-falta]') ?? this.caja).focus({ preventScroll: true });
  }

  estaAntesQue(otro: CampoDirective): boolean {
    return !!(this.element.compareDocumentPosition(otro.element) & Node.DOCUMENT_POSITION_FOLLOWING);
  }

  private get vacio(): boolean {
    return this.required() && this.sinNada;
  }

  /** `false` is no choice yet: many a record begins with it. What was entered and can't be read has an error of its own. */
  private get sinNada(): boolean {
    const { value, errors } = this.control;
    const sinValor = value === false || !String(value ?? '').trim();
    return sinValor && Object.keys(errors ?? {}).every((error) => error === 'required');
  }

  /** Nothing where the field says so itself. */
  private get motivo(): string | undefined {
    if (this.vacio) return `Completar “${this.rotulo}” para continuar.`;
    return this.impide() || this.control.errors?.[AL_ENVIAR];
  }

  /** The field is being typed into, and is judged at every key. */
  private get seEscribe(): boolean {
    const { dirty, value } = this.control;
    // A zero was typed, too; an emptied text has nothing wrong yet.
    return this.avisa() === 'alEscribir' && !!dirty && (!!value || (value === 0 && !!this.impide()));
  }

  private avisar(): void {
    // An empty field that refused a paste has told why already.
    const dicho = !this.deEnvio && this.aviso.textContent;
    const motivo = this.impide() || (this.vacio && !dicho && 'Campo obligatorio.');
    if (motivo) this.decir(motivo, true);
    else if (this.deEnvio && this.seEscribe) this.decir();
  }

  private get lugar(): Element {
    return this.element.closest('[campo]') ?? (this.element === this.caja ? this.element.parentElement! : this.element);
  }

  /** What takes the focus: a component of ours has it within. */
  private get caja(): HTMLElement {
    return this.element.querySelector<HTMLElement>('input, button') ?? this.element;
  }

  /** As the customer reads it: the caption comes first. */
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
