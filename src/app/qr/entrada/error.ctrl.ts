import { Component, inject } from '@angular/core';
import { reasonOrGeneric } from '../../core/http/outcome';
import { onBackButton } from '../../core/navigation/back-button';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { UserService } from '../../core/user/user.service';
import { ResultComponent } from '../../shared/result/result.component';

@Component({
  selector: 'qr-error',
  imports: [ResultComponent, ScreenComponent],
  template: `
    <app-screen titulo="Código QR Erroneo" [volver]="goBack">
      <app-result icono="1" [mensaje]="mensaje" />
      <button type="button" class="boton" (click)="goBack()">Volver</button>
    </app-screen>
  `,
})
export class QRErrorCtrl {
  private readonly navigation = inject(NavigationService);
  private readonly conSesion = !!inject(UserService).getUserToken();
  readonly mensaje = reasonOrGeneric(screenParams<'qr-error'>().error);
  readonly goBack = () => (this.conSesion ? this.navigation.go('banca.cuentas') : this.navigation.back());

  constructor() {
    onBackButton(this.goBack);
  }
}
