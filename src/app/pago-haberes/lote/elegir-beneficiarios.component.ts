/*
 * Lets the customer tick several beneficiaries in a sheet and hands them to the batch's form in
 * one event. Opening the sheet asks for the list if it is missing, the ticks gather in
 * `seleccion`, and `addCuentas` emits them and closes the sheet. No line is added before that
 * event. Closing doesn't clear the ticks; `resetSelection` does.
 */
import { Component, EventEmitter, Input, Output } from '@angular/core';
import { ModalComponent } from '../../core/modal/modal.component';
import { IconComponent } from '../../core/screen/icon.component';
import { InputBase } from '../../shared/form/input-base';
import { FormsModule } from '../../shared/form/forms.module';
import { BuscadorComponent } from '../../shared/list/buscador.component';
import { alfabetico } from '../../shared/list/alfabetico';
import { buscar } from '../../shared/list/buscar';
import type { Listado } from '../../shared/list/listado';
import { Seleccion } from '../../shared/list/seleccion';
import { TandasComponent } from '../../shared/list/tandas.component';
import { TildeDirective } from '../../shared/list/tilde.directive';
import { VacioComponent } from '../../shared/list/vacio.component';
import { Beneficiario, BeneficiarioTextoComponent, avisarSiEsCvu } from '../../transferencias';
import { MAXIMO_DE_LINEAS, TipoLote } from './lote';

/** The button "Agregar Beneficiario", and the sheet to tick several. As a form field, its value is the number of lines in the batch. */
@Component({
  selector: 'elegir-beneficiarios',
  imports: [
    BeneficiarioTextoComponent,
    BuscadorComponent,
    FormsModule,
    IconComponent,
    ModalComponent,
    TandasComponent,
    TildeDirective,
    VacioComponent,
  ],
  templateUrl: '../views/elegir-beneficiarios.html',
  styleUrl: '../views/elegir-beneficiarios.css',
})
export class ElegirBeneficiariosComponent extends InputBase<number> {
  private readonly avisarSiEsCvu = avisarSiEsCvu();

  @Input({ required: true }) tipo!: TipoLote;
  @Input({ required: true }) de!: Listado<Beneficiario>;
  /** The beneficiaries that can be paid from the chosen account. */
  @Input({ required: true }) beneficiarios!: Beneficiario[];
  /** Maximum number of ticks. A beneficiary who already has a line counts too. */
  @Input({ required: true }) lugares!: number;
  @Output() readonly elegir = new EventEmitter<readonly Beneficiario[]>();

  readonly seleccion = new Seleccion<Beneficiario>();
  selectAll = false;
  buscado = '';
  abierto = false;

  get titulo(): string {
    const { length } = this.seleccion.items;
    if (!length) return 'Cuenta Destino';
    return `${length}  ${length === 1 ? 'Cuenta Destino Seleccionada' : 'Cuentas Destino Seleccionadas'}`;
  }

  /**
   * Worked out anew at each read, so it follows both the input and the search text. It narrows
   * only what is listed: a tick on a row that the search hides stays in `seleccion`.
   */
  get encontrados(): Beneficiario[] {
    return alfabetico(buscar(this.beneficiarios, this.buscado), ({ beneficiario }) => beneficiario);
  }

  /**
   * Reaching the limit is still fine. With `lugares` at 2, two ticks pass and the third makes this
   * true.
   */
  get esLimiteBenef(): boolean {
    return this.seleccion.items.length > this.lugares;
  }

  openModal(): void {
    this.de.pedirSiFalta();
    this.abierto = true;
  }

  /**
   * The check comes after the toggle, so it runs when a beneficiary is ticked and not when the
   * tick is removed.
   */
  alternar(beneficiario: Beneficiario): void {
    this.seleccion.alternar(beneficiario);
    if (this.seleccion.tiene(beneficiario)) this.avisarSiEsCvu(beneficiario);
  }

  /** Ticks the first beneficiaries in the bank's order, and ignores the search. */
  toggleSelectAll(): void {
    // Replaces any ticks made by hand. With 25 beneficiaries the first 20 are ticked, and the next
    // call removes them all.
    this.selectAll = !this.selectAll;
    this.seleccion.items = this.selectAll ? this.beneficiarios.slice(0, MAXIMO_DE_LINEAS) : [];
  }

  resetSelection(): void {
    this.selectAll = false;
    this.seleccion.vaciar();
  }

  /**
   * With `seleccionaTodo`, filtering the input also drops a tick whose beneficiary is no longer in
   * it. Otherwise the ticks go out just as `seleccion` holds them.
   */
  addCuentas(): void {
    const { seleccion } = this;
    this.elegir.emit(this.tipo.seleccionaTodo ? this.beneficiarios.filter((otro) => seleccion.tiene(otro)) : seleccion.items);
    this.abierto = false;
  }
}
