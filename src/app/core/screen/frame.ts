import { InjectionToken } from '@angular/core';

interface MenuFrame {
  /** Whether the current screen has the side menu. */
  readonly hasMenu: boolean;
  closeMenu(): void;
}

/** Provided by the frame of the logged-in screens. */
export const MENU_FRAME = new InjectionToken<MenuFrame>('menu frame');
