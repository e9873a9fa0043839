import { Directive, DoCheck, ElementRef, OnDestroy, afterEveryRender, inject, input } from '@angular/core';
import { REFUSAL } from '../../core/permissions/permissions';
import { afterTap } from '../../core/typing/leave-field';
import { formularioDe } from './formulario.directive';

/**
 * A button that can't act yet stays tappable, and leads to what is missing: the first field of its form, else its own
 * reason. Every form's main button is `type="submit"`, which Enter taps, too; any other gets its reason as `impide`.
 */
@Directive({ selector: 'button[type=submit], button[impide]' })
export class BotonDirective implements DoCheck, OnDestroy {
  private readonly button = inject<ElementRef<HTMLButtonElement>>(ElementRef).nativeElement;
  private readonly aviso = Object.assign(document.createElement('span'), { className: 'campo-error', role: 'alert' });

  private readonly permiso = inject(REFUSAL, { self: true, optional: true });

  /** Why it can't act, where no field says so. */
  readonly impide = input<string | false | null>();

  constructor() {
    // Fields within the form's components are drawn after it.
    afterEveryRender({ write: () => this.marcar() });
    // Before the screen's own listener.
    this.button.addEventListener('click', (event) => this.juzgar(event), { capture: true });
  }

  ngDoCheck(): void {
    // A sheet's button outlives it.
    if (!this.button.isConnected || this.impide() !== this.aviso.textContent) this.aviso.remove();
  }

  ngOnDestroy(): void {
    this.aviso.remove();
  }

  get espera(): boolean {
    return !!(this.faltante || this.impide());
  }

  private marcar(): void {
    if (this.permiso?.refusal || this.espera) this.button.setAttribute('aria-disabled', 'true');
    else this.button.removeAttribute('aria-disabled');
  }

  private get faltante() {
    return this.button.type === 'submit' ? formularioDe(this.button)?.faltante : undefined;
  }

  private juzgar(event: Event): void {
    if (this.permiso?.refusal) return;
    if (this.espera) {
      event.preventDefault();
      event.stopImmediatePropagation();
      if (this.faltante) this.faltante.mostrar();
      else this.explicar();
    } else if (this.button.type === 'submit') {
      (document.activeElement as HTMLElement | null)?.blur();
      // What the screen itself found wrong.
      afterTap(() => this.button.form?.querySelector('[role=alert]')?.scrollIntoView({ block: 'nearest' }));
    }
  }

  private explicar(): void {
    this.aviso.textContent = this.impide() || '';
    this.button.before(this.aviso);
    this.aviso.scrollIntoView({ block: 'nearest' });
  }
}
