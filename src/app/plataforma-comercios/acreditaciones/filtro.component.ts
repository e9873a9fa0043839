import { Component, EventEmitter, Output, inject } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { logFailure } from '../../core/log';
import { ModalComponent } from '../../core/modal/modal.component';
import { PopupService } from '../../core/popup/popup.service';
import { IconComponent } from '../../core/screen/icon.component';
import { whileShown } from '../../core/while-shown';
import { addDays, today } from '../../shared/calendar/dates';
import { RangoDiasComponent } from '../../shared/date/rango-dias.component';
import { NumberValidationDirective } from '../../shared/directives/number-validation.directive';
import type { Opcion } from '../../shared/selector/selector.component';
import { OpcionesDeFiltro, PlataformaComerciosResource } from '../plataforma-comercios.resource';
import { Busqueda, Controles, DOLARES, PESOS, consultaDe, reparoDe, textoDeCuenta } from './consulta';

interface Grupo {
  titulo: string;
  control: 'moneda' | 'cuenta' | 'procesadora' | 'marca';
  opciones: Opcion<unknown>[];
}

/** "All" first; what the bank sends twice shows once. */
const grupo = (titulo: string, control: Grupo['control'], todas: string, opciones: Opcion<unknown>[]): Grupo => ({
  titulo,
  control,
  opciones: [{ value: undefined, title: todas }, ...new Map(opciones.map((opcion) => [opcion.title, opcion])).values()],
});

const gruposDe = ({ cuentas, procesadoras, marcaTarjetaSimplificado: marcas }: OpcionesDeFiltro = {}): Grupo[] => [
  grupo('Moneda', 'moneda', 'Todas las Monedas', [
    { value: PESOS, title: 'ARS (Pesos argentinos)' },
    { value: DOLARES, title: 'USD (Dólares estadounidenses)' },
  ]),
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

/** The sheet changes nothing until "Filtrar" has passed its checks. */
@Component({
  selector: 'app-filtro-acreditaciones',
  imports: [FormsModule, IconComponent, ModalComponent, NumberValidationDirective, RangoDiasComponent],
  templateUrl: './views/filtro.html',
})
export class FiltroAcreditacionesComponent {
  private readonly resource = inject(PlataformaComerciosResource);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();

  @Output() readonly filtrar = new EventEmitter<Busqueda>();
  readonly hoy = today();
  readonly primerDia = addDays(this.hoy, -180);
  abierto = false;
  controles: Controles = {};
  grupos = gruposDe();
  private cargados = false;

  async abrir(): Promise<void> {
    this.abierto = true;
    if (this.cargados) return;
    try {
      this.grupos = gruposDe((await this.whileShown(this.resource.getComercioData()))?.filtros ?? {});
      this.cargados = true;
    } catch (failure) {
      logFailure("Settlements' filter", failure);
    }
  }

  elegir({ control }: Grupo, valor: unknown): void {
    Object.assign(this.controles, { [control]: valor });
  }

  aplicar(): void {
    const reparo = reparoDe(this.controles);
    if (reparo) return void this.popups.inform(reparo);
    if (this.abierto) this.filtrar.emit({ consulta: consultaDe(this.controles), hayFiltros: true });
    this.abierto = false;
  }
}
