/*
 * Drives both steps of a deposit, for one cheque or for several. The number of cheques selects a
 * set of texts and screen names, and the current screen tells whether this is the form or the
 * confirmation. Moving between the two passes the same params along, so cheques and account
 * survive going forward and back. The final call builds the request from those params and reads
 * the answer as a finished result.
 */
import { Component, inject } from '@angular/core';
import { screenParams } from '../../core/navigation/navigation.service';
import type { Pair } from '../../core/permissions/permissions';
import { ScreenComponent } from '../../core/screen/screen.component';
import { UserService } from '../../core/user/user.service';
import { ConfirmacionComponent } from '../../shared/confirmacion/confirmacion.component';
import type { CuentaPropia } from '../../shared/cuenta/cuentas-propias.service';
import { Fila, FilasComponent } from '../../shared/dato/filas.component';
import { FormsModule } from '../../shared/form/forms.module';
import { CuentaDepositoComponent } from '../campos/cuenta-deposito.component';
import type { Cheque } from '../cheque';
import { EcheqResource } from '../echeq.resource';
import { generarOperacion } from '../firma/generar-operacion';
import { ListaParams, Operacion } from '../operacion';
import { cuerpoDeDeposito, datosDepositados, datosPorDepositar, leerDeposito } from './deposito';

export interface DepositoParams extends ListaParams {
  /** A single cheque, or several in the same currency. */
  cheque: Cheque | Cheque[];
  /**
   * Absent until the customer has chosen one; the confirmation relies on it.
   */
  cuenta?: CuentaPropia;
}

/**
 * `uno` and `varios` must keep the same keys, since the controller reads either one through
 * `tipo`.
 */
const uno = {
  formulario: 'banca.echeq.depositar',
  confirmacion: 'banca.echeq.depositarDetalle',
  titulo: 'Depositar Cheque Electrónico',
  campo: 'Cuenta de Depósito',
  boton: { persona: 'Confirmar', empresa: 'Confirmar' },
  pares: ['monex/sign', 'consultaGestionECheq/sign'] as Pair[],
} as const;

const varios = {
  formulario: 'banca.echeq.depositar-multiples',
  confirmacion: 'banca.echeq.depositarMultiplesDetalle',
  titulo: 'Depositar Cheques Electrónicos',
  campo: 'Cuenta a Depositar',
  boton: { persona: 'Continuar', empresa: 'Depositar' },
  pares: ['monex/sign'] as Pair[],
} as const;

/** Deposits received eCheqs: the form with the account, and the confirmation. It needs no second factor. */
@Component({
  imports: [ConfirmacionComponent, CuentaDepositoComponent, FilasComponent, FormsModule, ScreenComponent],
  templateUrl: '../views/echeq-depositar.html',
})
export class EcheqDepositarCtrl extends Operacion {
  private readonly resource = inject(EcheqResource);
  /**
   * A shallow copy, so setting the account here doesn't change the object that `screenParams`
   * returned. The cheques themselves are still shared.
   */
  readonly params = { ...screenParams<'banca.echeq.depositar'>() };

  /**
   * Wraps a single cheque and leaves a list as it is: both a cheque and a list of one give an
   * array of length 1, hence `uno`.
   */
  readonly cheques = [this.params.cheque].flat();
  readonly tipo = this.cheques.length > 1 ? varios : uno;
  readonly verifica = this.navigation.current === this.tipo.confirmacion;
  /**
   * Looked up by the kind of user. For several cheques, 'persona' reads "Continuar" and 'empresa'
   * reads "Depositar".
   */
  readonly boton = this.tipo.boton[inject(UserService).user.tipo];
  readonly datos = datosPorDepositar(this.cheques);
  /**
   * Computed once, when the component is created, so it shows the account that the params held at
   * that moment.
   */
  readonly datosConCuenta: Fila[] = [...this.datos, ['Cuenta a Depositar', this.params.cuenta?.tipoYcuentaFormateada]];

  readonly depositar = () => this.navigation.go(this.tipo.confirmacion, this.params);
  readonly editar = () => this.navigation.go(this.tipo.formulario, this.params);

  readonly generarOperacionDepositar = generarOperacion('banca.echeq.depositar-sf', {
    // Runs when the operation is started, so it reads the account as it is then. The `!` is only
    // valid once an account has been chosen.
    crear: () => this.resource.generarOperacionDepositarSinFirma(cuerpoDeDeposito(this.cheques, this.params.cuenta!)),
    leer: leerDeposito,
    detalle: () => datosDepositados(this.cheques, this.params.cuenta!),
  });
}
