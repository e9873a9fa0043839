/*
 * Loads the accounts enabled for issuing when the dialog is requested, and opens it once they have
 * arrived. Ticks are kept in `seleccion` until the dialog closes; the parent learns of the choice
 * through `elegidasChange`. If loading fails, the dialog stays closed and the error screen takes
 * over, with the issued cheques as its exit.
 */
import { Component, EventEmitter, Input, Output, inject } from '@angular/core';
import { errorMessageOf, foundNothing } from '../../core/http/outcome';
import { ModalComponent } from '../../core/modal/modal.component';
import { NavigationService } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { IconComponent } from '../../core/screen/icon.component';
import { whileShown } from '../../core/while-shown';
import type { CuentaPropia } from '../../shared/cuenta/cuentas-propias.service';
import { Seleccion } from '../../shared/list/seleccion';
import { TildeDirective } from '../../shared/list/tilde.directive';
import { EcheqResource } from '../echeq.resource';
import { GENERADOS } from '../operacion';

/** Picks the issuing accounts for the filter. It opens without ticks, and closing it in any way replaces the earlier choice. */
@Component({
  selector: 'echeq-cuentas-emisoras',
  imports: [IconComponent, ModalComponent, TildeDirective],
  templateUrl: '../views/cuentas-emisoras.html',
  host: { campo: '' },
})
export class CuentasEmisorasComponent {
  private readonly resource = inject(EcheqResource);
  private readonly navigation = inject(NavigationService);
  private readonly whileShown = whileShown();

  @Input({ required: true }) elegidas!: CuentaPropia[];
  @Output() readonly elegidasChange = new EventEmitter<CuentaPropia[]>();

  readonly seleccion = new Seleccion<CuentaPropia>();
  cuentas: CuentaPropia[] = [];
  abierto = false;

  /**
   * Compares counts, which works as long as the ticked accounts come from `cuentas`.
   */
  get seleccionarTodas(): boolean {
    return this.seleccion.items.length === this.cuentas.length;
  }

  readonly openModalCuentas = oneAtATime(async () => {
    try {
      // Handled on the request itself, so that an answer of "nothing found" becomes an empty list
      // and the dialog still opens. Other failures go on to the outer catch.
      const pedido = this.resource.findCuentasHabilitadasEmision().catch((fallo: unknown) => {
        if (foundNothing(fallo)) return { cuentas: [] };
        throw fallo;
      });
      const cuentas = (await this.whileShown(pedido))?.cuentas;
      // Throwing here sends a malformed or empty answer to the same error screen as a failed
      // request.
      if (!Array.isArray(cuentas)) throw new Error('The answer is no list');
      // Accounts without an id are left out before they can be ticked.
      this.cuentas = cuentas.filter((cuenta) => cuenta.id);
      this.abierto = true;
    } catch (fallo) {
      this.navigation.go('banca.echeq.echeqError', { fallo, mensaje: errorMessageOf(fallo), salida: GENERADOS });
    }
  });

  toggleSeleccionarTodos(): void {
    if (this.seleccionarTodas) this.seleccion.vaciar();
    else this.seleccion.tildar(this.cuentas);
  }

  aceptarSeleccionadas(): void {
    // Filters the loaded list instead of passing on the ticks, so the accounts come in list order
    // whatever the order of ticking.
    this.cerrarCon(this.cuentas.filter((cuenta) => this.seleccion.tiene(cuenta)));
  }

  cerrarCon(elegidas: CuentaPropia[]): void {
    // The flag is cleared right after the emit, so a further close event for the same dialog can't
    // replace the choice again.
    if (this.abierto) this.elegidasChange.emit(elegidas);
    this.abierto = false;
  }
}
