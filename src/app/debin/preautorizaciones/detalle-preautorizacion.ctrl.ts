import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { PopupService } from '../../core/popup/popup.service';
import { IconComponent } from '../../core/screen/icon.component';
import { ScreenComponent } from '../../core/screen/screen.component';
import { whileShown } from '../../core/while-shown';
import { ConfirmacionComponent } from '../../shared/confirmacion/confirmacion.component';
import { DatoComponent } from '../../shared/dato/dato.component';
import { EstadoComponent } from '../../shared/estado/estado.component';
import { AvisosDebin } from '../avisos-debin.service';
import { DebinResource } from '../debin.resource';
import { DisponiblePipe } from '../formatos';
import { DatosPreautorizacionComponent } from './datos-preautorizacion.component';
import { pedidoPreautorizacion } from './preautorizacion';

/** The details of a pre-authorisation. A pending one can be accepted or rejected, an active one can be cancelled. */
@Component({
  imports: [
    ConfirmacionComponent,
    DatoComponent,
    DatosPreautorizacionComponent,
    DisponiblePipe,
    EstadoComponent,
    IconComponent,
    ScreenComponent,
  ],
  templateUrl: './views/detalle-preautorizacion.html',
})
export class DetallePreautorizacionCtrl {
  private readonly resource = inject(DebinResource);
  private readonly avisos = inject(AvisosDebin);
  private readonly popups = inject(PopupService);
  private readonly navigation = inject(NavigationService);
  private readonly whileShown = whileShown();
  readonly params = screenParams<'banca.irADetallePreautorizacion'>();
  readonly lista = this.params.pendiente ? 'banca.irAceptarRechazarPreautorizaciones' : 'banca.irAConsultaPorEstadoPreautorizaciones';

  nombreOriginante?: string;

  readonly findDatosVendedor = oneAtATime(() =>
    this.whileShown(this.resource.findDatosVendedorDebin(String(this.params.preautorizacionData.cuit ?? ''))).then(
      (vendedor) => (this.nombreOriginante = vendedor?.titular ?? ''),
      (fallo) => void this.avisos.mostrarAviso(fallo, ''),
    ),
  );

  aceptar(): void {
    const { preautorizacionData, cuentaDebito } = this.params;
    this.navigation.go('banca.irADetalleConfirmacionPreautorizacion', { preautorizacionData, cuentaDebito });
  }

  readonly rechazarPreautorizacion = oneAtATime(() => this.desactivar());

  readonly eliminarPreautorizacionDEBIN = oneAtATime(async () => {
    const pregunta = this.popups.confirm('¿Desea dar de baja la Solicitud de Pre-autorización?', '', ['NO', 'SI']);
    if (await this.whileShown(pregunta)) await this.desactivar();
  });

  /** Returns to the list after a refusal too, because the list shows the current status. */
  private async desactivar(): Promise<void> {
    await this.whileShown(this.resource.rechazarPreautorizacion(pedidoPreautorizacion(this.params, 'false'))).catch((fallo) =>
      this.whileShown(this.avisos.mostrarAviso(fallo, '')),
    );
    this.navigation.go(this.lista);
  }
}
