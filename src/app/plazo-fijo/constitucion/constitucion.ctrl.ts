/*
 * Collects the data of a new deposit, narrowing the choices step by step: the account determines
 * the types of deposit, and the type determines the limits of amount and term, the sub-periods and
 * whether renewal is possible. The whole state lives in `nuevo`, which travels to the confirmation
 * and comes back when the customer edits, together with the lists and holidays already loaded.
 * `continuar` checks the balance, has the bank validate the data and navigates with both the data
 * and the answer.
 */
import { Component, inject } from '@angular/core';
import { refusal } from '../../core/http/outcome';
import { formatAmount, toCents } from '../../core/money';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { PopupService } from '../../core/popup/popup.service';
import { HtmlDirective } from '../../core/screen/html.directive';
import { ScreenComponent } from '../../core/screen/screen.component';
import { UserService } from '../../core/user/user.service';
import { whileShown } from '../../core/while-shown';
import { addDays, daysBetween, today } from '../../shared/calendar/dates';
import { FeriadosService } from '../../shared/calendar/feriados.service';
import { SaldoService } from '../../shared/comprobaciones/saldo.service';
import { CuentaComponent } from '../../shared/cuenta/cuenta.component';
import { CuentaPropia, CuentasPropiasService } from '../../shared/cuenta/cuentas-propias.service';
import { DateFieldComponent } from '../../shared/calendar/date-field.component';
import { Fila, FilasComponent, porciento } from '../../shared/dato/filas.component';
import { formatDecimal } from '../../shared/formats/importes';
import { FormsModule } from '../../shared/form/forms.module';
import { HelpComponent } from '../../shared/help/help.component';
import { InformacionComponent } from '../../shared/informacion/informacion.component';
import { Listado } from '../../shared/list/listado';
import { itemsDe } from '../../shared/list/listas';
import { ImporteDirective } from '../../shared/monto/importe.directive';
import { MontoComponent } from '../../shared/monto/monto.component';
import { DdjjService, DeclaracionJurada, ParrafoDdjj, tipoAdherente } from '../../shared/resources/ddjj.service';
import { SelectorComponent } from '../../shared/selector/selector.component';
import { isUVA } from '../listado/plazo-fijo';
import { PlazoFijoResource } from '../plazo-fijo.resource';
import {
  Circular,
  DIAS_CON_FERIADOS,
  Nuevo,
  conSubperiodos,
  cuerpoValidacion,
  limitesDelPlazo,
  plazoAdmitido,
  subperiodos,
  vencimiento,
} from './nuevo';
import { TasasComponent } from './tasas.component';

/** The form of a new deposit. "Continuar" requests the bank's interest and conditions for it. */
@Component({
  imports: [
    CuentaComponent,
    DateFieldComponent,
    FilasComponent,
    FormsModule,
    HelpComponent,
    HtmlDirective,
    ImporteDirective,
    InformacionComponent,
    MontoComponent,
    ScreenComponent,
    SelectorComponent,
    TasasComponent,
  ],
  templateUrl: '../views/constitucion.html',
  styles: '.extremos > app-selector { flex: 1; min-width: 0 } .plazo { grid-template-columns: minmax(0, 2fr) minmax(0, 3fr) }',
})
export class ConstitucionPlazoFijoCtrl {
  private readonly resource = inject(PlazoFijoResource);
  private readonly saldos = inject(SaldoService);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();
  /**
   * Present only when the customer returns from the confirmation; on a first visit it is
   * `undefined`.
   */
  readonly devuelto = screenParams<'banca.plazofijo.constitucion'>().nuevo;
  private readonly navigation = inject(NavigationService);
  readonly user = inject(UserService).user;
  readonly conSubperiodos = conSubperiodos;
  readonly plazoAdmitido = plazoAdmitido;
  readonly vencimiento = vencimiento;
  readonly plazoInvalido =
    'Ingrese una cantidad válida de días. El vencimiento no debe coincidir con un día feriado o fin de semana. Verifique la fecha ingresada.';

  /**
   * The returned object is used itself, not a copy, so the form continues with the values that
   * were entered.
   */
  readonly nuevo: Nuevo = this.devuelto ?? { diasDeshabilitados: [], renueva: false };
  /**
   * `??=` stores the new list in `nuevo` as well, so it travels with the data; a list that came
   * back is kept. `circulares` works the same way.
   */
  readonly cuentas = (this.nuevo.cuentas ??= new Listado());
  readonly circulares = (this.nuevo.circulares ??= new Listado());
  private declaracion?: DeclaracionJurada;

  constructor() {
    const { nuevo } = this;
    // Data that came back already contains the accounts and the holidays, so they are requested
    // only on a first visit. Until the holidays arrive the array is empty and `vencimiento`
    // excludes no day.
    if (!this.devuelto) {
      const propias = inject(CuentasPropiasService);
      void this.cuentas.cargar(() => propias.getCuentas('constitucionPlazoFijo'));
      const feriados = inject(FeriadosService).getDiasDeshabilitados(today(), addDays(today(), DIAS_CON_FERIADOS));
      void this.whileShown(feriados).then((dias) => (nuevo.diasDeshabilitados = dias));
    }
    // Requested on each visit, as the declaration isn't part of `nuevo`. Without an answer
    // `declaracion` stays `undefined` and `parrafos` is empty.
    this.whileShown(inject(DdjjService).procesarDDJJ('plazofijo', tipoAdherente(this.user))).then(
      (declaracion) => (this.declaracion = declaracion),
      () => undefined,
    );
  }

  get tipos() {
    return this.circulares.items.map((value) => ({ value, title: value.descripcionComercial ?? '' }));
  }

  get periodos() {
    // The sub-periods depend on the typed term. With terms 30, 60 and 90 in the type's table and
    // 75 typed, those of 60 are offered.
    return subperiodos(this.nuevo).map((value) => ({ value, title: String(value) }));
  }

  get montoMinimo(): string {
    return formatAmount(this.nuevo.tipo?.montoMinimo);
  }

  /** The bank's minimum amount, rounded up: only whole units of the typed amount count towards it. */
  get minimo(): number {
    // A minimum of 1000.50 is 100050 cents, or 1000.5 units, and becomes 1001. If the calculation
    // gives 0 or `NaN`, the minimum is 1.
    return Math.ceil(toCents(this.nuevo.tipo?.montoMinimo) / 100) || 1;
  }

  get indices(): Fila[] {
    const { idCircular, indiceInicial, isTasaVariable, tasaEncuesta } = this.nuevo.tipo ?? {};
    const filas: Fila[] = [
      ['Índice de ajuste', isUVA(idCircular) && formatDecimal(indiceInicial)],
      ['Tasa variable inicial', isTasaVariable && porciento(tasaEncuesta)],
    ];
    // A row that doesn't apply has `false` or an empty value and is dropped here, so an ordinary
    // type gives an empty array.
    return filas.filter(([, valor]) => valor);
  }

  get calendario() {
    const { minimo, maximo } = limitesDelPlazo(this.nuevo.tipo);
    // The limits are days counted from today: a minimum of 30 makes the day 30 days from now the
    // first one. Without limits of its own, a type allows from today up to `DIAS_CON_FERIADOS`,
    // the range for which holidays are known.
    return { desde: addDays(today(), minimo), hasta: addDays(today(), maximo) };
  }

  /** The paragraphs of the sworn declaration, if the chosen type needs one. */
  get parrafos(): ParrafoDdjj[] {
    const { ddjj, parrafos } = this.declaracion ?? {};
    // Both sides are converted to numbers because an id may arrive as text: '31' and 31 have to
    // match.
    const aplicaDDJJ = ddjj?.habilitar && itemsDe(ddjj.circulares).map(Number).includes(Number(this.nuevo.tipo?.idCircular));
    return aplicaDDJJ ? itemsDe(parrafos).filter(({ mostrar }) => mostrar) : [];
  }

  setCuenta(cuenta: CuentaPropia): void {
    // The types belong to the account's currency and id, so the previous choice is cleared before
    // the new list is requested. Amount and term are kept.
    Object.assign(this.nuevo, { cuenta, tipo: undefined });
    const consulta = { moneda: cuenta.moneda, idCuenta: cuenta.id };
    void this.circulares.cargar(async () => (await this.resource.getCirculares(consulta))?.circulares);
  }

  elegirTipo(tipo: Circular): void {
    const { nuevo } = this;
    // A different type has other limits, so the typed term is dropped. Choosing the same type
    // again, or the first one, keeps it.
    if (nuevo.tipo && nuevo.tipo.idCircular !== tipo.idCircular) nuevo.diasPlazo = undefined;
    if (!conSubperiodos(tipo)) nuevo.periodo = '';
    if (!tipo.isRenovable) nuevo.renueva = false;
    // Assigned last, because the comparison above needs the previous type.
    nuevo.tipo = tipo;
  }

  setFecha(dia: string): void {
    // The term is stored in days, not as a date; `vencimiento` does the reverse. A day 30 days
    // from today gives 30.
    this.nuevo.diasPlazo = daysBetween(today(), dia);
  }

  readonly continuar = oneAtATime(async () => {
    // Copy the data: the keyboard can still change a field during the request, but the confirmation must show what was sent.
    const nuevo = { ...this.nuevo };
    // The term may have changed after the choice of `periodo`, which may then be invalid.
    if (nuevo.periodo && !subperiodos(nuevo).includes(nuevo.periodo)) nuevo.periodo = '';
    // Without the customer's agreement about the balance nothing is sent, and the form stays as it
    // is.
    if (!(await this.whileShown(this.saldos.confirmarSaldo(nuevo.cuenta!.saldo, nuevo.monto!)))) return;
    try {
      const nuevoValidado = await this.whileShown(this.resource.validar(cuerpoValidacion(nuevo)));
      // An answer without `altaPlazoFijo` is a refusal. Throwing it here leads to the same popup
      // as a failed request.
      if (!nuevoValidado?.altaPlazoFijo) throw refusal(nuevoValidado);
      // Passes the copy that was validated, not the form's own object, so later changes to the
      // form's fields don't reach the confirmation.
      this.navigation.go('banca.plazofijo.detalle', { nuevo, nuevoValidado });
    } catch (fallo) {
      void this.popups.failure(fallo, undefined, 'Informe');
    }
  });
}
