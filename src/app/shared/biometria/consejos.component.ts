import { Component, Input } from '@angular/core';
import { IconComponent, IconName } from '../../core/screen/icon.component';

export type Consejo = readonly [icono: IconName, texto: string];

const NITIDO = 'El DNI debe visualizarse nítido en la foto.';

/** Advice for a good picture of the identity document (DNI). */
export const CONSEJOS_DNI: Consejo[] = [
  ['document', 'Colocá el documento sobre una hoja blanca.'],
  [
    'scan',
    'Ubicá el celular horizontal sobre el documento, dentro de los márgenes punteados (evitá sacar la foto inclinada o de costado).',
  ],
  ['light-off', 'Sin flash.'],
  ['bulb', 'Evitar sombras o manchas.'],
  ['id-card', NITIDO],
];

export const CONSEJOS_ANTES_DEL_DNI: Consejo[] = [
  ...CONSEJOS_DNI.slice(0, -1),
  ['id-card', `${NITIDO} Podés verificar si salió bien y reintentar si lo necesitas.`],
];

export const CONSEJOS_ROSTRO: Consejo[] = [
  ['bulb', 'Te encuentres en un lugar con buena iluminación.'],
  ['glasses', 'Si usás anteojos, quitátelos cuando captures la imagen.'],
  ['user', 'No uses accesorios que puedan tapar tu rostro.'],
];

@Component({
  selector: 'app-consejos',
  imports: [IconComponent],
  template: `
    <ul class="lista">
      @for (consejo of de; track $index) {
        <li class="fila">
          <app-icon [name]="consejo[0]" /><span>{{ consejo[1] }}</span>
        </li>
      }
    </ul>
  `,
  styles: '.fila { min-height: 44px; padding-block: 10px; font-size: 15px; }',
})
export class ConsejosComponent {
  @Input({ required: true }) de!: readonly Consejo[];
}

/** What the customer reads before the document or the face is captured. */
@Component({
  selector: 'app-antes-de-capturar',
  imports: [ConsejosComponent],
  host: { class: 'formulario' },
  template: `
    @if (captura === 'dni') {
      <p>Para digitalizar el DNI correctamente, tené en cuenta los siguientes consejos:</p>
      <figure>
        <img src="img/captura-dni.svg" height="120" alt="" />
        <figcaption class="suave">(Nuevo DNI)</figcaption>
      </figure>
    } @else {
      <p>A continuación vamos a verificar tu identidad en unos breves pasos.</p>
      <img src="img/captura-rostro.svg" height="160" alt="" />
      <h2 class="subtitulo">Te pedimos que:</h2>
    }
    <app-consejos [de]="consejos ?? habituales[captura]" />
  `,
  styles: 'figure { margin: 0; text-align: center; }',
})
export class AntesDeCapturarComponent {
  @Input({ required: true }) captura!: 'dni' | 'rostro';
  /** Replaces the usual advice. */
  @Input() consejos?: readonly Consejo[];

  readonly habituales = { dni: CONSEJOS_ANTES_DEL_DNI, rostro: CONSEJOS_ROSTRO };
}
