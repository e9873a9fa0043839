/*
 * Turns the marked accounts from the previous screen into two readable rows and, on confirmation,
 * into one request to the bank. Rows and request are built from the same parameter object, which
 * this class does not change. The rows show just the accounts that changed, while the request
 * names linked and unlinked accounts alike. Success leads to the result screen and a failure to
 * the error screen.
 */
import { Component } from '@angular/core';
import { evenIfRefused } from '../../core/http/outcome';
import { screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { ScreenComponent } from '../../core/screen/screen.component';
import { ConFirma, ConfirmacionComponent } from '../../shared/confirmacion/confirmacion.component';
import { Fila, FilasComponent } from '../../shared/dato/filas.component';
import { PantallaInversion } from '../comun/pantalla-inversion';
import { Vinculacion, describir, vinculos } from './vinculacion';

/** Shows which bank accounts will be linked to the custody account and which unlinked, and creates the operation. */
@Component({
  imports: [ConfirmacionComponent, FilasComponent, ScreenComponent],
  template: `
    <app-screen titulo="Detalle de la operación" [volver]="editar">
      <app-confirmacion
        titulo="Verificá los datos"
        [editar]="editar"
        [cancelar]="cancelar"
        [confirmar]="confirmar"
        [firmantes]="{ firmar: 'solAperCuentaComitente/firma', enviarFirma: 'solAperCuentaComitente/enviarFirma' }"
      >
        <app-filas [filas]="filas" />
      </app-confirmacion>
    </app-screen>
  `,
})
export class RevisionComitenteCtrl extends PantallaInversion {
  private readonly vinculacion: Vinculacion = screenParams<'banca.cuentaComitente.detalleCC'>();

  /**
   * Must stay below vinculacion: fields are initialised in order, and cambiadas reads it while the
   * rows are built.
   */
  readonly filas: Fila[] = [
    ['Cuenta comitente', this.vinculacion.cuentaSeleccionada],
    ['Cuentas vinculadas', this.cambiadas(true)],
    ['Cuentas desvinculadas', this.cambiadas(false)],
  ];

  /**
   * Hands back the whole parameter object, marks included, so the customer's choices survive the
   * return to editing.
   */
  readonly editar = () => this.navigation.go('banca.cuentaComitente.gestionCC', this.vinculacion);
  readonly cancelar = () => this.navigation.go('banca.inversiones');

  readonly confirmar = oneAtATime(async (conFirma: ConFirma) => {
    // The confirmation component passes a letter; 's' becomes true and any other value false.
    const pedido = {
      conFirma: conFirma === 's',
      cuentaComitente: this.vinculacion.cuentaSeleccionada,
      cuentas: vinculos(this.vinculacion),
    };
    try {
      const operacion = await this.whileShown(evenIfRefused(this.comitentes.postVincularCuentas(pedido)));
      this.navigation.go('banca.cuentaComitente.solicitud', { tipo: 'vinculacion', operacion });
    } catch (fallo) {
      this.navigation.go('banca.cuentaComitente.error', { fallo });
    }
  });

  private cambiadas(vinculada: boolean): string {
    // An account linked before and left alone has no cambiada mark, so it appears in neither row.
    const cuentas = this.vinculacion.cuentasVinculadas.filter((cuenta) => cuenta.cambiada && cuenta.vinculada === vinculada);
    // Gives one account per line, or an empty text if nothing changed in that direction.
    return cuentas.map(describir).join('\n');
  }
}
