/*
 * Loads the accounts that can receive the wallet's money, marks one as favourite and stores the
 * list in ModoMediosPagoService before it opens a success screen. The answer goes to `mostrar`,
 * which preselects an account; a single account is confirmed at once, while several wait for
 * `continuar`. A failure with the code 3204 is a turn in the flow and not an error: it leads to
 * the screen for a favourite at another bank.
 */
import { Component, inject } from '@angular/core';
import { codeOf } from '../../core/http/outcome';
import { errorGenerico } from '../../core/modo/error-generico';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { asText } from '../../core/popup/safe-html';
import { ScreenComponent } from '../../core/screen/screen.component';
import { whileShown } from '../../core/while-shown';
import { FormsModule } from '../../shared/form/forms.module';
import { InformacionComponent } from '../../shared/informacion/informacion.component';
import { CuentaListItemComponent } from '../../shared/modo/cuenta-list-item.component';
import { esFavorita } from '../../shared/modo/medios';
import { CuentaBilletera, ModoMediosPagoService } from '../medios-pago/medios-pago.service';

const FAVORITA_EN_OTRO_BANCO = 3204;

/** The account that will receive money. An interrupted registration starts here again. */
@Component({
  imports: [CuentaListItemComponent, FormsModule, InformacionComponent, ScreenComponent],
  templateUrl: './views/seleccionar-cuenta.html',
})
export class SeleccionarCuentaCtrl {
  private readonly medios = inject(ModoMediosPagoService);
  readonly navigation = inject(NavigationService);
  /**
   * Used directly instead of through `alResponder`, because one failure code needs its own branch.
   */
  private readonly errorGenerico = errorGenerico({ alEntrar: true });

  cuentas?: CuentaBilletera[];
  /** The customer has chosen an account; the preselected one doesn't count. */
  elegida = false;

  constructor() {
    this.medios.vaciarOnboarding();
    // False unless the opener sets it, as CuentasOtroBancoCtrl does.
    const { cuentasVEXO = false } = screenParams<'banca.modo.ob.seleccionar-cuenta'>();
    whileShown()(this.medios.getCuentasOnboarding(cuentasVEXO)).then(
      (cuentas) => this.mostrar(cuentas),
      (fallo) =>
        codeOf(fallo) === FAVORITA_EN_OTRO_BANCO ? this.navigation.go('banca.modo.ob.cuentas-otro-banco') : this.errorGenerico(fallo),
    );
  }

  seleccionar(favorita?: CuentaBilletera): void {
    // Compares by reference, so the argument must be an element of `cuentas`. An equal copy, or
    // undefined, would unmark them all.
    for (const cuenta of this.cuentas ?? []) cuenta.favourite = cuenta === favorita;
  }

  continuar(): void {
    const cuentas = (this.medios.cuentasOnboarding = this.cuentas ?? []);
    // The subtitles below contain markup (`<br>`), so the name goes through `asText` before it is
    // joined to them.
    const nombre = asText(cuentas.find(esFavorita)?.tipoYcuentaFormateada);
    if (cuentas.length === 1) {
      const subtitulo = `Tu cuenta<br>${nombre} fue vinculada como favorita para recibir dinero.`;
      this.navigation.go('banca.modo.exito.cuenta-unica-confirmada', { config: { subtitulo } });
    } else {
      const subtitulo = `Seleccionaste tu cuenta<br>${nombre} como favorita para recibir dinero.`;
      this.navigation.go('banca.modo.exito.cuenta-favorita-confirmada', { config: { subtitulo } });
    }
  }

  private mostrar(cuentas: CuentaBilletera[]): void {
    this.cuentas = cuentas;
    // Keeps a favourite that the answer already marks, otherwise takes the first account. With an
    // empty list both are undefined and nothing is marked.
    this.seleccionar(cuentas.find(esFavorita) ?? cuentas[0]);
    // Has to follow the selection, since `continuar` looks up the favourite to name it.
    if (cuentas.length === 1) this.continuar();
  }
}
