/*
 * Cancels an issued eCheq in two steps, a form and a confirmation, and the same class tells by the
 * current state which one it is. Both steps pass on the same params, whose cheque also collects
 * the reason and the issuing account. If the account is missing, it is looked up as the screen
 * opens and written on the cheque, from which the request body is built.
 */
import { Component, inject } from '@angular/core';
import { screenParams } from '../../core/navigation/navigation.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { ConfirmacionComponent } from '../../shared/confirmacion/confirmacion.component';
import type { CuentaPropia } from '../../shared/cuenta/cuentas-propias.service';
import { FilasComponent } from '../../shared/dato/filas.component';
import { FormsModule } from '../../shared/form/forms.module';
import { Listado } from '../../shared/list/listado';
import { VacioComponent } from '../../shared/list/vacio.component';
import { sinGuiones } from '../../shared/textos';
import { CuentasBeneficiariosService } from '../../transferencias';
import { datosConBeneficiario } from '../campos/datos';
import { MotivoComponent } from '../campos/motivo.component';
import { diaDe, montoDe } from '../cheque';
import { EcheqResource } from '../echeq.resource';
import { firmantes, generarOperacion } from '../firma/generar-operacion';
import { Operacion, OperacionParams } from '../operacion';

/**
 * These two aren't known from the start: `buscarCuentaEmisora` fills in the account when the
 * cheque has none.
 */
export type AnulacionParams = OperacionParams<{ motivoAnulacion?: string; cuentaEmisora?: string }>;

/**
 * The account must already be on the cheque: '123' becomes 123, but a missing one would become
 * NaN. The issuer's CUIT goes into two fields of the body.
 */
const cuerpoDeAnulacion = (cheque: AnulacionParams['cheque']) => ({
  numeroCheque: cheque.chequeNumero,
  fechaPago: diaDe(cheque.fechaPago),
  monto: montoDe(cheque),
  emisorBeneficiario: cheque.emisorRazonSocial,
  tipoDocEmisor: 'CUIT',
  cuitCuilCdi: cheque.emisorCuitFormat,
  docEmisor: cheque.emisorCuitFormat,
  cmc7: cheque.cmc7,
  idCheque: cheque.chequeId,
  motivo: cheque.motivoAnulacion,
  cuentaEmisora: Number(cheque.cuentaEmisora),
});

/** Cancels an issued eCheq that has not been received yet: the form with the reason, and its confirmation. */
@Component({
  imports: [ConfirmacionComponent, FilasComponent, FormsModule, MotivoComponent, ScreenComponent, VacioComponent],
  templateUrl: '../views/echeq-anular.html',
})
export class EcheqAnularCtrl extends Operacion {
  private readonly resource = inject(EcheqResource);
  private readonly cuentas = inject(CuentasBeneficiariosService);
  protected readonly params = screenParams<'banca.echeq.anular'>();

  readonly cheque = this.params.cheque;
  /**
   * Read once, when the screen is created: true for the confirmation, false for the form.
   */
  readonly verifica = this.navigation.current === 'banca.echeq.anularDetalle';
  readonly datos = datosConBeneficiario(this.cheque, 'Importe');
  readonly firmantes = firmantes();
  readonly cuentaEmisora = new Listado<CuentaPropia>();

  constructor() {
    super();
    // A cheque that already has its account, for example when the customer comes back from the
    // confirmation, needs no new lookup. The list then stays unloaded.
    if (!this.cheque.cuentaEmisora) void this.cuentaEmisora.cargar(() => this.buscarCuentaEmisora());
  }

  readonly anular = () => this.navigation.go('banca.echeq.anularDetalle', this.params);
  readonly editar = () => this.navigation.go('banca.echeq.anular', this.params);

  readonly generarOperacionAnular = generarOperacion('banca.echeq.anular-sf', {
    // The body is built when `crear` runs, not when the field is initialized, so it includes a
    // reason entered in between.
    crear: (conFirma) => this.resource.generarOperacionAnular({ ...cuerpoDeAnulacion(this.cheque), conFirma }),
  });

  private async buscarCuentaEmisora(): Promise<CuentaPropia[]> {
    const { cuenta } = await this.cuentas.obtenerCuentaPorCBU({ cbu: sinGuiones(this.cheque.emisorCbu) });
    // Without an account id the cancellation can't be sent, so the load has to fail here rather
    // than end with an unusable entry.
    if (!cuenta?.id) throw new Error('The answer names no account');
    // Writing on the shared cheque is what carries the account into the request; the returned list
    // is only for the screen.
    this.cheque.cuentaEmisora = cuenta.id;
    return [cuenta];
  }
}
