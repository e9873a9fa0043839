/*
 * Middle step of a travel notice, between the choice of cards and the confirmation. It edits a
 * copy of the shared notice and hands it back to the service only on continuing. Without the cards
 * of the previous step it requests no countries and returns to the card list.
 */
import { Component, inject } from '@angular/core';
import { NavigationService } from '../../../core/navigation/navigation.service';
import { ScreenComponent } from '../../../core/screen/screen.component';
import { addDays, today } from '../../../shared/calendar/dates';
import { DateFieldComponent } from '../../../shared/calendar/date-field.component';
import { FormsModule } from '../../../shared/form/forms.module';
import { Listado } from '../../../shared/list/listado';
import { SelectorComponent } from '../../../shared/selector/selector.component';
import type { DestinoViaje } from '../cabal.model';
import { TarjetaCabalResource } from '../tarjeta-cabal.resource';
import { TarjetaCabalService } from '../tarjeta-cabal.service';

/** Asks for the trip's destination and its dates, within a year from today. */
@Component({
  imports: [DateFieldComponent, FormsModule, ScreenComponent, SelectorComponent],
  templateUrl: './views/adv-destino.html',
  styles: 'app-date-field { flex: 1 }',
})
export class AdvDestinoCtrl {
  private readonly cabal = inject(TarjetaCabalService);
  private readonly navigation = inject(NavigationService);

  /**
   * The copy is shallow: new dates or a new destination stay here until `continuar`, but the array
   * of cards is the same one.
   */
  readonly aviso = { ...this.cabal.aviso };
  readonly fechaMinima = today();
  /**
   * Counts days, not a calendar year: 10 March 2026 gives 10 March 2027, but 10 March 2027 gives 9
   * March 2028, because of the leap day.
   */
  readonly fechaMaxima = addDays(this.fechaMinima, 365);
  readonly destinos = new Listado<DestinoViaje>();

  constructor() {
    const resource = inject(TarjetaCabalResource);
    if (this.aviso.tarjetasSeleccionadas) void this.destinos.cargar(async () => (await resource.findPaises())?.paises);
    else this.navigation.go('banca.tarjetas-listado');
  }

  get opciones() {
    return this.destinos.items.map((value) => ({ value, title: value.pais }));
  }

  continuar(): void {
    this.cabal.aviso = this.aviso;
    this.navigation.go('banca.adv-confirmar');
  }
}
