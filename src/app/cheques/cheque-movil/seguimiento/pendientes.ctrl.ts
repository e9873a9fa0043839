/*
 * Lists the pending deposits, lets the user tick them and sends one decision for all the deposits
 * given to it. The list loads when the screen is created, and the ticks are kept apart from it in
 * a Seleccion. decidir() takes its deposits as an argument, so the same path serves a single
 * deposit and the ticked ones. The bank's results then go to the result screen.
 */
import { Component, inject } from '@angular/core';
import { evenIfRefused, outcome, takeReason } from '../../../core/http/outcome';
import { NavigationService } from '../../../core/navigation/navigation.service';
import { oneAtATime } from '../../../core/one-at-a-time';
import { PopupService } from '../../../core/popup/popup.service';
import { ScreenComponent } from '../../../core/screen/screen.component';
import { whileShown } from '../../../core/while-shown';
import { Listado } from '../../../shared/list/listado';
import { ListadoComponent } from '../../../shared/list/listado.component';
import { Seleccion } from '../../../shared/list/seleccion';
import { TandasComponent } from '../../../shared/list/tandas.component';
import { TildeDirective } from '../../../shared/list/tilde.directive';
import { ChequesResource, DepositoDigitalizado } from '../../cheques.resource';
import { OperadorService } from '../operador.service';
import { FilaDepositoComponent } from './fila-deposito.component';
import { LadosChequeComponent } from './lados.component';

/** The deposits that wait for an administrator, who decides on one or on several. */
@Component({
  imports: [FilaDepositoComponent, LadosChequeComponent, ListadoComponent, ScreenComponent, TandasComponent, TildeDirective],
  templateUrl: './views/pendientes.html',
})
export class ListaChequesDigitalesCtrlPendientes {
  private readonly resource = inject(ChequesResource);
  private readonly navigation = inject(NavigationService);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();

  readonly esAdministrador = inject(OperadorService).esAdministrador;
  readonly listado = new Listado(
    async () => (await this.resource.getDepositosPendientes({ isPending: true }))?.chequeMovilDepositosDTO,
  ).pedirSiFalta();
  readonly seleccion = new Seleccion<DepositoDigitalizado>();

  /** The ticked deposits in the order of the list. */
  get tildados(): DepositoDigitalizado[] {
    // Filtering the list, rather than reading the selection, gives the list's order whatever the
    // order of ticking.
    return this.listado.items.filter((deposito) => this.seleccion.tiene(deposito));
  }

  /**
   * Only the counts are compared, which works as long as the selection holds nothing from outside
   * the list. An empty list counts as fully ticked.
   */
  get todos(): boolean {
    return this.seleccion.items.length === this.listado.items.length;
  }

  /**
   * With 2 of 3 ticked, this ticks all; with 3 of 3, it clears them.
   */
  alternarTodos(): void {
    if (this.todos) this.seleccion.vaciar();
    else this.seleccion.tildar(this.listado.items);
  }

  readonly decidir = oneAtATime(async (autorizado: boolean, depositos: DepositoDigitalizado[]) => {
    // The chosen method is called without its object below, so both must work without relying on
    // `this`.
    const accion = autorizado ? this.resource.autorizarDeposito : this.resource.noAutorizarDeposito;
    const respuesta = await this.whileShown(evenIfRefused(accion({ idsDeposito: depositos.map(({ id }) => id) })));
    // Only an array holds results for the individual deposits; any other value counts as no
    // results.
    const data = Array.isArray(respuesta?.estado) ? respuesta.estado : [];
    // A refusal is shown as a message only if it brings no results. If the bank refuses but
    // returns two entries, the result screen opens, because it can tell what happened to each
    // cheque.
    if (outcome(respuesta) !== 'done' && !data.length) void this.popups.inform(takeReason(respuesta));
    else this.navigation.go('banca.cheques.autorizadoRechazadoBatch', { autorizado, data });
  });
}
