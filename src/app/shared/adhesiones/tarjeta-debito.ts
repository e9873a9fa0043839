import { Component, Injectable, inject } from '@angular/core';
import { UIView } from '@uirouter/angular';
import { codeOf, partOf, takeReason } from '../../core/http/outcome';
import { whileShown } from '../../core/while-shown';
import { TarjetaDebitoResource } from './tarjeta-debito.resource';

/** The debit card that bills and top-ups are keyed on. Asked for once, and gone with the screens that it serves. */
@Injectable()
export class TarjetaDebito {
  private readonly resource = inject(TarjetaDebitoResource);
  private readonly whileShown = whileShown();
  private pedido?: Promise<string>;
  /** Why there is none; may hold markup. */
  motivo?: string;

  constructor() {
    this.numero.catch(() => undefined);
  }

  /** Rejects where there is none, so that a list of what goes by the card tells why. */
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
      // Only the bank's own word is final: the next screen asks anew.
      if (!codeOf(failure)) this.pedido = undefined;
      throw failure;
    }
  }
}

/** Holds the card for the screens of its branch. */
@Component({ imports: [UIView], providers: [TarjetaDebito], template: '<ui-view />' })
export class ConTarjetaComponent {}
