import { NgTemplateOutlet } from '@angular/common';
import { Component, EventEmitter, Input, Output, inject } from '@angular/core';
import { Platform } from '../../platform/platform';
import { HtmlDirective } from '../core/screen/html.directive';
import { IconComponent } from '../core/screen/icon.component';
import { DiaPipe } from '../shared/formats/fechas';
import { ResultComponent } from '../shared/result/result.component';
import type { Resultado } from './ajustes';
import type { Plantillas } from './plantillas';

/** The result of an operation: the bank's message, the receipt and the operation's detail. */
@Component({
  selector: 'finalizar-operacion',
  imports: [DiaPipe, HtmlDirective, IconComponent, NgTemplateOutlet, ResultComponent],
  templateUrl: './views/finalizar-operacion.html',
  styleUrl: './views/finalizar-operacion.css',
  host: { class: 'formulario' },
})
export class FinalizarOperacionComponent {
  readonly platform = inject(Platform);

  @Input({ required: true }) resultado!: Resultado;
  @Input({ required: true }) plantillas!: Plantillas;
  /** The customer requests the receipt, to share it or to open it. */
  @Output() readonly generarPdf = new EventEmitter<{ share: boolean }>();
}
