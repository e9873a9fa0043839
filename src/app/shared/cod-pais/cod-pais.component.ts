/*
 * Keeps a dialling code as a form value while the customer picks a country. On init the list is
 * loaded, reduced to usable countries and given labels; then a starting country is looked up. Both
 * that start and a later choice go through `take`, which remembers the country and emits it, while
 * `writeValue` brings the remembered country in line with codes set by the form.
 */
import { Component, EventEmitter, Input, OnInit, Output, inject } from '@angular/core';
import { ModalComponent } from '../../core/modal/modal.component';
import { HtmlDirective } from '../../core/screen/html.directive';
import { IconComponent } from '../../core/screen/icon.component';
import { InputBase } from '../form/input-base';
import { BuscadorComponent } from '../list/buscador.component';
import { buscar } from '../list/buscar';
import { Listado } from '../list/listado';
import { listaDe } from '../list/listas';
import { TandasComponent } from '../list/tandas.component';
import { VacioComponent } from '../list/vacio.component';
import { CodPaisService, Pais } from './cod-pais.service';

interface PaisConRotulo extends Pais {
  label: string;
}

/** A field for a dialling code, chosen from a list of countries. It starts with the given code, or else with the default country. */
@Component({
  selector: 'cod-pais',
  imports: [BuscadorComponent, HtmlDirective, IconComponent, ModalComponent, TandasComponent, VacioComponent],
  templateUrl: './cod-pais.html',
})
export class CodPaisComponent extends InputBase<string> implements OnInit {
  private readonly getCodPaises = inject(CodPaisService).getCodPaises;

  @Input() codigoPaisDefecto?: string | null;
  @Output() readonly codigoPaisDefectoChange = new EventEmitter<string>();
  @Output() readonly paisSeleccionado = new EventEmitter<Pais>();
  readonly paises = new Listado<PaisConRotulo>();
  elegido?: PaisConRotulo;
  buscado = '';
  open = false;

  async ngOnInit(): Promise<void> {
    await this.paises.cargar(async () =>
      listaDe(await this.getCodPaises())
        .filter(isComplete)
        .map(withLabel),
    );
    // A code already in the field wins over the default country. If no country has that code,
    // nothing is preselected, not even the default. An empty `codigoPaisDefecto` counts as missing
    // and gives "AR".
    const inicial = this.value
      ? this.conCodigo(this.value)
      : this.paises.items.find(({ paisId }) => paisId === (this.codigoPaisDefecto || 'AR'));
    if (!inicial) return;
    // Unlike `choose`, this leaves the control pristine and doesn't emit
    // `codigoPaisDefectoChange`.
    this.preset(inicial.paisCodigoMarcacion);
    this.take(inicial);
  }

  override writeValue(codigo: string | null): void {
    super.writeValue(codigo);
    // Several countries may share a code: keep the one that the customer chose.
    if (codigo && this.elegido?.paisCodigoMarcacion !== codigo) this.elegido = this.conCodigo(codigo);
  }

  get encontrados(): PaisConRotulo[] {
    return buscar(this.paises.items, this.buscado);
  }

  choose(pais: PaisConRotulo): void {
    this.set(pais.paisCodigoMarcacion);
    this.take(pais);
    this.codigoPaisDefectoChange.emit(pais.paisId);
    this.open = false;
  }

  private conCodigo(codigo: string): PaisConRotulo | undefined {
    // Where countries share a code, the first in the list is taken. The comparison is strict,
    // which is why `withLabel` turns codes into text.
    return this.paises.items.find(({ paisCodigoMarcacion }) => paisCodigoMarcacion === codigo);
  }

  private take(pais: PaisConRotulo): void {
    this.elegido = pais;
    this.paisSeleccionado.emit(pais);
  }
}

/**
 * Returns the last text or an empty value, not a boolean; `filter` needs no more.
 */
const isComplete = ({ paisBandera, paisCodigoMarcacion, paisId }: Pais) => paisBandera && paisCodigoMarcacion && paisId;

function withLabel(pais: Pais): PaisConRotulo {
  const nombre = pais.paisDescripcion ?? '';
  // Only the first letter of the whole name stays large: "COSTA RICA" becomes "Costa rica".
  const paisDescripcion = nombre.charAt(0).toUpperCase() + nombre.slice(1).toLowerCase();
  const paisCodigoMarcacion = String(pais.paisCodigoMarcacion);
  return { ...pais, paisCodigoMarcacion, paisDescripcion, label: `${pais.paisBandera} ${paisDescripcion} (+${paisCodigoMarcacion})` };
}
