/*
 * Suggests shop names while the customer types, and writes the chosen one into the shared
 * `filtros`. Each change of the text cancels the waiting search, drops the running one and clears
 * the list, then a new request goes out after a pause. Typed text alone is not a filter: `query`
 * stays undefined until a suggestion is picked.
 */
import { Component, Input, OnChanges, inject } from '@angular/core';
import { foundNothing, takeReason } from '../../core/http/outcome';
import { latestOnly } from '../../shared/latest-only';
import { BuscadorComponent } from '../../shared/list/buscador.component';
import { itemsDe } from '../../shared/list/listas';
import { VacioComponent } from '../../shared/list/vacio.component';
import { pausa } from '../../shared/pausa';
import { ComerciosResource } from '../comercios.resource';
import type { Filtros } from '../comercios.service';

/** A shop's name, chosen from what the bank suggests for the typed text. */
@Component({
  selector: 'red-nombre',
  imports: [BuscadorComponent, VacioComponent],
  host: { class: 'formulario' },
  template: `
    <app-buscador placeholder="Ingrese nombre del Comercio" [texto]="texto" (textoChange)="escribir($event)" />
    @if (texto.trim() && !filtros.query) {
      <ul class="lista" aria-live="polite">
        @for (nombre of sugerencias; track $index) {
          <li>
            <button type="button" class="fila" (click)="filtros.query = texto = nombre">{{ nombre }}</button>
          </li>
        } @empty {
          <li><app-vacio [texto]="sugerencias ? fallo || 'No se encontraron resultados' : 'Buscando...'" [fallo]="!!fallo" /></li>
        }
      </ul>
    }
  `,
})
export class NombreComponent implements OnChanges {
  private readonly resource = inject(ComerciosResource);
  private readonly latestOnly = latestOnly();
  /**
   * Waits 400 ms after the last keystroke, so that not every letter causes a request.
   */
  private readonly busqueda = pausa(400, () => this.sugerir(this.texto));

  @Input({ required: true }) filtros!: Filtros;
  texto = '';
  /**
   * Undefined while the search is pending, which shows "Buscando...". An empty list means that it
   * ended with nothing to show.
   */
  sugerencias?: string[];
  fallo = '';

  /** Shows the name of the new `filtros` and drops the old suggestions. */
  ngOnChanges(): void {
    this.empezar(this.filtros.query ?? '');
  }

  escribir(texto: string): void {
    this.empezar(texto);
    this.filtros.query = undefined;
    // Blank text starts no search, and the template shows no list for it.
    if (texto.trim()) this.busqueda.empezar();
  }

  private empezar(texto: string): void {
    this.busqueda.cancelar();
    // Without this, a slow answer for the old text could appear under the new one.
    this.latestOnly.drop();
    this.texto = texto;
    this.sugerencias = undefined;
    this.fallo = '';
  }

  private async sugerir(nombre: string): Promise<void> {
    const answer = await this.latestOnly(this.resource.getNombres({ nombre })).catch((fallo: unknown) => {
      // Finding nothing is no failure here: the empty reason makes the template show "No se
      // encontraron resultados".
      this.fallo = foundNothing(fallo) ? '' : takeReason(fallo);
      return undefined;
    });
    // Runs after a failure too, and the empty list it sets then makes the reason visible in place
    // of "Buscando...".
    this.sugerencias = itemsDe(answer?.data).flatMap(({ nombre }) => (nombre ? [String(nombre)] : []));
  }
}
