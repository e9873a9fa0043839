import { Component, EventEmitter, Input, Output } from '@angular/core';
import { CONST_CORE } from '../../core/config/const-core';
import { ScreenComponent } from '../../core/screen/screen.component';
import { ReplaceHtmlDirective } from '../directives/replace-html.directive';
import { ResultComponent } from '../result/result.component';

/** A complete screen for a failure, with a button to leave it. The content shows in the card, and its buttons below. */
@Component({
  selector: 'app-error-screen',
  imports: [ReplaceHtmlDirective, ResultComponent, ScreenComponent],
  template: `
    <app-screen [titulo]="titulo">
      <app-result icono="1">
        <p [replaceHtml]="mensaje || generico"></p>
        <ng-content />
      </app-result>
      <button type="button" class="boton" (click)="volver.emit()">{{ boton }}</button>
      <ng-content select="button" />
    </app-screen>
  `,
})
export class ErrorScreenComponent {
  readonly generico = CONST_CORE.mensajeError.generico;

  @Input() titulo = 'Error';
  /** May contain the bank's HTML. */
  @Input() mensaje?: string | null;
  @Input() boton = 'Volver';
  @Output() readonly volver = new EventEmitter<void>();
}
