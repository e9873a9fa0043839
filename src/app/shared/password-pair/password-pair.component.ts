import { Component, EventEmitter, Input, Output } from '@angular/core';
import { IconComponent } from '../../core/screen/icon.component';
import { InputBase } from '../form/input-base';
import { FormsModule } from '../form/forms.module';
import { PasswordComponent } from '../password/password.component';

type Pair<T> = readonly [T, T];

/**
 * A new password, typed twice. Its value is the password once it follows the rule and both are equal, else "".
 * A template reference lets the screen read what has been typed so far.
 */
@Component({
  selector: 'app-password-pair',
  imports: [FormsModule, IconComponent, PasswordComponent],
  templateUrl: './password-pair.html',
  host: { class: 'formulario' },
})
export class PasswordPairComponent extends InputBase<string> {
  readonly nombres = ['Clave nueva', 'Repetición de la clave'];

  @Input({ required: true }) regla!: (clave: string) => boolean;
  @Input() titulos: Pair<string> = ['Elegí una clave', 'Reingresá la clave'];
  @Input() etiquetas: Pair<string> = ['Ingrese su contraseña.', 'Reingrese su contraseña.'];
  /** The rules for the password, shown below the first field. */
  @Input() pista = '';
  @Input() maxlength = 8;
  /** The error message of each field. */
  @Input() errores: Pair<string | undefined> = ['La clave no tiene lo que se pide.', 'Las claves deben coincidir.'];
  /** If bound, the eye of either field shows or hides both passwords. Otherwise it affects only its own field. */
  @Input() visible = false;
  @Output() readonly visibleChange = new EventEmitter<boolean>();

  nueva = '';
  repetida = '';

  get valid(): Pair<boolean> {
    const follows = this.regla(this.nueva);
    return [follows, follows && this.repetida === this.nueva];
  }

  type(field: number, clave: string): void {
    if (field === 0) this.nueva = clave;
    else this.repetida = clave;
    this.set(this.valid[1] ? this.nueva : '');
  }
}
