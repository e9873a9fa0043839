import { Component, EventEmitter, Input, OnChanges, Output, SimpleChanges, inject } from '@angular/core';
import { ClaveMovilService } from '../clave-movil';
import { CONST_CORE } from '../core/config/const-core';
import { NavigationService } from '../core/navigation/navigation.service';
import { oneAtATime } from '../core/one-at-a-time';
import { PopupService } from '../core/popup/popup.service';
import { ScreenComponent } from '../core/screen/screen.component';
import { UserService } from '../core/user/user.service';
import { CodeBoxesComponent } from '../shared/code-boxes/code-boxes.component';
import { BiocatchService } from '../shared/collector/biocatch.service';
import { NumberValidationDirective } from '../shared/directives/number-validation.directive';
import { FormsModule } from '../shared/form/forms.module';
import { PasswordComponent } from '../shared/password/password.component';
import { Factor, factorDe } from './factores';
import type { DatosFactor, OperacionAFirmar, AjustesFirma } from './ajustes';

/** "ClaveMovilembebido": this device generates the mobile key's code. */
type ClaseDeFactor = Factor['clase'] | 'ClaveMovilembebido';

/** Asks for the second factor. The entered values are lost when the screen closes. */
@Component({
  selector: 'segundo-factor-clave',
  imports: [CodeBoxesComponent, FormsModule, NumberValidationDirective, PasswordComponent],
  templateUrl: './views/factor.html',
})
export class FactorComponent implements OnChanges {
  private readonly claveMovil = inject(ClaveMovilService);
  private readonly popups = inject(PopupService);
  private readonly user = inject(UserService).user;
  private readonly collector = inject(BiocatchService);
  private readonly marco = inject(ScreenComponent, { optional: true });
  readonly navigation = inject(NavigationService);

  @Input({ required: true }) ajustes!: AjustesFirma;
  /** Has no `tipoSegundoFactor` until the challenge arrives. */
  @Input({ required: true }) operacion!: OperacionAFirmar;
  /** Signs the operation with the entered factor. */
  @Input({ required: true }) firmar!: (factor: DatosFactor) => Promise<void>;
  @Output() readonly aviso = new EventEmitter<string>();

  readonly espera = CONST_CORE.mensajes.loading;
  claseDeFactor?: ClaseDeFactor;
  factor: DatosFactor = {};
  /** The 4-digit key that decrypts the mobile key's seed on this device. */
  passcode = '';
  claveIncorrecta = false;
  /** The customer has the mobile key on another device and types its code. */
  showEnterKey = false;

  async ngOnChanges({ operacion }: SimpleChanges): Promise<void> {
    if (!operacion) return;
    this.factor = {};
    this.passcode = '';
    this.claseDeFactor = await this.elegirClase();
    if (!this.claseDeFactor) return;
    void this.collector.declareContext(`firmarOperacion.${this.claseDeFactor}`);
  }

  get boton(): string {
    if (this.user.tipo !== 'empresa' || this.claseDeFactor === 'CVVTarjetaModo') return this.ajustes.boton ?? 'Transferir';
    return this.ajustes.botonEmpresa ?? (this.claseDeFactor === 'ClaveUsuario' ? 'Continuar' : 'Firmar');
  }

  get sinBoton(): boolean {
    const { claseDeFactor } = this;
    return (
      !claseDeFactor ||
      (claseDeFactor === 'ClaveMovil' && !this.showEnterKey) ||
      (claseDeFactor === 'CVVTarjetaModo' && this.ajustes.cvv === 'sinBoton')
    );
  }

  readonly confirmar = oneAtATime(async () => {
    if (this.claseDeFactor === 'ClaveMovilembebido' && !(await this.generarToken())) return;
    await this.firmar(this.factor);
  });

  async cancelar(): Promise<void> {
    const { cancelar } = this.ajustes;
    if (cancelar?.pregunta && !(await this.popups.confirm('', '¿Está seguro que desea abandonar la operación?'))) return;
    if (cancelar) this.navigation.go(cancelar.state, cancelar.params);
    else if (this.marco?.volver) this.marco.back();
    else this.navigation.back();
  }

  private async elegirClase(): Promise<ClaseDeFactor | undefined> {
    const { tipoSegundoFactor: tipo } = this.operacion;
    if (!tipo) return undefined;
    const { clase } = factorDe(tipo);
    return clase === 'ClaveMovil' && (await this.claveMovil.haySemilla()) ? 'ClaveMovilembebido' : clase;
  }

  /**
   * Returns false if there is no code to send: the 4-digit key is wrong, or the stored seed is missing or unreadable and the
   * customer has to type a code.
   */
  private async generarToken(): Promise<boolean> {
    try {
      const token = await this.claveMovil.generarToken(this.passcode);
      this.claveIncorrecta = !token;
      if (token) this.factor.claveMovil = token;
      else if (!this.ajustes.claveIncorrecta) this.aviso.emit('Contraseña de Clave Móvil incorrecta');
      return !!token;
    } catch {
      this.claseDeFactor = 'ClaveMovil';
      return false;
    }
  }
}
