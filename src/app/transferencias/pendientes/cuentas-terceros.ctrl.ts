/*
 * Lists the beneficiaries that await a company's decision, and lets the user tick some to discard
 * them or to add them to the agenda. `pedir` fetches and sorts the list, and `elegidos` reduces it
 * to the ticked rows for both actions. Discarding happens here and ends with a fresh list, while
 * adding only requests a challenge and hands it to the signature screen together with the
 * accounts. Either action asks for confirmation first, and neither can be started twice at once.
 */
import { Component, inject } from '@angular/core';
import { keepFromAlert } from '../../core/connectivity/untold';
import { evenIfRefused, reasonOf } from '../../core/http/outcome';
import { onBackButton } from '../../core/navigation/back-button';
import { NavigationService } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { PopupService } from '../../core/popup/popup.service';
import { HtmlDirective } from '../../core/screen/html.directive';
import { ScreenComponent } from '../../core/screen/screen.component';
import { whileShown } from '../../core/while-shown';
import { FormsModule } from '../../shared/form/forms.module';
import { BuscadorComponent } from '../../shared/list/buscador.component';
import { alfabetico } from '../../shared/list/alfabetico';
import { buscar } from '../../shared/list/buscar';
import { Listado } from '../../shared/list/listado';
import { ListadoComponent } from '../../shared/list/listado.component';
import { listaDe } from '../../shared/list/listas';
import { Seleccion } from '../../shared/list/seleccion';
import { TandasComponent } from '../../shared/list/tandas.component';
import { TildeDirective } from '../../shared/list/tilde.directive';
import { CuentaTerceroPendiente, TransferenciasTercerosService } from '../transferencias.service';

/** The beneficiaries that the bank proposes to a company: a signer adds them to the agenda, or discards them. */
@Component({
  imports: [BuscadorComponent, FormsModule, HtmlDirective, ListadoComponent, ScreenComponent, TandasComponent, TildeDirective],
  templateUrl: '../views/cuentas-terceros.html',
})
export class CuentasTercerosCtrl {
  private readonly terceros = inject(TransferenciasTercerosService);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();
  readonly navigation = inject(NavigationService);

  readonly pendientes = new Listado<CuentaTerceroPendiente>();
  readonly seleccion = new Seleccion<CuentaTerceroPendiente>();
  /** The bank's message for an empty list. */
  private vacio?: string;
  selectAll = false;
  buscado = '';

  readonly volver = () => this.navigation.back();

  constructor() {
    onBackButton(this.volver);
    void this.pendientes.cargar(() => this.pedir());
  }

  get aviso(): string {
    return this.pendientes.aviso(this.vacio ?? '');
  }

  /**
   * Filters only what is shown. The ticks belong to the whole list, so they outlast a search.
   */
  get encontrados(): CuentaTerceroPendiente[] {
    return buscar(this.pendientes.items, this.buscado);
  }

  /** Also ticks the rows that the search hides. */
  toggleSelectAll(): void {
    this.selectAll = !this.selectAll;
    this.seleccion.items = this.selectAll ? this.pendientes.items : [];
  }

  readonly eliminar = oneAtATime(async () => {
    const elegidos = this.elegidos();
    const texto = `${frase('eliminar de la lista', elegidos)} ${elegidos.length === 1 ? 'seleccionado' : 'seleccionados'}`;
    if (!(await this.popups.confirm(texto, '', ['Volver', 'Eliminar']))) return;
    // Gives the discarded rows after a success and undefined after a failure, which has then been
    // told already.
    const eliminados = await this.whileShown(
      this.terceros.transferenciaCuentasTercerosEliminar({ cuentasTercerosPendientes: elegidos }),
    ).then(
      () => elegidos,
      (fallo) => void this.popups.failure(fallo),
    );
    // The ticks go in both cases, since the rows they belong to are about to be replaced.
    this.selectAll = false;
    this.seleccion.vaciar();
    // The new list is requested even after a refusal. Should that request fail, the discarded rows
    // still leave the old list; after a refusal the condition holds for no row, so nothing is
    // removed.
    await this.pendientes.quitar((pendiente) => !!eliminados?.includes(pendiente), this.pedir()).catch(keepFromAlert);
  });

  readonly agendar = oneAtATime(async () => {
    const accountsSelected = this.elegidos();
    const texto = `${frase('agregar', accountsSelected)} a la agenda de cuentas de terceros`;
    if (!(await this.popups.confirm(texto, 'Confirmación para agregar Beneficiarios', ['Volver', 'Confirmar']))) return;
    // If no challenge can be had, this throws before the navigation: the screen stays as it is,
    // with its ticks.
    const response = await this.whileShown(evenIfRefused(this.terceros.tieneSegundoFactor()));
    this.navigation.go('banca.transferencias.ct-segundo-factor', { response, accountsSelected });
  });

  /**
   * Goes through the list rather than the ticks, so the accounts are sent in the order shown.
   */
  private elegidos(): CuentaTerceroPendiente[] {
    return this.pendientes.items.filter((pendiente) => this.seleccion.tiene(pendiente));
  }

  private async pedir(): Promise<CuentaTerceroPendiente[]> {
    const respuesta = await this.terceros.transferenciaCuentasTerceros();
    // Kept for `aviso`, which shows the bank's reason when the list turns out empty.
    this.vacio = reasonOf(respuesta);
    // `benficiario` is how the bank's answer spells the field; another spelling here would find no
    // name to sort by.
    return alfabetico(listaDe(respuesta?.listCuentaTercerosPendientesDTO), ({ benficiario }) => benficiario);
  }
}

/**
 * Verb and noun follow the number: one gives "Se va a agregar 1 Beneficiario", two give "Se van a
 * agregar 2 Beneficiarios", with the count in bold.
 */
const frase = (verbo: string, { length }: unknown[]) =>
  length === 1 ? `Se va a ${verbo} <b>1 Beneficiario</b>` : `Se van a ${verbo} <b>${length} Beneficiarios</b>`;
