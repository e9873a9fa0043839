/*
 * Works on the data that the form hands over through the navigation, and asks the bank for nothing
 * but the declaration until the customer confirms. Confirming sends the validation back together
 * with the accounts and the activity. Success leads to the second factor with the rows of the
 * result, while a failure shows a message and leaves the screen as it is. Editing returns the same
 * data to the form.
 */
import { Component, inject } from '@angular/core';
import { evenIfRefused } from '../../core/http/outcome';
import { screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { ScreenComponent } from '../../core/screen/screen.component';
import { ConFirma, ConfirmacionComponent } from '../../shared/confirmacion/confirmacion.component';
import { FilasComponent } from '../../shared/dato/filas.component';
import { Declaracion } from '../comun/declaracion';
import { DeclaracionComponent } from '../comun/declaracion.component';
import { PantallaInversion } from '../comun/pantalla-inversion';
import { DatosCompraVenta, filasDe, operacionDe } from './datos-compra-venta';
import { MonedaExtranjeraResource } from './moneda-extranjera.resource';

/** Shows a purchase or a sale of dollars for confirmation, with the bank's prices, and creates it. */
@Component({
  imports: [ConfirmacionComponent, DeclaracionComponent, FilasComponent, ScreenComponent],
  template: `
    <app-screen [titulo]="operacion.tituloDetalle" [volver]="editar">
      <app-confirmacion
        [editar]="editar"
        [cancelar]="cancelar"
        [confirmar]="guardarOperacion"
        [firmantes]="{ firmar: 'monex/sign', enviarFirma: 'monex/sendToSign', textoEnviar: 'Enviar a la Firma' }"
      >
        <app-filas [class.espera]="declaracion.cargando" [filas]="filas" />
        @if (declaracion.ddjj?.habilitar) {
          <section debajo class="tarjeta">
            <app-declaracion pantalla="confirmacion" [de]="declaracion" [actividad]="data.actividad" />
          </section>
        }
      </app-confirmacion>
    </app-screen>
  `,
})
export class DetalleCompraVentaCtrl extends PantallaInversion {
  private readonly monex = inject(MonedaExtranjeraResource);

  /**
   * Has to stay above `operacion` and `filas`: fields are initialised in the order in which they
   * are written, and both read it.
   */
  readonly data: DatosCompraVenta = screenParams<'banca.monex.detalle-compra'>().data;
  readonly operacion = operacionDe(this.data);
  readonly filas = filasDe(this.data, 'confirmacion');
  readonly declaracion = new Declaracion();

  constructor() {
    super();
    void this.declaracion.cargar(this.operacion.tipo);
  }

  readonly cancelar = () => this.navigation.go('banca.cuentas');

  /**
   * `data` goes back whole, with the accounts and the amount, so that the form can be filled in
   * again. The direction and the quote are also passed separately because the form's parameters
   * require them.
   */
  readonly editar = (): void => {
    const { data } = this;
    this.navigation.go('banca.monex.compra-venta', { compro: data.compro, cotizacion: data.cotizacion, data });
  };

  /**
   * A second call while the first is still running sends no second request, so a double tap
   * creates one operation.
   */
  readonly guardarOperacion = oneAtATime(async (conFirma: ConFirma) => {
    const { compraVenta, cuentaOrigen, cuentaDestino, actividad } = this.data;
    const { tipo } = this.operacion;
    // The bank's fields are spread first, so the ones added below win over fields of the same
    // name. The debited account is given by its id, the credited one by its formatted number.
    const tef = {
      ...compraVenta,
      idCuentaDebito: cuentaOrigen!.id,
      descCuentaCredito: cuentaDestino!.cuentaFormateada,
      actividad,
      descTipoOper: tipo,
    };
    // 's' creates the operation and requests its signature in one step. Any other answer only
    // creates it.
    const crear = conFirma === 's' ? this.monex.crearYSolicitarFirmaMonex : this.monex.crearOperacionMonex;
    try {
      const operacion = await this.whileShown(evenIfRefused(crear({ tef })));
      // The rows are built again instead of reusing `filas`, which contain the balances from
      // before the operation.
      this.navigation.go('banca.monex.segundo-factor', { tipo, operacion, detalle: filasDe(this.data, 'resultado') });
    } catch (fallo) {
      this.avisar(fallo, 'Error');
    }
  });
}
