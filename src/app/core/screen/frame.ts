import { InjectionToken } from '@angular/core';

/** Provided by the frame of the logged-in screens: whether the screen that shows has its menu. */
export const MENU_FRAME = new InjectionToken<{ readonly hasMenu: boolean }>('menu frame');
