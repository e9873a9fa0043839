/*
 * Shows one DEBIN and starts what can be done with it: accepting, deleting or going back to the
 * right list. It opens with the data handed over by the list and requests the current data at
 * once. Accepting only warns the customer and moves on to the confirmation screen, whereas
 * deleting sends its request from here.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { SecurityDirective } from '../../core/permissions/security.directive';
import { PopupService } from '../../core/popup/popup.service';
import { asText } from '../../core/popup/safe-html';
import { IconComponent } from '../../core/screen/icon.component';
import { ScreenComponent } from '../../core/screen/screen.component';
import { whileShown } from '../../core/while-shown';
import { conCentavos } from '../../shared/formats/importes';
import { FormsModule } from '../../shared/form/forms.module';
import { AvisosDebin } from '../avisos-debin.service';
import { admiteDevolucion } from '../contracargo/contracargo-debin';
import { DatosDebinComponent } from '../datos-debin.component';
import type { Debin } from '../debin.model';
import { DebinResource } from '../debin.resource';
import { DebinService } from '../debin.service';

/** A DEBIN with its current data. If the acceptance list opened it, the customer can accept or reject it. */
@Component({
  imports: [DatosDebinComponent, FormsModule, IconComponent, ScreenComponent, SecurityDirective],
  templateUrl: './views/detalle-debin.html',
})
export class DetalleDebinCtrl {
  private readonly resource = inject(DebinResource);
  private readonly avisos = inject(AvisosDebin);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();
  private readonly params = screenParams<'banca.debinSolicitudRecibida'>();
  private readonly servicio = inject(DebinService);
  readonly navigation = inject(NavigationService);
  readonly aceptacion = this.params.aceptacion;
  /**
   * Without a previous side the DEBIN is treated as one the customer pays; the acceptance list
   * passes none.
   */
  readonly lado = this.params.estadoPrevio ?? 'C';
  readonly admiteDevolucion = admiteDevolucion;

  readonly listado = this.servicio.conConcepto(this.params.debin);
  /** The current data. Until they are loaded, the screen shows the list's data without buttons. */
  debinData?: Debin;

  constructor() {
    // If this load fails, `debinData` stays undefined, so the screen keeps the list's data after
    // the notice.
    this.whileShown(this.servicio.cargarDebin(this.params.debin)).then(
      (debin) => (this.debinData = debin),
      (fallo) => this.avisos.mostrarAviso(fallo),
    );
  }

  readonly volver = () => {
    const lista = this.aceptacion ? 'banca.listadoAceptacionDeDebin' : 'banca.consultaPorEstados';
    // `ListadoDebinCtrl` opens the received tab for "Pendientes" and the requested tab for other
    // values. So "V" leads back to the DEBINs the customer collects, and "C" to those the customer
    // pays.
    this.navigation.go(lista, { listadoTabSelected: this.lado === 'V' ? 'Otros' : 'Pendientes' });
  };

  readonly aceptarDebinShowConfirm = oneAtATime(async (debin: Debin) => {
    const advertencia = `Vas a transferir ${asText(conCentavos(debin.importeAsString))} de tu cuenta a ${asText(debin.vendedor?.titular)}`;
    // Nothing has been sent to the bank at this point, so declining needs no undoing.
    if (!(await this.whileShown(this.popups.confirm(advertencia, 'ATENCIÓN', ['Cancelar', 'Aceptar'])))) return;
    this.navigation.go('banca.detalleConfirmacionDebin', { debin });
  });

  readonly eliminarDEBIN = oneAtATime(async ({ idDebin }: Debin) => {
    const pregunta = 'Al eliminar este DEBIN el comprador no podra aceptarlo ¿Desea continuar?';
    if (!(await this.whileShown(this.popups.confirm(pregunta, '', ['NO', 'SI'])))) return;
    try {
      await this.whileShown(this.resource.eliminarDebin(String(idDebin)));
      // The message is awaited before leaving, so the customer closes it on this screen and only
      // then returns to the list.
      await this.whileShown(this.popups.inform('Ha eliminado exitosamente el DEBIN.'));
      // Reached only after a successful deletion; a failure jumps to the notice and the DEBIN
      // stays on screen.
      this.volver();
    } catch (fallo) {
      void this.avisos.mostrarAviso(fallo);
    }
  });
}
