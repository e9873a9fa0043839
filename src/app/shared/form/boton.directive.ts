import { Directive, DoCheck, ElementRef, OnDestroy, afterEveryRender, inject, input } from '@angular/core';
import { REFUSAL } from '../../core/permissions/permissions';
import { afterTap } from '../../core/typing/leave-field';
import { formularioDe } from './formulario.directive';

/**
 * A button that can't act yet stays enabled: a tap shows the first invalid field of its form, or the reason in `impide`.
 * Every form's main button is `type="submit"`, so that Enter works too; other buttons need `impide`.
 */
@Directive({ selector: 'button[type=submit], button[impide]' })
export class BotonDirective implements DoCheck, OnDestroy {
  private readonly button = inject<ElementRef<HTMLButtonElement>>(ElementRef).nativeElement;
  private readonly aviso = Object.assign(document.createElement('span'), { className: 'campo-error', role: 'alert' });

  private readonly permiso = inject(REFUSAL, { self: true, optional: true });

  /** Why the button can't act yet, if no field shows the reason. */
  readonly impide = input<string | false | null>();

  constructor() {
    // After each rendering: fields inside the form's components may be rendered after the button.
    afterEveryRender({ write: () => this.marcar() });
    // In the capture phase, to stop the tap before the screen's own click handler.
    this.button.addEventListener('click', (event) => this.juzgar(event), { capture: true });
  }

  ngDoCheck(): void {
    // A closed sheet only takes its button out of the page: without this, the message would show again when the sheet opens.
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
      // Scroll to an error message that the screen itself shows after submitting.
      afterTap(() => this.button.form?.querySelector('[role=alert]')?.scrollIntoView({ block: 'nearest' }));
    }
  }

  private explicar(): void {
    this.aviso.textContent = this.impide() || '';
    this.button.before(this.aviso);
    this.aviso.scrollIntoView({ block: 'nearest' });
  }
}
