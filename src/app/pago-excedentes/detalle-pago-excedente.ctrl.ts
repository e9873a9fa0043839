/*
 * Shows a surplus batch for confirmation and sends it to the bank. The batch arrives as the data
 * parameter and goes back to the form through editar or, after a definite refusal, by way of the
 * error screen. confirmar builds the request with crear, and the outcome chooses the next screen.
 */
import { Component, inject } from '@angular/core';
import { CONST_CORE } from '../core/config/const-core';
import { errorMessageOf } from '../core/http/outcome';
import { amountToSend, formatCents } from '../core/money';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { oneAtATime } from '../core/one-at-a-time';
import { ScreenComponent } from '../core/screen/screen.component';
import { whileShown } from '../core/while-shown';
import { ImportesLoteComponent, cuentaEnElBanco, totalDe } from '../pago-haberes';
import { crearOperacion, esResultado } from '../segundo-factor';
import { ConFirma, ConfirmacionComponent } from '../shared/confirmacion/confirmacion.component';
import { CuentaTextoComponent } from '../shared/cuenta/cuenta-texto.component';
import { DatoComponent } from '../shared/dato/dato.component';
import { DiaPipe } from '../shared/formats/fechas';
import { PagoExcedentesResource } from './pago-excedentes.resource';

@Component({
  imports: [ConfirmacionComponent, CuentaTextoComponent, DatoComponent, DiaPipe, ImportesLoteComponent, ScreenComponent],
  templateUrl: './views/detalle-pago-excedente.html',
})
export class DetallePagoExcedente {
  private readonly resource = inject(PagoExcedentesResource);
  private readonly navigation = inject(NavigationService);
  private readonly whileShown = whileShown();

  readonly data = screenParams<'banca.pago-excedentes.detalleOperacion'>().data;
  readonly montoTotal = formatCents(totalDe(this.data));

  readonly editar = () => this.navigation.go('banca.pago-excedentes.cuentaDebitar', { data: this.data });
  readonly cancelar = () => this.navigation.go('banca.transferencias.menu');

  readonly confirmar = oneAtATime(async (conFirma: ConFirma) => {
    const entrega = await this.whileShown(crearOperacion(this.crear(conFirma)));
    // The error screen is only for a definite failure: an error, no operation, and an answer that
    // did arrive. After a lost answer the payment may exist, so the signing screen gets the
    // entrega and the batch isn't offered again.
    if (esResultado(entrega) && entrega.error && !entrega.operacion && !entrega.sinRespuesta) {
      const mensaje = errorMessageOf(entrega.fallo ?? entrega.respuesta) ?? CONST_CORE.mensajeError.genericoExtendido;
      this.navigation.go('banca.pago-excedentes.error', { mensaje, data: this.data });
    } else this.navigation.go('banca.pago-excedentes.sf', { entrega });
  });

  /**
   * Needs a chosen source account. totalDe counts cents: lines of 1000.5 and 499.25 make 149975,
   * sent as "1499.75". A line's montoCompleto isn't in cents, so it isn't divided. An empty
   * diaPago becomes undefined.
   */
  private crear(conFirma: ConFirma) {
    const { data } = this;
    return this.resource.generarOperacionExcedentes({
      conFirma,
      idCuentaOrigen: data.cuentaOrigen!.id,
      montoTotal: amountToSend(totalDe(data) / 100),
      fechaDePago: data.diaPago || undefined,
      pagoExcedenteDto: data.beneficiariosCuentas.map((linea) => ({
        ...cuentaEnElBanco(linea.cuentaDestino),
        tipoCuentaDestinoDescripcion: linea.cuentaDestino.descripcionTipoCuenta ?? '',
        conceptoIngresado: linea.conceptoIngresado,
        monto: amountToSend(linea.montoCompleto),
      })),
    });
  }
}
