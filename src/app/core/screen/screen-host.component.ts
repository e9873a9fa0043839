import { Component, ErrorHandler, Injector, ViewContainerRef, inject } from '@angular/core';
import { CONTROLLER } from '../navigation/state-catalog';
import { BrokenScreenComponent } from './broken-screen.component';

/** Creates a state's controller. If its constructor throws, a screen with a way out replaces it. */
@Component({
  selector: 'app-screen-host',
  imports: [BrokenScreenComponent],
  template: '@defer (when broken) { <app-broken-screen /> }',
})
export class ScreenHostComponent {
  broken = false;

  constructor() {
    try {
      inject(ViewContainerRef).createComponent(inject(CONTROLLER), { injector: inject(Injector) });
    } catch (error) {
      this.broken = true;
      inject(ErrorHandler).handleError(error);
    }
  }
}
