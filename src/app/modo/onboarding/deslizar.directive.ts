import { Directive, EventEmitter, HostListener, Output } from '@angular/core';

const RECORRIDO_PX = 80;

/** Detects a horizontal swipe: to the left goes on, to the right goes back. */
@Directive({ selector: '[deslizar]' })
export class DeslizarDirective {
  @Output() readonly izquierda = new EventEmitter<void>();
  @Output() readonly derecha = new EventEmitter<void>();
  private desde?: Touch;

  /** Ignores swipes in a field, where they move the cursor. */
  @HostListener('touchstart', ['$event']) empezar({ touches, target }: TouchEvent): void {
    this.desde = touches.length === 1 && !(target instanceof HTMLInputElement) ? touches[0] : undefined;
  }

  @HostListener('touchend', ['$event']) terminar({ changedTouches }: TouchEvent): void {
    if (!this.desde) return;
    const ancho = changedTouches[0].clientX - this.desde.clientX;
    const alto = changedTouches[0].clientY - this.desde.clientY;
    if (Math.abs(ancho) > Math.max(RECORRIDO_PX, 2 * Math.abs(alto))) (ancho < 0 ? this.izquierda : this.derecha).emit();
  }
}
