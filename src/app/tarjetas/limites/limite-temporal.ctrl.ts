/*
 * Gathers a temporary limit from one of two sources: an offer picked from the bank's list or a
 * purchase amount typed by the customer. Both are kept in local fields, and `monto` reduces them
 * to one number according to `data.tipo`. Continuing writes that number into the shared `data`
 * object and opens the confirmation.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { DatoComponent } from '../../shared/dato/dato.component';
import { FormsModule } from '../../shared/form/forms.module';
import { ImporteDirective } from '../../shared/monto/importe.directive';
import { FormatDebitCardPipe } from '../../shared/formats/cuentas';
import { ConSignoPipe } from '../../shared/formats/importes';
import { LeidoComponent } from '../../shared/leido/leido.component';
import { SelectorComponent } from '../../shared/selector/selector.component';
import { TabsComponent } from '../../shared/tabs/tabs.component';
import type { ClaseLimiteDebito } from '../tarjetas.model';
import { TarjetasResource } from '../tarjetas.resource';
import { montoOfrecido, ofrecidosPara, sinNuevoLimite } from './cambio-limite';

/** Asks for a temporary limit and its last day. The bank offers amounts for withdrawals; for purchases the customer types one. */
@Component({
  imports: [
    ConSignoPipe,
    DatoComponent,
    FormatDebitCardPipe,
    FormsModule,
    ImporteDirective,
    LeidoComponent,
    ScreenComponent,
    SelectorComponent,
    TabsComponent,
  ],
  templateUrl: './views/limite-temporal.html',
})
export class LimiteTemporalCtrl {
  private readonly navigation = inject(NavigationService);
  /**
   * Clearing also sets `inDolares` to false, so the form starts in pesos; `tipo` and `temporal`
   * keep their values.
   */
  readonly data = sinNuevoLimite(screenParams<'banca.tarjetas-modificar-limite-temporal-2'>().data);

  /**
   * A `data` object that already has a list keeps it, and this request is then not used.
   */
  readonly ofrecidos = ofrecidosPara(this.data, inject(TarjetasResource).getLimitesTemporalesRetiro);

  compra: number | null = null;
  retiro: ClaseLimiteDebito | null = null;

  /**
   * Offers that come to zero in whole pesos are left out: 0.8 is cut to 0 and dropped, while
   * 1500.75 counts as 1500 and stays.
   */
  get retiros() {
    return this.ofrecidos.items.filter(({ limiteRetiro }) => montoOfrecido(limiteRetiro) > 0).map((value) => ({ value, title: '' }));
  }

  /**
   * For 'LTR' the picked offer counts, cut to whole pesos. Otherwise the typed amount counts with
   * its decimals, and an empty field gives 0.
   */
  get monto(): number {
    return this.data.tipo === 'LTR' ? montoOfrecido(this.retiro?.limiteRetiro) : (this.compra ?? 0);
  }

  elegirMoneda(moneda: string): void {
    // Compared with the exact text, accent included; any other value means pesos.
    this.data.inDolares = moneda === 'Dólares';
    // An amount typed for one currency must not carry over to the other.
    this.compra = null;
  }

  continuar(): void {
    // The amount enters `data` only at this point, whereas the currency is written as soon as it
    // is chosen.
    this.data.montoTemporal = this.monto;
    this.navigation.go('banca.tarjetas-detalle-limite-temporal', { data: this.data });
  }
}
