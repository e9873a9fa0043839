/*
 * Looks for the cheques of one account in the list that the params name, and keeps the accounts,
 * the choice and the result together in `consulta`. Any change of account or days first drops the
 * request under way and clears the result. For third parties' cheques the choice of an account
 * starts the query at once; for own cheques `consultar` is called separately, after the days are
 * set. The same object goes to the list screen and back, so the customer finds the form as it was.
 */
import { Component, inject } from '@angular/core';
import { foundNothing, reasonOf, takeReason } from '../../core/http/outcome';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { addDays, compactDay, today } from '../../shared/calendar/dates';
import { CuentaComponent } from '../../shared/cuenta/cuenta.component';
import { CuentaPropia, CuentasPropiasService } from '../../shared/cuenta/cuentas-propias.service';
import { DateFieldComponent } from '../../shared/calendar/date-field.component';
import { DatoComponent } from '../../shared/dato/dato.component';
import { enPesos } from '../../shared/formats/importes';
import { FormsModule } from '../../shared/form/forms.module';
import { latestOnly } from '../../shared/latest-only';
import { Listado } from '../../shared/list/listado';
import { VacioComponent } from '../../shared/list/vacio.component';
import { ChequesResource } from '../cheques.resource';
import { Consulta, listaDelTipo, resumir } from './listas';

const NINGUNO = 'No se encontraron cheques.';

/** Form with the account and, for own cheques, the days. It shows a summary of the cheques found. */
@Component({
  imports: [CuentaComponent, DateFieldComponent, DatoComponent, FormsModule, ScreenComponent, VacioComponent],
  templateUrl: './views/indicar-cuenta.html',
})
export class ChequesIndicarCuentaCtrl {
  private readonly resource = inject(ChequesResource);
  private readonly latestOnly = latestOnly();
  private readonly params = screenParams<'banca.cheques.indicarcuenta'>();
  private readonly navigation = inject(NavigationService);

  readonly lista = listaDelTipo(this.params);
  readonly propios = this.lista.tipoCheque === 'propios';
  /**
   * On the way back from the list this is the earlier object itself, with its accounts and
   * summary. A first visit starts with today as both days.
   */
  readonly consulta: Consulta = this.params.consulta ?? { cuentas: new Listado(), desde: today(), hasta: today() };
  emptyListMessage = '';
  /**
   * Stays false if the bank merely found nothing, though `emptyListMessage` is set then too.
   */
  fallo = false;

  readonly pesos = enPesos;
  /**
   * An account without an id can't be queried, since the id is sent as `accountId`.
   */
  readonly conId = ({ id }: CuentaPropia) => !!id;
  readonly volver = () => this.navigation.go('banca.cheques.menusiguiente', { chequesPropios: this.propios });

  constructor() {
    // The accounts came back with `consulta`, so they aren't loaded again.
    if (this.params.consulta) return;
    const propias = inject(CuentasPropiasService);
    void this.consulta.cuentas.cargar(() => propias.getCuentas(this.lista.componente));
  }

  /**
   * Seven days after the first one: 2026-05-01 gives 2026-05-08. As a getter it follows each
   * change of `desde`.
   */
  get ultimoDia(): string {
    return addDays(this.consulta.desde, 7);
  }

  /**
   * The account must be stored before `consultar` runs, because that method reads it from
   * `consulta`.
   */
  setCuenta(cuenta: CuentaPropia): void {
    this.olvidar();
    this.consulta.cuenta = cuenta;
    if (!this.propios) void this.consultar();
  }

  setDias(desde: string, hasta: string): void {
    this.olvidar();
    Object.assign(this.consulta, { desde, hasta });
  }

  /**
   * An account must have been chosen before: `cuenta!` doesn't check it.
   */
  async consultar(): Promise<void> {
    const { cuenta, desde, hasta } = this.consulta;
    // For third parties' cheques this is `false`, and spreading `false` adds no fields, so only
    // `accountId` is sent. For own cheques 2026-05-01 goes as "20260501".
    const dias = this.propios && { fechaDesde: compactDay(desde), fechaHasta: compactDay(hasta) };
    this.olvidar();
    try {
      const respuesta = await this.latestOnly(this.resource[this.lista.accion]({ accountId: cuenta!.id, ...dias }));
      if (respuesta?.cheques) this.consulta.resumen = resumir(this.lista, respuesta);
      else this.emptyListMessage = NINGUNO;
    } catch (fallo) {
      // A refusal for want of data is an ordinary result, not a failure. It shows the reason
      // given, or `NINGUNO` if there is none.
      this.fallo = !foundNothing(fallo);
      this.emptyListMessage = this.fallo ? takeReason(fallo) : (reasonOf(fallo) ?? NINGUNO);
    }
  }

  verCheques(): void {
    // `consulta` comes last so that it replaces the one that `params` may already hold.
    this.navigation.go('banca.cheques.listado', { ...this.params, consulta: this.consulta });
  }

  /** Clears the summary: it belongs to the earlier account or days. */
  private olvidar(): void {
    // Without this, the answer to the earlier request could still fill in the summary that is
    // cleared here.
    this.latestOnly.drop();
    this.consulta.resumen = undefined;
    this.emptyListMessage = '';
    this.fallo = false;
  }
}
