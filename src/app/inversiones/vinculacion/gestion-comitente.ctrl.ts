/*
 * Keeps a working copy of the bank accounts of one custody account and lets the customer mark them
 * as linked or unlinked. Nothing is sent to the bank from here: the marks travel in the list
 * itself to the review screen. The linked list, the options to link and the check for changes are
 * all computed from that one list. The options also need the bank's own list, which goToVincular
 * loads.
 */
import { Component } from '@angular/core';
import { screenParams } from '../../core/navigation/navigation.service';
import { IconComponent } from '../../core/screen/icon.component';
import { ScreenComponent } from '../../core/screen/screen.component';
import { FormsModule } from '../../shared/form/forms.module';
import { Listado } from '../../shared/list/listado';
import { Opcion, SelectorComponent } from '../../shared/selector/selector.component';
import { PantallaInversion } from '../comun/pantalla-inversion';
import type { CuentaOperativa } from '../cuentas-comitentes.resource';
import { Vinculacion, cambiar, cuentasOperativas, describir, esLaMisma } from './vinculacion';

/** Asks which bank accounts to link to a custody account and which to unlink. The next screen sends the changes. */
@Component({
  imports: [FormsModule, IconComponent, ScreenComponent, SelectorComponent],
  templateUrl: './views/gestion-comitente.html',
  styles: '.vinculadas { margin: 0; padding: 0; list-style: none; }',
})
export class GestionComitenteCtrl extends PantallaInversion {
  private readonly params: Vinculacion = screenParams<'banca.cuentaComitente.gestionCC'>();

  readonly describir = describir;
  readonly cuentaSeleccionada = this.params.cuentaSeleccionada;
  /**
   * Replaced as a whole on a change, since cambiar returns a new array; the list in the screen
   * parameters stays as it came.
   */
  cuentas = this.params.cuentasVinculadas;
  readonly operativas = new Listado<CuentaOperativa>();

  get vinculadas(): CuentaOperativa[] {
    return this.cuentas.filter(({ vinculada }) => vinculada);
  }

  /** Includes the accounts that the customer has just unlinked here, so that they can be linked again. */
  get disponibles(): Opcion<CuentaOperativa>[] {
    const { vinculadas } = this;
    // Compares by account number and type, because the two lists come from separate answers and
    // hold different objects.
    const libres = this.operativas.items.filter((cuenta) => !vinculadas.some((otra) => esLaMisma(otra, cuenta)));
    return libres.map((value) => ({ value, title: describir(value) }));
  }

  /**
   * Looks at the marks, not at the net result: an account linked and then unlinked here still
   * counts as changed.
   */
  get cambiado(): boolean {
    return this.cuentas.some(({ cambiada }) => !!cambiada);
  }

  /**
   * Loads the list anew and resolves to true if the options are ready, or to false after leading
   * to the error screen.
   */
  readonly goToVincular = async (): Promise<boolean> => {
    try {
      await this.operativas.actualizar(cuentasOperativas(this.comitentes, this.cuentaSeleccionada));
      return true;
    } catch (fallo) {
      this.navigation.go('banca.cuentaComitente.error', { fallo });
      return false;
    }
  };

  vincular(cuenta: CuentaOperativa): void {
    this.cuentas = cambiar(this.cuentas, cuenta, true);
  }

  eliminarCuenta(cuenta: CuentaOperativa): void {
    this.cuentas = cambiar(this.cuentas, cuenta, false);
  }

  continuar(): void {
    const { cuentaSeleccionada, cuentas, popups } = this;
    // The order decides the message: unlinking the last linked account is a change, so it passes
    // this check and is stopped by the next one.
    if (!this.cambiado) void popups.inform('Debe seleccionar una opción para poder continuar.', 'Atención');
    else if (!this.vinculadas.length) void popups.inform('Debe vincular al menos una cuenta antes de continuar.', 'Información');
    else this.navigation.go('banca.cuentaComitente.detalleCC', { cuentaSeleccionada, cuentasVinculadas: cuentas });
  }
}
