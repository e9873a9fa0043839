/*
 * Takes a login name typed twice, plus the current one if the customer has it, and sends it down
 * one of two paths. Without a user name, `confirmar` requests a challenge and hands it with the
 * typed names to the second screen, where the creation is signed. With one, the change is sent
 * first and the second screen shows its answer. Disabling happens here, after a question. The path
 * follows `hasUsuario`, which the service updates in `UserService`.
 */
import { Component, inject } from '@angular/core';
import { evenIfRefused, reasonOf } from '../core/http/outcome';
import { ModalComponent } from '../core/modal/modal.component';
import { NavigationService } from '../core/navigation/navigation.service';
import { oneAtATime } from '../core/one-at-a-time';
import { PopupService } from '../core/popup/popup.service';
import { IconComponent } from '../core/screen/icon.component';
import { ScreenComponent } from '../core/screen/screen.component';
import { UserService } from '../core/user/user.service';
import { whileShown } from '../core/while-shown';
import { FormsModule } from '../shared/form/forms.module';
import { PasswordComponent } from '../shared/password/password.component';
import { AdministracionUsuarioService } from './administracion-usuario.service';

/**
 * Takes 4 to 8 characters, so 'a_1@' passes, while 'ana' (too short) and 'ana%' (% is not in the
 * set) fail.
 */
const reglaUsuario = /^[A-Za-z0-9_@.!$#]{4,8}$/;
const vacio = { actualUsuario: '', nuevoUsuario: '', repitUsuario: '' };

/** Creates, changes or disables the name with which a person may log in. */
@Component({
  imports: [FormsModule, IconComponent, ModalComponent, PasswordComponent, ScreenComponent],
  templateUrl: './views/administracion-usuario.html',
})
export class AdministracionUsuarioCtrl {
  private readonly usuarios = inject(AdministracionUsuarioService);
  private readonly users = inject(UserService);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();
  private readonly navigation = inject(NavigationService);

  data = { ...vacio };
  mostrar = false;
  menu = false;

  get hasUsuario(): boolean {
    return this.users.user.hasUsuario;
  }

  /**
   * Empty text gives false, because this rule judges the format and not whether the field was
   * filled in.
   */
  falta(usuario: string): string | false {
    return !!usuario && !reglaUsuario.test(usuario) && 'Ingrese de 4 a 8 letras o números, sin espacios.';
  }

  readonly confirmar = oneAtATime(async () => {
    if (this.hasUsuario) await this.modificar();
    else await this.crear();
  });

  readonly baja = oneAtATime(async () => {
    this.menu = false;
    if (!(await this.popups.confirm('¿Desea deshabilitar su usuario?', 'Dar de Baja Usuario', ['Cancelar', 'Continuar']))) return;
    // If this call fails, the lines below do not run: the typed names stay and no success is
    // announced.
    const respuesta = await this.whileShown(this.usuarios.baja());
    this.data = { ...vacio };
    void this.popups.inform(reasonOf(respuesta) ?? 'Ya no necesita un usuario para ingresar.', 'Usuario deshabilitado');
  });

  private async crear(): Promise<void> {
    const response = await this.whileShown(evenIfRefused(this.usuarios.solicitarFirma()));
    // The `?? {}` matters: the next screen ignores a missing `response` and would have nothing to
    // sign.
    this.navigation.go('banca.administracion-usuario.segundoFactor', { response: response ?? {}, usuario: this.data });
  }

  private async modificar(): Promise<void> {
    // The request has other names for two of the fields, so they are renamed here.
    const { actualUsuario: usuarioActual, nuevoUsuario, repitUsuario: confirmacionUsuario } = this.data;
    const modificado = await this.whileShown(this.usuarios.modificar({ usuarioActual, nuevoUsuario, confirmacionUsuario }));
    this.navigation.go('banca.administracion-usuario.segundoFactor', { modificado: modificado ?? {} });
  }
}
