/*
 * Collects a transfer to an account at another bank and finds out who holds that account before
 * the customer goes on. Choosing a beneficiary stores a copy of it in `datos`; unless the transfer
 * is deferred, the holder is then requested, and the answer may correct the key, fill in the alias
 * and settle whether the account is the customer's own. Each answer is matched to the destination
 * by object identity, so a late one can not touch a newer choice. A deferred transfer skips the
 * query and has a missing tax number typed in and checked instead.
 */
import { Component, inject } from '@angular/core';
import { AdhesionService } from '../adhesion';
import { CONST_CORE } from '../core/config/const-core';
import { ScreenComponent } from '../core/screen/screen.component';
import { UtilTransferenciaService } from '../shared/comprobaciones/util-transferencia.service';
import { CuentaComponent } from '../shared/cuenta/cuenta.component';
import { DatoComponent } from '../shared/dato/dato.component';
import { formatCuit } from '../shared/formats/cuentas';
import { FichasComponent } from '../shared/form/fichas.component';
import { FormsModule } from '../shared/form/forms.module';
import { MailsComponent } from '../shared/mails/mails.component';
import { MontoComponent } from '../shared/monto/monto.component';
import { SelectorComponent } from '../shared/selector/selector.component';
import { BeneficiarioComponent } from './campos/beneficiario.component';
import { ConceptoComponent } from './campos/concepto.component';
import { FechaPagoComponent } from './campos/fecha-pago.component';
import { IdentificadorDestinoComponent } from './campos/identificador-destino.component';
import { ObservacionComponent } from './campos/observacion.component';
import type { Beneficiario } from './cuentas/beneficiario';
import { CuentasBeneficiariosService } from './cuentas/cuentas-beneficiarios.service';
import { faltaNumero, nombreDelTipo } from './cuentas/identificador';
import { DetalleCBU, TercerosExternosService } from './cuentas/terceros-externos.service';
import { esSociedad, titularidad } from './titular';
import { TransferenciasCtrl } from './transferencias.ctrl';

/** Form for a transfer to another bank: at once, on a chosen day, or as a CREDIN, the only kind that accepts virtual accounts (CVU). */
@Component({
  imports: [
    BeneficiarioComponent,
    ConceptoComponent,
    CuentaComponent,
    DatoComponent,
    FechaPagoComponent,
    FormsModule,
    IdentificadorDestinoComponent,
    MailsComponent,
    MontoComponent,
    ObservacionComponent,
    ScreenComponent,
    SelectorComponent,
    FichasComponent,
  ],
  templateUrl: './views/otros-bancos.html',
})
export class OtrosBancosCtrl extends TransferenciasCtrl {
  private readonly externos = inject(TercerosExternosService);
  private readonly genericos = inject(CuentasBeneficiariosService);
  private readonly adhesion = inject(AdhesionService);
  private readonly util = inject(UtilTransferenciaService);

  /**
   * Must stay above `adherenteCUIT`, as must `adhesion`: that initializer calls `cargarCuit` at
   * once, which reads both.
   */
  readonly esDiferida = this.tipoTransferencia === 'diferida';
  readonly esCredin = this.tipoTransferencia === 'credin';
  readonly titularidades = [...CONST_CORE.titularidades];
  readonly formatCuit = formatCuit;
  /**
   * The values are strings, so that an answered 'false' differs from the boolean `false` that
   * stands for no answer.
   */
  readonly propia = [
    { value: 'false', title: 'No' },
    { value: 'true', title: 'Si' },
  ] as const;
  /** The company's tax number; the one from the login if the bank's answer has none. */
  private readonly adherenteCUIT = this.cargarCuit();

  constructor() {
    super();
    this.carga.cuentas();
    this.cargarLimites();
    this.cargarBeneficiarios();
    void this.carga.fechas();
    // A form that comes back skips only the concepts; accounts, limits, beneficiaries and dates
    // are requested again.
    if (!this.vuelve) this.carga.conceptos();
  }

  get titular() {
    return this.datos.detalleDestino?.titulares?.[0];
  }

  get tipoIdentificador(): string {
    return nombreDelTipo(this.datos);
  }

  async setCuentaDestino(beneficiario: Beneficiario): Promise<void> {
    if (!this.esCredin && this.util.esCvu(beneficiario.cbu)) {
      this.ofrecerCredin();
      return;
    }
    // The copy serves two ends: `ponerDetalle` can change its key without touching the entry in
    // the list, and choosing the same beneficiary twice gives two objects, so the answer to the
    // first choice is still recognised as old.
    const destino = { ...beneficiario };
    this.ponerBeneficiario(destino);
    if (!this.esDiferida) await this.consultar(destino);
  }

  override quitarDestino(): void {
    // Only an ownership that was settled by the holder's data is cleared. One that the customer
    // answered stays for the next destination.
    if (this.datos.titularFijo) Object.assign(this.datos, { cuentaPropia: false, titularFijo: false });
    super.quitarDestino();
  }

  /** Checks the check digit of a recipient's tax number that the customer typed. */
  protected override verificar(): boolean {
    const { datos } = this;
    // Passes at once unless the transfer is deferred and the saved beneficiary lacks a number, as
    // only then has the customer typed one.
    if (!this.esDiferida || !faltaNumero(datos) || this.util.validarCuit(formatCuit(datos.numIdentificador))) return true;
    const tipo = this.tipoIdentificador || 'Identificador';
    void this.popups.inform(`El número de ${tipo} ingresado es incorrecto. Por favor reingréselo.`, `${tipo} inválido`);
    return false;
  }

  private ofrecerCredin(): void {
    const texto =
      'La cuenta destino no permite este tipo de transferencias.<br>Podrás hacerlo desde CREDIN. A continuación vamos a redirigirte a esa sección.';
    void this.popups.getAlert(texto, 'CBU inválido', [
      { text: 'Cancelar' },
      {
        text: 'Continuar',
        // Only the kind is passed on, so the CREDIN form opens without what was filled in here.
        onTap: () => this.navigation.go('banca.transferencias.credin', { tipoTransferencia: 'credin' }),
      },
    ]);
  }

  /**
   * Requests the account's holder from the interbank networks. Ignores the answer if the customer has changed the
   * destination meanwhile.
   */
  private async consultar(destino: Beneficiario): Promise<void> {
    const { cuentaOrigen } = this.datos;
    const elegido = () => this.datos.cuentaDestino === destino;
    try {
      // Holder and company tax number are awaited together, because `titularidad` compares them.
      // The tax number was requested when the form opened, so it is not asked for again with each
      // destination.
      const [detalle, cuit] = await this.whileShown(
        Promise.all([
          this.externos.getDetalle({
            cbu: destino.cbu?.replace('-', '') || undefined,
            alias: destino.cbuAlias || undefined,
            moneda: cuentaOrigen!.simboloMoneda,
            esLink: this.esCredin ? 'esCoelsa' : 'esLink',
          }),
          this.adherenteCUIT,
        ]),
      );
      if (elegido()) await this.ponerDetalle(destino, detalle, cuit);
    } catch (fallo) {
      // A failure for a destination that is no longer chosen is kept quiet, and must not remove
      // the newer one.
      if (!elegido()) return;
      this.quitarDestino();
      await this.popups.failure(fallo, 'No se ha podido realizar la operación, por favor inténtelo mas tarde.');
    }
  }

  private async ponerDetalle(destino: Beneficiario, detalle: DetalleCBU, cuit?: string | null): Promise<void> {
    const { alertaDifiereCBU, alertaErrConexionCoelsa, alertaMensaje, cbuCoelsa, alias } = detalle;
    // A differing key and a failed connection both need the customer's consent; without it the
    // destination is dropped.
    if ((alertaDifiereCBU || alertaErrConexionCoelsa) && !(await this.seguir(alertaMensaje || '¿Desea continuar?'))) {
      this.quitarDestino();
      return;
    }
    // After a connection error `cbuCoelsa` is not relied on, even if the answer also says that the
    // key differs.
    if (alertaDifiereCBU && !alertaErrConexionCoelsa && cbuCoelsa) {
      destino.cbu = cbuCoelsa;
      // Not awaited: the transfer goes on with the new key whether or not saving it succeeds. Only
      // a saved key makes the list load again.
      this.externos.updateDetalle(destino.idCuentaTercero, cbuCoelsa).then(
        () => this.cargarBeneficiarios(),
        () => undefined,
      );
    }
    if (alias) destino.cbuAlias = alias;
    const propia = titularidad(detalle, this.users.user, cuit);
    // Where `titularidad` can not tell, the customer's answer is kept and may still be changed.
    // Both 'S' and 'N' are non-empty strings, so 'N' fixes the answer as well.
    Object.assign(this.datos, { detalleDestino: detalle, cuentaPropia: propia ?? this.datos.cuentaPropia, titularFijo: !!propia });
  }

  private async seguir(alerta: string): Promise<boolean> {
    const botones = [
      { text: 'Cancelar', onTap: () => this.navigation.go('banca.transferencias.menuOtrosBancos') },
      { text: 'Continuar', onTap: () => true },
    ];
    // Only the `true` from "Continuar" counts as consent; closing the question in another way does
    // not.
    return (await this.popups.ask(alerta, 'Confirmar', botones).closed) === true;
  }

  private async cargarCuit(): Promise<string | null | undefined> {
    const { user } = this.users;
    if (this.esDiferida || !esSociedad(user)) return undefined;
    // A failure must not reject here: `consultar` awaits this promise together with the holder,
    // and would drop each destination over it.
    const answer = await this.adhesion.obtenerCUIT().catch(() => undefined);
    return answer?.cuit || user.cuitEmpresa;
  }

  /**
   * Runs at the start and again after a corrected key was saved, so that the list shows the new
   * one.
   */
  private cargarBeneficiarios(): void {
    void this.datos.listas!.beneficiarios.cargar(() => (this.esCredin ? this.genericos.getCredin() : this.externos.getAll()));
  }
}
