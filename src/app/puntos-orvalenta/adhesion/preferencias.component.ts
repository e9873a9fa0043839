/*
 * A form field whose value is a list of topics, chosen in a modal. The ticks are a draft, kept
 * apart from the value: opening clears them and reloads the topics, and only Aceptar copies them
 * into the value. Cancelling just closes the modal, so the previous choice stays.
 */
import { Component, inject } from '@angular/core';
import { ModalComponent } from '../../core/modal/modal.component';
import { oneAtATime } from '../../core/one-at-a-time';
import { IconComponent } from '../../core/screen/icon.component';
import { InputBase } from '../../shared/form/input-base';
import { Listado } from '../../shared/list/listado';
import { VacioComponent } from '../../shared/list/vacio.component';
import { Interes, PuntosOrvalentaResource } from '../programas.resource';

/** The topics that the member wants to get news about. Whenever the sheet opens, nothing is ticked. */
@Component({
  selector: 'programa-preferencias',
  imports: [IconComponent, ModalComponent, VacioComponent],
  host: { campo: '' },
  template: `
    <span aria-hidden="true">Preferencias</span>
    <button type="button" class="campo-caja" aria-haspopup="dialog" [disabled]="disabled" (click)="abrir()">
      <span class="solo-lector">Preferencias:</span><span>{{ prefsUser || 'Seleccione' }}</span
      ><app-icon name="chevron-down" />
    </button>
    <app-modal chico titulo="Preferencias" [(abierto)]="abierto">
      <div>
        @for (interes of preferencias.items; track $index) {
          <label class="opcion">
            <input type="checkbox" [checked]="tildadas.has(interes)" (change)="tildadas.delete(interes) || tildadas.add(interes)" />
            <span>{{ interes.descripcion }}</span>
          </label>
        } @empty {
          <app-vacio [texto]="preferencias.aviso('No se encontraron preferencias.')" [de]="preferencias" />
        }
      </div>
      <div class="botones">
        <button type="button" class="boton secundario" (click)="abierto = false">Cancelar</button>
        <button type="button" class="boton" (click)="aceptar()">Aceptar</button>
      </div>
    </app-modal>
  `,
})
export class PreferenciasComponent extends InputBase<Interes[]> {
  private readonly resource = inject(PuntosOrvalentaResource);
  readonly preferencias = new Listado<Interes>();
  /**
   * Holds the topic objects themselves, compared by identity, so ticks only match items of the
   * list now loaded. In the template, delete returns false for a topic that isn't ticked, and only
   * then is it added.
   */
  readonly tildadas = new Set<Interes>();

  abierto = false;

  get prefsUser(): string | undefined {
    // Gives for example 'Viajes, Cine' for two topics. A missing value and an empty list both end
    // as the 'Seleccione' text of the button.
    return this.value?.map(({ descripcion }) => descripcion).join(', ');
  }

  readonly abrir = oneAtATime(async () => {
    this.tildadas.clear();
    // The modal opens after this wait, so it doesn't appear with the topics of an earlier load.
    await this.preferencias.cargar(async () => (await this.resource.getDatosInteres())?.datoInteres?.datosInteres);
    this.abierto = true;
  });

  aceptar(): void {
    // Filtering the list keeps its order, whatever the order of the ticks: ticking the third topic
    // and then the first gives first, third. With no ticks the value becomes an empty list.
    this.set(this.preferencias.items.filter((interes) => this.tildadas.has(interes)));
    this.abierto = false;
  }
}
