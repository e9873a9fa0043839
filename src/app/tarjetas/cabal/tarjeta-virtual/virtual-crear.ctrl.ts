/*
 * Lets the customer set the limit of a virtual card between a fixed minimum and what the physical
 * card has available. The constructor starts the search for that amount, and `buscando` stays true
 * until it ends. The answer can change `maximo` and `monto`, and `alcanza` follows from them.
 * `crear` then packs the request data and sends it to the confirmation along with the physical
 * card, which is needed to come back and edit.
 */
import { Component, inject } from '@angular/core';
import { toCents } from '../../../core/money';
import { NavigationService, screenParams } from '../../../core/navigation/navigation.service';
import { ScreenComponent } from '../../../core/screen/screen.component';
import { whileShown } from '../../../core/while-shown';
import { addMonths, compactDay, today } from '../../../shared/calendar/dates';
import { DatoComponent } from '../../../shared/dato/dato.component';
import { DeslizadorComponent } from '../../../shared/deslizador/deslizador.component';
import { ultimosCuatro } from '../../../shared/formats/cuentas';
import { CurrencySymbolToWordPipe, FormatCorrencyPipe } from '../../../shared/formats/importes';
import { FormsModule } from '../../../shared/form/forms.module';
import { LeidoComponent } from '../../../shared/leido/leido.component';
import { itemsDe } from '../../../shared/list/listas';
import { panHablado } from '../plastico.component';
import { TarjetaCabalResource } from '../tarjeta-cabal.resource';
import { TarjetaCabalService } from '../tarjeta-cabal.service';

/** Asks for the limit of a new virtual card: at most what the physical card has available. */
@Component({
  imports: [CurrencySymbolToWordPipe, DatoComponent, DeslizadorComponent, FormatCorrencyPipe, FormsModule, LeidoComponent, ScreenComponent],
  templateUrl: './views/virtual-crear.html',
})
export class VirtualCrearCtrl {
  private readonly cabal = inject(TarjetaCabalService);
  private readonly resource = inject(TarjetaCabalResource);
  private readonly whileShown = whileShown();
  readonly navigation = inject(NavigationService);
  readonly tarjeta = screenParams<'banca.tarjeta-cabal-tvirtual-crear'>().tarjetaSeleccionada;
  readonly panHablado = panHablado;

  readonly minimo = 10;
  /** In whole pesos. This default stays if the bank doesn't send the card's available amount. */
  maximo = 100;
  monto = this.minimo;
  buscando = true;

  constructor() {
    void this.buscarDisponible();
  }

  /** False if the card has less available than the minimum: it can't have a virtual card. */
  get alcanza(): boolean {
    return this.maximo >= this.minimo;
  }

  crear(): void {
    const { componente, idTarjeta } = this.tarjeta;
    // Keeps characters 2 to 5 of the day one month ahead: a string such as 20310415 would leave
    // 3104, the year and month.
    const vencimiento = compactDay(addMonths(today(), 1)).slice(2, 6);
    // `accountData` must already be loaded here; the `!` only silences the type check.
    const tdata = { nroCuenta: this.cabal.accountData!.nroCuenta, componente, idTarjeta, limite: this.monto, vencimiento };
    this.navigation.go('banca.tarjeta-cabal-tvirtual-crear-confirmar', { tdata, tarjetaSeleccionada: this.tarjeta });
  }

  private async buscarDisponible(): Promise<void> {
    const pedido = this.cabal.pedir(({ nroCuenta }) => this.resource.findDisponibles({ nroCuenta }));
    // A failed request counts as no answer, so the code below still clears `buscando` and the
    // default maximum stays.
    const respuesta = await this.whileShown(pedido).catch(() => undefined);
    this.buscando = false;
    // Cards are matched by their last four digits; if several match, the last one is used.
    const suyos = itemsDe(respuesta?.tarjetas).filter(
      ({ numeroTarjeta }) => ultimosCuatro(numeroTarjeta) === ultimosCuatro(this.tarjeta.pan),
    );
    const centavos = toCents(suyos.at(-1)?.importePesosCompra);
    if (Number.isNaN(centavos)) return;
    // Rounds down so that the limit never exceeds the available amount: 123456 cents give 1234
    // pesos.
    this.maximo = Math.floor(centavos / 100);
    // With 7 pesos available, `monto` drops from 10 to 7 and `alcanza` becomes false.
    this.monto = Math.min(this.monto, this.maximo);
  }
}
