import { Component, inject } from '@angular/core';
import { ScreenComponent } from '../core/screen/screen.component';
import { UserService } from '../core/user/user.service';

@Component({ selector: 'cuentas-view', imports: [ScreenComponent], templateUrl: './views/cuentas.html' })
export class CuentasCtrl {
  readonly user = inject(UserService).user;
}
