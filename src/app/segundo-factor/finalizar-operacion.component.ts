import { NgTemplateOutlet } from '@angular/common';
import { Component, Input, TemplateRef, inject } from '@angular/core';
import { IfStateDirective } from '../core/navigation/if-state.directive';
import { NavigationService } from '../core/navigation/navigation.service';
import { HtmlDirective } from '../core/screen/html.directive';
import { IconComponent, resultIcon } from '../core/screen/icon.component';
import type { Resultado, Salida } from './host';

/** What came of an operation: its message, its detail and the ways on. */
@Component({
  selector: 'finalizar-operacion',
  imports: [HtmlDirective, IconComponent, IfStateDirective, NgTemplateOutlet],
  templateUrl: './views/finalizarOperacion.html',
  host: { class: 'formulario' },
})
export class FinalizarOperacionComponent {
  readonly navigation = inject(NavigationService);
  readonly resultIcon = resultIcon;

  @Input({ required: true }) resultado!: Resultado;
  @Input({ required: true }) salidas!: Salida[];
  @Input() detalle?: TemplateRef<unknown>;
}
