/*
 * Draws the root of the app from its template, and runs the start-up once, when Angular creates
 * the component.
 */
import { Component, inject } from '@angular/core';
import { IonApp } from '@ionic/angular/ion-app';
import { UIView } from '@uirouter/angular';
import { LoadingService } from './core/popup/loading.service';
import { StartUp } from './core/start-up';

@Component({
  selector: 'app-root',
  imports: [IonApp, UIView],
  templateUrl: './app.html',
})
export class AppComponent {
  readonly loading = inject(LoadingService);

  constructor() {
    // `inject` is allowed here because a constructor is an injection context.
    inject(StartUp).run();
  }
}
