import { Component, inject } from '@angular/core';
import { CONST_CORE } from '../../core/config/const-core';
import { evenIfRefused } from '../../core/http/outcome';
import { ModalComponent } from '../../core/modal/modal.component';
import { amountToSend } from '../../core/money';
import { NavigationService } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { PopupService } from '../../core/popup/popup.service';
import { IconComponent } from '../../core/screen/icon.component';
import { ScreenComponent } from '../../core/screen/screen.component';
import { whileShown } from '../../core/while-shown';
import { collectorContext } from '../../shared/collector/collector-context';
import { CuentaComponent } from '../../shared/cuenta/cuenta.component';
import { DatoComponent } from '../../shared/dato/dato.component';
import { NumberValidationDirective } from '../../shared/directives/number-validation.directive';
import { TextoHastaDirective } from '../../shared/directives/texto-hasta.directive';
import { FormsModule } from '../../shared/form/forms.module';
import { Listado } from '../../shared/list/listado';
import { itemsDe } from '../../shared/list/listas';
import { MontoComponent } from '../../shared/monto/monto.component';
import { Opcion, SelectorComponent } from '../../shared/selector/selector.component';
import type { Concepto } from '../../transferencias';
import { AvisosDebin } from '../avisos-debin.service';
import { tieneId } from '../cuenta-debin';
import type { CuentaDebin, Pagador, Titular } from '../debin.model';
import { DebinResource } from '../debin.resource';
import { DebinService } from '../debin.service';
import { validarCBU } from './validar-cbu';

/** The form's data. */
export interface NuevoDebin {
  beneficiario?: Pagador;
  titular?: Titular;
  cuentaAcreditar?: CuentaDebin;
  titularidad?: string;
  monto?: number | null;
  horaElegida?: string;
  conceptoElegido?: Concepto;
  descripcionEscrita: string;
}

const FORMAS = { cbu: /^\d{22}$/, alias: /^[a-z\d.-]{6,20}$/i };

/** A collector asks a payer, found by CBU or alias, for a DEBIN. Nothing is signed. */
@Component({
  imports: [
    CuentaComponent,
    DatoComponent,
    FormsModule,
    IconComponent,
    ModalComponent,
    MontoComponent,
    NumberValidationDirective,
    ScreenComponent,
    SelectorComponent,
    TextoHastaDirective,
  ],
  templateUrl: './views/orden-debin.html',
})
export class OrdenDebinCtrl {
  private readonly resource = inject(DebinResource);
  private readonly debin = inject(DebinService);
  private readonly avisos = inject(AvisosDebin);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();
  private readonly navigation = inject(NavigationService);
  readonly tieneId = tieneId;

  readonly horas = ['1', '4', '8', '12', '24', '48', '72'].map((value) => ({
    value,
    title: `${value} ${value === '1' ? 'hora' : 'horas'}`,
  }));
  readonly titularidades = [...CONST_CORE.titularidades];
  readonly cuentas = new Listado<CuentaDebin>();
  readonly conceptos = new Listado<Opcion<Concepto>>();

  por: keyof typeof FORMAS = 'cbu';
  CBUoAliasValor = '';
  beneficiarios: Titular[] = [];
  eligiendoTitular = false;
  readonly nuevoDebin: NuevoDebin = { descripcionEscrita: '' };

  constructor() {
    void collectorContext('crearDebin');
    void this.cargarCuentas();
    void this.conceptos.cargar(async () => (await this.debin.cargarConceptosDebin()).map((value) => ({ value, title: value.description })));
  }

  get tieneForma(): boolean {
    return FORMAS[this.por].test(this.CBUoAliasValor);
  }

  /** A changed CBU or alias clears the payer that was found for the old one: the DEBIN must go to the payer on the screen. */
  escribirClave(texto: string): void {
    const valor = texto.trim();
    if (valor !== this.CBUoAliasValor) this.olvidarPagador();
    this.CBUoAliasValor = valor;
  }

  cambiarClave(): void {
    this.CBUoAliasValor = '';
    this.olvidarPagador();
  }

  readonly solicitarDatosDeCuenta = oneAtATime(async () => {
    const valor = this.CBUoAliasValor;
    if (this.por === 'cbu' && !validarCBU(valor)) return void this.popups.inform('El CBU ingresado es incorrecto. Por favor reingréselo.');
    this.olvidarPagador();
    await this.whileShown(this.resource.findTitular({ cbu: '', alias: '', [this.por]: valor })).then(
      (pagador) => this.mostrarPagador(pagador),
      (fallo) => void this.avisos.mostrarAviso(fallo),
    );
  });

  readonly solicitarDebin = oneAtATime(async () => {
    const { beneficiario, titular, cuentaAcreditar, titularidad, monto, horaElegida, conceptoElegido, descripcionEscrita } =
      this.nuevoDebin;
    const [delPagador, propia] = [beneficiario?.cuenta?.cuenta?.tipoCuenta?.entero, cuentaAcreditar!.moneda].map(Number);
    if (delPagador && propia && delPagador !== propia) {
      return void this.popups.inform('No es posible crear el DEBIN, ya que las cuentas utilizadas son de diferentes tipos de moneda.', '');
    }
    const creacion = this.resource.crearDebin({
      idCuenta: Number(cuentaAcreditar!.id),
      cuitComprador: titular!.cuit,
      cbuComprador: beneficiario!.cuenta?.nroCBU,
      concepto: conceptoElegido!.businessPK,
      descConcepto: conceptoElegido!.description,
      importe: amountToSend(monto),
      tiempoExpiracion: horaElegida!,
      descripcion: descripcionEscrita,
      nombreComprador: titular!.nombre,
      titularidad: titularidad!,
    });
    await this.whileShown(evenIfRefused(creacion)).then(
      (respuesta) => this.navigation.go('banca.debinCreado', { debinData: { ...respuesta, debinRequestData: this.nuevoDebin } }),
      (fallo) => void this.avisos.mostrarAviso(fallo),
    );
  });

  private async cargarCuentas(): Promise<void> {
    await this.cuentas.cargar(() => this.debin.cargarCuentasAdheridas());
    if (this.cuentas.estado === 'fallido' || this.cuentas.items.length) return;
    void this.popups.inform('Usted no posee cuentas adheridas a DEBIN');
    this.navigation.go('banca.menuDebin');
  }

  /** The first holder is chosen by default. */
  private mostrarPagador(pagador: Pagador = {}): void {
    this.beneficiarios = itemsDe(pagador.titulares);
    this.nuevoDebin.beneficiario = pagador;
    this.nuevoDebin.titular = this.beneficiarios[0];
    this.eligiendoTitular = true;
  }

  private olvidarPagador(): void {
    this.nuevoDebin.beneficiario = this.nuevoDebin.titular = undefined;
  }
}
