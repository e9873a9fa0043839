import { Directive, inject } from '@angular/core';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { oneAtATime } from '../core/one-at-a-time';
import { PopupService } from '../core/popup/popup.service';
import { UserService } from '../core/user/user.service';
import { whileShown } from '../core/while-shown';
import { OperacionesResource } from '../segundo-factor';
import { dayOf } from '../shared/calendar/dates';
import { SaldoService } from '../shared/checks/saldo.service';
import { collectorContext } from '../shared/collector/collector-context';
import { CuentaPropia, CuentasPropiasService } from '../shared/cuenta/cuentas-propias.service';
import { ContratoResource } from '../shared/resources/contrato.resource';
import { CreacionService } from './creacion.service';
import type { Beneficiario } from './cuentas/beneficiario';
import { DatosTransferencia, nuevaTransferencia } from './datos-transferencia';
import { describirTransferencia } from './describir-transferencia';
import { limiteDe } from './limite';
import { TipoTransferencia, tipos } from './tipos-transferencia';

export interface TransferenciasParams {
  tipoTransferencia: TipoTransferencia;
  /** What the confirmation brings back to be changed. */
  data?: DatosTransferencia | null;
}

/** What the forms of all kinds share: the account to debit with its limit, and the way to the confirmation. */
@Directive()
export abstract class TransferenciasCtrl {
  private readonly cuentasPropias = inject(CuentasPropiasService);
  private readonly contrato = inject(ContratoResource);
  private readonly creacion = inject(CreacionService);
  private readonly saldos = inject(SaldoService);
  private readonly operaciones = inject(OperacionesResource);
  private readonly params = screenParams<'banca.transferencias.inmediatas'>();
  protected readonly whileShown = whileShown();
  protected readonly popups = inject(PopupService);
  protected readonly users = inject(UserService);
  readonly navigation = inject(NavigationService);

  readonly esPersona = this.users.user.tipo === 'persona';
  readonly tipoTransferencia = this.params.tipoTransferencia;
  readonly tipo = tipos[this.tipoTransferencia];
  readonly vuelve = !!this.params.data;
  readonly datos = this.params.data ?? nuevaTransferencia();

  constructor() {
    void collectorContext(this.tipo.contexto);
  }

  /** All that the confirmation needs has been entered. */
  get completo(): boolean {
    const { cuentaOrigen, cuentaDestino, montoCompleto } = this.datos;
    return !!cuentaOrigen && !!cuentaDestino && !!montoCompleto;
  }

  /** The destination depends on the source, and is chosen anew after it. */
  setCuentaOrigen(cuentaOrigen: CuentaPropia): void {
    Object.assign(this.datos, { cuentaOrigen, limite: limiteDe(cuentaOrigen.simboloMoneda, this.datos.limites) });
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
    Object.assign(this.datos, { cuentaDestino: beneficiario, mails: (beneficiario.mail ?? '').split(';') });
  }

  readonly continuar = oneAtATime(async () => {
    const { datos: data, tipoTransferencia } = this;
    if (!this.verificar() || !(await this.saldos.confirmarSaldo(data.cuentaOrigen!.saldo, data.montoCompleto!))) return;
    this.navigation.go(this.tipo.confirmacion, { confirmacion: describirTransferencia(tipoTransferencia, data, this.creacion) });
  });

  protected async cargarCuentas(): Promise<void> {
    const { componente } = this.tipo;
    const [cuentasOrigen, limites] = await this.whileShown(
      Promise.all([this.cuentasPropias.getAll(componente), this.contrato.getLimite({ componente }).catch(() => undefined)]),
    );
    Object.assign(this.datos, { cuentasOrigen, limites });
  }

  /** The first day on which the bank makes such a transfer. */
  protected async cargarFechaPago(): Promise<void> {
    const { fechaPago } = await this.whileShown(this.operaciones.getFechaPago({ componente: this.tipo.componenteFecha }));
    Object.assign(this.datos, { diaPagoLong: Number(fechaPago), diaPago: dayOf(fechaPago) });
  }

  /** What else may be wrong; says itself what. */
  protected verificar(): boolean {
    return true;
  }
}
