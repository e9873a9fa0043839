import { Component, inject } from '@angular/core';
import { reasonOrGeneric } from '../../core/http/outcome';
import { onBackButton } from '../../core/navigation/back-button';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { ResultComponent } from '../../shared/result/result.component';
import { inicio } from '../inicio';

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
  private readonly inicio = inicio();
  readonly mensaje = reasonOrGeneric(screenParams<'qr-error'>().error);
  readonly goBack = () => (this.inicio === 'login' ? this.navigation.back() : this.navigation.go(this.inicio));

  constructor() {
    onBackButton(this.goBack);
  }
}
