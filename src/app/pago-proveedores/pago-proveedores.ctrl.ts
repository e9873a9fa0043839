/*
 * Gathers a supplier payment in one mutable object, `datos`, and hands it to the confirmation
 * screen. The `tipoTransferencia` parameter picks an entry of `tipos`, and that entry decides
 * which lists are loaded, which checks run and where `continuar` leads. The setters write the
 * chosen accounts into `datos`, and `describir` wraps the same object for the confirmation. When
 * the customer comes back to edit, that object returns as `data`, so the constructor skips most of
 * its loading.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { oneAtATime } from '../core/one-at-a-time';
import { PopupService } from '../core/popup/popup.service';
import { ScreenComponent } from '../core/screen/screen.component';
import { SaldoService } from '../shared/comprobaciones/saldo.service';
import { UtilTransferenciaService } from '../shared/comprobaciones/util-transferencia.service';
import { collectorContext } from '../shared/collector/collector-context';
import { CuentaComponent } from '../shared/cuenta/cuenta.component';
import type { CuentaPropia } from '../shared/cuenta/cuentas-propias.service';
import { DatoComponent } from '../shared/dato/dato.component';
import { formatCuit } from '../shared/formats/cuentas';
import { FormsModule } from '../shared/form/forms.module';
import { InformacionComponent } from '../shared/informacion/informacion.component';
import { MailsComponent } from '../shared/mails/mails.component';
import { MontoComponent } from '../shared/monto/monto.component';
import {
  Beneficiario,
  BeneficiarioComponent,
  Carga,
  ConceptoComponent,
  Confirmacion,
  CreacionService,
  DatosTransferencia,
  DetalleTransferenciaComponent,
  FechaPagoComponent,
  IdentificadorDestinoComponent,
  ObservacionComponent,
  avisarSiEsCvu,
  destinosDe,
  faltaNumero,
  limiteDiario,
  mailsDe,
  nuevaTransferencia,
} from '../transferencias';
import { TipoProveedor, menuProveedores, tipos } from './tipos-proveedor';

export interface ProveedoresParams {
  /**
   * Used as a key twice: for the entry in `tipos` and, in `describir`, for the `CreacionService`
   * method that creates the payment. A new kind needs both.
   */
  tipoTransferencia: TipoProveedor;
  /** The payment to change, when the customer returns from the confirmation. */
  data?: DatosTransferencia;
}

/** A company pays one of its saved suppliers, in this bank or in another. */
@Component({
  imports: [
    BeneficiarioComponent,
    ConceptoComponent,
    CuentaComponent,
    DatoComponent,
    FechaPagoComponent,
    FormsModule,
    IdentificadorDestinoComponent,
    InformacionComponent,
    MailsComponent,
    MontoComponent,
    ObservacionComponent,
    ScreenComponent,
  ],
  templateUrl: './views/pago-proveedores.html',
})
export class PagoProveedoresCtrl {
  private readonly creacion = inject(CreacionService);
  private readonly saldos = inject(SaldoService);
  private readonly util = inject(UtilTransferenciaService);
  private readonly popups = inject(PopupService);
  private readonly navigation = inject(NavigationService);
  private readonly avisarSiEsCvu = avisarSiEsCvu();
  /**
   * Typed by the state for other banks, but the same-bank states share this component and its
   * parameters. It must stay above `tipo` and `datos`, whose initialisers read it.
   */
  private readonly params = screenParams<'banca.pago-proveedores.diferidas'>();

  readonly tipo = tipos[this.params.tipoTransferencia];
  /**
   * `otroBanco` is a settings object in `tipos`, so its mere presence is the flag.
   */
  readonly otroBanco = !!this.tipo.otroBanco;
  readonly datos = this.params.data ?? nuevaTransferencia();
  /**
   * Works on the same `datos` object, so the setters must change it in place; a replacement would
   * leave `carga` with the old one.
   */
  private readonly carga = new Carga(this.tipo, this.datos);

  constructor() {
    void this.carga.fechas();
    // A returning payment usually brings its limits along. If they are still absent they are
    // requested again, and the text is set once they have arrived.
    if (!this.datos.limites) void this.carga.limites().then(() => this.mostrarLimite());
    // Nothing below runs for a returning payment, which must therefore already hold `listas`, as
    // `destinos` reads it.
    if (this.params.data) return;
    void collectorContext(this.tipo.componente);
    this.carga.cuentas();
    this.carga.beneficiarios(this.tipo.tipoTransf);
    if (this.otroBanco) this.carga.conceptos();
  }

  /**
   * In the same bank the list depends on the source account, so it is filtered by `destinosDe`
   * once one is chosen. For another bank, or before that choice, the full list is given.
   */
  get destinos(): Beneficiario[] {
    const { cuentaOrigen, listas } = this.datos;
    const { items } = listas!.beneficiarios;
    return cuentaOrigen && !this.otroBanco ? destinosDe(cuentaOrigen, items) : items;
  }

  readonly cancelar = () => this.navigation.go(menuProveedores);

  /**
   * Drops the chosen supplier, because the new account may no longer offer it in `destinos`. The
   * limit is worked out again, as it depends on the account's currency.
   */
  setCuentaOrigen(cuentaOrigen: CuentaPropia): void {
    Object.assign(this.datos, { cuentaOrigen, cuentaDestino: undefined });
    this.mostrarLimite();
  }

  /**
   * For another bank, clears the supplier and the typed identifier together, so that a number
   * entered for one supplier is not sent with the next.
   */
  abrirDestinos(): void {
    if (this.otroBanco) Object.assign(this.datos, { cuentaDestino: undefined, numIdentificador: '' });
  }

  /**
   * Replaces the mails with those of the new supplier; addresses entered for the previous one are
   * lost.
   */
  setCuentaDestino(cuentaDestino: Beneficiario): void {
    Object.assign(this.datos, { cuentaDestino, mails: mailsDe(cuentaDestino) });
    if (this.otroBanco) this.avisarSiEsCvu(cuentaDestino);
  }

  readonly continuar = oneAtATime(async () => {
    const { datos } = this;
    // The CUIT is checked only for another bank and only if `faltaNumero` holds. A wrong one shows
    // the message and ends here, before the balance is looked at.
    if (this.otroBanco && faltaNumero(datos) && !this.util.validarCuit(formatCuit(datos.numIdentificador))) {
      void this.popups.inform('El número de cuit ingresado es incorrecto. Por favor reingréselo.', 'CUIT invalido');
    } else if (await this.saldos.confirmarSaldo(datos.cuentaOrigen!.saldo, datos.montoCompleto!)) {
      this.navigation.go(this.tipo.confirmacion, { confirmacion: this.describir() });
    }
  });

  /** Shows the daily limit. Without `maximo`, the amount's field doesn't check it: only the bank does. */
  private mostrarLimite(): void {
    // `maximo` must come after the spread, or the value from `limiteDiario` would win. The account
    // may still be missing when the limits arrive, hence the `?.`.
    this.datos.limite = { ...limiteDiario(this.datos.cuentaOrigen?.simboloMoneda, this.datos.limites), maximo: undefined };
  }

  private describir(): Confirmacion {
    const { tipoTransferencia } = this.params;
    const { componente, codigoOperacion, formulario } = this.tipo;
    // Serves both the detail component and the way back to the form, where `data` makes the
    // constructor take its short path.
    const params = { data: this.datos, tipoTransferencia };
    return {
      detalle: { component: DetalleTransferenciaComponent, inputs: params },
      // Runs later, when the confirmation calls it, and reads `datos` at that moment.
      crear: (conFirma) => this.creacion[tipoTransferencia](this.datos, conFirma),
      firmantes: { firmar: `${componente}/firmar`, enviarFirma: `${componente}/enviarFirma` },
      ajustes: { codigoOperacion, diaPago: this.datos.diaPago },
      formulario: { state: formulario, params },
      menuEmpresa: menuProveedores,
    };
  }
}
