import { NgTemplateOutlet } from '@angular/common';
import { Component, EventEmitter, Input, Output, TemplateRef, inject } from '@angular/core';
import { Platform } from '../../platform/platform';
import { IfStateDirective } from '../core/navigation/if-state.directive';
import { NavigationService } from '../core/navigation/navigation.service';
import { HtmlDirective } from '../core/screen/html.directive';
import { IconComponent } from '../core/screen/icon.component';
import { ResultComponent } from '../shared/result/result.component';
import type { Resultado, Salida } from './host';

/** What came of an operation: the bank's message, the receipt, the operation's detail and the ways on. */
@Component({
  selector: 'finalizar-operacion',
  imports: [HtmlDirective, IconComponent, IfStateDirective, NgTemplateOutlet, ResultComponent],
  templateUrl: './views/finalizarOperacion.html',
  styleUrl: './views/finalizarOperacion.css',
  host: { class: 'formulario' },
})
export class FinalizarOperacionComponent {
  readonly platform = inject(Platform);
  readonly navigation = inject(NavigationService);

  @Input({ required: true }) resultado!: Resultado;
  @Input({ required: true }) salidas!: Salida[];
  @Input() detalle?: TemplateRef<unknown>;
  /** The receipt is asked for, to be shared or to be opened. */
  @Output() readonly generarPdf = new EventEmitter<{ share: boolean }>();
}
