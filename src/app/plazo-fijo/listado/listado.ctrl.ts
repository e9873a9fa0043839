/*
 * Lists the customer's term deposits and starts the early cancellation of one. Both the deposits
 * and the texts of the specifications are requested while the screen is being built. A
 * cancellation runs in steps: the customer confirms in a popup, the bank is asked for the signing
 * data, and the signing screen opens with that answer and the deposit. Nothing is cancelled here,
 * because the request that does it belongs to the signing screen.
 */
import { Component, inject } from '@angular/core';
import { evenIfRefused } from '../../core/http/outcome';
import { ModalComponent } from '../../core/modal/modal.component';
import { NavigationService } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { isAllowed } from '../../core/permissions/permissions';
import { SecurityDirective } from '../../core/permissions/security.directive';
import { PopupService } from '../../core/popup/popup.service';
import { HtmlDirective } from '../../core/screen/html.directive';
import { IconComponent } from '../../core/screen/icon.component';
import { ScreenComponent } from '../../core/screen/screen.component';
import { UserService } from '../../core/user/user.service';
import { whileShown } from '../../core/while-shown';
import { AccionesComponent } from '../../shared/acciones/acciones.component';
import { formatDay, instantOf } from '../../shared/calendar/dates';
import { collectorContext } from '../../shared/collector/collector-context';
import { FilasComponent } from '../../shared/dato/filas.component';
import { InformacionComponent } from '../../shared/informacion/informacion.component';
import { LeidoComponent } from '../../shared/leido/leido.component';
import { Listado } from '../../shared/list/listado';
import { ListadoComponent } from '../../shared/list/listado.component';
import { listaDe, exigirRespuesta } from '../../shared/list/listas';
import { PlazoFijoResource } from '../plazo-fijo.resource';
import { ConfirmarPrecancelacionComponent } from './confirmar-precancelacion.component';
import { detalle, resumen } from './filas';
import { PlazoFijo, puedePrecancelar } from './plazo-fijo';

/**
 * The fallback to 0 keeps NaN out of the sort, whose order would otherwise be unreliable. Such a
 * deposit goes after those with a later date.
 */
const vence = ({ fechaVencimiento }: PlazoFijo) => instantOf(fechaVencimiento) || 0;

/** The deposits in force, the latest maturity first. */
@Component({
  imports: [
    AccionesComponent,
    FilasComponent,
    HtmlDirective,
    IconComponent,
    InformacionComponent,
    LeidoComponent,
    ListadoComponent,
    ModalComponent,
    ScreenComponent,
    SecurityDirective,
  ],
  templateUrl: '../views/listado.html',
  styleUrl: '../views/listado.css',
})
export class ListadoPlazoFijoCtrl {
  private readonly resource = inject(PlazoFijoResource);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();
  readonly navigation = inject(NavigationService);
  readonly user = inject(UserService).user;
  readonly resumen = resumen;
  readonly detalle = detalle;
  readonly puedePrecancelar = puedePrecancelar;

  readonly permisoListado = isAllowed(this.user, ['consultaPlazosFijosVigentes/ingresar']);
  /**
   * `exigirRespuesta` gets the answer before its `plazosFijos` is read, and the sort subtracts a
   * from b to put the higher instant first.
   */
  readonly plazosFijos = new Listado(async () =>
    listaDe(exigirRespuesta(await this.resource.getPlazosFijos()).plazosFijos).sort((a, b) => vence(b) - vence(a)),
  ).pedirSiFalta();
  readonly tipos = new Listado(async () => (await this.resource.especificaciones())?.contenidos).pedirSiFalta();
  especificacionesAbiertas = false;
  /** Time of the last tap on a deposit. It decides whether the deposit is old enough to be cancelled. */
  ahora = Date.now();

  constructor() {
    void collectorContext('consultaPlazosFijosVigentes');
  }

  abrirEspecificaciones(): void {
    this.tipos.pedirSiFalta();
    this.especificacionesAbiertas = true;
  }

  anotarMomento(): void {
    this.ahora = Date.now();
  }

  readonly precancelar = oneAtATime(async (data: PlazoFijo) => {
    // Going back ends the operation before any request is made.
    if (!(await this.whileShown(this.confirmar(data)))) return;
    try {
      // `evenIfRefused` lets a refusal through as an answer, since the signing screen is the one
      // that shows why the bank refuses.
      const response = await this.whileShown(evenIfRefused(this.resource.solicitarFirma()));
      this.navigation.go('banca.plazofijo.segundoFactor', { response, data });
    } catch (fallo) {
      void this.popups.failure(fallo);
    }
  });

  /**
   * Resolves once the popup has closed, whichever way that happened.
   */
  private async confirmar({ fechaVencimiento }: PlazoFijo): Promise<boolean> {
    let respuesta: boolean | undefined;
    const popup = this.popups.show(ConfirmarPrecancelacionComponent, 'Precancelar', {
      vencimiento: formatDay(fechaVencimiento),
      responder: (confirma) => {
        // The first tap wins: after false, a quick second tap with true changes nothing, because
        // `??=` assigns only while there is no answer.
        respuesta ??= confirma;
        // `popup` can be used inside its own declaration because a tap comes after `show` has
        // returned.
        popup.close();
      },
    });
    await popup.closed;
    // A popup closed without either button leaves `respuesta` undefined, which counts as a no.
    return !!respuesta;
  }
}
