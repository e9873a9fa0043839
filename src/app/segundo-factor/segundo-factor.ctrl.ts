import { Component, ContentChild, Input, OnChanges, SimpleChanges, TemplateRef, inject } from '@angular/core';
import { Platform } from '../../platform/platform';
import { ClaveMovilTotp } from '../clave-movil';
import { BiocatchService } from '../core/collector/biocatch.service';
import { CONST_CORE } from '../core/config/const-core';
import { CuentasService } from '../core/cuentas/cuentas.service';
import { listen } from '../core/events/event.service';
import { DocumentViewer } from '../core/files/document-viewer';
import { FileService } from '../core/files/file.service';
import { ErrorBody, errorBody } from '../core/http/error-body';
import { oneAtATime } from '../core/one-at-a-time';
import { PopupService } from '../core/popup/popup.service';
import { UserService } from '../core/user/user.service';
import { whileShown } from '../core/while-shown';
import { FactorComponent } from './factor.component';
import { FinalizarOperacionComponent } from './finalizar-operacion.component';
import type { Data2doFactor, DataTransferencia, Entrega, Resultado, Salida, SigningHost } from './host';
import { leerFallo, leerFinal, leerResultado, leerVarios } from './leer-resultado';
import type { ResultadoFirma } from './operaciones.resource';
import { OperacionesService } from './operaciones.service';
import { SegundoFactorService } from './segundo-factor.service';
import { SolicitaFechaComponent } from './solicita-fecha.component';

const { errorFirma, fechaExpirada } = CONST_CORE.codigosError;

/**
 * Has an operation signed: asks for the factor, signs, offers the activation where it is a step of its own, and shows
 * what came of it. Persons sign and activate at once; a company's operation may need several signers.
 */
@Component({
  selector: 'app-segundo-factor',
  imports: [FactorComponent, FinalizarOperacionComponent, SolicitaFechaComponent],
  templateUrl: './views/templateSF.html',
  host: { class: 'formulario' },
})
export class SegundoFactorCtrl implements OnChanges {
  private readonly operaciones = inject(OperacionesService);
  private readonly segundoFactor = inject(SegundoFactorService);
  private readonly cuentas = inject(CuentasService);
  private readonly files = inject(FileService);
  private readonly documents = inject(DocumentViewer);
  private readonly popups = inject(PopupService);
  private readonly totp = inject(ClaveMovilTotp);
  private readonly isNative = inject(Platform).isNative;
  private readonly esEmpresa = inject(UserService).user.tipo === 'empresa';
  private readonly whileShown = whileShown();
  private readonly collector = inject(BiocatchService);

  @Input({ required: true }) host!: SigningHost;
  @Input({ required: true }) entrega!: Entrega;
  /** `<ng-template #detalle>` within the widget's tag: what the result tells of the operation. */
  @ContentChild('detalle') readonly detalle?: TemplateRef<unknown>;

  operacion: DataTransferencia = {};
  resultado?: Resultado;
  /** Between a company's signature and its activation. A failed signature stays there too, unless its factor was wrong. */
  sinActivar = false;
  solicitarFecha = false;

  constructor() {
    this.listenToRefusals();
    listen('download:pdf', () => this.generarPdf({ share: false }));
    listen('share:pdf', () => this.generarPdf({ share: true }));
  }

  ngOnChanges({ entrega }: SimpleChanges): void {
    if (!entrega) return;
    this.operacion = this.entrega.operacion ?? {};
    this.resultado = 'mensaje' in this.entrega ? this.entrega : undefined;
    this.sinActivar = this.solicitarFecha = false;
    if (this.operacion.activarOperacion) void this.activar();
  }

  get salidas(): Salida[] {
    return (this.sinActivar && this.host.salidasActivacion) || this.host.salidas;
  }

  /** The host signs, or several operations together, or a company in two steps, or a person in one. */
  readonly firmar = (factor: Data2doFactor): Promise<void> => {
    const { host, operaciones } = this;
    const { idOperacion, idOperaciones, tipoSegundoFactor: tipo = 'SIN_SEGUNDO_FACTOR' } = this.operacion;
    const firma = <T>(answer: Promise<T>, read: (respuesta: T) => void) =>
      this.whileShown(answer).then(read, (failure) => this.leerFirmaFallida(failure));

    if (host.firmar) return firma(host.firmar(factor, tipo), (respuesta) => respuesta && this.mostrar(leerFinal(respuesta), respuesta));
    if (idOperaciones?.length) {
      return firma(operaciones.firmarMultiple(idOperaciones, tipo, factor), (respuestas) => this.mostrar(leerVarios(respuestas)));
    }
    if (this.esEmpresa) return firma(operaciones.firmar(idOperacion, tipo, factor), (respuesta) => this.leerFirma(respuesta));
    return firma(operaciones.firmarYActivar(idOperacion, tipo, factor), (respuesta) => this.leerActivacion(respuesta, true));
  };

  readonly activar = oneAtATime(() =>
    this.whileShown(this.operaciones.activar(this.operacion.idOperacion)).then(
      (respuesta) => {
        void this.collector.declareContext('firmarOperacion.FinDeLaOperación');
        this.leerActivacion(respuesta, !!this.host.comprobanteAlActivar);
      },
      (failure) => {
        void this.collector.declareContext('contextoNoDeclarado');
        this.mostrar(leerFallo(failure, true));
        this.solicitarFecha = errorBody(failure).codigoError === fechaExpirada;
      },
    ),
  );

  eliminada(mensaje: string): void {
    this.mostrar({ mensaje, icono: '0', error: false });
  }

  generarPdf(options: { share: boolean }): void {
    const { idOperacion, tipoOperacion } = this.operacion;
    void this.documents.show(this.files.getComprobante(idOperacion!, this.host.codigoOperacion ?? tipoOperacion!), options);
  }

  private leerFirma(respuesta?: ResultadoFirma): void {
    const resultado = leerResultado(respuesta);
    if (!resultado.error) void this.collector.declareContext('firmarOperacion.firmaExitosa-PantallaActivación');
    this.mostrar(resultado, respuesta);
    this.sinActivar = !resultado.error && respuesta?.aptoActivacion === true;
  }

  private leerActivacion(respuesta: ResultadoFirma | undefined, conComprobante: boolean): void {
    const resultado = leerFinal(respuesta, conComprobante);
    this.mostrar(resultado, respuesta);
    if (!resultado.error) void this.cuentas.actualizarSaldos();
  }

  private leerFirmaFallida(failure: unknown): void {
    const enDosPasos = this.esEmpresa && !this.host.firmar;
    const rechazada = errorBody(failure).codigoError === errorFirma;
    const resultado = leerFallo(failure, !enDosPasos);
    this.mostrar(resultado);
    this.sinActivar = enDosPasos && !rechazada;
    if (rechazada && !enDosPasos) void this.reintentarFirma(resultado.mensaje);
    // The code may have been refused because this device's clock has gone astray.
    if (this.isNative) void this.totp.getAndsaveDelta().catch(() => undefined);
  }

  /** The bank wants the next challenge asked for, though this widget signs once only and the customer starts over. */
  private async reintentarFirma(mensaje: string): Promise<void> {
    const { idOperacion } = this.operacion;
    const porOperacion = idOperacion ? () => this.segundoFactor.getSegundoFactor(idOperacion) : null;
    const { solicitarFirma = porOperacion } = this.host;
    if (solicitarFirma && (await this.whileShown(solicitarFirma()).catch(() => undefined))) {
      void this.popups.inform(mensaje, 'Error de datos');
    }
  }

  private mostrar(resultado: Resultado, respuesta?: ResultadoFirma): void {
    this.sinActivar = this.solicitarFecha = false;
    this.host.onResultado?.(resultado, respuesta);
    this.resultado = resultado;
  }

  /** What the bank refuses on the way, whichever request it was. What has been done stays done. */
  private listenToRefusals(): void {
    const onTheWay =
      (react: (mensaje: string) => unknown) =>
      ({ mensaje = '' }: ErrorBody) => {
        if (this.resultado?.error !== false || this.sinActivar) react(mensaje);
      };
    const end = onTheWay((mensaje) => this.mostrar({ mensaje, icono: '1', error: true }));
    listen('operations:invalidBusinessTime', end);
    listen('operations:invalidState', end);
    listen('operations:cancelledInvalidDate', end);
    const inform = (title: string) => onTheWay((mensaje) => this.popups.inform(mensaje, title));
    listen('session:errorDeNegocio', inform('Aviso'));
    listen('operations:invalidDate', inform('Fecha de pago'));
    listen('session:userBlocked', inform('SegundoFactor'));
  }
}
