import { Component, EventEmitter, Input, OnDestroy, OnInit, Output } from '@angular/core';
import { stopwatch } from '../../core/stopwatch';
import { CuantosPipe } from '../formats/textos';

const DEFAULT_SECONDS = 60;

/** Offers to send a code again, once the time for the last one has run out. */
@Component({ selector: 'app-resend', imports: [CuantosPipe], templateUrl: './resend.html' })
export class ResendComponent implements OnInit, OnDestroy {
  @Input() titulo = '¿No recibiste el mensaje?';
  @Input() texto = 'Podés solicitar un reenvío del SMS en:';
  @Input() boton = 'Reenviar SMS';
  @Input() segundos?: number | null;
  /** The time has run out already when the screen shows. */
  @Input() vencido = false;
  @Output() readonly reenviar = new EventEmitter<void>();
  left = 0;
  private timer?: ReturnType<typeof setInterval>;

  ngOnInit(): void {
    if (!this.vencido) this.start();
  }

  ngOnDestroy(): void {
    clearInterval(this.timer);
  }

  resend(): void {
    this.start();
    this.reenviar.emit();
  }

  /** Measures the time instead of counting ticks: the timer stops while the customer looks for the code in another application. */
  private start(): void {
    const seconds = (this.left = Number(this.segundos) > 0 ? Number(this.segundos) : DEFAULT_SECONDS);
    const passed = stopwatch();
    this.timer = setInterval(() => {
      this.left = Math.max(0, Math.round(seconds - passed() / 1000));
      if (!this.left) clearInterval(this.timer);
    }, 1000);
  }
}
