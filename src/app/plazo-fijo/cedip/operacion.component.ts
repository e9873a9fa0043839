/*
 * Runs the operations of the lists in a single sheet. abrir looks up the operation's description
 * in hojas, remembers it with the certificate in actual and preselects the account. enviar checks
 * the choices, has the description send the request and passes the pending answer to entregar,
 * which leads on to the signing screen. It reads actual, so abrir has to come first.
 */
import { Component, inject } from '@angular/core';
import { ModalComponent } from '../../core/modal/modal.component';
import { oneAtATime } from '../../core/one-at-a-time';
import { PopupService } from '../../core/popup/popup.service';
import { UserService } from '../../core/user/user.service';
import { ConFirma, ConfirmacionComponent } from '../../shared/confirmacion/confirmacion.component';
import { FilasComponent } from '../../shared/dato/filas.component';
import { FormsModule } from '../../shared/form/forms.module';
import { Listado } from '../../shared/list/listado';
import { SelectorComponent } from '../../shared/selector/selector.component';
import { PlazoFijoResource } from '../plazo-fijo.resource';
import type { Cedip, CuentaAcreditacion } from './cedip';
import { CuentaAcreditacionComponent } from './cuenta-acreditacion.component';
import type { Eleccion } from './cuerpos';
import { entregador } from './entregar';
import { Hoja, OperacionDeLista, hojas } from './operaciones';

/**
 * The sheet that completes and sends an operation of the lists. The chosen kind of crediting and the reason are kept for the
 * next certificate.
 */
@Component({
  selector: 'cedip-operacion',
  imports: [ConfirmacionComponent, CuentaAcreditacionComponent, FilasComponent, FormsModule, ModalComponent, SelectorComponent],
  templateUrl: '../views/operacion.html',
  styles: ':host { display: contents }',
})
export class OperacionComponent {
  private readonly resource = inject(PlazoFijoResource);
  private readonly popups = inject(PopupService);
  private readonly user = inject(UserService).user;
  private readonly entregar = entregador();

  readonly tipos = [
    { value: 'AV', title: 'Acreditación al Vencimiento' },
    { value: 'PC', title: 'Presentación al Cobro' },
  ];
  readonly cuentas = new Listado(async () => (await this.resource.findCuentasDeDidivi())?.cuentas).pedirSiFalta();
  readonly eleccion: Eleccion = {};
  /**
   * cuentaOriginal stays undefined when the certificate's CBU is not among the listed accounts.
   */
  actual?: { nombre: OperacionDeLista; hoja: Hoja; cedip: Cedip; cuentaOriginal?: CuentaAcreditacion };
  abierta = false;

  /** An unknown kind is shown as "PC". */
  get tipoMostrado(): string | null {
    // null means that nothing is chosen yet. A kind such as "XX" comes out as "PC", but eleccion
    // itself is not altered.
    const tipo = this.eleccion.tipoAcreditacion;
    return tipo ? (tipo === 'AV' ? 'AV' : 'PC') : null;
  }

  abrir(nombre: OperacionDeLista, cedip: Cedip): void {
    // The test for an empty cbu matters: otherwise an account without one would match a
    // certificate without one, as both are undefined.
    const cuentaOriginal = this.cuentas.items.find(({ cbu }) => cbu && cbu === cedip.cbuAcreditar);
    this.actual = { nombre, hoja: hojas[nombre], cedip, cuentaOriginal };
    // Set even when undefined, so the account chosen for the previous certificate does not carry
    // over.
    this.eleccion.cuentaActual = cuentaOriginal;
    // A modification starts from the certificate's present kind, while other operations keep the
    // last one chosen.
    if (nombre === 'modificarAcreditacion') this.eleccion.tipoAcreditacion = cedip.tipoAcreditacion;
    this.abierta = true;
  }

  /**
   * An arrow function, so it keeps its component when passed on as a callback.
   */
  readonly cerrar = () => (this.abierta = false);

  readonly enviar = oneAtATime(async (conFirma: ConFirma) => {
    const { nombre, hoja, cedip } = this.actual!;
    const pideCuenta = hoja.pide === 'cuentaPropia' || hoja.pide === 'acreditacion';
    // Returns with the sheet still open, so the customer can pick an account and confirm again.
    if (pideCuenta && !this.eleccion.cuentaActual?.cbu) return void this.popups.inform('Seleccione una cuenta de acreditación.');
    const detalleFinal = hoja.resumen(cedip, this.eleccion, this.user);
    // The request starts while the arguments are evaluated, and entregar only waits for it. On a
    // failure it returns false and the sheet stays open with the choices intact.
    if (await this.entregar({ nombre, detalleFinal }, hoja.enviar(this.resource, cedip, this.eleccion, conFirma))) this.cerrar();
  });
}
