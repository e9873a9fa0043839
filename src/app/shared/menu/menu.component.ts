/*
 * Gives the menu's template the entries from the parent, with the menu service, the current user
 * and an opener for entries. The class makes no decisions itself: the template and the injected
 * helpers do the work.
 */
import { Component, Input, inject } from '@angular/core';
import { entryOpener } from '../../core/menu/entry-opener';
import type { MenuEntry } from '../../core/menu/menu-entries';
import { MenuService } from '../../core/menu/menu.service';
import { SecurityDirective } from '../../core/permissions/security.directive';
import { ViewcomponentDirective } from '../../core/permissions/viewcomponent.directive';
import { IconComponent } from '../../core/screen/icon.component';
import { UserService } from '../../core/user/user.service';

/** Shows a table of entries as a menu, without those that are not for this customer. */
@Component({
  selector: 'app-menu',
  imports: [IconComponent, SecurityDirective, ViewcomponentDirective],
  templateUrl: './menu.html',
  styles: 'span { flex: 1; } .fila > .globo { position: static; flex: none; }',
})
export class MenuComponent {
  readonly menu = inject(MenuService);
  readonly user = inject(UserService).user;
  readonly open = entryOpener();

  /**
   * The parent owns the table, and the type keeps the menu from changing it. It is not yet set
   * while the fields above are initialised.
   */
  @Input({ required: true }) entradas!: readonly MenuEntry[];
}
