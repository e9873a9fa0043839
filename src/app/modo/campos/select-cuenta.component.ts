/*
 * Lets the customer choose one of the wallet's accounts and describes each for a screen reader.
 * The accounts are requested when the component is created. Their arrival fills `cuentas`, from
 * which `opciones` is derived, and presets the field's value. The row template serves both the
 * open list and the closed field: `enLista` decides whether the account's name shows and which of
 * the two spoken texts is used.
 */
import { Component, Input, inject } from '@angular/core';
import { formatCents } from '../../core/money';
import { formatDecimalNumbers } from '../../shared/formats/importes';
import { ImporteModoPipe, saldoEnCentavos } from '../../shared/formats/modo';
import { InputBase } from '../../shared/form/input-base';
import { FormsModule } from '../../shared/form/forms.module';
import { LeidoComponent } from '../../shared/leido/leido.component';
import { Listado } from '../../shared/list/listado';
import { esFavorita } from '../../shared/modo/medios';
import { Opcion, SelectorComponent } from '../../shared/selector/selector.component';
import { CuentaBilletera, ModoMediosPagoService } from '../medios-pago/medios-pago.service';
import { alResponder } from '../respuestas';

/** A field to choose one of the wallet's accounts. The favourite account is preselected. */
@Component({
  selector: 'select-cuenta',
  imports: [FormsModule, ImporteModoPipe, LeidoComponent, SelectorComponent],
  template: `
    <app-selector
      etiquetaCerrar="salir"
      [titulo]="titulo"
      [etiqueta]="titulo"
      vacio="No se encontraron cuentas."
      [de]="cuentas"
      [opciones]="opciones"
      [ngModel]="value"
      (ngModelChange)="set($event)"
    >
      <ng-template #fila let-cuenta let-enLista="enLista">
        <span class="lineas" [leido]="enLista ? leidaEnLista(cuenta) : leida(cuenta)">
          @if (enLista) {
            <span class="suave">{{ cuenta.nombre }}</span>
          }
          <span>{{ cuenta.tipoYcuentaFormateada }}</span>
          <span class="suave">{{ cuenta.saldo | importeModo }}</span>
        </span>
      </ng-template>
    </app-selector>
  `,
})
export class SelectCuentaComponent extends InputBase<CuentaBilletera> {
  @Input({ required: true }) titulo!: string;
  readonly cuentas = new Listado<CuentaBilletera>();

  constructor() {
    super();
    // The request starts in the constructor, so `value` is read later, in the callback, when a
    // form may already have set it.
    void alResponder({ alEntrar: true })(inject(ModoMediosPagoService).getCuentasMODO(false), (cuentas) => {
      // `cargar` takes a promise, so the accounts that have already arrived are wrapped in one.
      void this.cuentas.cargar(Promise.resolve(cuentas));
      // An account chosen before is looked up again by `cbuHash`, since the loaded objects are not
      // the same instances as the old value. If it is gone, the favourite follows, and without a
      // favourite the field stays empty with null.
      this.preset(cuentas.find(({ cbuHash }) => cbuHash === this.value?.cbuHash) ?? cuentas.find(esFavorita) ?? null);
    });
  }

  get opciones(): Opcion<CuentaBilletera>[] {
    // Derived from the list at each read, so it is empty until the accounts arrive and needs no
    // update of its own.
    return this.cuentas.items.map((value) => ({ value, title: value.tipoYcuentaFormateada }));
  }

  leida(cuenta: CuentaBilletera): string {
    // `CURRENT` is read as a current account and any other type as a savings account, both in
    // pesos.
    const tipo = cuenta.accountType === 'CURRENT' ? 'Cuenta Corriente en pesos número' : 'Caja de ahorro en pesos número';
    return `${tipo} ${cuenta.tipoYcuentaFormateada}. Saldo ${formatCents(saldoEnCentavos(cuenta))} Pesos`;
  }

  leidaEnLista(cuenta: CuentaBilletera): string {
    // An account without a short description is treated as `CA$` and so read as "caja de ahorro en
    // pesos".
    const descripcionCorta = cuenta.descripcionCorta ?? 'CA$';
    // Prefers the bare number, because the type is already spoken before it. The text with both is
    // the fallback.
    const cuentaFormateada = cuenta.cuentaFormateada ?? cuenta.tipoYcuentaFormateada;
    // `CC$` and `CA$` are in pesos and other codes in dollars. The currency is spoken twice, after
    // the account type and after the balance.
    const moneda = ['CC$', 'CA$'].includes(descripcionCorta) ? 'pesos' : 'dólares';
    const saldo = formatDecimalNumbers(formatCents(saldoEnCentavos(cuenta)));
    return `${descripcionCorta === 'CC$' ? 'corriente' : 'caja de ahorro'} en ${moneda} número: ${cuentaFormateada} Saldo: ${saldo} ${moneda}`;
  }
}
