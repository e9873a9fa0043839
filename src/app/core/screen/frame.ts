import { InjectionToken } from '@angular/core';

/** Provided by the frame of the logged-in screens: its menu can be opened. */
export const MENU_FRAME = new InjectionToken<true>('menu frame');
