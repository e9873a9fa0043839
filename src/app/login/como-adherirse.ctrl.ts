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

  /** In a browser it opens the Android store, whose page works on every device. */
  descargar(): void {
    this.update.storeApp(!this.platform.isIOS);
  }
}
