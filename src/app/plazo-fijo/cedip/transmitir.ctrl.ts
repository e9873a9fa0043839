/*
 * Takes the certificate passed by navigation, asks for a beneficiary and transfers the whole
 * amount. Submitting the form only opens the modal; its confirmation calls
 * `generarOperacionTrasmitir`, which sends the request and hands it to `entregar` with the data
 * for the result. `detalleFinal` feeds both the rows of the confirmation and that result, so the
 * two agree. The modal closes only after a successful delivery.
 */
import { Component, inject } from '@angular/core';
import { ModalComponent } from '../../core/modal/modal.component';
import { screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { ScreenComponent } from '../../core/screen/screen.component';
import { UserService } from '../../core/user/user.service';
import { formatDay, today } from '../../shared/calendar/dates';
import { ConFirma, ConfirmacionComponent } from '../../shared/confirmacion/confirmacion.component';
import { Fila, FilasComponent } from '../../shared/dato/filas.component';
import { FormsModule } from '../../shared/form/forms.module';
import { PlazoFijoResource } from '../plazo-fijo.resource';
import { BeneficiarioCedipComponent } from './beneficiario.component';
import { Beneficiario, importe } from './cedip';
import { cuerpoTransmision } from './cuerpos';
import { entregador } from './entregar';
import { DetalleFinal, cuit, transmisor } from './filas';
import { firmantes } from './operaciones';

/** Transfers a whole certificate to a beneficiary. */
@Component({
  imports: [BeneficiarioCedipComponent, ConfirmacionComponent, FilasComponent, FormsModule, ModalComponent, ScreenComponent],
  template: `
    <app-screen titulo="Transmisión Nominal CEDIP" volver="banca.plazofijo.miscedip">
      <form class="formulario" (ngSubmit)="confirmando = true">
        <section class="tarjeta">
          <cedip-beneficiario
            name="beneficiario"
            required
            [impide]="!beneficiario?.cuitCuil && 'No se conoce el CUIT del beneficiario.'"
            [(ngModel)]="beneficiario"
          />
          <app-filas [filas]="datos" />
        </section>
        <app-botones cancelar="banca.plazofijo.miscedip">Continuar</app-botones>
      </form>
      <app-modal titulo="Transmisión Nominal CEDIP" etiquetaCerrar="Cerrar pantalla de selección" [(abierto)]="confirmando">
        <div class="contenido">
          <app-confirmacion [firmantes]="firmantes" [cancelar]="cerrar" [confirmar]="generarOperacionTrasmitir">
            <app-filas [filas]="confirmacion" />
          </app-confirmacion>
        </div>
      </app-modal>
    </app-screen>
  `,
})
export class TransmitirCedipCtrl {
  private readonly resource = inject(PlazoFijoResource);
  private readonly user = inject(UserService).user;
  private readonly entregar = entregador();
  /**
   * Must stay above `filaMonto`, whose initializer already reads the certificate.
   */
  private readonly cedip = screenParams<'banca.plazofijo.transmitircedip'>().data;
  private readonly filaMonto: Fila = ['Monto', importe(this.cedip, this.cedip.montoDepositado), { monto: true }];
  /**
   * The day is fixed when the screen opens, so the form and the confirmation show the same date
   * even if midnight passes in between.
   */
  private readonly filaFecha: Fila = ['Fecha', formatDay(today())];
  private readonly filaTipo: Fila = ['Tipo de Transmisión', 'Nominal'];
  readonly firmantes = firmantes;

  readonly datos: Fila[] = [this.filaMonto, this.filaFecha, this.filaTipo];
  beneficiario?: Beneficiario;
  confirmando = false;

  /**
   * A getter, because the beneficiary can change each time the customer goes back to the form. The
   * fixed rows are the same arrays that `datos` uses.
   */
  get confirmacion(): Fila[] {
    const { transmitidoPor, transmisorCuit, transmitidoA, beneficiarioCuit } = this.detalleFinal;
    return [
      this.filaMonto,
      ['Transmitido por', transmitidoPor],
      ['CUIT Transmisor', cuit(transmisorCuit)],
      ['Transmitido a', transmitidoA],
      ['CUIT Beneficiario', cuit(beneficiarioCuit)],
      this.filaFecha,
      ['Estado', this.cedip.estado?.businessPK],
      this.filaTipo,
    ];
  }

  /**
   * An arrow function, so that `this` is kept when the template passes it to the confirmation as
   * an input.
   */
  readonly cerrar = () => (this.confirmando = false);

  readonly generarOperacionTrasmitir = oneAtATime(async (conFirma: ConFirma) => {
    // The function is taken off `resource` and called on its own, so it may not depend on `this`.
    // With 's' the transfer is requested; otherwise it is sent to others for signature.
    const enviar = conFirma === 's' ? this.resource.solicitarTransmision : this.resource.enviarAFirmarTransmision;
    // The `!` relies on the form, where the beneficiary is a required field, having been filled in
    // before the modal opens.
    const pedido = enviar(cuerpoTransmision(this.cedip, this.beneficiario!));
    // `detalleFinal` is read in the same turn in which the request starts, before any wait, so the
    // result names the beneficiary that was sent. When `entregar` yields nothing, the modal stays
    // open with the data intact.
    if (await this.entregar({ nombre: 'transmitirCedip', detalleFinal: this.detalleFinal }, pedido)) this.cerrar();
  });

  private get detalleFinal(): DetalleFinal {
    // The spread comes first, so the properties listed after it win over any of the same name from
    // `transmisor`.
    return {
      ...transmisor(this.user),
      tipoDocumento: this.cedip.tenedorTipoDocumento,
      transmitidoA: this.beneficiario?.razonSocial,
      beneficiarioCuit: this.beneficiario?.cuitCuil,
      transmisionTipo: 'Nominal',
    };
  }
}
