import { Component, Injectable, inject } from '@angular/core';
import { UIView } from '@uirouter/angular';
import { reasonOrGeneric } from '../../core/http/outcome';
import { whileShown } from '../../core/while-shown';
import { TarjetaDebitoResource } from './tarjeta-debito.resource';

/** The debit card that bills and top-ups are keyed on. Asked for once, and gone with the screens that it serves. */
@Injectable()
export class TarjetaDebito {
  /** Why there is none; may hold markup. */
  motivo?: string;

  /** Rejects where there is none, so that a list of what goes by the card tells why. */
  readonly numero: Promise<string> = whileShown()(inject(TarjetaDebitoResource).getTarjeta()).then(
    (respuesta) => respuesta?.numeroTarjetaDebito || Promise.reject(respuesta),
  );

  constructor() {
    this.numero.catch((failure) => (this.motivo = reasonOrGeneric(failure)));
  }
}

/** Holds the card for the screens of its branch. */
@Component({ selector: 'app-con-tarjeta', imports: [UIView], providers: [TarjetaDebito], template: '<ui-view />' })
export class ConTarjetaComponent {}
