/*
 * Lets the customer write an eCheq, check it and start the operation that issues it. The form and
 * the confirmation are two states of one class, and `verifica` tells which one is open. Both work
 * on the single `params` object, which `emitirDetalle` and `editar` hand back and forth, so the
 * cheque and the loaded lists survive each change of screen. From the confirmation,
 * `generarOperacionEmitir` creates the operation and leads to the signing state.
 */
import { Component, inject } from '@angular/core';
import { onBackButton } from '../../core/navigation/back-button';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { addDays, today } from '../../shared/calendar/dates';
import { ConfirmacionComponent } from '../../shared/confirmacion/confirmacion.component';
import { CuentaComponent } from '../../shared/cuenta/cuenta.component';
import type { CuentaPropia } from '../../shared/cuenta/cuentas-propias.service';
import { DateFieldComponent } from '../../shared/calendar/date-field.component';
import { FilasComponent } from '../../shared/dato/filas.component';
import { OverwriteEmailDirective } from '../../shared/directives/overwrite-email.directive';
import { FieldErrorComponent } from '../../shared/form/field-error.component';
import { FormsModule } from '../../shared/form/forms.module';
import { Listado } from '../../shared/list/listado';
import { MontoComponent } from '../../shared/monto/monto.component';
import { Opcion, SelectorComponent } from '../../shared/selector/selector.component';
import { Concepto, ConceptoService } from '../../transferencias';
import { BeneficiarioComponent } from '../campos/beneficiario.component';
import { MotivoComponent } from '../campos/motivo.component';
import { Beneficiario, EcheqResource } from '../echeq.resource';
import { firmantes, generarOperacion } from '../firma/generar-operacion';
import { MENU } from '../operacion';
import { Emision, caracteres, cuerpoDeEmision, datosEmitidos, datosPorEmitir, modos, nuevaEmision, tiposCheque } from './emision';

/** The lists are passed on with the cheque, so that "Editar" doesn't request them again. */
export interface EmisionParams {
  cheque?: Emision;
  cuentas?: Listado<CuentaPropia>;
  beneficiarios?: Beneficiario[];
  conceptos?: Listado<Opcion<Concepto>>;
}

/** Issues an eCheq: the form, and its confirmation. */
@Component({
  imports: [
    BeneficiarioComponent,
    ConfirmacionComponent,
    CuentaComponent,
    DateFieldComponent,
    FieldErrorComponent,
    FilasComponent,
    FormsModule,
    MontoComponent,
    MotivoComponent,
    OverwriteEmailDirective,
    ScreenComponent,
    SelectorComponent,
  ],
  templateUrl: '../views/echeq-emitir.html',
})
export class EcheqEmitirCtrl {
  private readonly resource = inject(EcheqResource);
  private readonly conceptos = inject(ConceptoService);
  private readonly navigation = inject(NavigationService);

  /**
   * The spread must come last, so that what the previous screen passed replaces the empty
   * defaults. Placed first, the defaults would wipe the cheque and the lists on each return to the
   * form.
   */
  readonly params = {
    cheque: nuevaEmision(),
    cuentas: new Listado<CuentaPropia>(),
    conceptos: new Listado<Opcion<Concepto>>(),
    ...screenParams<'banca.echeq.emitir'>(),
  };
  readonly cheque = this.params.cheque;
  readonly verifica = this.navigation.current === 'banca.echeq.emitirDetalle';
  /**
   * Computed once per instance, so these rows don't follow what is typed later. They are complete
   * on the confirmation, which opens with the cheque already filled in.
   */
  readonly datos = datosPorEmitir(this.cheque);
  readonly firmantes = firmantes('emitirChequeElectronico/firmar', 'emitirChequeElectronico/enviarFirma');
  readonly tiposCheque = tiposCheque;
  readonly caracteres = caracteres;
  readonly modos = modos;
  readonly fechaMinima = today();
  /**
   * This is 365 days, not a calendar year: when the span includes a 29 February, the last day
   * falls one day before today's date in the next year.
   */
  readonly fechaMaxima = addDays(this.fechaMinima, 365);

  /**
   * The confirmation requests no lists and only sends the back button to `editar`. The form
   * requests a list only while it is `sinPedir`, so lists that came back with the params aren't
   * loaded twice.
   */
  constructor() {
    if (this.verifica) {
      onBackButton(this.editar);
      return;
    }
    const { cuentas, conceptos } = this.params;
    if (cuentas.estado === 'sinPedir') void cuentas.cargar(async () => (await this.resource.findCuentasHabilitadasEmision())?.cuentas);
    if (conceptos.estado === 'sinPedir') void conceptos.cargar(() => this.conceptos.getOpciones('emitirChequeElectronico'));
  }

  /**
   * The request identifies the account by `id` alone, so an account without one couldn't be sent.
   */
  readonly tieneId = (cuenta: CuentaPropia) => !!cuenta.id;
  readonly alMenu = () => this.navigation.go(MENU);
  readonly emitirDetalle = () => this.navigation.go('banca.echeq.emitirDetalle', this.params);
  readonly editar = () => this.navigation.go('banca.echeq.emitir', this.params);

  /**
   * Both callbacks read the cheque when they are called, not when the field is set. `conFirma`
   * comes after the spread, so the body can't override it.
   */
  readonly generarOperacionEmitir = generarOperacion('banca.echeq.emitir-sf', {
    crear: (conFirma) => this.resource.generarOperacionEmitir({ ...cuerpoDeEmision(this.cheque), conFirma }),
    detalle: () => datosEmitidos(this.cheque),
  });

  /**
   * Changing the type replaces any payment date already chosen: 'ECHD' gives today plus 1 day, and
   * any other type gives today plus 0.
   */
  setTipoCheque(tipoCheque: string): void {
    this.cheque.tipoCheque = tipoCheque;
    this.cheque.fechaPago = addDays(today(), tipoCheque === 'ECHD' ? 1 : 0);
  }
}
