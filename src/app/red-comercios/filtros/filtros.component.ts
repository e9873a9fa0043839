import { Component, inject } from '@angular/core';
import { ModalComponent } from '../../core/modal/modal.component';
import { IconComponent } from '../../core/screen/icon.component';
import { AccionesComponent } from '../../shared/acciones/acciones.component';
import { ComerciosResource, Id } from '../comercios.resource';
import { RedCtrl } from '../red.ctrl';
import { CatalogoComponent } from './catalogo.component';
import { NombreComponent } from './nombre.component';

/** The filter's button, and the sheet of either search. */
@Component({
  selector: 'red-filtros',
  imports: [AccionesComponent, CatalogoComponent, IconComponent, ModalComponent, NombreComponent],
  templateUrl: '../views/filtros.html',
})
export class FiltrosComponent {
  readonly resource = inject(ComerciosResource);
  readonly red = inject(RedCtrl);

  por: 'Comercio' | 'Rubro' = 'Comercio';
  open = false;

  readonly subrubros = () => this.resource.getSubrubros({ idRubro: this.red.filtros.rubro });
  readonly localidades = () => this.resource.getLocalidades({ idProvincia: this.red.filtros.provincia });

  get completo(): boolean {
    const { query, subrubro } = this.red.filtros;
    return !!query || subrubro !== undefined;
  }

  abrir(por: typeof this.por): void {
    this.red.filtros = {};
    this.por = por;
    this.open = true;
  }

  setRubro(rubro: Id): void {
    if (rubro !== this.red.filtros.rubro) Object.assign(this.red.filtros, { rubro, subrubro: undefined });
  }

  setProvincia(provincia: Id): void {
    if (provincia !== this.red.filtros.provincia) Object.assign(this.red.filtros, { provincia, localidad: undefined });
  }

  limpiar(): void {
    this.red.filtros = {};
    this.red.localize();
  }

  filtrar(): void {
    if (this.open) this.red.loadMarkers();
    this.open = false;
  }
}
