/*
 * Shows a listing of certificates and starts the action the customer picks on one of them. The
 * parent supplies the listing, the state it was requested with, the function that builds the
 * detail rows and the table of actions, so nothing here depends on a particular screen. accionesDe
 * narrows the table for one certificate. ejecutar then either navigates away with the certificate
 * or hands it to the sheet in hoja.
 */
import { Component, Input, ViewChild, inject } from '@angular/core';
import { NavigationService } from '../../core/navigation/navigation.service';
import type { Pair } from '../../core/permissions/permissions';
import { SecurityDirective } from '../../core/permissions/security.directive';
import { PopupService } from '../../core/popup/popup.service';
import { HtmlDirective } from '../../core/screen/html.directive';
import { IconComponent } from '../../core/screen/icon.component';
import { BancaInternetComponent } from '../../shared/banca-internet/banca-internet.component';
import { Fila, FilasComponent } from '../../shared/dato/filas.component';
import type { Listado } from '../../shared/list/listado';
import { ListadoComponent } from '../../shared/list/listado.component';
import { itemsDe } from '../../shared/list/listas';
import type { Cedip } from './cedip';
import { cabecera } from './filas';
import { OperacionComponent } from './operacion.component';
import type { OperacionDeLista } from './operaciones';

export interface Accion {
  texto: string;
  principal?: boolean;
  par: Pair;
  /**
   * "transmitirCedip" is added to the sheet's own operations because it has a separate screen.
   * ejecutar must branch on it before it calls the sheet.
   */
  operacion: OperacionDeLista | 'transmitirCedip';
  /** The action is offered only for certificates in this state. If `apto` is set, that flag must be true, too. */
  estado: string;
  apto?: 'isAptoDeposito' | 'isAptoTransmision' | 'isAptoModificacionCta';
}

/** A card for each certificate, which opens to show its details and the possible actions. */
@Component({
  selector: 'cedip-certificados',
  imports: [BancaInternetComponent, FilasComponent, HtmlDirective, IconComponent, ListadoComponent, OperacionComponent, SecurityDirective],
  templateUrl: '../views/certificados.html',
  styleUrl: '../views/listado.css',
  host: { class: 'formulario' },
})
export class CertificadosComponent {
  private readonly navigation = inject(NavigationService);
  private readonly popups = inject(PopupService);
  /**
   * Angular fills this once the view is rendered, so use it only in reaction to the customer, not
   * in the constructor.
   */
  @ViewChild(OperacionComponent) private readonly hoja!: OperacionComponent;
  readonly cabecera = cabecera;
  readonly rows = itemsDe;

  @Input({ required: true }) de!: Listado<Cedip>;
  /** The state with which the certificates were requested. */
  @Input({ required: true }) estado!: string;
  /** True if the bank has more certificates than it sent. */
  @Input({ required: true }) hayMas!: boolean;
  @Input({ required: true }) detalle!: (cedip: Cedip) => Fila[];
  @Input({ required: true }) acciones!: Accion[];

  accionesDe(cedip: Cedip): Accion[] {
    // The state compared is the requested one, not the certificate's own. With "ACTIVO", an action
    // that has apto "isAptoDeposito" is dropped if that flag is false or missing, while an action
    // without apto depends on the state alone.
    return this.acciones.filter(({ estado, apto }) => estado === this.estado && (!apto || cedip[apto]));
  }

  ejecutar({ operacion }: Accion, cedip: Cedip): void {
    // This test comes first so that a court order stops every operation, the transfer included.
    // The buttons are not filtered by it, so the customer learns the reason on pressing one.
    if (cedip.isCedipEmbargado) {
      void this.popups.inform('CEDIP bloqueado por orden judicial. Ante cualquier duda o consulta, contáctese con su filial.');
    } else if (operacion === 'transmitirCedip') this.navigation.go('banca.plazofijo.transmitircedip', { data: cedip });
    else this.hoja.abrir(operacion, cedip);
  }
}
