/*
 * Presents the offer held in `data.maxima` and lets the customer try a smaller amount. The typed
 * amount lives in `monto`, is measured against the limit by `excedido`, and survives a return from
 * later screens through `montoMenor`.
 */
import { Component, inject } from '@angular/core';
import { readAmount } from '../core/money';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { ScreenComponent } from '../core/screen/screen.component';
import { DatoComponent } from '../shared/dato/dato.component';
import { enPesos } from '../shared/formats/importes';
import { CuantosPipe } from '../shared/formats/textos';
import { FormsModule } from '../shared/form/forms.module';
import { ImporteDirective } from '../shared/monto/importe.directive';
import { InformacionComponent } from '../shared/informacion/informacion.component';
import { calculoDeCuotas } from './calculo';
import { laMayor, montoMenor } from './prestamo';
import { TasasComponent } from './tasas.component';

/** Shows the maximum loan, with links to fewer instalments or a smaller amount. */
@Component({
  imports: [CuantosPipe, DatoComponent, FormsModule, ImporteDirective, InformacionComponent, ScreenComponent, TasasComponent],
  templateUrl: './views/propuesta.html',
})
export class PropuestaCtrl {
  readonly navigation = inject(NavigationService);
  readonly enPesos = enPesos;
  readonly params = screenParams<'banca.prestamo.solicitud-prestamo'>();
  readonly data = this.params.data;
  readonly calcularCuotas = calculoDeCuotas(this.data);
  readonly oferta = this.data.maxima;
  /**
   * The start screen chose the proposal for `maxima` with the same function and list, so both
   * describe the same credit line.
   */
  readonly propuesta = laMayor(this.data.propuestas);
  readonly sugerida = this.oferta.opciones.at(-1)!;
  monto = montoMenor(this.params);

  get excedido(): boolean {
    // An empty or zero amount never counts as exceeded, nor does the limit itself: with a maximum
    // of 150000, only more than 150000 does. Without a `montoMaximo` from the bank, the offered
    // amount is the limit.
    return !!this.monto && this.monto > readAmount(this.oferta.montoMaximo ?? this.oferta.monto);
  }
}
