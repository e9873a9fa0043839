import { Component, Injectable, inject } from '@angular/core';
import { UIView } from '@uirouter/angular';
import { codeOf, partOf, takeReason } from '../../core/http/outcome';
import { whileShown } from '../../core/while-shown';
import { TarjetaDebitoResource } from './tarjeta-debito.resource';

/** The debit card that bills and top-ups are linked to. It is requested once, and dropped when the customer leaves these screens. */
@Injectable()
export class TarjetaDebito {
  private readonly resource = inject(TarjetaDebitoResource);
  private readonly whileShown = whileShown();
  private pedido?: Promise<string>;
  /** Why there is no card; may contain HTML. */
  motivo?: string;

  constructor() {
    this.numero.catch(() => undefined);
  }

  /** Rejects if there is no card, so that a list which needs the card shows the reason. */
  get numero(): Promise<string> {
    return (this.pedido ??= this.pedir());
  }

  private async pedir(): Promise<string> {
    try {
      const numero = await this.whileShown(partOf(this.resource.getTarjeta(), 'numeroTarjetaDebito'));
      this.motivo = undefined;
      return numero;
    } catch (failure) {
      this.motivo = takeReason(failure);
      // Only a refusal with the bank's code is final. After other failures, the next use requests the card again.
      if (!codeOf(failure)) this.pedido = undefined;
      throw failure;
    }
  }
}

/** Provides the card to the screens of its branch of states. */
@Component({ imports: [UIView], providers: [TarjetaDebito], template: '<ui-view />' })
export class ConTarjetaComponent {}
