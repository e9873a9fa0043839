/*
 * Shows the eCheq menu and the notices that are due. The notices are requested from the
 * constructor without holding up the menu, and a failure there leaves their list empty. Apart from
 * that, four of the five entries carry a `check` that asks the backend about the terms, and the
 * entry opens only if it gives true. A refusal and a lost connection both give false, but they
 * show different messages.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, inject } from '@angular/core';
import { alreadyReported } from '../../core/http/error-body';
import { unanswered } from '../../core/http/outcome';
import { MenuEntry, isCompany } from '../../core/menu/menu-entries';
import { ModalComponent } from '../../core/modal/modal.component';
import { NavigationService } from '../../core/navigation/navigation.service';
import { PopupService } from '../../core/popup/popup.service';
import { IconComponent } from '../../core/screen/icon.component';
import { ScreenComponent } from '../../core/screen/screen.component';
import { whileShown } from '../../core/while-shown';
import { MenuComponent } from '../../shared/menu/menu.component';
import { EcheqUtil } from '../echeq-util';
import { EcheqResource, Notificaciones } from '../echeq.resource';

export const SIN_TERMINOS =
  'Para poder utilizar esta opción de Cheque Electrónico (Echeq), Ud. previamente deberá leer y aceptar los Términos y Condiciones que se encuentran disponibles en el menú de Divar UV: Cheque Electrónico / Adhesión.';

/**
 * The order here is the order on the screen, whatever order the answer has. The type ties each key
 * to a field of `Notificaciones`.
 */
const avisos: [keyof Notificaciones, string][] = [
  ['cobrados', 'Tiene cheques cobrados'],
  ['onp', 'Tiene cheques con marca de orden de no pagar'],
  ['pagados', 'Tiene cheques que han sido pagados'],
  ['pedidosDevolucion', 'Tiene cheques con pedido de devolución'],
  ['pendienteDeAdmitir', 'Tiene cheques por recibir'],
  ['rechazados', 'Tiene cheques rechazados'],
  ['repudiados', 'Tiene cheques repudiados'],
];

/** The eCheq menu, with a bell for the notifications. On `banca.echeq.alertas` it shows only the notifications. */
@Component({
  imports: [IconComponent, MenuComponent, ModalComponent, NgTemplateOutlet, ScreenComponent],
  templateUrl: '../views/echeq-menu.html',
})
export class EcheqMenuCtrl {
  private readonly resource = inject(EcheqResource);
  private readonly popups = inject(PopupService);
  private readonly util = inject(EcheqUtil);
  private readonly whileShown = whileShown();

  /**
   * Read once, when the component is created: the same class serves the menu and the screen with
   * only the notices.
   */
  readonly soloAlertas = inject(NavigationService).current === 'banca.echeq.alertas';
  readonly tituloAlertas = 'Notificaciones Cheques Electrónico';
  notificaciones: string[] = [];
  alertasAbiertas = false;

  /**
   * The first entry must stay without a `check`: `SIN_TERMINOS` sends customers to the adhesion,
   * and those who haven't accepted the terms couldn't reach it otherwise.
   */
  readonly entradas: MenuEntry[] = [
    { text: 'Adhesión a Cheque Electrónico', icon: 'document', state: 'banca.echeq.adhesionEcheq', components: ['adhesionEcheq'] },
    {
      text: 'Habilitación de Cuentas',
      icon: 'check-circle',
      state: 'banca.echeq.habilitarCuenta',
      pairs: ['habilitarCuentaEcheque/ingresar'],
      components: ['habilitarCuentaEcheque'],
      // The arrow function keeps `this` and puts the request off until the menu calls it.
      check: () => this.terminosAceptados(),
    },
    {
      text: 'Emisión de Cheque',
      icon: 'pen',
      state: 'banca.echeq.emitir',
      pairs: ['emitirChequeElectronico/confeccionar', 'emitirChequeElectronico/ingresar'],
      components: ['emitirChequeElectronico'],
      check: () => this.terminosAceptados(),
    },
    { text: 'Consulta y Gestión', icon: 'list', state: 'banca.echeq.menuConsultaEcheq', check: () => this.terminosAceptados() },
    {
      text: 'Descuento y Negociación',
      icon: 'cash',
      state: 'banca.echeq.descuentoNegociado',
      shown: isCompany,
      pairs: ['descontarEcheq/ingresar'],
      check: () => this.terminosAceptados(),
    },
  ];

  constructor() {
    void this.cargarNotificaciones();
  }

  private async cargarNotificaciones(): Promise<void> {
    // A failed request becomes undefined and shows no error, so the menu works as usual with no
    // notices.
    const respuesta = await this.whileShown(this.resource.getNotificaciones()).catch(() => undefined);
    // `String` makes both true and the text "true" count, while false, null and a missing field
    // don't. An answer with `cobrados` true and `onp` "false" gives only "Tiene cheques cobrados".
    this.notificaciones = avisos.filter(([aviso]) => String(respuesta?.notificaciones?.[aviso]) === 'true').map(([, texto]) => texto);
  }

  /** Any refusal means that the terms aren't accepted yet. A connection failure or an ended session says nothing about them. */
  private async terminosAceptados(): Promise<boolean> {
    try {
      // Only success matters, so the content of the answer isn't read. Without `await` here, a
      // rejection would get past the `catch` below.
      await this.whileShown(this.resource.findTerminosYCondiciones());
      return true;
    } catch (fallo) {
      // A 504, for example, ends in `showError`, and a plain 400 in the request to accept the
      // terms.
      if (alreadyReported(fallo) || unanswered(fallo)) this.util.showError(fallo);
      else void this.popups.inform(SIN_TERMINOS);
      // False after either message: the entry stays shut until an acceptance is confirmed.
      return false;
    }
  }
}
