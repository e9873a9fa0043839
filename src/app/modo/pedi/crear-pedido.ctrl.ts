/*
 * Holds the form of a payment request and passes the result to the detail screen as a navigation
 * parameter; nothing is sent to the bank from here. The detail screen hands the same object back
 * when the customer wants to edit, so the form opens again with the earlier values.
 */
import { Component, DestroyRef, ElementRef, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { TextoHastaDirective } from '../../shared/directives/texto-hasta.directive';
import { EnterAmountComponent } from '../../shared/enter-amount/enter-amount.component';
import { FormsModule } from '../../shared/form/forms.module';
import { InformacionComponent } from '../../shared/informacion/informacion.component';
import { ModoLogoComponent } from '../../shared/modo/logo.component';
import { SelectCuentaComponent } from '../campos/select-cuenta.component';
import type { PedidoDinero } from './pedi.resource';

/**
 * Counted from the creation of the screen.
 */
const FOCO_MS = 3000;

/** The amount of a payment request, and the account that receives it. */
@Component({
  imports: [
    EnterAmountComponent,
    FormsModule,
    InformacionComponent,
    ModoLogoComponent,
    ScreenComponent,
    SelectCuentaComponent,
    TextoHastaDirective,
  ],
  templateUrl: './views/crear-pedido.html',
})
export class CrearPedidoCtrl {
  private readonly navigation = inject(NavigationService);

  readonly minimo = 0.01;
  readonly maximo = 99_999_999;
  /**
   * The spread comes last, so returned values win over the defaults. Without a returned request it
   * adds nothing and leaves the amount at 0 and the reason empty.
   */
  readonly pedido: PedidoDinero = { monto: 0, motivo: '', ...screenParams<'banca.modo.pedi.crear-pedido'>().pedidoDinero };

  constructor() {
    // Taken now because `inject` works during construction but not in the timer's callback.
    const pantalla = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    // Don't take the focus from a field that the customer is already using.
    const foco = setTimeout(() => document.activeElement?.matches('body, h1') && pantalla.querySelector('input')?.focus(), FOCO_MS);
    // Leaving within the three seconds cancels the timer, so it can't act for a screen that is
    // gone.
    inject(DestroyRef).onDestroy(() => clearTimeout(foco));
  }

  continuar(): void {
    this.navigation.go('banca.modo.pedi.detalle-pedido', { pedidoDinero: this.pedido });
  }
}
