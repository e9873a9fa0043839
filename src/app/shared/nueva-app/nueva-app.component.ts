import { Component, inject } from '@angular/core';
import { AppUpdateService } from './app-update.service';

/** Invites to the bank's newer application with its picture, what the screen says of it, and the badge of its store. */
@Component({ selector: 'app-nueva-app', templateUrl: './nueva-app.html', styleUrl: './nueva-app.css' })
export class NuevaAppComponent {
  readonly update = inject(AppUpdateService);
}
