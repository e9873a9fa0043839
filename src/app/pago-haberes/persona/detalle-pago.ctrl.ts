import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { PopupService } from '../../core/popup/popup.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { whileShown } from '../../core/while-shown';
import { leerCreacion } from '../../segundo-factor';
import { ConfirmacionComponent } from '../../shared/confirmacion/confirmacion.component';
import { cuentaEnElBanco } from '../lote/lote';
import { PagoHaberesResource } from '../pago-haberes.resource';
import { DetalleHaberComponent } from './detalle-haber.component';

@Component({
  selector: 'detalle-pago-haberes-view',
  imports: [ConfirmacionComponent, DetalleHaberComponent, ScreenComponent],
  template: `
    <app-screen titulo="Detalle de Pago" [volver]="editar">
      <app-confirmacion [editar]="editar" [cancelar]="cancelar" [confirmar]="guardarOperacion">
        <detalle-haber [data]="data" />
      </app-confirmacion>
    </app-screen>
  `,
})
export class DetallePagoCtrl {
  private readonly resource = inject(PagoHaberesResource);
  private readonly navigation = inject(NavigationService);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();
  readonly data = screenParams<'banca.pago-haberes.detalle'>().data;

  readonly editar = () => this.navigation.go('banca.pago-haberes.pago', { data: this.data });
  readonly cancelar = () => this.navigation.go('banca.cuentas');

  readonly guardarOperacion = oneAtATime(() => {
    const { data } = this;
    const creacion = this.resource.save({
      ...cuentaEnElBanco(data.cuentaDestino),
      legajo: data.cuentaDestino.legajo,
      idCuentaOrigen: data.cuentaOrigen!.id,
      monto: String(data.montoCompleto),
      conceptoIngresado: data.conceptoIngresado,
      fechaPago: data.diaPago || undefined,
    });
    return this.whileShown(creacion).then(
      (respuesta) => this.navigation.go('banca.pago-haberes.segundo-factor', { data, entrega: leerCreacion(respuesta) }),
      (failure) => void this.popups.failure(failure),
    );
  });
}
