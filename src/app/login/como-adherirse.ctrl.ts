import { NgTemplateOutlet } from '@angular/common';
import { Component, inject } from '@angular/core';
import { Platform } from '../../platform/platform';
import { ScreenComponent } from '../core/screen/screen.component';
import { UserService } from '../core/user/user.service';
import { AppUpdateService } from '../shared/nueva-app/app-update.service';

@Component({
  imports: [NgTemplateOutlet, ScreenComponent],
  templateUrl: './views/como-adherirse.html',
  styleUrl: './views/como-adherirse.css',
})
export class ComoAdherirse {
  private readonly update = inject(AppUpdateService);
  private readonly platform = inject(Platform);
  readonly tipo = inject(UserService).user.tipo;

  /** Opens the App Store on an iPhone or iPad, and the Android store on every other device, also in a browser. */
  descargar(): void {
    this.update.storeApp(!this.platform.isIOS);
  }
}
