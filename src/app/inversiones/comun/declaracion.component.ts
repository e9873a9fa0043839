import { Component, Input } from '@angular/core';
import { HtmlDirective } from '../../core/screen/html.directive';
import type { ParrafoDdjj } from '../../shared/resources/ddjj.service';
import type { Declaracion } from './declaracion';

/** One screen's part of a sworn statement: the form or confirmation of a dollar operation, or the confirmation of a fund operation. */
@Component({
  selector: 'app-declaracion',
  imports: [HtmlDirective],
  template: `
    @if (de.ddjj?.habilitar) {
      @if (titulo) {
        <b [appHtml]="titulo"></b>
      }
      @for (parrafo of parrafos; track parrafo) {
        <p><span [appHtml]="parrafo.texto"></span>{{ cierre(parrafo) }}</p>
      }
    }
  `,
  styles: ':host { display: contents; font-size: 14px; overflow-wrap: anywhere; }',
})
export class DeclaracionComponent {
  @Input({ required: true }) de!: Declaracion;
  @Input({ required: true }) pantalla!: 'confeccion' | 'confirmacion' | 'suscribir' | 'rescatar';
  /** As the customer typed it. */
  @Input() actividad = '';

  get titulo(): string | undefined {
    const { pantalla, de } = this;
    return pantalla === 'confeccion' || pantalla === 'confirmacion' ? de.ddjj?.[`titulo_${pantalla}`] : undefined;
  }

  get parrafos(): ParrafoDdjj[] {
    const { pantalla, de } = this;
    const parrafos = de.parrafos.filter(
      ({ mostrar, pantalla_confeccion }) => mostrar && !!pantalla_confeccion === (pantalla === 'confeccion'),
    );
    return pantalla === 'suscribir' || pantalla === 'rescatar' ? parrafos.filter((parrafo) => parrafo[pantalla]) : parrafos;
  }

  /** The last paragraph is an unfinished sentence: the customer's activity completes it. */
  cierre(parrafo: ParrafoDdjj): string {
    if (this.pantalla !== 'confirmacion' || parrafo !== this.de.parrafos.at(-1)) return '';
    return this.actividad.trim() ? ` ${this.actividad.trim()}.` : '.';
  }
}
