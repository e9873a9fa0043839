import { Component, DestroyRef, EventEmitter, Input, OnChanges, Output, SimpleChanges, inject } from '@angular/core';
import { Platform } from '../../platform/platform';
import { ClaveMovilTotp } from '../clave-movil';
import { CONST_CORE } from '../core/config/const-core';
import { listen } from '../core/events/event.service';
import { ErrorBody } from '../core/http/error-body';
import { PREPARED_OPERATIONS, lostAnswerText } from '../core/http/lost-answer';
import { codeOf, reasonOf, takeReason } from '../core/http/outcome';
import { NavigationService } from '../core/navigation/navigation.service';
import { oneAtATime } from '../core/one-at-a-time';
import { PopupService } from '../core/popup/popup.service';
import { ScreenComponent } from '../core/screen/screen.component';
import { UserService } from '../core/user/user.service';
import { wait } from '../core/wait';
import { whileShown } from '../core/while-shown';
import { BiocatchService } from '../shared/collector/biocatch.service';
import { CuentasService } from '../shared/cuenta/cuentas.service';
import { DocumentViewer } from '../shared/files/document-viewer';
import { FileService } from '../shared/files/file.service';
import { FactorComponent } from './factor.component';
import { FinalizarOperacionComponent } from './finalizar-operacion.component';
import { DatosFactor, OperacionAFirmar, Entrega, Paso, Resultado, Salida, AjustesFirma, esResultado, irAlInicio } from './ajustes';
import { fallida, leerFallo } from './leer-resultado';
import { lugarDe } from './lugar';
import { OperacionesService } from './operaciones.service';
import { Plantillas } from './plantillas';
import { SegundoFactorService } from './segundo-factor.service';
import { SolicitaFechaComponent } from './solicita-fecha.component';

const { errorFirma, fechaExpirada, estadoInvalido, canceladoDiaInvalido } = CONST_CORE.codigosError;
const ESPERA_FIRMA = 'La operación espera su firma en Operaciones Preparadas.';
const ESPERA_ACTIVACION = 'La operación espera su activación en Operaciones Preparadas.';
const QUIZAS_ESPERA = 'Si no está allí, espera su activación en Operaciones Preparadas.';

/** Error codes of an operation that has changed its status or was cancelled. */
const YA_NO_ESPERA: unknown[] = [estadoInvalido, canceladoDiaInvalido];

/** Whether the operation still waits for the refused step. */
const espera = ({ paso, error, fallo, sinRespuesta }: Resultado): boolean =>
  paso === 'creacion' ? error : !!fallo && !sinRespuesta && !YA_NO_ESPERA.includes(codeOf(fallo));

/**
 * Signs an operation: asks for the factor, signs, offers the activation if it is a separate step, and shows the result.
 * Persons sign and activate at once; a company's operation may need several signers.
 */
@Component({
  selector: 'app-segundo-factor',
  imports: [FactorComponent, FinalizarOperacionComponent, SolicitaFechaComponent],
  templateUrl: './views/segundo-factor.html',
  host: { class: 'formulario' },
})
export class SegundoFactorCtrl extends Plantillas implements OnChanges {
  private readonly operaciones = inject(OperacionesService);
  private readonly segundoFactor = inject(SegundoFactorService);
  private readonly cuentas = inject(CuentasService);
  private readonly files = inject(FileService);
  private readonly documents = inject(DocumentViewer);
  private readonly popups = inject(PopupService);
  private readonly totp = inject(ClaveMovilTotp);
  private readonly isNative = inject(Platform).isNative;
  private readonly user = inject(UserService).user;
  private readonly whileShown = whileShown();
  private readonly collector = inject(BiocatchService);
  private readonly pantalla = inject(ScreenComponent, { optional: true });
  private readonly navigation = inject(NavigationService);

  @Input({ required: true }) ajustes!: AjustesFirma;
  /**
   * A new value restarts the widget, and activates again if `activarOperacion` is set. If a promise rejects, the reason
   * shows as the result.
   */
  @Input({ required: true }) entrega!: Entrega | Promise<Entrega>;
  @Input() plantillas: Plantillas = this;
  @Output() readonly mostrado = new EventEmitter<Resultado>();

  operacion: OperacionAFirmar = {};
  resultado?: Resultado;
  salidas: Salida[] = [];
  solicitarFecha = false;
  /** The widget waits for an answer, and will show the result itself. */
  private esperando = false;
  private refrescando = false;
  /** `alResultado` is still loading a part of the result. The buttons wait for it, but not longer than a few seconds. */
  completando = false;

  constructor() {
    super();
    this.listenToRefusals();
    inject(DestroyRef).onDestroy(() => {
      void this.collector.declareContext('contextoNoDeclarado');
      if (this.creada && !this.resultado && this.user.token) this.avisar(ESPERA_FIRMA, 'Aviso');
    });
  }

  async ngOnChanges({ entrega }: SimpleChanges): Promise<void> {
    if (!entrega) return;
    // Wait even for a value that is already there: `alResultado` may change the screen's title, which isn't allowed during
    // change detection.
    const recibida = await this.esperar(Promise.resolve(this.entrega), 'creacion');
    if (entrega.currentValue === this.entrega) this.recibir(recibida);
  }

  readonly firmar = async (factor: DatosFactor): Promise<void> => {
    const enDosPasos = !this.ajustes.firmar && (this.user.tipo === 'empresa' || !!this.operacion.idOperaciones?.length);
    const respuesta = await this.esperar(this.enviarFirma(factor, enDosPasos), enDosPasos ? 'firma' : 'final');
    if (respuesta === 'continua') return;
    if (!esResultado(respuesta)) return this.recibir(respuesta);

    const { error, fallo, activable, varios } = respuesta;
    const claveErronea = codeOf(fallo) === errorFirma;
    // Show `salidasActivacion` if the operation can be activated now, or if the signature failed for another reason than a wrong factor.
    const sinActivar = enDosPasos && (activable || (fallo && !claveErronea));
    this.mostrar(sinActivar ? { ...respuesta, salidas: this.ajustes.salidasActivacion ?? [irAlInicio] } : respuesta);
    if (enDosPasos && !error && !varios) void this.collector.declareContext('firmarOperacion.firmaExitosa-PantallaActivación');
    if (claveErronea && !enDosPasos) void this.pedirOtraFirma();
    // The bank may have refused the code because this device's clock is wrong: get its difference from the bank's clock again.
    if (fallo && this.isNative) void this.totp.getAndsaveDelta().catch(() => undefined);
  };

  readonly activar = oneAtATime(() => this.activarPara());

  /** Activates the operation. `diaPago` is its new payment date, if the customer had to choose one. */
  readonly activarPara = async (diaPago?: string): Promise<void> => {
    const resultado = await this.esperar(this.operaciones.activar(this.operacion.idOperacion), 'final');
    void this.collector.declareContext(resultado.fallo ? 'contextoNoDeclarado' : 'firmarOperacion.FinDeLaOperación');
    this.mostrar({ ...resultado, diaPago, comprobante: resultado.comprobante && this.ajustes.comprobanteAlActivar });
    this.solicitarFecha = codeOf(resultado.fallo) === fechaExpirada;
  };

  salir({ state, params }: Salida): void {
    this.navigation.go(state, params);
  }

  avisar(mensaje: string, titulo: string): void {
    void this.popups.inform(mensaje, titulo);
  }

  eliminada(mensaje: string): void {
    this.mostrar({ paso: 'baja', error: false, icono: '0', mensaje });
  }

  generarPdf(options: { share: boolean }): void {
    const { idOperacion, tipoOperacion } = this.operacion;
    void this.documents.show(this.files.getComprobante(idOperacion!, this.ajustes.codigoOperacion ?? tipoOperacion), options);
  }

  private recibir(entrega: Entrega): void {
    this.operacion = entrega.operacion ?? {};
    this.resultado = undefined;
    if (esResultado(entrega)) this.mostrar(entrega);
    else if (this.operacion.activarOperacion) void this.activar();
  }

  /** Sends the signature: by the feature's own call, for several operations, for a company in two steps, or for a person in one. */
  private async enviarFirma(factor: DatosFactor, enDosPasos: boolean): Promise<Entrega | Resultado | 'continua'> {
    const { ajustes, operaciones } = this;
    const { idOperacion, idOperaciones, tipoSegundoFactor: tipo = 'SIN_SEGUNDO_FACTOR' } = this.operacion;
    if (ajustes.firmar) return tipo === 'TARJETA_CVV' && ajustes.cvv !== 'firma' ? fallida('final') : ajustes.firmar(factor, tipo);
    if (idOperaciones?.length) return operaciones.firmarMultiple(idOperaciones, tipo, factor);
    return enDosPasos ? operaciones.firmar(idOperacion, tipo, factor) : operaciones.firmarYActivar(idOperacion, tipo, factor);
  }

  /** The answer of a step, or its failure as a result. */
  private async esperar<T>(respuesta: Promise<T>, paso: Paso): Promise<T | Resultado> {
    this.esperando = true;
    const leida = await this.whileShown(respuesta.catch((fallo) => leerFallo(fallo, paso)));
    this.esperando = false;
    return leida;
  }

  /** Requests the next challenge after a wrong factor. This widget doesn't use the answer: the customer has to start again. */
  private async pedirOtraFirma(): Promise<void> {
    const { idOperacion } = this.operacion;
    const porOperacion = idOperacion ? () => this.segundoFactor.getSegundoFactor(idOperacion) : null;
    const { solicitarFirma = porOperacion } = this.ajustes;
    await solicitarFirma?.().catch(() => undefined);
  }

  /**
   * A company's operation stays open to all its signers. An operator who thinks it was cancelled may create it again, and
   * both get paid.
   */
  private get compartida(): boolean {
    const { firmar, eliminable } = this.ajustes;
    return this.user.tipo === 'empresa' && !firmar && !eliminable;
  }

  private get creada(): boolean {
    return this.compartida && !!this.operacion.idOperacion;
  }

  /** Shows a result. Every result passes here, wherever it comes from. */
  private mostrar(leido: Resultado): void {
    // A lost answer to a creation matters only for a company's shared operation: any other operation has no effect until it is signed.
    const sinRespuesta = leido.sinRespuesta && (leido.paso !== 'creacion' || this.compartida);
    const resultado = { ...leido, sinRespuesta };
    const { tituloCreada } = this.ajustes;
    if (tituloCreada && leido.paso === 'creacion') {
      Object.assign(resultado, leido.error ? { titulo: 'Error' } : { titulo: tituloCreada, icono: '0' });
    }
    if (this.creada && espera(leido)) resultado.subtitulo = leido.paso === 'final' ? ESPERA_ACTIVACION : ESPERA_FIRMA;
    const resto = this.ajustes.alResultado?.(resultado);
    this.completando = resto instanceof Promise;
    if (this.completando) void Promise.race([resto, wait(3000)]).finally(() => (this.completando = false));
    if (sinRespuesta) this.decirDondeVerificar(resultado);
    this.resultado = resultado;
    this.salidas = resultado.salidas ?? this.ajustes.salidas;
    if (!this.salidas.length) this.salidas = [irAlInicio];
    const pudoHacerse = (leido.varios ?? [resultado]).some(({ error, icono, sinRespuesta }) => !error || icono === '2' || sinRespuesta);
    if (pudoHacerse) this.cerrarElRegreso(resultado);
    this.solicitarFecha = false;
    this.mostrado.emit(resultado);
    if (leido.paso === 'final' && pudoHacerse && this.user.token) void this.refrescar();
  }

  /** Tells the customer where to check the operation. Replaces the result's buttons, because one of them could repeat it. */
  private decirDondeVerificar(resultado: Resultado): void {
    const { codigoOperacion = this.operacion.tipoOperacion, diaPago, salidas } = this.ajustes;
    const propia = this.ajustes.consulta ?? lugarDe(this.user, codigoOperacion, resultado.diaPago ?? diaPago);
    const consulta = resultado.paso === 'final' ? propia : PREPARED_OPERATIONS;
    const { state, ...lugar } = consulta;
    const inicio = salidas.find((salida) => salida.state === 'login') ?? irAlInicio;
    const subtitulo =
      this.user.tipo === 'empresa' && !this.ajustes.firmar && state !== PREPARED_OPERATIONS.state ? QUIZAS_ESPERA : undefined;
    for (const parte of [resultado, ...(resultado.varios ?? [])]) {
      if (parte.sinRespuesta) Object.assign(parte, { mensaje: lostAnswerText(consulta), subtitulo });
    }
    resultado.salidas = state ? [{ ...lugar, state }, inicio] : [inicio];
  }

  /** Closes the way back into the form, because the operation is done, or may be. */
  private cerrarElRegreso({ paso, error }: Resultado): void {
    this.navigation.forgetWay();
    const unico = this.ajustes.irrepetible && paso === 'final' && !error;
    this.pantalla?.leadOn(unico ? undefined : () => this.salir(this.salidas[0]));
  }

  private async refrescar(): Promise<void> {
    this.refrescando = true;
    await this.cuentas.actualizarSaldos();
    this.refrescando = false;
  }

  /**
   * Shows refusals of requests that the widget doesn't wait for, except the one for the balances. A refusal never replaces the
   * result of a successful operation.
   */
  private listenToRefusals(): void {
    const inform = (titulo: string) => (fallo: ErrorBody) => !this.esperando && !this.refrescando && this.avisar(takeReason(fallo), titulo);
    const end = (fallo: ErrorBody) => {
      if (this.esperando || this.resultado?.error === false) return inform('Aviso')(fallo);
      return this.mostrar({ ...fallida('firma', reasonOf(fallo)), fallo });
    };
    listen('operations:invalidBusinessTime', end);
    listen('operations:invalidState', end);
    listen('operations:cancelledInvalidDate', end);
    listen('session:errorDeNegocio', inform('Aviso'));
    listen('operations:invalidDate', inform('Fecha de pago'));
    listen('session:userBlocked', inform('SegundoFactor'));
  }
}
