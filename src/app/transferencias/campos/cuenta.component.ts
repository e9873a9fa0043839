import { Component, EventEmitter, Input, Output } from '@angular/core';
import { ModalComponent } from '../../core/modal/modal.component';
import { IconComponent } from '../../core/screen/icon.component';
import type { CuentaPropia } from '../../core/cuentas/cuentas-propias.service';
import { CuentaTextoComponent } from './cuenta-texto.component';

/** A field that opens the list of the customer's own accounts. What stands inside its tag shows above the list. */
@Component({
  selector: 'app-cuenta',
  imports: [CuentaTextoComponent, IconComponent, ModalComponent],
  templateUrl: '../views/templates/cuentasOrigen.html',
})
export class CuentaComponent {
  @Input({ required: true }) titulo!: string;
  @Input({ required: true }) cuentas!: CuentaPropia[];
  /** Which of them can be chosen: those that may be debited, unless told otherwise. */
  @Input() admite: (cuenta: CuentaPropia) => boolean = ({ opera }) => !!opera;
  /** What shows in place of an empty list. */
  @Input() vacio = 'No se encontraron cuentas.';
  @Input() disabled = false;
  @Input() cuenta?: Partial<CuentaPropia>;
  @Output() readonly cuentaChange = new EventEmitter<CuentaPropia>();
  open = false;

  get admitidas(): CuentaPropia[] {
    return this.cuentas.filter(this.admite);
  }

  choose(cuenta: CuentaPropia): void {
    this.cuentaChange.emit(cuenta);
    this.open = false;
  }
}
