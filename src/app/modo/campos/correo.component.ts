/*
 * Provides the wallet's e-mail field, with validation and a suggested correction. Each keystroke
 * goes through `sugerir`, which stores the text at once and then looks for a suggestion. The
 * template offers it only while `falta` finds no error, and a click on it runs `aceptar`, as if
 * the customer had typed it.
 */
import { Component } from '@angular/core';
import { correoValido } from '../../shared/correo/direccion';
import { suggestEmail } from '../../shared/email-suggestion/suggest-email';
import { latestOnly } from '../../shared/latest-only';
import { CampoModo } from './campo-modo';

const formato = 'El formato del correo electrónico ingresado es inválido.';

const usos = {
  registro: { largo: 45, invalido: `${formato} Verificá el dato e intentá nuevamente.` },
  cambio: { largo: 50, invalido: formato },
};

/** An e-mail field that suggests the correct address after a typing error. */
@Component({
  selector: 'modo-correo',
  host: { campo: '' },
  template: `
    <input
      #caja
      type="email"
      aria-required="true"
      class="campo-caja"
      placeholder="Ejemplo: ana@correo.com"
      aria-label="Cuadro de edición para ingresar correo electrónico."
      [value]="value ?? ''"
      (input)="sugerir(caja.value)"
      (blur)="dejar()"
    />
    @if (!falta && sugerencia) {
      <span
        >¿Quisiste decir <button type="button" class="sumate" (click)="aceptar(sugerencia)">{{ sugerencia }}</button>?</span
      >
    }
  `,
})
export class CorreoComponent extends CampoModo<keyof typeof usos> {
  private readonly latestOnly = latestOnly();
  sugerencia?: string;

  get falta(): string | undefined {
    // The limit depends on the screen: an address of 48 characters is too long at the registration
    // (45) but accepted at a change (50).
    const { largo, invalido } = usos[this.uso];
    if (!this.value) return 'El email es obligatorio.';
    if (this.value.length > largo) return `El email puede tener hasta ${largo} caracteres.`;
    return correoValido(this.value) ? undefined : invalido;
  }

  async sugerir(correo: string): Promise<void> {
    // Stores the text before the wait, so the value and its error message never lag behind the
    // typing.
    this.aceptar(correo);
    // A failed lookup counts as no suggestion. Lookups go through `latestOnly` because a new
    // keystroke can start one while an earlier one is still pending.
    this.sugerencia = await this.latestOnly(suggestEmail(correo).catch(() => undefined));
  }

  aceptar(correo: string): void {
    // Removes the suggestion for the previous text, which would otherwise stay on offer until the
    // next lookup ends.
    this.sugerencia = undefined;
    this.escribir(correo);
  }
}
