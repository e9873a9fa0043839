/*
 * Shows the discount request for a last check and creates the operation. The request comes from
 * the cheque selection, and the total, rate and cheque numbers are computed from it once, when the
 * screen is built. Creating sends the data built by descuentoDe, and a resulting entrega opens the
 * signing screen. The ways back differ in how much of the request they keep.
 */
import { Component, inject } from '@angular/core';
import { CONST_CORE } from '../../core/config/const-core';
import { formatAmount } from '../../core/money';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { ScreenComponent } from '../../core/screen/screen.component';
import { crearOAvisar } from '../../segundo-factor';
import { ConFirma, ConfirmacionComponent, Firmantes } from '../../shared/confirmacion/confirmacion.component';
import { DatoComponent } from '../../shared/dato/dato.component';
import { DocumentoLegalComponent } from '../../shared/documento-legal/documento-legal.component';
import { DescuentosResource } from '../descuentos.resource';
import { descuentoDe, totalDe } from './solicitud';

@Component({
  imports: [ConfirmacionComponent, DatoComponent, DocumentoLegalComponent, ScreenComponent],
  templateUrl: './views/detalle.html',
})
export class ChequeDetalleCPD {
  private readonly resource = inject(DescuentosResource);
  private readonly navigation = inject(NavigationService);
  /**
   * The arrow function reads navigation only when a creation fails.
   */
  private readonly crearOAvisar = crearOAvisar((fallo) => this.navigation.go('banca.cheques.chequesError', { fallo }));

  readonly solicitud = screenParams<'banca.cheques.detalleFirmaCPD'>().solicitud;
  readonly total = totalDe(this.solicitud.elegidos);
  readonly tasa = formatAmount(this.solicitud.tasaCpd);
  readonly numeros = this.solicitud.elegidos.map(({ nroCheque }) => nroCheque).join(', ');
  readonly documentos = CONST_CORE.codTipoDocumento;
  readonly firmantes: Firmantes = { firmar: 'compraChequesCustodia/sign', enviarFirma: 'compraChequesCustodia/sendToSign' };
  aceptaCondiciones = false;
  aceptaComisiones = false;

  /**
   * Sends the whole request back, including elegidos, so the cheques are still ticked there.
   */
  readonly volver = () => this.navigation.go('banca.cheques.seleccionarChequesCpd', { solicitud: this.solicitud });
  /**
   * Passes only the rate: the account, the cheques and the ticks are chosen anew.
   */
  readonly editar = () => this.navigation.go('banca.cheques.seleccionarCuentaCpd', { tasaCpd: this.solicitud.tasaCpd });
  readonly cancelar = () => this.navigation.go('banca.cheques.menuChequesFisicos');

  /**
   * Only "s" asks for a creation with signature; another value sends conFirma as false.
   */
  readonly crear = oneAtATime(async (firma: ConFirma) => {
    const creacion = this.resource.generarOperacionCPD({ ...descuentoDe(this.solicitud), conFirma: firma === 's' });
    const entrega = await this.crearOAvisar(creacion);
    // Without an entrega there is nothing to sign, so the screen stays where it is or leaves
    // through the failure handler above.
    if (entrega) this.navigation.go('banca.cheques.segundofactorCPD', { entrega });
  });
}
