import { Injector, inject, runInInjectionContext } from '@angular/core';
import { NavigationService } from '../navigation/navigation.service';
import { oneAtATime } from '../one-at-a-time';
import { whileShown } from '../while-shown';
import type { MenuEntry } from './menu-entries';

/** Call it in the constructor of a component that shows menu entries: returns the function that opens a tapped entry. */
export function entryOpener() {
  const injector = inject(Injector);
  const navigation = inject(NavigationService);
  const shown = whileShown();
  return oneAtATime(async ({ state, params, check, action }: MenuEntry) => {
    if (check && !(await shown(Promise.resolve(runInInjectionContext(injector, check))))) return;
    if (action) await runInInjectionContext(injector, action);
    else if (state) navigation.go(state, params);
  });
}
