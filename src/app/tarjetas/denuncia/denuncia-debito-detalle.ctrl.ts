/*
 * Confirms the report of a stolen or lost debit card. The card and the reason code come from the
 * previous screen; `denunciar` sends them and, once there is an `entrega`, goes on to the second
 * factor. A failure that `crear` hands to its callback leads to an error screen instead.
 * Cancelling asks first and then goes to the same place as editing.
 */
import { Component, inject } from '@angular/core';
import { CONST_CORE } from '../../core/config/const-core';
import { evenIfRefused, reasonOf } from '../../core/http/outcome';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { PopupService } from '../../core/popup/popup.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { whileShown } from '../../core/while-shown';
import { crearOAvisar } from '../../segundo-factor';
import { ConfirmacionComponent } from '../../shared/confirmacion/confirmacion.component';
import { DatoComponent } from '../../shared/dato/dato.component';
import { DocumentoLegalComponent } from '../../shared/documento-legal/documento-legal.component';
import { UltimosDigitosPipe } from '../../shared/formats/cuentas';
import { LECTURA } from '../firma/firmas';
import type { TarjetaDebitoCabal } from '../tarjetas.model';
import { TarjetasResource } from '../tarjetas.resource';
import { TIPOS_DENUNCIA } from './tipos-denuncia';

export interface DenunciaParams {
  tarjeta: TarjetaDebitoCabal;
  /** A `value` of `TIPOS_DENUNCIA`. */
  tipoDenuncia: string;
}

@Component({
  imports: [ConfirmacionComponent, DatoComponent, DocumentoLegalComponent, ScreenComponent, UltimosDigitosPipe],
  templateUrl: './views/denuncia-debito-detalle.html',
})
export class DenunciaDebitoDetalleCtrl {
  private readonly resource = inject(TarjetasResource);
  private readonly navigation = inject(NavigationService);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();
  /**
   * The callback replaces this screen with the error screen and carries the failure's reason as
   * its message.
   */
  private readonly crear = crearOAvisar((fallo) => this.navigation.go('banca.habilitar-error', { error: { mensaje: reasonOf(fallo) } }));
  readonly params: DenunciaParams = screenParams<'banca.detalle-denuncia-debito'>();

  /**
   * Turns the code into its text, so '04' gives 'Extravío'; a code outside the list gives
   * undefined.
   */
  readonly motivo = TIPOS_DENUNCIA.find(({ value }) => value === this.params.tipoDenuncia)?.title;
  readonly comisiones = CONST_CORE.codTipoDocumento.COMISIONES_CUENTA_COMITENTE;
  acepta = false;

  readonly denunciar = oneAtATime(async () => {
    // The request carries the reason's code; its title is just for display.
    const denuncia = { numeroTarjeta: this.params.tarjeta.numeroTarjetaDebito, codigoMotivo: this.params.tipoDenuncia };
    const entrega = await this.crear(evenIfRefused(this.resource.denunciarTarjetaDebito(denuncia)), LECTURA);
    // Without an `entrega` this screen doesn't navigate; the callback of `crear` may already have
    // done so.
    if (entrega) this.navigation.go('banca.denuncia-debito-segundo-factor', { entrega });
  });

  /**
   * No parameters go back, so the card and the reason have to be chosen again.
   */
  readonly editar = () => this.navigation.go('banca.denuncia-debito');
  readonly cancelar = oneAtATime(async () => {
    // Declining the question leaves the customer here with the data intact.
    if (await this.whileShown(this.popups.confirm('', '¿Está seguro que desea abandonar la operación?'))) this.editar();
  });
}
