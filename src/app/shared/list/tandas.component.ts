import { Component, ElementRef, Input, OnDestroy, ViewChild } from '@angular/core';

const TANDA = 30;

/**
 * Renders a long list in parts, while the customer scrolls down:
 * `<ul class="lista" #tanda="tandas" [tandas]="todas">@for (fila of tanda.filas; track fila) { … }</ul>`.
 */
@Component({
  selector: '[tandas]',
  exportAs: 'tandas',
  template: '<ng-content /><div #fin aria-hidden="true" [hidden]="dibujadas >= tandas.length"></div>',
  // The end mark is 1000px high, so that more rows are rendered before the customer reaches the end.
  styles: 'div { height: 1000px; margin-top: -1000px; visibility: hidden; pointer-events: none; }',
})
export class TandasComponent<T> implements OnDestroy {
  @Input({ required: true }) tandas!: readonly T[];

  dibujadas = TANDA;
  private fin?: HTMLElement;
  private readonly observador = new IntersectionObserver((vistas) => {
    if (vistas.at(-1)?.isIntersecting) this.seguir();
  });

  @ViewChild('fin') set final({ nativeElement }: ElementRef<HTMLElement>) {
    this.observador.observe((this.fin = nativeElement));
  }

  get filas(): T[] {
    return this.tandas.slice(0, this.dibujadas);
  }

  ngOnDestroy(): void {
    this.observador.disconnect();
  }

  private seguir(): void {
    this.dibujadas += TANDA;
    // The observer reports only changes, but the end may still be visible: observe it again.
    this.observador.unobserve(this.fin!);
    this.observador.observe(this.fin!);
  }
}
