/*
 * Recapitulates a payment that the form has completed, and sends it once the customer confirms.
 * The `Pago` arrives as a screen parameter and is only read here. Confirming builds a request from
 * it, and the result of the creation travels with the same `Pago` to the second-factor screen.
 * Editing hands it back to the form.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { ScreenComponent } from '../../core/screen/screen.component';
import { crearOAvisar } from '../../segundo-factor';
import { TarjetaDebito } from '../../shared/adhesiones/tarjeta-debito';
import { collectorContext } from '../../shared/collector/collector-context';
import { ConFirma, ConfirmacionComponent } from '../../shared/confirmacion/confirmacion.component';
import { CuentaTextoComponent } from '../../shared/cuenta/cuenta-texto.component';
import { DatoComponent } from '../../shared/dato/dato.component';
import { DiaPipe } from '../../shared/formats/fechas';
import { CurrencySymbolToWordPipe } from '../../shared/formats/importes';
import { PagoServiciosResource } from '../pago-servicios.resource';
import { ConceptoComponent } from './concepto.component';
import { identificadorDe, importeDe, montoDe } from './pago';

/** Shows a bill's payment for confirmation, and creates it. */
@Component({
  imports: [
    ConceptoComponent,
    ConfirmacionComponent,
    CuentaTextoComponent,
    CurrencySymbolToWordPipe,
    DatoComponent,
    DiaPipe,
    ScreenComponent,
  ],
  templateUrl: '../views/detalle-pago.html',
})
export class DetallePagoCtrl {
  private readonly resource = inject(PagoServiciosResource);
  private readonly tarjeta = inject(TarjetaDebito);
  private readonly navigation = inject(NavigationService);
  private readonly crear = crearOAvisar();

  readonly data = screenParams<'banca.pagoservicios.detalle-pago'>().data;
  readonly servicio = this.data.servicio;
  readonly identificador = identificadorDe(this.servicio);
  /**
   * Derived once, as nothing on this screen changes the payment. It rests on `importeDe`, like the
   * amount sent in `pagar`, so the two agree.
   */
  readonly monto = montoDe(this.data);

  constructor() {
    void collectorContext('pagoServicios.detalle');
  }

  readonly pagar = oneAtATime(async (conFirma: ConFirma) => {
    const { data } = this;
    // A copy, because the bill also belongs to the agenda's list. `importe` has to come after the
    // spread to replace the bill's own: with an editable bill of 1000 and a typed 1500, 1500 is
    // sent. The form must have set `cuentaOrigen` before.
    const pago = {
      ...data.servicio,
      numeroTarjeta: await this.tarjeta.numero,
      idCuentaOrigen: data.cuentaOrigen!.id,
      importe: importeDe(data),
    };
    // The confirmation gives its answer as text, so only 's' becomes true. Without an `entrega`
    // the customer stays on this screen.
    const entrega = await this.crear(this.resource.pagar({ pago, referencia: data.referencia, conFirma: conFirma === 's' }));
    if (entrega) this.navigation.go('banca.pagoservicios.segundo-factor', { data, entrega });
  });

  /**
   * Passes the same `Pago`, so the form opens with the account, amount and reference already
   * entered.
   */
  readonly editar = () => this.navigation.go('banca.pagoservicios.detalle-proximos', { data: this.data });
  readonly cancelar = () => this.navigation.go('banca.pagoservicios.listados.proximos');
}
