import { Component, EventEmitter, Input, Output, inject } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { ModalComponent } from '../../core/modal/modal.component';
import { IconComponent } from '../../core/screen/icon.component';
import { UserService } from '../../core/user/user.service';
import { NuevaAppComponent } from '../../shared/nueva-app/nueva-app.component';
import type { Beneficiario } from '../cuentas/beneficiario';
import type { CuentaDestino } from '../datos-transferencia';
import { BeneficiarioTextoComponent } from './beneficiario-texto.component';

/** A field that opens the list of saved beneficiaries. */
@Component({
  selector: 'app-beneficiario',
  imports: [BeneficiarioTextoComponent, FormsModule, IconComponent, ModalComponent, NuevaAppComponent],
  templateUrl: '../views/templates/cuentasDestino.html',
  styleUrl: '../views/templates/cuentasDestino.css',
})
export class BeneficiarioComponent {
  readonly esPersona = inject(UserService).user.tipo === 'persona';

  @Input({ required: true }) beneficiarios!: Beneficiario[];
  @Input() disabled = false;
  @Input() elegido?: CuentaDestino;
  @Output() readonly elegir = new EventEmitter<Beneficiario>();
  /** The list is about to show. */
  @Output() readonly abrir = new EventEmitter<void>();

  open = false;
  /** New beneficiaries are saved in the bank's newer application only. */
  nuevo = false;
  buscado = '';

  get encontrados(): Beneficiario[] {
    const texto = this.buscado.trim().toLowerCase();
    return this.beneficiarios
      .filter((beneficiario) => Object.values(beneficiario).some((campo) => String(campo).toLowerCase().includes(texto)))
      .sort((a, b) => a.beneficiario.localeCompare(b.beneficiario, 'es'));
  }

  show(): void {
    this.abrir.emit();
    this.open = true;
  }

  choose(beneficiario: Beneficiario): void {
    this.elegir.emit(beneficiario);
    this.open = false;
  }
}
