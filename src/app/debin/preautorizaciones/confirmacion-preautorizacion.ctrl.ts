import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { ScreenComponent } from '../../core/screen/screen.component';
import { whileShown } from '../../core/while-shown';
import { crearOperacion } from '../../segundo-factor';
import { ConFirma, ConfirmacionComponent, Firmantes } from '../../shared/confirmacion/confirmacion.component';
import { DatoComponent } from '../../shared/dato/dato.component';
import { AvisosDebin } from '../avisos-debin.service';
import { DebinResource } from '../debin.resource';
import { DisponiblePipe } from '../formatos';
import { LECTURA } from '../lectura';
import { DatosPreautorizacionComponent } from './datos-preautorizacion.component';
import { pedidoPreautorizacion } from './preautorizacion';

@Component({
  imports: [ConfirmacionComponent, DatoComponent, DatosPreautorizacionComponent, DisponiblePipe, ScreenComponent],
  template: `
    <app-screen titulo="Detalle de Preautorización" [volver]="volver">
      <app-confirmacion titulo="Verifique los Datos" [confirmar]="aceptarPreautorizacion" [firmantes]="firmantes">
        <dl class="datos">
          <div dato="ESTADO">{{ params.preautorizacionData.estado | disponible }}</div>
          <div dato="CUIT del Originante">{{ params.preautorizacionData.cuit | disponible }}</div>
        </dl>
        <preautorizacion-datos [de]="params" />
      </app-confirmacion>
    </app-screen>
  `,
})
export class ConfirmacionPreautorizacionCtrl {
  private readonly resource = inject(DebinResource);
  private readonly avisos = inject(AvisosDebin);
  private readonly navigation = inject(NavigationService);
  private readonly whileShown = whileShown();
  readonly params = screenParams<'banca.irADetalleConfirmacionPreautorizacion'>();
  readonly firmantes: Firmantes = {
    firmar: 'preAutoPendDebin/sign',
    enviarFirma: 'preAutoPendDebin/sendToSign',
    textoEnviar: 'Enviar a la Firma',
  };

  readonly volver = () => this.navigation.go('banca.irADetalleAceptacionPreautorizacion', this.params);

  readonly aceptarPreautorizacion = oneAtATime((conFirma: ConFirma) =>
    this.whileShown(this.resource.findDatosVendedorDebin(String(this.params.preautorizacionData.cuit ?? ''))).then(
      (vendedor) => this.crear(conFirma, vendedor?.titular),
      (fallo) => void this.avisos.mostrarAviso(fallo, ''),
    ),
  );

  private async crear(conFirma: ConFirma, nombreCobrador?: string): Promise<void> {
    const { preautorizacionData, cuentaDebito } = this.params;
    const creacion = this.resource.savePreautorizacion({ ...pedidoPreautorizacion(this.params, 'true'), conFirma });
    const entrega = await this.whileShown(crearOperacion(creacion, LECTURA));
    const data = { ...preautorizacionData, nombreCobrador, cuentaDebito };
    this.navigation.go('banca.debin-preautorizacion-segundo-factor', { tipo: 'preautorizacion', data, entrega });
  }
}
