/*
 * Shows the data of a payment for confirmation, creates the operation on request and then hands
 * over to the signature or the final result. What to show, create and open afterwards comes from
 * the `Confirmacion` in the screen's parameters, so one screen serves several kinds of payment.
 * `guardarOperacion` fills `entrega`, and `ajustes` tells the signature step which exits to offer
 * and reports its results back to the title.
 */
import { NgComponentOutlet } from '@angular/common';
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { oneAtATime } from '../core/one-at-a-time';
import { PopupService } from '../core/popup/popup.service';
import { ScreenComponent } from '../core/screen/screen.component';
import { UserService } from '../core/user/user.service';
import { whileShown } from '../core/while-shown';
import { Entrega, SegundoFactorCtrl, AjustesFirma, crearOperacion, esResultado, irAlInicio } from '../segundo-factor';
import { collectorContext } from '../shared/collector/collector-context';
import { ConFirma, ConfirmacionComponent } from '../shared/confirmacion/confirmacion.component';
import type { Confirmacion } from './confirmacion';

export interface DetalleParams {
  confirmacion: Confirmacion;
}

const otraTransferencia = { texto: 'Otra transferencia', state: 'banca.transferencias.menu' } as const;

/** Confirmation of a transfer or a similar payment: shows the data, creates the operation and has it signed. */
@Component({
  imports: [ConfirmacionComponent, NgComponentOutlet, ScreenComponent, SegundoFactorCtrl],
  templateUrl: './views/detalle-transferencias.html',
})
export class DetalleTransferenciasCtrl {
  private readonly navigation = inject(NavigationService);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();
  readonly confirmacion = screenParams<'banca.transferencias.detalleMismoBanco'>().confirmacion;
  /**
   * A shallow copy: the inner data object is shared with the description, so a change made to it
   * in `alResultado` is visible here too.
   */
  readonly hecha = { ...this.confirmacion.detalle.inputs, hecha: true };
  private readonly menu = this.confirmacion.menu ?? otraTransferencia.state;
  /**
   * Undefined for a company whose description has no `menuEmpresa`, as with transfers between own
   * accounts; `cancelar` is then undefined as well.
   */
  private readonly salida = inject(UserService).user.tipo === 'persona' ? this.menu : this.confirmacion.menuEmpresa;

  titulo = this.confirmacion.titulo ?? 'Detalle de Tranferencia';
  puedeEditar = true;
  /** The result of the creation: an operation to sign, or a final result. */
  entrega?: Entrega;

  readonly ajustes: AjustesFirma = {
    cancelar: { state: this.menu },
    salidas: [otraTransferencia, irAlInicio],
    salidasActivacion: [{ ...otraTransferencia, state: this.menu }, irAlInicio],
    comprobanteAlActivar: true,
    ...this.confirmacion.ajustes,
    // Stands after the spread and so replaces the description's own `alResultado`, which is
    // therefore called from here. A title in the result is applied last and wins over
    // `tituloResultado`.
    alResultado: (resultado) => {
      if (resultado.paso !== 'creacion') this.titulo = this.confirmacion.tituloResultado ?? this.titulo;
      this.confirmacion.ajustes.alResultado?.(resultado);
      this.titulo = resultado.titulo ?? this.titulo;
    },
  };

  constructor() {
    void collectorContext(this.confirmacion.contexto ?? 'transferenciaDetalle');
  }

  readonly guardarOperacion = oneAtATime(async (conFirma: ConFirma) => {
    const { crear, lectura, rechazo, tituloFirma = 'Firmar' } = this.confirmacion;
    let fallo: unknown;
    // The error is noted and thrown again: `crearOperacion` must still see the rejection, while
    // the code below needs to know that the creation itself failed.
    const creacion = crear(conFirma).catch((error: unknown) => {
      fallo = error;
      throw error;
    });
    const entrega = await this.whileShown(crearOperacion(creacion, lectura));
    // A failure that still brought an operation id is not a refusal, because the operation exists
    // and must not be created again.
    const rechazada = !!fallo && !entrega.operacion?.idOperacion;
    if (rechazada && rechazo === 'aviso') {
      // Returning before `entrega` is set keeps the confirmation on screen, ready for another
      // attempt.
      void this.popups.failure(fallo);
      return;
    }
    this.entrega = entrega;
    this.puedeEditar = rechazada && rechazo === 'editable';
    if (!esResultado(entrega)) this.titulo = tituloFirma;
  });

  readonly editar = () => this.navigation.go(this.confirmacion.formulario.state, this.confirmacion.formulario.params);
  readonly cancelar = this.salida ? () => this.navigation.go(this.salida!) : undefined;
}
