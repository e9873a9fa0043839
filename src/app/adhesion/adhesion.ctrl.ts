/*
 * Shows the accounts that the previous screen passed as a parameter, and saves which of them are
 * linked. `filas` holds a copy of each account beside its texts for display, `impide` judges those
 * copies, and `guardar` sends them all after a confirmation, then puts the outcome in `resultado`.
 */
import { Component, inject } from '@angular/core';
import { reasonOf } from '../core/http/outcome';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { oneAtATime } from '../core/one-at-a-time';
import { PopupService } from '../core/popup/popup.service';
import { ScreenComponent } from '../core/screen/screen.component';
import { whileShown } from '../core/while-shown';
import { CuentasService } from '../shared/cuenta/cuentas.service';
import { FormsModule } from '../shared/form/forms.module';
import { ResultComponent } from '../shared/result/result.component';
import { AdhesionService } from './adhesion.service';

/**
 * The keys are a description without its currency sign, a space and the currency, as `filas`
 * builds them.
 */
const siglas: Record<string, string> = {
  'Cuenta Corriente $': 'CC$: ',
  'Cuenta Corriente U$S': 'CCU$S: ',
  'Caja de Ahorro $': 'CA$: ',
  'Caja de Ahorro U$S': 'CAU$S: ',
};

/** Links the person's accounts to their banking, or unlinks them. */
@Component({
  imports: [FormsModule, ResultComponent, ScreenComponent],
  templateUrl: './views/adhesion.html',
  styleUrl: './views/adhesion.css',
})
export class Adhesion {
  private readonly adhesion = inject(AdhesionService);
  private readonly cuentas = inject(CuentasService);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();
  readonly navigation = inject(NavigationService);

  /**
   * The clone keeps changes to `vinculada` out of the list in the screen's parameters. "U$S" has
   * to go before "$", or "US" would stay behind. "Caja de Ahorro U$S" becomes "Caja de Ahorro",
   * and with its currency finds "CAU$S: "; "Cuenta Especial" finds nothing and gets an empty
   * prefix.
   */
  readonly filas = structuredClone(screenParams<'banca.adhesion.listado'>().adhesionList).map((cuenta) => {
    const descripcion = (cuenta.descripcion ?? '').replace('U$S', '').replace('$', '').trim();
    return { cuenta, descripcion, sigla: siglas[`${descripcion} ${cuenta.moneda}`] ?? '' };
  });
  cambio = false;
  resultado?: { icono: string; mensaje: string };

  /** The reason why the changes can't be saved. At least one account has to stay linked. */
  get impide(): string | false {
    // This comes first, so a list without any linked account gets this reason even if nothing has
    // changed.
    if (!this.filas.some(({ cuenta }) => cuenta.vinculada)) return 'Deje vinculada al menos una cuenta.';
    return !this.cambio && 'No hay cambios para guardar.';
  }

  readonly guardar = oneAtATime(async () => {
    if (!(await this.popups.confirm('¿Está seguro que quiere guardar los cambios realizados?', '', ['Cancelar', 'Aceptar']))) return;
    // The home reloads the accounts: they may have changed even if the answer gets lost.
    this.cuentas.cambiaron = true;
    try {
      await this.whileShown(this.adhesion.save(this.filas.map(({ cuenta }) => cuenta)));
      this.resultado = { icono: '0', mensaje: '¡Los cambios han sido guardados con éxito!' };
    } catch (fallo) {
      // A refusal's own reason goes before the general text.
      const motivo = reasonOf(fallo) ?? 'No fue posible guardar los cambios. Volvé a intentarlo ahora o hacelo más tarde.';
      this.resultado = { icono: '1', mensaje: `Algo salio mal<br><br>${motivo}` };
    }
  });
}
