/*
 * Passes a received eCheq on to a new beneficiary. The form writes that beneficiary into the
 * cheque it was given, and the form and the confirmation exchange the same `params`, so the data
 * is kept when going either way. On confirming, `cuerpoDeEndoso` builds the request and
 * `generarOperacionEndosar` leads to the signing state with the rows to show there.
 */
import { Component, inject } from '@angular/core';
import { screenParams } from '../../core/navigation/navigation.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { ConfirmacionComponent } from '../../shared/confirmacion/confirmacion.component';
import { Fila, FilasComponent } from '../../shared/dato/filas.component';
import { FormsModule } from '../../shared/form/forms.module';
import { BeneficiarioComponent, ConBeneficiario } from '../campos/beneficiario.component';
import { datosDelCheque } from '../campos/datos';
import { fechaDe, montoDe } from '../cheque';
import { EcheqResource } from '../echeq.resource';
import { firmantes, generarOperacion } from '../firma/generar-operacion';
import { Operacion, OperacionParams } from '../operacion';

/**
 * The cheque carries the new beneficiary in its `benef…` fields, next to its own data, so no
 * separate object has to travel between the screens.
 */
export type EndosoParams = OperacionParams<ConBeneficiario>;

/**
 * Two parties must not be mixed up: the `benef…` fields are the new beneficiary, and `tenencia` is
 * the present one. If `tenencia` is missing, its three fields are undefined and the body is still
 * built.
 */
const cuerpoDeEndoso = (cheque: EndosoParams['cheque']) => ({
  nroCheque: cheque.chequeNumero,
  fechaPago: fechaDe(cheque.fechaPago),
  monto: montoDe(cheque),
  cuitCuilCdiEmisor: cheque.emisorCuitFormat,
  emisor: cheque.emisorRazonSocial,
  tipoDocNuevoBeneficiario: cheque.benefCuitCuilTipo,
  docNuevoBeneficiario: cheque.benefCuitCuil,
  nuevoBeneficiario: cheque.benefRazonSocial,
  tipoDocBeneficiario: cheque.tenencia?.documentoTipo,
  docBeneficiario: cheque.tenencia?.cuitFormat,
  beneficiario: cheque.tenencia?.nombre,
  cmc7: cheque.cmc7,
  chequeId: cheque.chequeId,
});

/** Endorses a received eCheq: the form with the new beneficiary, and its confirmation. */
@Component({
  imports: [BeneficiarioComponent, ConfirmacionComponent, FilasComponent, FormsModule, ScreenComponent],
  templateUrl: '../views/echeq-endosar.html',
})
export class EcheqEndosarCtrl extends Operacion {
  private readonly resource = inject(EcheqResource);
  protected readonly params = screenParams<'banca.echeq.endosar'>();

  readonly cheque = this.params.cheque;
  readonly verifica = this.navigation.current === 'banca.echeq.endosarDetalle';
  readonly firmantes = firmantes(['monex/sign', 'consultaGestionECheq/sign'], ['monex/sendToSign', 'consultaGestionECheq/sendToSign']);
  readonly datos = datosDelCheque(this.cheque);
  /**
   * Set when the instance is created, so it holds the beneficiary only if the cheque already had
   * one by then, as on the confirmation. It needs `cheque` and `datos`, which must stay declared
   * above it.
   */
  readonly datosDelEndoso: Fila[] = [
    ...this.datos,
    ['Razón Social Beneficiario', this.cheque.benefRazonSocial],
    ['Tipo Identificador', this.cheque.benefCuitCuilTipo],
    ['Número', this.cheque.benefCuitCuil],
  ];

  readonly endosarDetalleEdicion = () => this.navigation.go('banca.echeq.endosarDetalle', this.params);
  readonly editar = () => this.navigation.go('banca.echeq.endosar', this.params);

  /**
   * The body is built at the moment of creation, with `conFirma` last so that it takes precedence.
   * The detail reuses the rows computed when the screen opened.
   */
  readonly generarOperacionEndosar = generarOperacion('banca.echeq.endosar-sf', {
    crear: (conFirma) => this.resource.generarOperacionEndosar({ ...cuerpoDeEndoso(this.cheque), conFirma }),
    detalle: () => this.datosDelEndoso,
  });
}
