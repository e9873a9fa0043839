import { NgTemplateOutlet } from '@angular/common';
import { Component, ContentChild, ElementRef, Input, OnDestroy, TemplateRef, ViewChild } from '@angular/core';

const TANDA = 30;

/** A list of any length, drawn as far as it has been scrolled to. Between its tags stands the template of a row. */
@Component({
  selector: 'ul[tandas]',
  imports: [NgTemplateOutlet],
  template: `
    @for (fila of tandas.slice(0, dibujadas); track fila) {
      <ng-container *ngTemplateOutlet="plantilla; context: { $implicit: fila }" />
    }
    <li #fin aria-hidden="true" [hidden]="dibujadas >= tandas.length"></li>
  `,
  // The end is met before it is seen.
  styles: 'li { height: 1000px; margin-top: -1000px; visibility: hidden; pointer-events: none; }',
})
export class TandasComponent<T> implements OnDestroy {
  @Input({ required: true }) tandas!: readonly T[];
  @ContentChild(TemplateRef) readonly plantilla!: TemplateRef<{ $implicit: T }>;

  dibujadas = TANDA;
  private fin?: HTMLElement;
  private readonly observador = new IntersectionObserver((vistas) => {
    if (vistas.at(-1)?.isIntersecting) this.seguir();
  });

  @ViewChild('fin') set final({ nativeElement }: ElementRef<HTMLElement>) {
    this.observador.observe((this.fin = nativeElement));
  }

  ngOnDestroy(): void {
    this.observador.disconnect();
  }

  private seguir(): void {
    this.dibujadas += TANDA;
    // Only what is observed anew tells whether it is still in sight.
    this.observador.unobserve(this.fin!);
    this.observador.observe(this.fin!);
  }
}
