/*
 * Shows the validated deposit for confirmation and creates it on request. Everything turns on
 * `entrega`: while it is `undefined` the template shows the confirmation; once `crear` sets it,
 * the second factor takes its place and the way back to the form disappears. When that step ends
 * without error, the receipt is requested and its data is added to the same rows. The data and the
 * bank's conditions come from navigation and aren't changed here.
 */
import { Component, ViewChild, inject } from '@angular/core';
import { CONST_CORE } from '../../core/config/const-core';
import { keepFromAlert } from '../../core/connectivity/untold';
import { evenIfRefused } from '../../core/http/outcome';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { PopupService } from '../../core/popup/popup.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { whileShown } from '../../core/while-shown';
import { Entrega, OperacionesResource, SegundoFactorCtrl, AjustesFirma, crearOAvisar, irAlInicio } from '../../segundo-factor';
import { ConFirma, ConfirmacionComponent } from '../../shared/confirmacion/confirmacion.component';
import { Fila, FilasComponent } from '../../shared/dato/filas.component';
import { PlazoFijoResource } from '../plazo-fijo.resource';
import { Constituido, filasDelPlazo } from './filas';
import { cuerpoCreacion } from './nuevo';

const LISTADO = 'banca.plazofijo.listado';
const lectura = {
  tarjetaBloqueada: true,
  tipoOperacion: CONST_CORE.codigoOperacion.PLAZO_FIJO,
  sinMotivo: CONST_CORE.mensajeError.generico,
};

/** Shows the deposit with the bank's conditions, and creates it. Then the signature replaces the data on the same screen. */
@Component({
  imports: [ConfirmacionComponent, FilasComponent, ScreenComponent, SegundoFactorCtrl],
  template: `
    <app-screen [titulo]="titulo" [volver]="entrega ? undefined : editar">
      @if (entrega) {
        <app-segundo-factor [ajustes]="ajustes" [entrega]="entrega">
          <ng-template #detalle><app-filas [filas]="filas" /></ng-template>
        </app-segundo-factor>
      } @else {
        <app-confirmacion
          boton="Constituir"
          [editar]="editar"
          [cancelar]="cancelar"
          [confirmar]="crear"
          [firmantes]="{ firmar: 'constitucionPlazoFijo/firmar', enviarFirma: 'constitucionPlazoFijo/enviarFirma' }"
        >
          <app-filas [filas]="filas" />
        </app-confirmacion>
      }
    </app-screen>
  `,
})
export class DetallePlazoFijoCtrl {
  private readonly resource = inject(PlazoFijoResource);
  private readonly operaciones = inject(OperacionesResource);
  private readonly navigation = inject(NavigationService);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();
  private readonly crearOAvisar = crearOAvisar((fallo) => this.popups.failure(fallo, undefined, 'Informe'));
  private readonly params = screenParams<'banca.plazofijo.detalle'>();
  /**
   * Undefined until the view exists, hence the `?.` where it is used.
   */
  @ViewChild(ScreenComponent) private readonly pantalla?: ScreenComponent;

  titulo = 'Detalle Plazo Fijo';
  /**
   * Besides switching the template, it makes `filas` return the rows of the result.
   */
  entrega?: Entrega;
  private comprobante: Constituido['comprobante'];

  readonly ajustes: AjustesFirma = {
    boton: 'Constituir',
    cancelar: { state: LISTADO },
    salidas: [
      { texto: 'Volver', state: LISTADO },
      { ...irAlInicio, texto: 'Ir al Inicio' },
    ],
    salidasActivacion: [{ texto: 'Otro plazo fijo', state: LISTADO }, irAlInicio],
    // Called with the steps of the signature; only a final step without an error means that there
    // is a receipt to look for.
    alResultado: ({ paso, error }) => paso === 'final' && !error && this.buscarComprobante(),
  };

  /**
   * Computed on each read, so the rows of the receipt appear as soon as `comprobante` is set,
   * without further steps.
   */
  get filas(): Fila[] {
    const hecho = this.entrega && { idOperacion: this.entrega.operacion?.idOperacion, comprobante: this.comprobante };
    return filasDelPlazo(this.params.nuevo, this.params.nuevoValidado, hecho);
  }

  /**
   * Returns `nuevo` with its lists and holidays, so the form opens filled in and doesn't request
   * them again.
   */
  readonly editar = () => this.navigation.go('banca.plazofijo.constitucion', { nuevo: this.params.nuevo });
  readonly cancelar = () => this.navigation.go(LISTADO);

  readonly crear = oneAtATime(async (conFirma: ConFirma) => {
    this.titulo = 'Constitución Plazo Fijo';
    // The confirmation answers with a code, but the request needs a boolean: 's' becomes `true`,
    // anything else `false`.
    const cuerpo = cuerpoCreacion(this.params.nuevo, this.params.nuevoValidado, conFirma === 's');
    // If nothing was created, this yields no delivery: `entrega` stays `undefined` and the
    // confirmation remains on the screen for another attempt.
    this.entrega = await this.crearOAvisar(evenIfRefused(this.resource.crear(cuerpo)), lectura);
    // The content is replaced without navigation, so the screen would otherwise keep the scroll
    // position of the confirmation's button.
    if (this.entrega) this.pantalla?.scrollToTop();
  });

  /** Requests the receipt. The deposit is already made, so after a failure the result only lacks some rows. */
  private async buscarComprobante(): Promise<void> {
    const pedido = this.operaciones.findComprobante({ idOperacion: this.entrega?.operacion?.idOperacion });
    // The handler turns a failure into `undefined`, so nothing is thrown and `comprobante` just
    // stays empty. `keepFromAlert` receives the failure first.
    this.comprobante = (await this.whileShown(pedido).catch((fallo) => void keepFromAlert(fallo)))?.comprobante;
  }
}
