import { Component, EventEmitter, Input, Output } from '@angular/core';
import type { Pair } from '../../core/permissions/permissions';
import { SecurityDirective } from '../../core/permissions/security.directive';

/** Tabs inside a screen, which shows the content of the chosen one below. A tab is a text, or an object with a `texto`. */
@Component({
  selector: 'app-tabs',
  imports: [SecurityDirective],
  template: `
    @for (each of tabs; track each) {
      <button
        type="button"
        role="tab"
        [attr.aria-selected]="each === tab"
        [attr.aria-label]="read(each).etiqueta"
        [security]="read(each).pairs"
        (click)="choose(each)"
      >
        {{ read(each).texto }}
      </button>
    }
  `,
  styleUrl: './tabs.css',
  host: { role: 'tablist' },
})
export class TabsComponent<T extends string | Tab> {
  @Input({ required: true }) tabs!: readonly T[];
  @Input({ required: true }) tab!: T;
  @Output() readonly tabChange = new EventEmitter<T>();

  read(tab: string | Tab): Tab {
    return typeof tab === 'string' ? { texto: tab } : tab;
  }

  choose(tab: T): void {
    if (tab !== this.tab) this.tabChange.emit(tab);
  }
}

interface Tab {
  texto: string;
  /** What screen readers say in place of the text. */
  etiqueta?: string;
  pairs?: readonly Pair[];
}
