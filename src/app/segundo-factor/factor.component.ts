import { Component, Input, inject } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { NavigationService } from '../core/navigation/navigation.service';
import { oneAtATime } from '../core/one-at-a-time';
import { PopupService } from '../core/popup/popup.service';
import { UserService } from '../core/user/user.service';
import { PasswordComponent } from '../shared/password/password.component';
import type { Data2doFactor, DataTransferencia, SigningHost } from './host';

/** Asks for the second factor. What was entered is gone with the screen. */
@Component({
  selector: 'segundo-factor-clave',
  imports: [FormsModule, PasswordComponent],
  templateUrl: './views/segundoFactor.html',
})
export class FactorComponent {
  private readonly popups = inject(PopupService);
  private readonly user = inject(UserService).user;
  readonly navigation = inject(NavigationService);

  @Input({ required: true }) host!: SigningHost;
  @Input({ required: true }) operacion!: DataTransferencia;
  /** Has the operation signed with what was entered. */
  @Input({ required: true }) firmar!: (factor: Data2doFactor) => Promise<void>;

  readonly factor: Data2doFactor = {};

  get completo(): boolean {
    return !!this.factor.contrasena;
  }

  get boton(): string {
    if (this.user.tipo === 'persona') return this.host.boton ?? 'Transferir';
    return this.host.botonEmpresa ?? 'Continuar';
  }

  readonly confirmar = oneAtATime(async () => {
    if (this.completo) await this.firmar(this.factor);
  });

  async cancelar({ state, params, pregunta }: NonNullable<SigningHost['cancelar']>): Promise<void> {
    if (pregunta && !(await this.popups.confirm('', '¿Está seguro que desea abandonar la operación?'))) return;
    this.navigation.go(state, params);
  }
}
