/*
 * Lets the user pick a transfer's destination among the saved beneficiaries. The parent supplies
 * both the `Listado` and the part of it to offer, which `opciones` turns into sorted entries for
 * the selector, while `InputBase` types the field's value as a `CuentaDestino`.
 */
import { Component, EventEmitter, Input, Output, booleanAttribute, inject } from '@angular/core';
import { ModalComponent } from '../../core/modal/modal.component';
import { IconComponent } from '../../core/screen/icon.component';
import { UserService } from '../../core/user/user.service';
import { InputBase } from '../../shared/form/input-base';
import { FormsModule } from '../../shared/form/forms.module';
import { alfabetico } from '../../shared/list/alfabetico';
import type { Listado } from '../../shared/list/listado';
import { NuevaAppComponent } from '../../shared/nueva-app/nueva-app.component';
import { Opcion, SelectorComponent } from '../../shared/selector/selector.component';
import type { Beneficiario } from '../cuentas/beneficiario';
import type { CuentaDestino } from '../datos-transferencia';
import { BeneficiarioTextoComponent } from './beneficiario-texto.component';

/** A field that opens the list of saved beneficiaries. */
@Component({
  selector: 'app-beneficiario',
  imports: [BeneficiarioTextoComponent, FormsModule, IconComponent, ModalComponent, NuevaAppComponent, SelectorComponent],
  templateUrl: '../views/beneficiario.html',
  host: { campo: '' },
})
export class BeneficiarioComponent extends InputBase<CuentaDestino> {
  /**
   * Read once, when the component is created.
   */
  readonly esPersona = inject(UserService).user.tipo === 'persona';

  @Input({ required: true }) de!: Listado<Beneficiario>;
  /** The beneficiaries from `de` that the field offers. */
  @Input({ required: true }) beneficiarios!: Beneficiario[];
  /**
   * With `booleanAttribute`, the bare attribute in a template counts as true and the text "false"
   * as false.
   */
  @Input({ transform: booleanAttribute }) otroBanco = false;
  /** The list is about to show. */
  @Output() readonly abrir = new EventEmitter<void>();
  /**
   * An arrow function keeps `this` when it is passed on as a callback.
   */
  readonly alAbrir = () => this.abrir.emit();

  /** Shows that new beneficiaries can only be added in the bank's newer application. */
  nuevo = false;

  /**
   * Sorted and built again at each read. A beneficiary without a name still gets a text as its
   * title.
   */
  get opciones(): Opcion<Beneficiario>[] {
    return alfabetico(this.beneficiarios, ({ beneficiario }) => beneficiario).map((value) => ({ value, title: value.beneficiario ?? '' }));
  }
}
