/*
 * Searches electronic cheques and lets the customer tick those to sell. One screen switches
 * between three views: the filters, the results and the notice that nothing was found. A search
 * checks the filters, loads the cheques, matches them with those already ticked and then picks the
 * view. The ticks live in seleccion apart from the list, so they outlast a new search, but a
 * search of another kind empties them. Continuing hands the kind and all ticked cheques to the
 * account screen.
 */
import { Component, ViewChild, inject } from '@angular/core';
import { onBackButton } from '../../core/navigation/back-button';
import { NavigationService } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { PopupService } from '../../core/popup/popup.service';
import { IconComponent } from '../../core/screen/icon.component';
import { ScreenComponent } from '../../core/screen/screen.component';
import { whileShown } from '../../core/while-shown';
import { Cheque, EcheqUtil, fechaDe } from '../../echeq';
import { instantOf } from '../../shared/calendar/dates';
import { DatoComponent } from '../../shared/dato/dato.component';
import { formatCurrency } from '../../shared/formats/importes';
import { FormsModule } from '../../shared/form/forms.module';
import { Listado } from '../../shared/list/listado';
import { Seleccion } from '../../shared/list/seleccion';
import { TabsComponent } from '../../shared/tabs/tabs.component';
import { alFinal, centavos, motivoDe } from '../comun';
import { DescuentosResource } from '../descuentos.resource';
import { Orden, SeleccionChequesComponent } from '../seleccion-cheques.component';
import { consultaDe, reparoDe } from './filtros';
import { FiltrosComponent } from './filtros.component';
import { Tipo, totalDe } from './solicitud';

/**
 * The first entry is the default, both at the start and after clearing the filters. When
 * negotiating, the choice has no effect on the kind searched.
 */
const ESTADOS: { texto: string; tipo: Tipo }[] = [
  { texto: 'Activo', tipo: 'directo' },
  { texto: 'En custodia', tipo: 'custodia' },
];

/**
 * Ascending sort keys: negated cents put the largest amount first, plain cents the smallest. An
 * unreadable payment date gives Infinity and goes to the end.
 */
const ORDENES: Orden<Cheque>[] = [
  { title: 'Mayor importe', value: ({ monto }) => -centavos(monto) },
  { title: 'Menor importe', value: ({ monto }) => centavos(monto) },
  { title: 'Fecha de cobro más reciente', value: ({ fechaPago }) => alFinal(instantOf(fechaPago?.string)) },
];

/** Finds the eCheqs that can be discounted or negotiated. Ticked cheques stay ticked during further searches of the same kind. */
@Component({
  imports: [DatoComponent, FiltrosComponent, FormsModule, IconComponent, ScreenComponent, SeleccionChequesComponent, TabsComponent],
  templateUrl: './views/busqueda.html',
})
export class EcheqDescuentoNegociadoCtrl {
  private readonly resource = inject(DescuentosResource);
  private readonly navigation = inject(NavigationService);
  private readonly popups = inject(PopupService);
  private readonly util = inject(EcheqUtil);
  private readonly whileShown = whileShown();
  private readonly listado = new Listado<Cheque>();
  /**
   * With static set to true the query resolves before change detection, which requires the filters
   * to stay outside conditional blocks in the template.
   */
  @ViewChild(FiltrosComponent, { static: true }) private readonly campos!: FiltrosComponent;
  /**
   * Undefined until the view exists, hence the optional call in mostrar.
   */
  @ViewChild(ScreenComponent) private readonly pantalla?: ScreenComponent;

  readonly ESTADOS = ESTADOS;
  readonly ORDENES = ORDENES;
  readonly fechaDe = fechaDe;
  readonly formatCurrency = formatCurrency;
  readonly totalDe = totalDe;
  readonly numeroDe = ({ chequeNumero }: Cheque) => chequeNumero;

  /**
   * Read once, while the screen is being built, so it stays the same for this instance. It needs
   * navigation, which must be declared above it.
   */
  readonly negocia = this.navigation.current === 'banca.echeq.negociado';
  readonly seleccion = new Seleccion<Cheque>();
  estado = ESTADOS[0];
  vista: 'filtros' | 'resultados' | 'nada' = 'filtros';
  cheques: Cheque[] = [];
  limite?: number;
  /** The kind of the last search, and so of all ticked cheques. */
  private tipo: Tipo = 'directo';

  constructor() {
    // A failure is ignored here, and limite just stays undefined. pedirLimite can ask again, and
    // that time the error is shown.
    this.cargarLimite().catch(() => undefined);
    // From the results, the back button returns to the filters as they were filled in, whereas
    // volver also clears them. From the other views the two lead to different screens.
    onBackButton(() => (this.vista === 'resultados' ? this.mostrar('filtros') : this.navigation.go('banca.cuentas')));
  }

  get titulo(): string {
    return this.vista === 'resultados' ? 'Seleccionar cheques' : `Buscar cheque para ${this.negocia ? 'negociación' : 'descuento'}`;
  }

  /**
   * The count covers the ticked cheques in the current results, while the total covers all ticked
   * ones, including those from earlier searches.
   */
  get motivo(): string | undefined {
    return motivoDe(this.cheques.filter((cheque) => this.seleccion.tiene(cheque)).length, totalDe(this.seleccion.items));
  }

  readonly volver = () => (this.vista === 'resultados' ? this.limpiarFiltros() : this.navigation.go('banca.echeq.descuentoNegociado'));

  readonly pedirLimite = () => this.cargarLimite().catch((fallo) => void this.util.showError(fallo));

  readonly buscar = oneAtATime(async () => {
    // The number's field may still have the focus: run its `blur` handler first.
    this.campos.onBlurSearch();
    const { filtros } = this.campos;
    const reparo = reparoDe(filtros);
    // Stops before any request, so the previous results and ticks remain.
    if (reparo) return void this.popups.inform(reparo);
    const tipo = this.negocia ? 'negociado' : this.estado.tipo;
    try {
      await this.listado.actualizar(this.resource.getCargaCheques(consultaDe(filtros, tipo)).then((r) => r?.cheques));
    } catch (fallo) {
      return this.navigation.go('banca.echeq.echeqError', { fallo });
    }
    // Must run before the new kind is stored, or the two would always be equal. Searching
    // "custodia" after "directo" drops the ticks, because one request has a single kind.
    if (tipo !== this.tipo) this.seleccion.vaciar();
    this.tipo = tipo;
    // Reuses the ticked object when the answer has a cheque with the same chequeId, so the list
    // and the selection hold one object and not two copies.
    this.cheques = this.listado.items.map((cheque) => this.seleccion.items.find(({ chequeId }) => chequeId === cheque.chequeId) ?? cheque);
    // With a start day in either range, the results go by cheque number: 7 comes before 15. Two
    // unreadable numbers give Infinity - Infinity, which is NaN, and the final 0 makes them count
    // as equal. The sort works on the new array made by map, so listado keeps its own order.
    if (filtros.emision.desde || filtros.pago.desde) this.cheques.sort((a, b) => alFinal(a.chequeNumero) - alFinal(b.chequeNumero) || 0);
    this.mostrar(this.cheques.length ? 'resultados' : 'nada');
  });

  /**
   * Leaves the ticks alone: they are only hidden until the results show again.
   */
  limpiarFiltros(): void {
    this.campos.limpiar();
    this.estado = ESTADOS[0];
    this.mostrar('filtros');
  }

  mostrar(vista: typeof this.vista): void {
    this.vista = vista;
    // The selection is visible only together with the results, so each change of view should go
    // through this method.
    this.seleccion.oculta = vista !== 'resultados';
    this.pantalla?.scrollToTop();
  }

  /**
   * Sends the kind of the last search and not the one now chosen in the filters, since the ticks
   * belong to the former.
   */
  continuar(): void {
    this.navigation.go('banca.echeq.indicarCuenta', { solicitud: { tipo: this.tipo, cheques: this.seleccion.items } });
  }

  private async cargarLimite(): Promise<number> {
    // A missing limit becomes the text "undefined", which parses to NaN and is rejected below,
    // while "50" gives 50. A limit of 0 is accepted.
    const limite = parseInt(String((await this.whileShown(this.resource.getLimites()))?.limites?.cantMaximaActivos));
    if (Number.isNaN(limite)) throw new Error('The answer has no limit');
    return (this.limite = limite);
  }
}
