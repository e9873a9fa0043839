import { Component, inject } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { addDays } from '../core/calendar/dates';
import { FeriadosService } from '../core/calendar/feriados.service';
import { UtilTransferenciaService } from '../core/checks/util-transferencia.service';
import { CONST_CORE } from '../core/config/const-core';
import { errorBody } from '../core/http/error-body';
import { ScreenComponent } from '../core/screen/screen.component';
import { DateFieldComponent } from '../shared/date/date-field.component';
import { AwLimitLengthDirective } from '../shared/directives/aw-limit-length.directive';
import { NumberValidationDirective } from '../shared/directives/number-validation.directive';
import { formatCuit } from '../shared/filters/cuentas';
import { SelectorComponent } from '../shared/selector/selector.component';
import { BeneficiarioComponent } from './campos/beneficiario.component';
import { CuentaComponent } from './campos/cuenta.component';
import { MailsComponent } from './campos/mails.component';
import { MontoComponent } from './campos/monto.component';
import type { Beneficiario } from './cuentas/beneficiario';
import { Concepto, ConceptoService } from './cuentas/concepto.service';
import { CuentasBeneficiariosService } from './cuentas/cuentas-beneficiarios.service';
import { DetalleCBU, TercerosExternosService } from './cuentas/terceros-externos.service';
import { convertirATextoTipoIdent, tiposIdentificador } from './identificador';
import { titularidad } from './titular';
import { TransferenciasCtrl } from './transferencias.ctrl';

/** To an account in another bank: at once, on a chosen day, or as an immediate credit. */
@Component({
  selector: 'otros-bancos-view',
  imports: [
    AwLimitLengthDirective, BeneficiarioComponent, CuentaComponent, DateFieldComponent, FormsModule, MailsComponent, MontoComponent, NumberValidationDirective,
    ScreenComponent, SelectorComponent,
  ], // prettier-ignore
  templateUrl: './views/otrosBancos/nuevo.html',
})
export class OtrosBancosCtrl extends TransferenciasCtrl {
  private readonly externos = inject(TercerosExternosService);
  private readonly genericos = inject(CuentasBeneficiariosService);
  private readonly conceptos = inject(ConceptoService);
  private readonly feriados = inject(FeriadosService);
  private readonly util = inject(UtilTransferenciaService);

  readonly esDiferida = this.tipoTransferencia === 'diferida';
  readonly esCredin = this.tipoTransferencia === 'credin';
  readonly titularidades = CONST_CORE.titularidadCuentaCredin.map(({ key, texto }) => ({ value: key, title: texto }));
  readonly tiposIdentificador = tiposIdentificador;
  readonly formatCuit = formatCuit;
  readonly propia = [
    { value: 'true', title: 'Si' },
    { value: 'false', title: 'No' },
  ];
  fechaDesde = this.datos.diaPago;
  fechaHasta = this.datos.diaPago;
  diasDeshabilitados: string[] = [];

  constructor() {
    super();
    void this.cargarCuentas();
    void this.cargarBeneficiarios();
    void this.cargarFechas();
    if (!this.vuelve) void this.cargarConceptos();
  }

  override get completo(): boolean {
    const { datos, esPersona } = this;
    const entero = Math.floor(datos.montoCompleto ?? 0);
    return (
      super.completo &&
      entero >= 1 &&
      (!esPersona || entero <= datos.maximo) &&
      !!datos.concepto &&
      (!datos.concepto.requiereAceptarCondiciones || datos.acepta) &&
      (this.esDiferida ? !this.faltaTipo || !!datos.tipoIdentificador : !!datos.detalleDestino) &&
      (this.tipoTransferencia === 'inmediata' || !!datos.cuentaPropia)
    );
  }

  /** The beneficiary was saved without the kind or the number of the recipient's tax number. */
  get faltaTipo(): boolean {
    return this.esDiferida && !!this.datos.cuentaDestino && !Number(this.datos.cuentaDestino.tipoCuit);
  }

  get faltaNumero(): boolean {
    return this.esDiferida && !!this.datos.cuentaDestino && !this.datos.cuentaDestino.cuit;
  }

  get titular() {
    return this.datos.detalleDestino?.titulares?.[0];
  }

  /** The holder's tax number has decided whose account it is. */
  get titularFijo(): boolean {
    const { detalleDestino } = this.datos;
    return !!detalleDestino && !!titularidad(detalleDestino, this.users.user);
  }

  get tipoIdentificador(): string {
    return convertirATextoTipoIdent(this.faltaTipo ? this.datos.tipoIdentificador : this.datos.cuentaDestino?.tipoCuit);
  }

  setConcepto(concepto: Concepto): void {
    Object.assign(this.datos, { concepto, acepta: false });
  }

  async setCuentaDestino(beneficiario: Beneficiario): Promise<void> {
    if (!this.esCredin && this.util.validarCbu(beneficiario.cbu)) {
      this.ofrecerCredin();
      return;
    }
    const destino = { ...beneficiario };
    this.ponerBeneficiario(destino);
    if (!this.esDiferida) await this.consultar(destino);
  }

  override quitarDestino(): void {
    if (this.titularFijo) this.datos.cuentaPropia = false;
    super.quitarDestino();
  }

  /** The check digit of a recipient's tax number that was typed here. */
  protected override verificar(): boolean {
    const { numIdentificador } = this.datos;
    if (!this.faltaNumero || this.util.validarCuit(formatCuit(numIdentificador))) return true;
    const tipo = this.tipoIdentificador;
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
        type: this.users.buttonClass,
        onTap: () => this.navigation.go('banca.transferencias.credin', { tipoTransferencia: 'credin' }),
      },
    ]);
  }

  /** Asks the interbank networks whose account it is. What they answer for a destination that was changed meanwhile is dropped. */
  private async consultar(destino: Beneficiario): Promise<void> {
    const { cuentaOrigen } = this.datos;
    const elegido = () => this.datos.cuentaDestino === destino;
    try {
      const detalle = await this.whileShown(
        this.externos.getDetalle({
          cbu: destino.cbu?.replace('-', ''),
          alias: destino.cbuAlias || undefined,
          moneda: cuentaOrigen!.simboloMoneda,
          esLink: this.esCredin ? 'esCoelsa' : 'esLink',
        }),
      );
      if (elegido()) await this.ponerDetalle(destino, detalle);
    } catch (failure) {
      if (!elegido()) return;
      this.quitarDestino();
      await this.popups.failure(failure, 'No se ha podido realizar la operación, por favor inténtelo mas tarde.');
    }
  }

  private async ponerDetalle(destino: Beneficiario, detalle: DetalleCBU): Promise<void> {
    const { alertaDifiereCBU, alertaErrConexionCoelsa, alertaMensaje = '', cbuCoelsa, alias } = detalle;
    if ((alertaDifiereCBU || alertaErrConexionCoelsa) && !(await this.seguir(alertaMensaje))) {
      this.quitarDestino();
      return;
    }
    if (alertaDifiereCBU && !alertaErrConexionCoelsa && cbuCoelsa) {
      destino.cbu = cbuCoelsa;
      this.externos.updateDetalle(destino.idCuentaTercero, cbuCoelsa).then(
        () => this.cargarBeneficiarios(),
        () => undefined,
      );
    }
    if (alias) destino.cbuAlias = alias;
    this.datos.cuentaPropia = titularidad(detalle, this.users.user) ?? this.datos.cuentaPropia;
    this.datos.detalleDestino = detalle;
  }

  private async seguir(alerta: string): Promise<boolean> {
    const botones = [
      { text: 'Cancelar', onTap: () => this.navigation.go('banca.transferencias.menuOtrosBancos') },
      { text: 'Continuar', type: this.users.buttonClass, onTap: () => true },
    ];
    return (await this.popups.ask(alerta, 'Confirmar', botones).closed) === true;
  }

  private async cargarBeneficiarios(): Promise<void> {
    this.datos.beneficiarios = await this.whileShown(this.esCredin ? this.genericos.getCredin() : this.externos.getAll());
  }

  private async cargarConceptos(): Promise<void> {
    const conceptos = await this.whileShown(this.conceptos.getAll(this.tipo.componenteConceptos!));
    this.datos.conceptos = conceptos.map((concepto) => ({ value: concepto, title: concepto.description }));
  }

  private async cargarFechas(): Promise<void> {
    const elegido = this.vuelve && this.esDiferida ? this.datos.diaPago : '';
    try {
      await this.cargarFechaPago();
    } catch (failure) {
      void this.popups.failure(failure, undefined, errorBody(failure).mensaje ? 'ERROR' : 'Aviso');
      this.navigation.go('banca.transferencias.menu');
      return;
    }
    this.fechaDesde = this.datos.diaPago;
    this.fechaHasta = addDays(this.fechaDesde, 90);
    if (elegido > this.fechaDesde) this.datos.diaPago = elegido;
    if (!this.esDiferida) return;
    this.diasDeshabilitados = await this.whileShown(this.feriados.getDiasDeshabilitados(this.fechaDesde, this.fechaHasta));
  }
}
