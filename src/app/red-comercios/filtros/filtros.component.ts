/*
 * Edits a copy of the list's filters, held by `RedCtrl`, and hands it over for a new search when
 * the customer confirms. Nothing chosen here changes the search before `filtrar` runs. The two
 * dependent lists read their parent's id from that copy at the moment they load.
 */
import { Component, inject } from '@angular/core';
import { ModalComponent } from '../../core/modal/modal.component';
import { IconComponent } from '../../core/screen/icon.component';
import { AccionesComponent } from '../../shared/acciones/acciones.component';
import { FormsModule } from '../../shared/form/forms.module';
import { ComerciosResource, Entrada } from '../comercios.resource';
import type { Filtros } from '../comercios.service';
import { RedCtrl } from '../red.ctrl';
import { CatalogoComponent } from './catalogo.component';
import { NombreComponent } from './nombre.component';

/** The filter's button, and the sheet to search by name or by category. */
@Component({
  selector: 'red-filtros',
  imports: [AccionesComponent, CatalogoComponent, FormsModule, IconComponent, ModalComponent, NombreComponent],
  templateUrl: '../views/filtros.html',
})
export class FiltrosComponent {
  readonly resource = inject(ComerciosResource);
  readonly red = inject(RedCtrl);

  por: 'Comercio' | 'Rubro' = 'Comercio';

  readonly subrubros = () => this.resource.getSubrubros({ idRubro: this.filtros.rubro?.id });
  readonly localidades = () => this.resource.getLocalidades({ idProvincia: this.filtros.provincia?.id });

  get filtros() {
    return this.red.filter.copia;
  }

  abrir(por: typeof this.por): void {
    this.por = por;
    this.red.filter.abrir();
  }

  setRubro(rubro: Entrada): void {
    // A subcategory belongs to its category, so a change of category drops it, while choosing the
    // same one again keeps it. The copy is changed in place, so the name field sees the same
    // object and does not start over.
    if (rubro.id !== this.filtros.rubro?.id) Object.assign(this.filtros, { rubro, subrubro: undefined });
  }

  setProvincia(provincia: Entrada): void {
    // The locality follows the province by the same rule.
    if (provincia.id !== this.filtros.provincia?.id) Object.assign(this.filtros, { provincia, localidad: undefined });
  }

  /** A search by name ignores the category, and a search by category ignores the name. */
  filtrar(): void {
    const sinLaOtra: Filtros = this.por === 'Comercio' ? { rubro: undefined, subrubro: undefined } : { query: undefined };
    // The undefined fields come last, so that they overwrite those of the copy. The name
    // especially must go, because the search prefers it to a subcategory.
    if (this.red.filter.abierto) this.red.loadMarkers({ ...this.filtros, ...sinLaOtra });
  }
}
