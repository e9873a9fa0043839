import { AfterViewInit, Component, ElementRef, Input, OnChanges, OnDestroy, inject } from '@angular/core';
import { CONST_CORE } from '../../core/config/const-core';
import { replaceAlert } from '../../core/connectivity/untold';
import { newsComes, newsIsRead } from '../../core/popup/news';
import { HtmlDirective } from '../../core/screen/html.directive';
import { IconComponent, resultIcon } from '../../core/screen/icon.component';
import { focusIfLost } from '../../core/screen/lead-focus';

export const REALIZADA = 'La operación se realizó con éxito.';
const SIN_TEXTO: Record<string, string | undefined> = { 0: REALIZADA, 1: CONST_CORE.mensajeError.generico };

/** The result of an operation: an icon, the bank's message and the content of the tag. */
@Component({
  selector: 'app-result',
  imports: [HtmlDirective, IconComponent],
  host: { class: 'tarjeta resultado', role: 'status', tabindex: '-1' },
  template: `
    @if (name; as name) {
      <app-icon [name]="name" [attr.data-icono]="icono" />
    }
    @if (mensaje) {
      <p [appHtml]="mensaje"></p>
    }
    <ng-content />
  `,
})
export class ResultComponent implements OnChanges, AfterViewInit, OnDestroy {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  /** "0" success, "1" error, "2" notice. */
  @Input({ required: true }) icono!: string | number | null | undefined;
  @Input() mensaje?: string;

  ngOnChanges(): void {
    if (this.name === 'cross-circle') replaceAlert();
  }

  ngAfterViewInit(): void {
    newsComes();
    setTimeout(() => {
      // The bank may send no message, but an icon alone is not clear enough: show a standard text.
      if (!this.element.textContent?.trim()) this.mensaje = SIN_TEXTO[String(this.icono)];
      // The result often replaces the tapped button, which had the focus.
      focusIfLost(this.element);
    });
  }

  ngOnDestroy(): void {
    newsIsRead();
  }

  get name() {
    return resultIcon(this.icono);
  }
}
