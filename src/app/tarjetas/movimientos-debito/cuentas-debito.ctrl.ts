/*
 * Offers the accounts found in the user object, so the screen makes no request of its own. The
 * navigation service is public because the template can only reach members that aren't private.
 */
import { Component, inject } from '@angular/core';
import { NavigationService } from '../../core/navigation/navigation.service';
import { IconComponent } from '../../core/screen/icon.component';
import { ScreenComponent } from '../../core/screen/screen.component';
import { UserService } from '../../core/user/user.service';
import { AccionesComponent } from '../../shared/acciones/acciones.component';
import { CuentaTextoComponent } from '../../shared/cuenta/cuenta-texto.component';

/** Asks for the account whose debit card purchases are shown. No menu opens this screen. */
@Component({
  imports: [AccionesComponent, CuentaTextoComponent, IconComponent, ScreenComponent],
  templateUrl: './views/cuentas-debito.html',
})
export class CuentasDebitoCtrl {
  readonly navigation = inject(NavigationService);
  /**
   * A user without `cuentas` gets an empty list, so the template needs no null check, but it can't
   * tell that case from a user who has no accounts.
   */
  readonly cuentas = inject(UserService).user.cuentas ?? [];
}
