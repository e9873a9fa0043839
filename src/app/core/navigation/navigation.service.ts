import { Injectable, inject } from '@angular/core';
import { Transition, UIRouter } from '@uirouter/core';

/** Changes of screen, by the name of the state. */
@Injectable({ providedIn: 'root' })
export class NavigationService {
  private readonly router = inject(UIRouter);

  /** Called instead of a change to a screen that no feature has declared yet. */
  onMissing: (state: string) => void = () => undefined;

  /** The name of the screen that shows. */
  get current(): string {
    return this.router.globals.current.name ?? '';
  }

  /** Whether a feature declares the state. No control that leads to any other is shown. */
  exists(state: string): boolean {
    return this.router.stateRegistry.get(state) !== null;
  }

  /** The address bar and the browser's history never learn the way through the application. */
  go(state: string, params: object = {}): void {
    if (this.exists(state)) void this.router.stateService.go(state, params, { inherit: false, location: false });
    else this.onMissing(state);
  }
}

/** The parameters that the screen was entered with. To be called while its controller is being built. */
export function screenParams<T extends object>(): T {
  return inject(Transition).params() as T;
}
