/*
 * Maps a slider's four positions to fixed radii and emits the chosen one as text. It leaves `km`
 * alone, so the parent must pass the new value back.
 */
import { Component, EventEmitter, Input, Output } from '@angular/core';

/** How far to look for places, in kilometres. */
@Component({
  selector: 'app-distancia',
  template: `
    <h3 class="subtitulo">Seleccionar distancia</h3>
    <input
      #barra
      type="range"
      min="1"
      max="4"
      aria-label="Seleccionar distancia"
      [attr.aria-valuetext]="km + 'km'"
      [value]="radios.indexOf(km) + 1"
      (input)="kmChange.emit(radios[barra.valueAsNumber - 1])"
    />
    <p class="extremos suave" aria-hidden="true">
      @for (radio of radios; track radio) {
        <span>{{ radio }}km</span>
      }
    </p>
  `,
  styles: ':host { display: block }',
})
export class DistanciaComponent {
  /**
   * Position n stands for index n - 1, so position 3 emits '10'. The slider's `max` must equal
   * this array's length.
   */
  readonly radios = ['1', '5', '10', '50'];

  @Input({ required: true }) km!: string;
  @Output() readonly kmChange = new EventEmitter<string>();
}
