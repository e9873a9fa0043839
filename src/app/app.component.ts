import { Component, NgZone, inject } from '@angular/core';
import { IonApp } from '@ionic/angular/ion-app';
import { UIView } from '@uirouter/angular';
import { LoadingService } from './core/popup/loading.service';
import { helpFields } from './core/screen/forms';
import { loadIcons } from './core/screen/icon.component';
import { setInputDefaults } from './core/screen/input-defaults';
import { leadFocus } from './core/screen/lead-focus';
import { StartUp } from './core/start-up';

@Component({
  selector: 'app-root',
  imports: [IonApp, UIView],
  templateUrl: './app.html',
})
export class AppComponent {
  readonly loading = inject(LoadingService);

  constructor() {
    setInputDefaults();
    inject(NgZone).runOutsideAngular(() => {
      // Every tap and key passes there: it draws nothing again.
      helpFields();
      leadFocus();
      void loadIcons();
    });
    inject(StartUp).run();
  }
}
