/*
 * Keeps the state behind an account's menu sheets: which of them are open, and a list of card
 * limits that is loaded on demand. Opening the limits sheet picks a request by the account's
 * brand, converts the answer to a common shape and hands the promise to the list. The template
 * reads the list, the message for an empty one and a few helper functions from here.
 */
import { Component, Input, inject } from '@angular/core';
import { SETTINGS } from '../../../settings';
import { MediaService } from '../../core/media/media.service';
import { ModalComponent } from '../../core/modal/modal.component';
import { ViewcomponentDirective } from '../../core/permissions/viewcomponent.directive';
import { IconComponent } from '../../core/screen/icon.component';
import { AccionesComponent } from '../../shared/acciones/acciones.component';
import { DatoComponent } from '../../shared/dato/dato.component';
import { DiaPipe } from '../../shared/formats/fechas';
import { ConSignoPipe, FormatMoneyArgPipe } from '../../shared/formats/importes';
import { CuantosPipe } from '../../shared/formats/textos';
import { Listado } from '../../shared/list/listado';
import { itemsDe } from '../../shared/list/listas';
import { VacioComponent } from '../../shared/list/vacio.component';
import { TarjetaCabalResource } from '../cabal/tarjeta-cabal.resource';
import type { CuentaTarjeta, TarjetaMovimientos } from '../tarjetas.model';
import { TarjetasResource } from '../tarjetas.resource';
import { LimitesDeTarjeta, limitesCabal, limitesVisa } from './limites';
import { simboloDe, tituloDe } from './titulo';

/** The menu of an account's detail, and its three sheets: limits, pending instalments and help. */
@Component({
  selector: 'tarjeta-hojas',
  imports: [
    AccionesComponent,
    ConSignoPipe,
    CuantosPipe,
    DatoComponent,
    DiaPipe,
    FormatMoneyArgPipe,
    IconComponent,
    ModalComponent,
    VacioComponent,
    ViewcomponentDirective,
  ],
  templateUrl: './views/hojas.html',
  styles: '.telefono { font-size: 22px } .tarjeta:nth-child(even) { background: #eceef3 }',
})
export class HojasComponent {
  private readonly resource = inject(TarjetasResource);
  private readonly cabal = inject(TarjetaCabalResource);
  readonly media = inject(MediaService);

  @Input({ required: true }) cuenta!: CuentaTarjeta;
  /** The account's cards, and one entry for the account itself. */
  @Input({ required: true }) tarjetas!: TarjetaMovimientos[];

  /**
   * The object itself stays the same; its flags change as sheets open and close.
   */
  readonly hojas = { limites: false, cuotas: false, ayuda: false };
  readonly limites = new Listado<LimitesDeTarjeta>();
  readonly telefono = SETTINGS.cardServicePhone;
  /**
   * These functions are stored as fields because a template can reach only members of its
   * component.
   */
  readonly tituloDe = tituloDe;
  readonly simboloDe = simboloDe;
  readonly rows = itemsDe;

  /** The message while there are no limits. A Mastercard account never has any: there is no request for them. */
  get sinLimites(): string {
    const vacio = '<i>No se pudieron obtener los límites para la tarjeta seleccionada</i>';
    // The list's own reason goes first and the general text replaces it when it is null or
    // undefined. The `||` also covers an empty result of `aviso`, so the sheet has a text in both
    // cases.
    return this.limites.aviso(this.limites.motivo ?? vacio) || vacio;
  }

  /** Shows the last answer until the new one arrives. */
  verLimites(): void {
    // Set before the request, so the sheet opens even when there is nothing to ask for.
    this.hojas.limites = true;
    const pedido = this.pedirLimites();
    // Without a request the list stays as it was. `void` marks that nobody waits for this promise
    // here.
    if (pedido) void this.limites.actualizarOAvisar(pedido);
  }

  private pedirLimites(): Promise<LimitesDeTarjeta[]> | undefined {
    const { tipo, nroCuenta } = this.cuenta;
    // Cabal is asked once by account number, while Visa needs the numbers of the cards.
    if (tipo === 'cabal') return this.cabal.findDisponibles({ nroCuenta }).then(limitesCabal);
    const numeros = this.tarjetas.map(({ numTarjeta }) => numTarjeta);
    // An empty list of numbers makes no request, just like a brand other than Visa.
    return tipo === 'visa' && numeros.length ? this.resource.getResumen(numeros).then(limitesVisa) : undefined;
  }
}
