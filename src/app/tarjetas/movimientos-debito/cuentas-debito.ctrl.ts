import { Component, inject } from '@angular/core';
import { NavigationService } from '../../core/navigation/navigation.service';
import { IconComponent } from '../../core/screen/icon.component';
import { ScreenComponent } from '../../core/screen/screen.component';
import { UserService } from '../../core/user/user.service';
import { AccionesComponent } from '../../shared/acciones/acciones.component';
import { CuentaTextoComponent } from '../../shared/cuenta/cuenta-texto.component';

/** The accounts whose debit card purchases can be seen. No menu leads here. */
@Component({
  imports: [AccionesComponent, CuentaTextoComponent, IconComponent, ScreenComponent],
  templateUrl: './views/cuentas-debito.html',
})
export class CuentasDebitoCtrl {
  readonly navigation = inject(NavigationService);
  readonly cuentas = inject(UserService).user.cuentas ?? [];
}
