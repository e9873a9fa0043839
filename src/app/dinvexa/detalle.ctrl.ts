/*
 * Turns a drafted cash order into a real one and ends with its PIN and receipt. The draft arrives
 * in the screen params; `guardarOperacion` sends it and keeps the answer in `entrega`. The signing
 * step then reports back through `ajustes.alResultado`, which leads to `recibir`. That method
 * needs `entrega` from the earlier call, because it takes the operation id for the receipt from
 * it.
 */
import { Component, inject } from '@angular/core';
import { SETTINGS } from '../../settings';
import { CONST_CORE } from '../core/config/const-core';
import { keepFromAlert } from '../core/connectivity/untold';
import { completed } from '../core/http/complete';
import { alreadyReported } from '../core/http/error-body';
import { errorMessageOf, evenIfRefused } from '../core/http/outcome';
import { MediaService } from '../core/media/media.service';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { oneAtATime } from '../core/one-at-a-time';
import { PopupService } from '../core/popup/popup.service';
import { ScreenComponent } from '../core/screen/screen.component';
import { whileShown } from '../core/while-shown';
import { Entrega, OperacionesResource, Resultado, SegundoFactorCtrl, AjustesFirma, crearOAvisar } from '../segundo-factor';
import { timeOf } from '../shared/calendar/dates';
import { ConfirmacionComponent } from '../shared/confirmacion/confirmacion.component';
import { CuentaTextoComponent } from '../shared/cuenta/cuenta-texto.component';
import { DatoComponent } from '../shared/dato/dato.component';
import { DiaPipe } from '../shared/formats/fechas';
import { FormatCurrencyPipe } from '../shared/formats/importes';
import { InformacionComponent } from '../shared/informacion/informacion.component';
import { LeidoComponent } from '../shared/leido/leido.component';
import { ComprobanteDinvexa, DinvexaResource } from './dinvexa.resource';
import { documentoDe, ordenDe } from './orden';

const LISTADO = 'banca.dinvexa.listado';

/** Confirms the order, has it signed and shows its PIN. No other screen can show the PIN. */
@Component({
  imports: [
    ConfirmacionComponent,
    CuentaTextoComponent,
    DatoComponent,
    DiaPipe,
    FormatCurrencyPipe,
    InformacionComponent,
    LeidoComponent,
    ScreenComponent,
    SegundoFactorCtrl,
  ],
  templateUrl: './views/detalle.html',
  styles: '.pin { --grande: 32px; color: var(--tema) }',
})
export class DinvexaDetalleCtrl {
  private readonly resource = inject(DinvexaResource);
  private readonly operaciones = inject(OperacionesResource);
  private readonly navigation = inject(NavigationService);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();
  /**
   * A failure that was already reported gets no second popup. Any other shows the bank's own
   * message, or the generic text if it sent none.
   */
  private readonly crear = crearOAvisar(
    (fallo) => alreadyReported(fallo) || this.popups.inform(errorMessageOf(fallo) ?? CONST_CORE.mensajeError.generico, 'Error'),
  );
  private readonly params = screenParams<'banca.dinvexa.detalleOrdenDinvexa'>();
  readonly media = inject(MediaService);

  readonly timeOf = timeOf;
  readonly cajeros = SETTINGS.dinvexaAtmsPage;
  readonly data = this.params.data;
  readonly documento = documentoDe(this.data);
  titulo = 'Detalle de Orden';
  /**
   * Undefined until the order is created. A refused creation leaves it so, and the customer can
   * try again.
   */
  entrega?: Entrega;
  pin = '';
  comprobante?: ComprobanteDinvexa;

  readonly ajustes: AjustesFirma = {
    boton: 'Crear',
    cancelar: { state: LISTADO },
    salidas: [{ texto: 'Otra orden', state: LISTADO }],
    consulta: { texto: 'Órdenes de Extracción', state: LISTADO },
    codigoOperacion: CONST_CORE.codigoOperacion.DINVEXA,
    irrepetible: true,
    // The arrow function keeps `this` on the screen when the signing code calls it.
    alResultado: (resultado) => this.recibir(resultado),
  };

  readonly editar = () => this.navigation.go('banca.dinvexa.nuevaOrdenDinvexa', this.params);
  readonly cancelar = () => this.navigation.go('banca.transferencias.menu');

  /**
   * A second tap while the request runs is ignored, so it can't create a second order.
   */
  readonly guardarOperacion = oneAtATime(async () => {
    this.entrega = await this.crear(evenIfRefused(this.resource.save(ordenDe(this.data))));
    // The title changes only if the creation succeeded and the draft repeats an earlier order.
    if (this.entrega && this.data.orden) this.titulo = 'Orden de Extracción';
  });

  /**
   * Any step after 'creacion' sets the finished title, even one with an error. Only 'final'
   * without an error goes on to the PIN and the receipt.
   */
  private async recibir({ paso, error, respuesta }: Resultado): Promise<void> {
    if (paso !== 'creacion') this.titulo = 'Orden de Extracción Finalizada';
    if (paso !== 'final' || error) return;
    // Set before the receipt is requested, so that a slow or failed receipt can't hold back the
    // PIN. If the answer has none, it stays an empty text.
    this.pin = String(respuesta?.datosAdicionales ?? '');
    const { data, documento } = this;
    const idOperacion = this.entrega?.operacion?.idOperacion;
    const pedido = this.operaciones.findComprobante({ idOperacion });
    // The order was created. If only its receipt fails, show no error: the customer might create the order again.
    const recibo = await this.whileShown(pedido).catch((fallo) => void keepFromAlert(fallo));
    // Built from the draft, so there is something to show even if the request failed and `recibo`
    // is undefined.
    const firmada: ComprobanteDinvexa = {
      idOperacion,
      tipoDocumento: documento.nombre,
      documento: String(documento.numero),
      cuentaFormateada: data.cuenta?.cuentaFormateada,
      simboloMonedaCtaDebito: '$',
      montoTotal: data.monto,
      correo: data.mail,
      anotacionPersonal: data.anotacion,
    };
    this.comprobante = completed(firmada, recibo?.comprobante);
  }
}
