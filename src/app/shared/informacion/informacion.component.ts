/*
 * Puts an icon beside the content of the tag. With `large`, an inline font size on the host
 * overrides the 14px of the styles, and `null` removes it again.
 */
import { Component, Input, booleanAttribute } from '@angular/core';
import { IconComponent } from '../../core/screen/icon.component';

/** A box for useful information. */
@Component({
  selector: 'app-informacion',
  imports: [IconComponent],
  template: '<app-icon [name]="icono" /><div><ng-content /></div>',
  host: { '[style.font-size.px]': 'large ? 16 : null' },
  styles: `
    :host {
      display: flex;
      gap: 12px;
      padding: 12px var(--espacio);
      border-radius: var(--radio);
      background: #e6e8f5;
      font-size: 14px;
      overflow-wrap: anywhere;
    }
    app-icon {
      color: var(--publico);
    }
    div {
      align-self: center;
    }
  `,
})
export class InformacionComponent {
  /**
   * Changes just the icon, while the colours stay the same.
   */
  @Input() icono: 'info' | 'warning' = 'info';
  /**
   * The transform lets the bare attribute `large` count as true.
   */
  @Input({ transform: booleanAttribute }) large = false;
}
