import { NgTemplateOutlet } from '@angular/common';
import { Component, ContentChild, ElementRef, EventEmitter, Input, OnDestroy, Output, TemplateRef, ViewChild } from '@angular/core';

/** Some browsers have no event for the end of scrolling: it has ended after this time without movement. */
const STILL_MS = 120;

/** Pages to swipe through; an `<ng-template let-pagina>` in the content renders each of them. The dots also change the page. */
@Component({
  selector: 'app-paginador',
  imports: [NgTemplateOutlet],
  templateUrl: './paginador.html',
  styleUrl: './paginador.css',
})
export class PaginadorComponent<T> implements OnDestroy {
  @Input({ required: true }) paginas!: readonly T[];
  /** What screen readers call a page, before its number. */
  @Input({ required: true }) etiqueta!: string;
  /** Emits the new page after a swipe or a tap on a dot. */
  @Output() readonly elegir = new EventEmitter<T>();
  @ContentChild(TemplateRef) pagina!: TemplateRef<{ $implicit: T }>;
  @ViewChild('box') private readonly box!: ElementRef<HTMLElement>;
  actual = 0;
  private timer?: ReturnType<typeof setTimeout>;

  turnTo(index: number): void {
    this.box.nativeElement.scrollTo({ left: index * this.box.nativeElement.clientWidth });
  }

  scrolled(box: HTMLElement): void {
    clearTimeout(this.timer);
    this.timer = setTimeout(() => {
      const index = Math.round(box.scrollLeft / box.clientWidth);
      if (index !== this.actual && index in this.paginas) this.elegir.emit(this.paginas[(this.actual = index)]);
    }, STILL_MS);
  }

  ngOnDestroy(): void {
    clearTimeout(this.timer);
  }
}
