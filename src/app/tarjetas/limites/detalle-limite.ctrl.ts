/*
 * Takes a prepared change of limits through confirmation, creation and signature on one screen.
 * The `data` object from the form describes either kind of change, and `solicitudDe` turns it into
 * the bank's request. The outcome is kept in `entrega`, and `data` stays available for going back
 * to the form.
 */
import { Component, inject } from '@angular/core';
import { evenIfRefused, reasonOf } from '../../core/http/outcome';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { PopupService } from '../../core/popup/popup.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { UserService } from '../../core/user/user.service';
import { Entrega, PantallaFirmaComponent, crearOAvisar, fallida } from '../../segundo-factor';
import { ConfirmacionComponent } from '../../shared/confirmacion/confirmacion.component';
import { DatoComponent } from '../../shared/dato/dato.component';
import { FormatDebitCardPipe } from '../../shared/formats/cuentas';
import { ConSignoPipe, formatCurrency } from '../../shared/formats/importes';
import { FIRMAS, LECTURA } from '../firma/firmas';
import { TarjetasResource } from '../tarjetas.resource';
import { solicitudDe } from './cambio-limite';
import { LimitesComponent } from './limites.component';

/** Confirms a permanent or temporary change of limits, creates it and has it signed. */
@Component({
  imports: [
    ConfirmacionComponent,
    ConSignoPipe,
    DatoComponent,
    FormatDebitCardPipe,
    LimitesComponent,
    PantallaFirmaComponent,
    ScreenComponent,
  ],
  templateUrl: './views/detalle-limite.html',
})
export class DetalleLimiteCtrl {
  private readonly resource = inject(TarjetasResource);
  private readonly navigation = inject(NavigationService);
  private readonly popups = inject(PopupService);
  private readonly user = inject(UserService).user;
  /**
   * The popup is titled 'Error' if the failure has a reason, and 'Aviso' if it has none.
   */
  private readonly crear = crearOAvisar((fallo) => this.popups.failure(fallo, undefined, reasonOf(fallo) ? 'Error' : 'Aviso'));
  readonly data = screenParams<'banca.tarjetas-detalle-limite'>().data;

  /**
   * Taken straight from the table, as this screen includes the signing component itself instead of
   * going to the common card screen.
   */
  readonly firma = FIRMAS.limite;
  /**
   * Worked out once, when the screen opens. With 'LTC', dollars and 500 it gives the purchase
   * label and "U$S " before the formatted 500. A permanent change has no `tipo` or amount, so
   * these texts have a meaning just for a temporary one.
   */
  readonly nuevoTemporal = {
    rotulo: this.data.tipo === 'LTC' ? 'Nuevo límite de Compra' : 'Nuevo límite de Retiro',
    monto: `${this.data.inDolares ? 'U$S' : '$'} ${formatCurrency(this.data.montoTemporal)}`,
  };
  /**
   * Undefined until the customer saves.
   */
  entrega?: Entrega;

  readonly guardarOperacion = oneAtATime(async () => {
    const solicitud = solicitudDe(this.data, this.user.cuentas ?? []);
    // A user without accounts gives no `solicitud`; then nothing is sent and the result is a
    // failed creation.
    this.entrega = solicitud ? await this.crear(evenIfRefused(this.resource.solicitarCambio(solicitud)), LECTURA) : fallida('creacion');
  });

  readonly editar = () => {
    const { data } = this;
    // `temporal` tells the two kinds of change apart. The same `data` goes back, so the form finds
    // the offered limits already there, though it clears the new limit on opening.
    this.navigation.go(data.temporal ? 'banca.tarjetas-modificar-limite-temporal' : 'banca.tarjetas-modificar-limite', { data });
  };
  readonly cancelar = () => this.navigation.go('banca.cuentas');
}
