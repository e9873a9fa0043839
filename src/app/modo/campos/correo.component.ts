import { Component, EventEmitter, Input, Output } from '@angular/core';
import { correoValido } from '../../shared/correo/direccion';
import { suggestEmail } from '../../shared/email-suggestion/suggest-email';
import { FormsModule } from '../../shared/form/forms.module';
import { latestOnly } from '../../shared/latest-only';

const formato = 'El formato del correo electrónico ingresado es inválido.';

const usos = {
  registro: { largo: 45, invalido: `${formato} Verificá el dato e intentá nuevamente.` },
  cambio: { largo: 50, invalido: formato },
};

type Uso = keyof typeof usos;

export function errorDeCorreo(correo: string, uso: Uso): string | undefined {
  const { largo, invalido } = usos[uso];
  if (!correo) return 'El email es obligatorio.';
  if (correo.length > largo) return `El email puede tener hasta ${largo} caracteres.`;
  return correoValido(correo) ? undefined : invalido;
}

/** An e-mail address, with the one that was probably meant. */
@Component({
  selector: 'modo-correo',
  imports: [FormsModule],
  host: { campo: '' },
  template: `
    @let falta = errorDeCorreo(correo, uso);
    @let error = (uso === 'registro' ? campo.touched : campo.dirty) && falta;
    <input
      #campo="ngModel"
      type="email"
      aria-required="true"
      class="campo-caja"
      placeholder="Ejemplo: ana@correo.com"
      aria-label="Cuadro de edición para ingresar correo electrónico."
      [class.invalido]="error"
      [attr.aria-invalid]="!!error"
      [ngModel]="correo"
      (ngModelChange)="escrito($event)"
    />
    @if (error) {
      <span class="campo-error" role="alert">{{ error }}</span>
    } @else if (!falta && sugerencia) {
      <span
        >¿Quisiste decir <button type="button" class="sumate" (click)="aceptar(sugerencia)">{{ sugerencia }}</button>?</span
      >
    }
  `,
})
export class CorreoComponent {
  private readonly latestOnly = latestOnly();

  @Input({ required: true }) uso!: Uso;
  @Input({ required: true }) correo!: string;
  @Output() readonly correoChange = new EventEmitter<string>();
  readonly errorDeCorreo = errorDeCorreo;
  sugerencia?: string;

  async escrito(correo: string): Promise<void> {
    this.aceptar(correo);
    this.sugerencia = await this.latestOnly(suggestEmail(correo).catch(() => undefined));
  }

  aceptar(correo: string): void {
    this.sugerencia = undefined;
    this.correoChange.emit(correo);
  }
}
