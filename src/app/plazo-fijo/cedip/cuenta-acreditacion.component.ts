/*
 * Offers the accounts for crediting a certificate and reports the chosen one through cuentaChange,
 * leaving its own input to the parent. Own accounts come from the given listing. For an account
 * elsewhere, abrirBusqueda clears the previous search, cargarDatosBeneficiario looks up the typed
 * CBU and stores the result in hallada. setCuenta emits an account and closes both the choice and
 * the search.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, EventEmitter, Input, Output, inject } from '@angular/core';
import { ModalComponent } from '../../core/modal/modal.component';
import { oneAtATime } from '../../core/one-at-a-time';
import { PopupService } from '../../core/popup/popup.service';
import { IconComponent } from '../../core/screen/icon.component';
import { whileShown } from '../../core/while-shown';
import { cuentaHablada } from '../../shared/cuenta/cuenta-texto.component';
import { Fila, FilasComponent } from '../../shared/dato/filas.component';
import { NumberValidationDirective } from '../../shared/directives/number-validation.directive';
import { FormsModule } from '../../shared/form/forms.module';
import { FormularioDirective } from '../../shared/form/formulario.directive';
import { InformacionComponent } from '../../shared/informacion/informacion.component';
import type { Listado } from '../../shared/list/listado';
import { itemsDe } from '../../shared/list/listas';
import { Opcion, SelectorComponent } from '../../shared/selector/selector.component';
import { TercerosExternosService } from '../../transferencias';
import { Cedip, CuentaAcreditacion, simboloDe, textoCuenta } from './cedip';

/** Picks the account that receives a certificate's money: an own account, or one at another bank, found by its CBU. */
@Component({
  selector: 'cedip-cuenta-acreditacion',
  imports: [
    FilasComponent,
    FormsModule,
    IconComponent,
    InformacionComponent,
    ModalComponent,
    NgTemplateOutlet,
    NumberValidationDirective,
    SelectorComponent,
  ],
  templateUrl: '../views/cuenta-acreditacion.html',
  // Keeps the search sheet's fields out of the surrounding form: an empty search would block the confirmation's buttons.
  viewProviders: [{ provide: FormularioDirective, useValue: null }],
})
export class CuentaAcreditacionComponent {
  private readonly terceros = inject(TercerosExternosService);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();
  readonly textoCuenta = textoCuenta;

  @Input({ required: true }) cedip!: Cedip;
  @Input({ required: true }) cuentas!: Listado<CuentaAcreditacion>;
  @Input({ required: true }) soloPropias!: boolean;
  @Input() cuenta?: CuentaAcreditacion;
  @Output() readonly cuentaChange = new EventEmitter<CuentaAcreditacion>();

  eligiendo = false;
  buscando = false;
  cbu = '';
  /**
   * Undefined until a search succeeds. The account is what can be emitted later, the rows are what
   * the bank said about it.
   */
  hallada?: { cuenta: CuentaAcreditacion; filas: Fila[] };

  get opciones(): Opcion<CuentaAcreditacion>[] {
    // Each option carries the listed object itself, not a copy, which esDeOtroBanco relies on.
    return this.cuentas.items.map((value) => ({
      value,
      title: textoCuenta(value, '-'),
      desc: `${cuentaHablada({ descripcionCorta: value.tipoCuentaDescripcionCorta, cuentaFormateada: value.nroCuentaFormateada })}.`,
    }));
  }

  get esDeOtroBanco(): boolean {
    // Compares by reference: a copy of an own account with the same CBU would count as one at
    // another bank. Without an account the result is false.
    return !!this.cuenta && !this.cuentas.items.includes(this.cuenta);
  }

  setCuenta(cuenta: CuentaAcreditacion): void {
    this.cuentaChange.emit(cuenta);
    this.eligiendo = this.buscando = false;
  }

  abrirBusqueda(): void {
    this.cbu = '';
    this.hallada = undefined;
    this.buscando = true;
  }

  readonly cargarDatosBeneficiario = oneAtATime(async () => {
    // Taken before the wait, because the field can change meanwhile. The account found must carry
    // the number that was looked up.
    const { cbu } = this;
    // Everything but the peso symbol becomes "U$S", even the empty symbol of an unknown currency.
    const moneda = simboloDe(this.cedip) === '$' ? '$' : 'U$S';
    try {
      // The request takes the CBU with a hyphen after its eighth digit: "1234567890123456789012"
      // goes out as "12345678-90123456789012".
      const detalle = await this.whileShown(
        this.terceros.getDetalle({ cbu: `${cbu.slice(0, 8)}-${cbu.slice(8)}`, moneda, esLink: 'esCoelsa' }),
      );
      // Caught below, so an empty answer is reported in the same way as a failed request.
      if (!detalle) throw new Error('The answer names no account');
      // Each holder gives two rows, so a joint account with two holders shows four.
      const titulares = itemsDe(detalle.titulares).flatMap(({ descripcion, idTributario }): Fila[] => [
        ['Titular', descripcion],
        ['CUIL/CUIT', idTributario],
      ]);
      // The CBU is kept without the hyphen. The caption "CBU: " takes the place of the account
      // type so that textoCuenta puts it before the number.
      this.hallada = {
        cuenta: { cbu, tipoCuentaDescripcionCorta: 'CBU: ', nroCuentaFormateada: cbu },
        filas: [['Banco', detalle.descripcionBanco], ...titulares],
      };
    } catch (fallo) {
      void this.popups.failure(fallo);
    }
  });
}
