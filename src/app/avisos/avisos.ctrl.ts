/*
 * Shows the pictures as slides in a box that scrolls sideways, driven by one timer. When the timer
 * fires it scrolls on or, at the last slide, calls `cerrar`. Scrolling doesn't change `lamina`
 * itself: `scrolled` reports the new position, and that starts the next wait.
 */
import { Component, ElementRef, Input, OnDestroy, OnInit, ViewChild } from '@angular/core';
import { IconComponent } from '../core/screen/icon.component';
import type { Aviso } from '../core/user/user.model';

const SLIDE_TIME = 6000;

/** Pictures that change automatically. The popup closes after the last one. */
@Component({ selector: 'avisos-view', imports: [IconComponent], templateUrl: './views/avisos.html', styleUrl: './views/avisos.css' })
export class AvisosCtrl implements OnInit, OnDestroy {
  @Input({ required: true }) imagenes!: Aviso['imagenes'];
  @Input({ required: true }) cerrar!: () => void;
  @ViewChild('box') private readonly box!: ElementRef<HTMLElement>;
  lamina = 0;
  private timer?: ReturnType<typeof setTimeout>;

  ngOnInit(): void {
    this.wait();
  }

  ngOnDestroy(): void {
    // Otherwise a popup closed early would still call `cerrar` later.
    clearTimeout(this.timer);
  }

  /** Called after automatic scrolling, and when the customer swipes. */
  scrolled({ scrollLeft, clientWidth }: HTMLElement): void {
    // Rounds to the nearest slide: 160 of 300 pixels gives 1, 140 gives 0. Events within the same
    // slide must not restart the timer.
    const lamina = Math.round(scrollLeft / clientWidth);
    if (lamina === this.lamina) return;
    this.lamina = lamina;
    this.wait();
  }

  private wait(): void {
    clearTimeout(this.timer);
    this.timer = setTimeout(() => {
      // The box is read when the timer fires, because the view doesn't exist yet during
      // `ngOnInit`.
      const { nativeElement: box } = this.box;
      if (this.lamina >= this.imagenes.length - 1) this.cerrar();
      else box.scrollTo({ left: (this.lamina + 1) * box.clientWidth, behavior: 'smooth' });
    }, SLIDE_TIME);
  }
}
