/*
 * Collects an amount and a number of instalments within the account's conditions and has the bank
 * calculate the plan. The conditions come from `TarjetaCabalService`, where the card selection
 * screen left them, and are read once when the screen is created. `calcular` sends the request and
 * keeps it with its result in `calculada`, and `cuotificar` passes that on to be confirmed. So a
 * successful calculation has to come before `cuotificar`.
 */
import { Component, inject } from '@angular/core';
import { FormsModule } from '../../../shared/form/forms.module';
import { partOf } from '../../../core/http/outcome';
import { readAmount } from '../../../core/money';
import { ImporteDirective } from '../../../shared/monto/importe.directive';
import { NavigationService, screenParams } from '../../../core/navigation/navigation.service';
import { oneAtATime } from '../../../core/one-at-a-time';
import { PopupService } from '../../../core/popup/popup.service';
import { ScreenComponent } from '../../../core/screen/screen.component';
import { whileShown } from '../../../core/while-shown';
import { DatoComponent } from '../../../shared/dato/dato.component';
import { porciento } from '../../../shared/dato/filas.component';
import { CurrencySymbolToWordPipe, enPesos } from '../../../shared/formats/importes';
import { SelectorComponent } from '../../../shared/selector/selector.component';
import { PesosComponent } from '../pesos.component';
import { TarjetaCabalResource } from '../tarjeta-cabal.resource';
import { TarjetaCabalService } from '../tarjeta-cabal.service';
import { Cuotificacion, dosDigitos } from './cuotificacion';

/** Asks for an amount and a number of instalments, and calculates the cost. */
@Component({
  imports: [CurrencySymbolToWordPipe, DatoComponent, FormsModule, ImporteDirective, PesosComponent, ScreenComponent, SelectorComponent],
  templateUrl: './views/cuotificacion-validar.html',
})
export class CuotificacionValidarCtrl {
  private readonly cabal = inject(TarjetaCabalService);
  private readonly resource = inject(TarjetaCabalResource);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();
  private readonly tarjeta = screenParams<'banca.tarjeta-cabal-cuotificacion-validar'>().tarjetaSeleccionada;
  readonly navigation = inject(NavigationService);
  readonly enPesos = enPesos;
  readonly porciento = porciento;

  /**
   * Must stay above the fields that follow, which read it while they are initialised. Without
   * conditions the minimum is 0, the maximum is unlimited and there are no instalment options.
   */
  readonly condiciones = this.cabal.condicionesCuotificacion ?? {};
  readonly opciones = this.cuotasPosibles().map((value) => ({ value, title: value, desc: `Cantidad de cuotas ${value}` }));
  private readonly minimo = readAmount(this.condiciones.importeMinimo ?? 0);
  private readonly maximo = readAmount(this.condiciones.importeMaximo ?? Infinity);
  monto: number | null = null;
  cuotas: string | null = null;
  /** The last calculation. "Cuotificar" goes on with it, even if the customer has changed the fields since. */
  calculada?: Cuotificacion;

  /** False if the account's maximum is below its minimum: no amount is possible. */
  get alcanza(): boolean {
    // Written as a negation so that a bound that isn't a number doesn't count as impossible here;
    // `montoValido` is false in that case.
    return !(this.maximo < this.minimo);
  }

  /** Whole pesos within the account's bounds. */
  get montoValido(): boolean {
    // Both bounds are inclusive: with 100 and 1000, both 100 and 1000 are valid and 99 and 1001
    // are not.
    return this.monto !== null && this.monto >= this.minimo && this.monto <= this.maximo;
  }

  readonly calcular = oneAtATime(async () => {
    const { tarjeta } = this;
    const { componente, idTarjeta } = tarjeta;
    // Copies the fields before any waiting, so the stored request matches what was calculated.
    // Both fields must be filled in by now, as the `!` only silences the type check.
    const plan = { componente, idTarjeta, monto: this.monto!, cuotas: this.cuotas!, nroComercio: this.condiciones.comercio };
    const calcular = this.cabal.pedir(async ({ nroCuenta }) => {
      const pedido = { nroCuenta, ...plan };
      return { tarjeta, pedido, calculo: await partOf(this.resource.validarCuotificacion(pedido), 'calculo') };
    });
    // Drops the previous plan first, so it can't be taken on while a new calculation is running or
    // after it has failed.
    this.calculada = undefined;
    // A failure is shown and becomes undefined, which leaves no plan to go on with.
    this.calculada = await this.whileShown(calcular).catch((fallo) => void this.popups.failure(fallo));
  });

  cuotificar(): void {
    this.navigation.go('banca.tarjeta-cabal-cuotificacion-confirmar', { cuotificacionData: this.calculada! });
  }

  private cuotasPosibles(): string[] {
    // The bounds may be texts or numbers, hence the conversion. A missing one becomes NaN.
    const [minimo, maximo] = [this.condiciones.cuotasMinimo, this.condiciones.cuotasMaximo].map((cuotas) => parseInt(String(cuotas)));
    // "5" and 6 give a length of 2, so "05" and "06". A NaN or negative length counts as 0 and
    // gives an empty list, not an error.
    return Array.from({ length: maximo - minimo + 1 }, (_, i) => dosDigitos(minimo + i));
  }
}
