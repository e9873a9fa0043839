/*
 * Draws a screen from a plain object, so that a simple step needs no template of its own. The step
 * builds a `Pantalla`, and `PantallaComponent` renders its result, the projected content, the tips
 * and the buttons in this fixed order. `pantallaDeTurno` builds such an object from the caller's
 * callbacks.
 */
import { Component, Input } from '@angular/core';
import { ScreenComponent } from '../../core/screen/screen.component';
import { Consejo, ConsejosComponent } from '../../shared/biometria/consejos.component';
import { ReplaceHtmlDirective } from '../../shared/directives/replace-html.directive';
import { ResultComponent } from '../../shared/result/result.component';

/**
 * The template ignores what `accion` returns, so an asynchronous function fits too, but has to
 * handle its own failures.
 */
export interface Boton {
  texto: string;
  accion: () => unknown;
  secundario?: boolean;
}

/**
 * `encabezado`, `mensaje` and `texto` are drawn inside the result block, so they have no effect
 * unless `resultado` is set.
 */
export interface Pantalla {
  titulo: string;
  volver?: () => void;
  /**
   * Takes its allowed names from `ICONOS`, so a new kind of result needs just a new entry there.
   */
  resultado?: keyof typeof ICONOS;
  encabezado?: string;
  /** May contain the bank's HTML. */
  mensaje?: string;
  /** Shown as plain text. */
  texto?: string;
  antesDeConsejos?: string;
  consejos?: readonly Consejo[];
  /**
   * Entries that are `false` or undefined are skipped, which lets a caller write `condition && {
   * ... }` within the list.
   */
  botones: (Boton | false | undefined)[];
}

const ICONOS = { exito: '0', error: '1', aviso: '2' };

/** A screen without fields: a result, the projected content, tips and buttons. */
@Component({
  selector: 'apertura-pantalla',
  imports: [ConsejosComponent, ReplaceHtmlDirective, ResultComponent, ScreenComponent],
  template: `
    <app-screen [titulo]="de.titulo" [volver]="de.volver">
      @if (de.resultado) {
        <app-result [icono]="iconos[de.resultado]">
          @if (de.encabezado) {
            <h2 class="subtitulo">{{ de.encabezado }}</h2>
          }
          @if (de.mensaje) {
            <p [replaceHtml]="de.mensaje"></p>
          }
          @if (de.texto) {
            <p>{{ de.texto }}</p>
          }
        </app-result>
      }
      <ng-content />
      @if (de.antesDeConsejos) {
        <h2 class="subtitulo">{{ de.antesDeConsejos }}</h2>
      }
      @if (de.consejos) {
        <app-consejos [de]="de.consejos" />
      }
      @for (boton of de.botones; track $index) {
        @if (boton) {
          <button type="button" class="boton" [class.secundario]="boton.secundario" (click)="boton.accion()">{{ boton.texto }}</button>
        }
      }
    </app-screen>
  `,
})
export class PantallaComponent {
  /**
   * Makes the module's constant reachable from the template, which looks up the icon by the name
   * in `resultado`.
   */
  readonly iconos = ICONOS;

  @Input({ required: true }) de!: Pantalla;
}

/** The screen after a failed identity check. It offers an appointment at a branch. */
export const pantallaDeTurno = (volver: () => void, solicitar: () => unknown, salir: () => unknown): Pantalla => ({
  titulo: 'Contacto',
  volver,
  resultado: 'error',
  texto: 'No pudimos validar tu identidad. Si deseas completar la apertura de tu cuenta en la filial, solicitá turno aquí.',
  botones: [
    { texto: 'Solicitar Turno', accion: solicitar },
    { texto: 'Salir', accion: salir, secundario: true },
  ],
});
