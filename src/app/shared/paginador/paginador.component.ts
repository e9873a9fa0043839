import { NgTemplateOutlet } from '@angular/common';
import { Component, ContentChild, ElementRef, EventEmitter, Input, OnDestroy, Output, TemplateRef, ViewChild } from '@angular/core';

/** Not every browser tells when scrolling has ended: it has once nothing has moved for so long. */
const STILL_MS = 120;

/** Pages to swipe through, each drawn by the `<ng-template let-pagina>` between its tags. The dots turn them too. */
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
  /** A swipe has ended on another page. */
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
