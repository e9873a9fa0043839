/*
 * Holds the state and the steps that transfer forms inherit. The route parameters choose the kind
 * and may bring earlier data; datos is then the one object that the account, beneficiary and limit
 * methods change in place. continuar runs the checks and hands a description of datos to the
 * confirmation screen. A subclass adds its own checks by overriding verificar.
 */
import { Directive, inject } from '@angular/core';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { oneAtATime } from '../core/one-at-a-time';
import { PopupService } from '../core/popup/popup.service';
import { UserService } from '../core/user/user.service';
import { whileShown } from '../core/while-shown';
import { SaldoService } from '../shared/comprobaciones/saldo.service';
import { collectorContext } from '../shared/collector/collector-context';
import type { CuentaPropia } from '../shared/cuenta/cuentas-propias.service';
import { Carga } from './carga';
import { CreacionService } from './creacion.service';
import { Beneficiario, mailsDe } from './cuentas/beneficiario';
import { DatosTransferencia, nuevaTransferencia } from './datos-transferencia';
import { describirTransferencia } from './describir-transferencia';
import { limiteDe } from './limite';
import { TipoTransferencia, tipos } from './tipos-transferencia';

export interface TransferenciasParams {
  tipoTransferencia: TipoTransferencia;
  /** The entered data, if the customer comes back from the confirmation to change it. */
  data?: DatosTransferencia | null;
}

/** What the forms of all kinds share: the account to debit with its limit, and the way to the confirmation. */
@Directive()
export abstract class TransferenciasCtrl {
  private readonly creacion = inject(CreacionService);
  private readonly saldos = inject(SaldoService);
  private readonly params = screenParams<'banca.transferencias.inmediatas'>();
  protected readonly whileShown = whileShown();
  protected readonly popups = inject(PopupService);
  protected readonly users = inject(UserService);
  readonly navigation = inject(NavigationService);

  readonly esPersona = this.users.user.tipo === 'persona';
  readonly tipoTransferencia = this.params.tipoTransferencia;
  readonly tipo = tipos[this.tipoTransferencia];
  readonly vuelve = !!this.params.data;
  /**
   * When the customer comes back, this is the same object that came in the parameters, not a copy,
   * so edits change it directly. Carga below receives it too, which is why this field has to be
   * initialised first.
   */
  readonly datos = this.params.data ?? nuevaTransferencia();
  protected readonly carga = new Carga(this.tipo, this.datos);

  constructor() {
    void collectorContext(this.tipo.contexto);
  }

  /** Also clears the destination, because the possible destinations depend on the source account. */
  setCuentaOrigen(cuentaOrigen: CuentaPropia): void {
    // The account is stored before ponerLimite runs, because that method reads it from datos to
    // pick the limit by currency.
    this.datos.cuentaOrigen = cuentaOrigen;
    this.ponerLimite();
    this.quitarDestino();
  }

  quitarDestino(): void {
    Object.assign(this.datos, {
      cuentaDestino: undefined,
      detalleDestino: undefined,
      mails: [''],
      tipoIdentificador: undefined,
      numIdentificador: '',
    });
  }

  ponerBeneficiario(beneficiario: Beneficiario): void {
    Object.assign(this.datos, { cuentaDestino: beneficiario, mails: mailsDe(beneficiario) });
  }

  readonly continuar = oneAtATime(async () => {
    const { datos: data, tipoTransferencia } = this;
    // verificar runs first, so a failed form check never leads to the balance check. Both
    // assertions need cuentaOrigen and montoCompleto to be set by now; the base verificar checks
    // neither, so that is up to the form.
    if (!this.verificar() || !(await this.saldos.confirmarSaldo(data.cuentaOrigen!.saldo, data.montoCompleto!))) return;
    this.navigation.go(this.tipo.confirmacion, { confirmacion: describirTransferencia(tipoTransferencia, data, this.creacion) });
  });

  protected cargarLimites(): void {
    // The limits may arrive before or after the customer picks an account. ponerLimite runs on
    // both events, and whichever comes second finds both values.
    void this.carga.limites().then(() => this.ponerLimite());
  }

  /** Further checks of a form. If one fails, it shows its own error message and returns false. */
  protected verificar(): boolean {
    return true;
  }

  private ponerLimite(): void {
    const { cuentaOrigen, limites } = this.datos;
    // Until both the account and the limits are known, limite is an empty object rather than
    // undefined.
    this.datos.limite = cuentaOrigen && limites ? limiteDe(cuentaOrigen.simboloMoneda, limites) : {};
  }
}
