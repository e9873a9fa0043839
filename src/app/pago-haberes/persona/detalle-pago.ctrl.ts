/*
 * Shows a single salary for a last look and creates the payment once the customer confirms.
 * `guardarOperacion` turns the form's data into the request, waits for the outcome and moves on to
 * the signature. The same `data` object goes back to the form or forward to the signature, so
 * nothing has to be typed again.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { ScreenComponent } from '../../core/screen/screen.component';
import { crearOAvisar } from '../../segundo-factor';
import { ConfirmacionComponent } from '../../shared/confirmacion/confirmacion.component';
import { cuentaEnElBanco } from '../lote/lote';
import { PagoHaberesResource } from '../pago-haberes.resource';
import { DetalleHaberComponent } from './detalle-haber.component';

@Component({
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
  private readonly crear = crearOAvisar();
  readonly data = screenParams<'banca.pago-haberes.detalle'>().data;

  /**
   * An arrow function, because the template passes it on as a value and it must keep its `this`.
   */
  readonly editar = () => this.navigation.go('banca.pago-haberes.pago', { data: this.data });
  readonly cancelar = () => this.navigation.go('banca.cuentas');

  readonly guardarOperacion = oneAtATime(async () => {
    const { data } = this;
    // The amount travels as text in its shortest form, so 1500.5 becomes "1500.5". A blank day
    // turns into `undefined`, which JSON leaves out.
    const creacion = this.resource.save({
      ...cuentaEnElBanco(data.cuentaDestino),
      legajo: data.cuentaDestino.legajo,
      idCuentaOrigen: data.cuentaOrigen!.id,
      monto: String(data.montoCompleto),
      conceptoIngresado: data.conceptoIngresado,
      fechaPago: data.diaPago || undefined,
    });
    const entrega = await this.crear(creacion);
    // A refused payment gives no `entrega`, and the customer then stays on this screen with the
    // data intact.
    if (entrega) this.navigation.go('banca.pago-haberes.segundo-factor', { data, entrega });
  });
}
