import { Component, EventEmitter, Output, inject } from '@angular/core';
import { Platform } from '../../../platform/platform';
import { ModalComponent } from '../../core/modal/modal.component';
import { IconComponent } from '../../core/screen/icon.component';

/** What can be done with an operation's receipt. */
@Component({ selector: 'app-comprobante-menu', imports: [IconComponent, ModalComponent], templateUrl: './comprobante-menu.component.html' })
export class ComprobanteMenuComponent {
  readonly isNative = inject(Platform).isNative;
  @Output() readonly generarPdf = new EventEmitter<void>();
  @Output() readonly compartirPdf = new EventEmitter<void>();
  open = false;

  choose(chosen: EventEmitter<void>): void {
    this.open = false;
    chosen.emit();
  }
}
