/*
 * Shows the numbered stages of an account opening, followed by what to have at hand. The parent
 * passes both lists, and the constants here are ready-made entries for them.
 */
import { Component, Input } from '@angular/core';
import { Consejo, ConsejosComponent } from '../../shared/biometria/consejos.component';

/**
 * The second element is the text to show. Both constants have the type that `necesita` expects, so
 * they can be put into its list directly.
 */
export const CON_DNI: Consejo = ['id-card', 'Tener a mano tu DNI'];
export const CON_LUZ: Consejo = ['bulb', 'Estar en un ambiente con buena iluminación.'];

/**
 * The order matters, because each number shown is the position plus one: the first entry gets 1.
 */
export const ETAPAS = [
  'Te pediremos tus datos de contacto',
  'Vamos a escanear el frente y dorso de tu DNI',
  'Vamos a efectuar un reconocimiento facial para validar tu identidad.',
  'Te pediremos algunos datos personales.',
];

/** The steps of an account opening, and what the applicant needs at hand. */
@Component({
  selector: 'apertura-requisitos',
  imports: [ConsejosComponent],
  host: { class: 'formulario' },
  template: `
    <h2 class="subtitulo">Para iniciar el proceso de apertura de cuenta, te pedimos que tengas presente los siguientes requerimientos:</h2>
    <ol class="lista">
      @for (etapa of etapas; track etapa) {
        <li class="fila">
          <span class="circulo lleno" aria-hidden="true">{{ $index + 1 }}</span><span>{{ etapa }}</span>
        </li>
      }
    </ol>
    <h2 class="subtitulo">Para ello vas a necesitar:</h2>
    <app-consejos [de]="necesita" />
  `,
})
export class RequisitosComponent {
  /**
   * The template tracks the entries by their text, so no text should occur twice.
   */
  @Input({ required: true }) etapas!: string[];
  @Input({ required: true }) necesita!: Consejo[];
}
