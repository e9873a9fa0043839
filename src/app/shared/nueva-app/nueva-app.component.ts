import { Component, inject } from '@angular/core';
import { AppUpdateService } from './app-update.service';

/** Advertises the bank's newer application: its picture, the content as text, and the badge of the store. */
@Component({ selector: 'app-nueva-app', templateUrl: './nueva-app.html', styleUrl: './nueva-app.css' })
export class NuevaAppComponent {
  readonly update = inject(AppUpdateService);
}
