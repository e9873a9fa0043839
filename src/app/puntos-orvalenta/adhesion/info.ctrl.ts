/*
 * Presents a loyalty programme before the customer joins it. The programa parameter selects an
 * entry of programas, which supplies the title, banner and paragraphs, so one component serves
 * different programmes. The same key builds the name of the next state.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { PreguntasComponent } from '../preguntas.component';
import { programas } from '../programas';

/**
 * The paragraphs are tracked by their own text, so the lines of one presentacion should differ
 * from each other.
 */
@Component({
  imports: [PreguntasComponent, ScreenComponent],
  template: `
    <app-screen volver="banca.programa.menu" [titulo]="programa.nombre">
      <programa-preguntas barra [programa]="clave" [etiqueta]="programa.etiquetaPreguntas" />
      <section class="tarjeta centrado">
        <img class="lamina" alt="" [src]="programa.banner" />
        @for (linea of programa.presentacion; track linea) {
          <p>{{ linea }}</p>
        }
      </section>
      <button type="button" class="boton" (click)="adherir()">Adherir</button>
    </app-screen>
  `,
})
export class InfoCtrl {
  private readonly navigation = inject(NavigationService);
  /**
   * Declared before programa, which uses it as its key.
   */
  readonly clave = screenParams<'banca.millas.info'>().programa;
  readonly programa = programas[this.clave];

  adherir(): void {
    this.navigation.go(`banca.${this.clave}.adhesion`);
  }
}
