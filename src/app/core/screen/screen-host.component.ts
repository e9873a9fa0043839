import { Component, ErrorHandler, Injector, ViewContainerRef, inject } from '@angular/core';
import { CONTROLLER } from '../navigation/state-catalog';
import { BrokenScreenComponent } from './broken-screen.component';

/** Builds a state's controller. One that throws has drawn nothing, so a screen with a way out takes its place. */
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
