import { Component, Injectable, inject } from '@angular/core';
import { UIView } from '@uirouter/angular';
import { reasonOrGeneric } from '../../core/http/outcome';
import { whileShown } from '../../core/while-shown';
import { TarjetaDebitoResource } from './tarjeta-debito.resource';

/** An empty segment would be dropped, and the rest of the path read as the card. */
const SIN_TARJETA = 'sinTarjeta';

/** The debit card that bills and top-ups are keyed on. Asked for once, and gone with the screens that it serves. */
@Injectable()
export class TarjetaDebito {
  /** Why there is none; may hold markup. */
  motivo?: string;

  /** Never rejects: without a card the calls still go out, and each screen tells what the bank says to them. */
  readonly numero: Promise<string> = whileShown()(inject(TarjetaDebitoResource).getTarjeta()).then(
    (respuesta) => respuesta?.numeroTarjetaDebito || this.faltante(respuesta),
    (failure) => this.faltante(failure),
  );

  private faltante(respuesta: unknown): string {
    this.motivo = reasonOrGeneric(respuesta);
    return SIN_TARJETA;
  }
}

/** Holds the card for the screens of its branch. */
@Component({ selector: 'app-con-tarjeta', imports: [UIView], providers: [TarjetaDebito], template: '<ui-view />' })
export class ConTarjetaComponent {}
