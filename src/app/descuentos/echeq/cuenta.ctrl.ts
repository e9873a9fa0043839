/*
 * Lets the customer choose an account and a rate for the request that arrives as screen
 * parameters. The rate comes by one of two paths: the reference rate, requested as soon as that
 * option is chosen, or an operation number that is first verified and then used to fetch its
 * conditions. All the rate requests run through the same latestOnly guard, and olvidar resets that
 * guard together with the stored answers. continuar passes the request on to the legal information
 * screen with what was obtained.
 */
import { Component, inject } from '@angular/core';
import { codeOf, outcome, partOf, refusal, takeReason } from '../../core/http/outcome';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { IconComponent } from '../../core/screen/icon.component';
import { ScreenComponent } from '../../core/screen/screen.component';
import { EcheqUtil } from '../../echeq';
import { CuentaComponent } from '../../shared/cuenta/cuenta.component';
import { CuentaPropia, CuentasPropiasResource } from '../../shared/cuenta/cuentas-propias.service';
import { DatoComponent } from '../../shared/dato/dato.component';
import { porciento } from '../../shared/dato/filas.component';
import { NumberValidationDirective } from '../../shared/directives/number-validation.directive';
import { FormsModule } from '../../shared/form/forms.module';
import { InformacionComponent } from '../../shared/informacion/informacion.component';
import { latestOnly } from '../../shared/latest-only';
import { Listado } from '../../shared/list/listado';
import { TildeDirective } from '../../shared/list/tilde.directive';
import { CUENTAS, recibeDescuentos } from '../comun';
import { Condiciones, DescuentosResource, TasaDeReferencia } from '../descuentos.resource';
import { TIPOS, filasDe, tasaEntera } from './solicitud';

type Opcion = 'tasaReferencia' | 'nroOperacion';

/** Asks for the account to credit and for the rate. Changing a choice clears the bank's answers to the earlier one. */
@Component({
  imports: [
    CuentaComponent,
    DatoComponent,
    FormsModule,
    IconComponent,
    InformacionComponent,
    NumberValidationDirective,
    ScreenComponent,
    TildeDirective,
  ],
  templateUrl: './views/cuenta.html',
  styles: '.tilde { padding: 0 } .verificacion { display: flex; gap: 8px; font-weight: 600 }',
})
export class EcheqCuentaDescNegCtrl {
  private readonly resource = inject(DescuentosResource);
  private readonly cuentasResource = inject(CuentasPropiasResource);
  private readonly navigation = inject(NavigationService);
  private readonly util = inject(EcheqUtil);
  private readonly latestOnly = latestOnly();
  private readonly solicitud = screenParams<'banca.echeq.indicarCuenta'>().solicitud;

  readonly tipo = TIPOS[this.solicitud.tipo];
  readonly negocia = this.solicitud.tipo === 'negociado';
  readonly recibeDescuentos = recibeDescuentos;
  readonly porciento = porciento;
  readonly cuentas = new Listado<CuentaPropia>();
  cuenta?: CuentaPropia;
  opcion?: Opcion;
  referencia?: TasaDeReferencia;
  nroOperacion = '';
  /** The bank's data for `nroOperacion`. If the bank rejects that number, `noVerificada` has the reason. */
  verificada?: { tasa?: string | number; cnNroOperacion?: string | number };
  noVerificada = '';
  condiciones?: Condiciones;
  verMas = false;

  get filas() {
    // Until verMas is set, only the first two rows of filasDe show: the rate and the operation
    // number. An end of undefined makes slice keep them all.
    return filasDe(this.condiciones ?? {}, this.solicitud.tipo).slice(0, this.verMas ? undefined : 2);
  }

  /** Reason why "Continuar" is blocked, if no field shows one. */
  get motivo(): string | false {
    if (!this.opcion) return this.negocia ? 'Elegí la tasa de referencia para continuar.' : 'Elegí una opción de descuento para continuar.';
    // The text is returned while the rate is missing, and false once it is there, which is the
    // getter's value for "nothing blocks".
    if (this.opcion === 'tasaReferencia') return !this.referencia && 'Aguardá la tasa de referencia.';
    return !this.condiciones && 'Tocá “Ver condiciones” para continuar.';
  }

  /**
   * Resolves to true once the accounts are loaded. A failure opens the error screen and resolves
   * to false instead of rejecting.
   */
  readonly cargarCuentas = () =>
    this.cuentas.actualizar(partOf(this.cuentasResource.getAll(CUENTAS), 'cuentas')).then(
      () => true,
      (fallo) => this.fallar(fallo),
    );

  setCuenta(cuenta: CuentaPropia): void {
    // Compared before the assignment, because afterwards both ids would be the same.
    const otra = cuenta.id !== this.cuenta?.id;
    this.cuenta = cuenta;
    // The operation number and its conditions are requested without an account, so a change of
    // account leaves them valid. Only the reference rate depends on it.
    if (!otra || this.opcion !== 'tasaReferencia') return;
    this.olvidar();
    void this.pedirTasa();
  }

  alternar(opcion: Opcion): void {
    // Choosing the current option again deselects it.
    this.opcion = opcion === this.opcion ? undefined : opcion;
    this.nroOperacion = '';
    this.olvidar();
    // An account must be set by now, since pedirTasa reads its id.
    if (this.opcion === 'tasaReferencia') void this.pedirTasa();
  }

  async verificarNumero(nroOperacion: string): Promise<void> {
    this.nroOperacion = nroOperacion;
    // Cleared before the format check, so that a number cut from 8 digits to 7 doesn't keep the
    // answers to the longer one.
    this.olvidar();
    if (!/^\d{8,10}$/.test(nroOperacion)) return;
    const { tipoDescuento } = this.tipo.codigos;
    try {
      const respuesta = await this.latestOnly(this.resource.operacionDDIF({ nroOperacion, tipoDescuento }));
      // Thrown so that a refusal inside a successful reply and a failed request both end in the
      // catch below.
      if (outcome(respuesta) !== 'done') throw refusal(respuesta);
      this.verificada = respuesta;
    } catch (fallo) {
      // An error with a code is read as the bank rejecting the number. Without a code, as with a
      // 503 and an empty body, the number isn't blamed and the reason comes from the failure
      // itself.
      this.noVerificada = codeOf(fallo)
        ? `El Número de Operación ingresado no corresponde a una operación ${this.tipo.operacion}. Por favor, verifíquelo.`
        : takeReason(fallo);
    }
  }

  async obtenerCondiciones(): Promise<void> {
    // The agreed rate goes without decimals: a verified 45.75 is sent as 45.
    const consulta = { nroOperacion: this.nroOperacion, tasaPactada: tasaEntera(this.verificada?.tasa) };
    try {
      const respuesta = await this.latestOnly(this.resource.findCondiciones(consulta));
      // Only the first set of conditions is used. An empty list or an empty reply leaves
      // condiciones undefined, and the reply is then shown as an error.
      this.condiciones = respuesta?.condiciones?.[0];
      if (!this.condiciones) this.util.showError(respuesta);
    } catch (fallo) {
      this.util.showError(fallo);
    }
  }

  continuar(): void {
    const { cuenta, referencia, condiciones } = this;
    // olvidar runs at each change of option, so condiciones is undefined on the reference rate
    // path and acuerdo with it.
    const acuerdo = condiciones && { cnNroOperacion: this.verificada?.cnNroOperacion, condiciones };
    this.navigation.go('banca.echeq.informacionLegal', { solicitud: { ...this.solicitud, cuenta: cuenta!, referencia, acuerdo } });
  }

  private async pedirTasa(): Promise<void> {
    try {
      const respuesta = await this.latestOnly(this.resource.findTasa({ accountId: this.cuenta!.id, ...this.tipo.codigos }));
      // Compared with undefined because a rate of 0 is a valid answer. A missing or non-numeric
      // rate leads to the error screen.
      if (tasaEntera(respuesta?.tasa) === undefined) this.fallar(respuesta);
      else this.referencia = respuesta;
    } catch (fallo) {
      this.fallar(fallo);
    }
  }

  private olvidar(): void {
    // Dropped along with the answers, so that a reply still on its way can't fill in the fields
    // cleared here.
    this.latestOnly.drop();
    this.referencia = this.verificada = this.condiciones = undefined;
    this.noVerificada = '';
  }

  /**
   * Returns false so that cargarCuentas can hand it on as its own result.
   */
  private fallar(fallo: unknown): false {
    this.navigation.go('banca.echeq.echeqError', { fallo });
    return false;
  }
}
