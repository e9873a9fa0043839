/*
 * Lets the customer pick filters in a sheet. Each group ties a list of options to one key of
 * `Controles`: some groups are constants, the others are built from the bank's data, requested
 * through `delBanco` when the sheet opens. A choice is written to `de.copia`, and `filtrar` tells
 * the parent to use that copy once `reparoDe` has no objection to it.
 */
import { Component, EventEmitter, Input, Output, inject } from '@angular/core';
import { ModalComponent } from '../../core/modal/modal.component';
import { PopupService } from '../../core/popup/popup.service';
import { IconComponent } from '../../core/screen/icon.component';
import { addDays, today } from '../../shared/calendar/dates';
import { RangoDiasComponent } from '../../shared/calendar/rango-dias.component';
import { NumberValidationDirective } from '../../shared/directives/number-validation.directive';
import type { Filtro } from '../../shared/filter/filtro';
import { FormsModule } from '../../shared/form/forms.module';
import { Listado } from '../../shared/list/listado';
import { ListadoComponent } from '../../shared/list/listado.component';
import type { Opcion } from '../../shared/selector/selector.component';
import { OpcionesDeFiltro, PlataformaComerciosResource } from '../plataforma-comercios.resource';
import { Controles, DOLARES, PESOS, reparoDe, textoDeCuenta } from './consulta';

interface Grupo {
  titulo: string;
  /**
   * The three excluded keys can't belong to a group, so `elegir` can't overwrite them with an
   * option's value.
   */
  control: Exclude<keyof Controles, 'desde' | 'hasta' | 'comercio'>;
  opciones: Opcion<unknown>[];
}

/** A group of options: "all" is the first, and duplicates from the bank are left out. */
const grupo = (titulo: string, control: Grupo['control'], todas: string, opciones: Opcion<unknown>[]): Grupo => ({
  titulo,
  control,
  opciones: [{ value: undefined, title: todas }, ...new Map(opciones.map((opcion) => [opcion.title, opcion])).values()],
});

/**
 * The second option stores only `true` under `porFechas`. The days themselves aren't part of the
 * option.
 */
const FECHA = grupo('Fecha', 'porFechas', 'Ver todas las fechas disponibles', [{ value: true, title: 'Elegir las fechas' }]);
const COMERCIO = grupo('Comercio', 'porComercio', 'Todos los comercios', [{ value: true, title: 'Comercio' }]);
const MONEDA = grupo('Moneda', 'moneda', 'Todas las Monedas', [
  { value: PESOS, title: 'ARS (Pesos argentinos)' },
  { value: DOLARES, title: 'USD (Dólares estadounidenses)' },
]);

/** The groups whose options come from the bank. */
const gruposDe = ({ cuentas, procesadoras, marcaTarjetaSimplificado: marcas }: OpcionesDeFiltro): Grupo[] => [
  grupo(
    'Cuentas',
    'cuenta',
    'Todas las cuentas',
    (cuentas ?? []).map((value) => ({ value, title: textoDeCuenta(value) })),
  ),
  grupo(
    'Procesadoras',
    'procesadora',
    'Todas las procesadoras',
    (procesadoras ?? []).filter((p) => p.nombre).map(({ nombre }) => ({ value: nombre, title: nombre })),
  ),
  grupo(
    'Tarjetas',
    'marca',
    'Todas las tarjetas',
    (marcas ?? []).filter(Boolean).map((value) => ({ value, title: value })),
  ),
];

/** The filter's sheet. Its values are used only after "Filtrar" has checked them. */
@Component({
  selector: 'app-filtro-acreditaciones',
  imports: [FormsModule, IconComponent, ListadoComponent, ModalComponent, NumberValidationDirective, RangoDiasComponent],
  templateUrl: './views/filtro.html',
})
export class FiltroAcreditacionesComponent {
  private readonly resource = inject(PlataformaComerciosResource);
  private readonly popups = inject(PopupService);

  @Input({ required: true }) de!: Filtro<Controles>;
  @Output() readonly filtrar = new EventEmitter<void>();
  readonly FECHA = FECHA;
  readonly COMERCIO = COMERCIO;
  readonly hoy = today();
  /**
   * Both limits are worked out once, when the component is created. In a year without 29 February,
   * 30 June gives 1 January.
   */
  readonly primerDia = addDays(this.hoy, -180);
  /**
   * Without data from the bank, `gruposDe` gets `{}` and still returns its groups, each with just
   * its "all" option.
   */
  readonly delBanco = new Listado<Grupo>(async () => gruposDe((await this.resource.getComercioData())?.filtros ?? {}));

  get grupos(): Grupo[] {
    return [FECHA, MONEDA, ...this.delBanco.items, COMERCIO];
  }

  abrir(): void {
    this.de.abrir();
    this.delBanco.pedirSiFalta();
  }

  elegir({ control }: Grupo, valor: unknown): void {
    // Choosing "all" sets the key to undefined and doesn't remove it. `elegida` then finds that
    // option again, because its value is undefined too.
    Object.assign(this.de.copia, { [control]: valor });
  }

  /** Compares the content, not the object: the options may have been loaded again since one was chosen. */
  elegida({ control, opciones }: Grupo): Opcion<unknown> | undefined {
    // `JSON.stringify(undefined)` is undefined on both sides, so a control that was never set
    // matches the "all" option. Objects match only if their keys are in the same order. A chosen
    // value that is missing from newly loaded options gives undefined.
    return opciones.find(({ value }) => JSON.stringify(this.de.copia[control]) === JSON.stringify(value));
  }

  /**
   * An objection is shown and nothing is emitted, so the customer can correct the same copy. The
   * test of `de.abierto` keeps a late tap from emitting when the sheet is no longer open.
   */
  aplicar(): void {
    const reparo = reparoDe(this.de.copia);
    if (reparo) void this.popups.inform(reparo);
    else if (this.de.abierto) this.filtrar.emit();
  }
}
