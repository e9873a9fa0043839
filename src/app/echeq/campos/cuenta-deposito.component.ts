/*
 * Lets the customer pick one of their own accounts, and asks the bank about it before it counts as
 * chosen. The list is loaded once on start, in the currencies that `en` names, and is narrowed by
 * the currency of the cheques. The shared account field calls back into this component through two
 * functions, one that filters and one that checks. The chosen account goes up to the parent, which
 * passes it back in as `cuenta`.
 */
import { Component, EventEmitter, Input, OnInit, Output, inject } from '@angular/core';
import { refusal } from '../../core/http/outcome';
import { PopupService } from '../../core/popup/popup.service';
import { whileShown } from '../../core/while-shown';
import { CuentaComponent } from '../../shared/cuenta/cuenta.component';
import { CuentaPropia, CuentasPropiasService } from '../../shared/cuenta/cuentas-propias.service';
import { FormsModule } from '../../shared/form/forms.module';
import { Listado } from '../../shared/list/listado';
import { EcheqUtil } from '../echeq-util';
import { EcheqResource } from '../echeq.resource';

const NO_APTA =
  'La cuenta seleccionada no está habilitada para depósito de cheques. Por favor, diríjase a la filial de radicación de la cuenta.';

/** Currency code of accounts, for each currency code of cheques. */
const monedas: Record<string, string> = { '032': '1', '840': '2' };

/** Picks the customer's account for the cheques. The bank must first confirm that this account accepts cheque deposits. */
@Component({
  selector: 'echeq-cuenta-deposito',
  imports: [CuentaComponent, FormsModule],
  template: `
    <app-cuenta
      required
      etiquetaCerrar="Cerrar pantalla de selección"
      [titulo]="titulo"
      [tituloLista]="tituloLista"
      [cuentas]="cuentas"
      [admite]="admite"
      [acepta]="checkCuenta"
      [ngModel]="cuenta"
      (ngModelChange)="cuentaChange.emit($event)"
    >
      @if (noHayCuentasDolares) {
        <p class="suave">No tiene cuentas en dólares.</p>
      }
    </app-cuenta>
  `,
})
export class CuentaDepositoComponent implements OnInit {
  private readonly propias = inject(CuentasPropiasService);
  private readonly resource = inject(EcheqResource);
  private readonly util = inject(EcheqUtil);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();

  @Input({ required: true }) titulo!: string;
  @Input() tituloLista?: string;
  /** Currencies of the accounts to request. */
  @Input({ required: true }) en!: 'pesos' | 'pesos_usd';
  /** The cheques' currency: only accounts in it are offered. */
  @Input() moneda?: string;
  @Input() cuenta?: CuentaPropia;
  @Output() readonly cuentaChange = new EventEmitter<CuentaPropia>();

  readonly cuentas = new Listado<CuentaPropia>();

  ngOnInit(): void {
    // Runs here because `en` has no value yet in the constructor. Accounts without an id are
    // dropped, since the id is what `checkCuenta` sends to the bank.
    void this.cuentas.cargar(async () => (await this.propias.getCuentas('consultaGestionECheq', this.en)).filter((cuenta) => cuenta.id));
  }

  get noHayCuentasDolares(): boolean {
    const { estado, items } = this.cuentas;
    // Waits for the loaded state, so that an empty list during loading isn't taken for a lack of
    // dollar accounts.
    return estado === 'cargado' && this.en === 'pesos_usd' && !items.some(({ moneda }) => String(moneda) === '2');
  }

  /**
   * An arrow property, like `checkCuenta`, because the template hands over the bare function and
   * `this` must survive that.
   */
  readonly admite = (cuenta: CuentaPropia): boolean => {
    const moneda = monedas[String(this.moneda).trim()];
    // For '840' the table gives '2', so an account with `moneda` 2 or '2' passes. Without a known
    // cheque currency every account passes.
    return !moneda || String(cuenta.moneda) === moneda;
  };

  readonly checkCuenta = async ({ id }: CuentaPropia): Promise<boolean> => {
    try {
      const respuesta = await this.whileShown(this.resource.getEsCuentaAptaDeposito({ nroCuenta: id }));
      const acepta = respuesta?.aceptaDepositoRemotoDTO?.aceptaDeposito ?? undefined;
      // A missing or null flag is no answer about the account, so it takes the error path below
      // instead of the message that the account isn't enabled.
      if (acepta === undefined) throw refusal(respuesta);
      if (String(acepta) === 'true') return true;
      void this.popups.inform(NO_APTA, 'Cuenta a Consultar');
    } catch (fallo) {
      this.util.showError(fallo);
    }
    // Reached after a clear "no" and after a failure alike: only an explicit yes accepts the
    // account.
    return false;
  };
}
