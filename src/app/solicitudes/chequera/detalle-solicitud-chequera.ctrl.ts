/*
 * Takes the order that the form passed as screen parameters, and sends it to the bank when the
 * customer confirms. `solicitar` builds the request and hands its promise to `crear`, whose result
 * lands in `entrega`. From here the customer can go back to the form with the whole order, leave
 * for the accounts, or start another request of the same kind.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { ScreenComponent } from '../../core/screen/screen.component';
import { Entrega, PantallaFirmaComponent, AjustesFirma, crearOAvisar } from '../../segundo-factor';
import { ConFirma, ConfirmacionComponent, Firmantes } from '../../shared/confirmacion/confirmacion.component';
import { DatoComponent } from '../../shared/dato/dato.component';
import { SolicitudResource } from '../solicitud.resource';
import { chequeraDe } from './chequeras';

const formulario = 'banca.solicitudes.solicitudChequera';

/** Confirms the request for a cheque book, and has it signed. */
@Component({
  imports: [ConfirmacionComponent, DatoComponent, PantallaFirmaComponent, ScreenComponent],
  templateUrl: './views/detalle-solicitud-chequera.html',
})
export class DetalleSolicitudChequeraCtrl {
  private readonly resource = inject(SolicitudResource);
  private readonly navigation = inject(NavigationService);
  private readonly crear = crearOAvisar();

  /**
   * Read once, when the screen is created. `chequera` and `ajustes` are derived from it, so it
   * must stay above them.
   */
  readonly pedido = screenParams<'banca.solicitudes.solicitud-sf-chequera'>();
  readonly chequera = chequeraDe(this.pedido);
  readonly firmantes: Firmantes = {
    firmar: 'solicitudes/firmar',
    enviarFirma: 'solicitudes/enviarFirma',
    textoEnviar: 'Enviar a la Firma',
  };
  /**
   * The way to another request passes on only `isDigital`: the form keeps its kind but gets
   * nothing of this order. `editar` passes the whole order instead.
   */
  readonly ajustes: AjustesFirma = {
    boton: 'Solicitar',
    cancelar: { state: 'banca.cuentas' },
    salidas: [{ texto: 'Ir a otra solicitud', state: formulario, params: { isDigital: this.pedido.isDigital } }],
  };
  entrega?: Entrega;

  readonly editar = () => this.navigation.go(formulario, this.pedido);
  readonly cancelar = () => this.navigation.go('banca.cuentas');

  /**
   * `oneAtATime` keeps a second tap from creating a second request while the first is under way.
   */
  readonly solicitar = oneAtATime(async (conFirma: ConFirma) => {
    const { id, tipo, descripcion } = this.pedido.solicitud;
    // The `tipo` of the chosen cheque book goes out as `tipoChequera`, without spaces: "A B"
    // becomes "AB", and a missing one an empty text. The `tipo` sent beside it is a fixed number,
    // unrelated to that value.
    const chequera = { tipoChequera: String(tipo ?? '').replace(/\s/g, ''), cantidad: 1, tipo: 3, descripcion, id } as const;
    // Not awaited here: `crear` receives the promise itself, and so its failure too.
    const creacion = this.resource.generarSolicitud({ idCuenta: this.pedido.cuenta.id, conFirma, ...chequera });
    this.entrega = await this.crear(creacion, { tarjetaBloqueada: true });
  });
}
