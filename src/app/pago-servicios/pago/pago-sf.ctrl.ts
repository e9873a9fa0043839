/*
 * Configures the shared signature screen for a bill payment that has already been created. The
 * payment and the `entrega` come from the confirmation screen, and the exits lead to the agenda or
 * the start.
 */
import { Component } from '@angular/core';
import { CONST_CORE } from '../../core/config/const-core';
import { screenParams } from '../../core/navigation/navigation.service';
import { Entrega, PantallaFirmaComponent, AjustesFirma, irAlInicio } from '../../segundo-factor';
import { DatoComponent } from '../../shared/dato/dato.component';
import { Pago, identificadorDe, montoDe } from './pago';

export interface PagoFirmaParams {
  data: Pago;
  /**
   * What creating the payment returned. The confirmation screen doesn't navigate here without it.
   */
  entrega: Entrega;
}

const proximos = 'banca.pagoservicios.listados.proximos';

@Component({
  imports: [DatoComponent, PantallaFirmaComponent],
  templateUrl: '../views/pago-sf.html',
})
export class PagoServiciosSFCtrl {
  readonly params = screenParams<'banca.pagoservicios.segundo-factor'>();
  readonly identificador = identificadorDe(this.params.data.servicio);
  /**
   * Computed with the same function as on the confirmation screen, so the customer signs the
   * amount seen there.
   */
  readonly monto = montoDe(this.params.data);

  /**
   * Cancelling and the first exit both go to the agenda, without a list as parameter.
   */
  readonly ajustes: AjustesFirma = {
    boton: 'Pagar',
    cancelar: { state: proximos },
    salidas: [
      { texto: 'Volver', state: proximos },
      { ...irAlInicio, texto: 'Ir al Inicio' },
    ],
    codigoOperacion: CONST_CORE.codigoOperacion.PAGO_SERVICIOS,
    comprobanteAlActivar: true,
  };
}
