/*
 * Loads the frequent questions of one programme and shows them in a dialog behind a help button.
 * The `programa` input picks the resource whose `faq` request fills the list. Loading starts with
 * the component, not with the first press of the button.
 */
import { Component, Injector, Input, OnInit, inject } from '@angular/core';
import { ModalComponent } from '../core/modal/modal.component';
import { HtmlDirective } from '../core/screen/html.directive';
import { IconComponent } from '../core/screen/icon.component';
import { Listado } from '../shared/list/listado';
import { ListadoComponent } from '../shared/list/listado.component';
import { Clave, programas } from './programas';
import type { Pregunta } from './programas.resource';

/** The help button of a screen's bar, and the frequent questions that it opens. */
@Component({
  selector: 'programa-preguntas',
  imports: [HtmlDirective, IconComponent, ListadoComponent, ModalComponent],
  template: `
    <button type="button" class="boton-icono" aria-haspopup="dialog" [attr.aria-label]="etiqueta" (click)="abierto = true">
      <app-icon name="help" />
    </button>
    <app-modal titulo="Preguntas Frecuentes" [(abierto)]="abierto">
      <div class="contenido">
        <app-listado [de]="preguntasFrecuentes">
          <div class="lista">
            @for (pregunta of preguntasFrecuentes.items; track $index) {
              <details name="pregunta">
                <summary class="fila"><span [appHtml]="pregunta.cabecera"></span><app-icon name="chevron-down" /></summary>
                <div class="fila-detalle suave" [appHtml]="pregunta.cuerpo"></div>
              </details>
            }
          </div>
        </app-listado>
      </div>
    </app-modal>
  `,
})
export class PreguntasComponent implements OnInit {
  /**
   * Kept because the class to look up depends on an input. Inputs are not set yet while fields are
   * initialised, and `inject` can no longer be called in `ngOnInit`.
   */
  private readonly injector = inject(Injector);
  readonly preguntasFrecuentes = new Listado<Pregunta>();

  @Input({ required: true }) programa!: Clave;
  @Input({ required: true }) etiqueta!: string;
  abierto = false;

  ngOnInit(): void {
    // `faq` is a field that holds a function, not a method that relies on `this`, so it can be
    // taken out of its resource.
    const { faq } = this.injector.get(programas[this.programa].resource);
    void this.preguntasFrecuentes.cargar(async () => (await faq())?.contenidos);
  }
}
