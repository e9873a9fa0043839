/*
 * Loads the customer's cards, splits them into credit and debit and passes the ticked ones to the
 * confirmation screen as a navigation parameter. Each card is copied with a `vinculada` flag that
 * holds its initial tick. The two groups are joined again for the checks and for the next step,
 * and a customer without cards goes to the signing screen directly.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { FormsModule } from '../../shared/form/forms.module';
import { InformacionComponent } from '../../shared/informacion/informacion.component';
import { TarjetaModo, minusculas } from '../../shared/modo/medios';
import { TarjetaListItemComponent } from '../../shared/modo/tarjeta-list-item.component';
import { ModoMediosPagoService, vinculadas } from '../medios-pago/medios-pago.service';
import { alResponder } from '../respuestas';

/** The cards that the new wallet pays with: all of them, until the customer unticks some. */
@Component({
  imports: [FormsModule, InformacionComponent, ScreenComponent, TarjetaListItemComponent],
  templateUrl: './views/seleccionar-tarjetas.html',
})
export class SeleccionarTarjetasCtrl {
  private readonly medios = inject(ModoMediosPagoService);
  private readonly navigation = inject(NavigationService);

  /** The cards chosen on an earlier visit. */
  readonly elegidas = screenParams<'banca.modo.ob.seleccionar-tarjetas'>().elegidas;
  readonly credito = { titulo: 'Tarjetas de Crédito', tarjetas: [] as TarjetaModo[] };
  readonly debito = { titulo: 'Tarjetas de Débito', tarjetas: [] as TarjetaModo[] };
  tarjetasCargadas = false;

  constructor() {
    void alResponder({ alEntrar: true })(this.medios.getTarjetasVEXO(), (tarjetas) => {
      // Without an earlier choice `?? true` ticks the card. An empty earlier choice is different:
      // `some` gives false, which `??` keeps, so the cards stay unticked.
      const vinculada = ({ cardId }: TarjetaModo) => this.elegidas?.some((elegida) => elegida.cardId === cardId) ?? true;
      // Spreading into new objects leaves the cards of the answer unchanged. A card of another
      // kind than the two requested below lands in neither group.
      const de = (tipo: string) =>
        tarjetas
          .filter(({ tipoTarjeta }) => minusculas(tipoTarjeta) === tipo)
          .map((tarjeta) => ({ ...tarjeta, vinculada: vinculada(tarjeta) }));
      this.credito.tarjetas = de('credito');
      this.debito.tarjetas = de('debito');
      // Tells a customer without cards from an answer that hasn't come yet, as both have empty
      // groups.
      this.tarjetasCargadas = true;
    });
  }

  get tarjetas(): TarjetaModo[] {
    return [...this.debito.tarjetas, ...this.credito.tarjetas];
  }

  /** There are cards, but none is ticked. */
  get ninguna(): boolean {
    // The length check keeps this false for a customer with no cards, for whom `continuar` has its
    // own way on.
    return this.tarjetas.length > 0 && !vinculadas(this.tarjetas).length;
  }

  continuar(): void {
    // Reset on both paths, so that a selection stored earlier doesn't outlive this one.
    this.medios.tarjetasOnboarding = [];
    if (this.tarjetas.length) this.navigation.go('banca.modo.ob.confirmar-tarjetas', { tarjetas: vinculadas(this.tarjetas) });
    else this.navigation.go('banca.modo.ob.firmar-billetera');
  }
}
