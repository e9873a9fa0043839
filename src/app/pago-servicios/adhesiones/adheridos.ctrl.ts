/*
 * Lists the services registered with the customer's debit card and lets the customer look up
 * payments, change an annotation or cancel a registration. Each request first awaits the card
 * number from `tarjeta`, then goes through the resource. The actions share the list in
 * `servicios`: the search filters it, an edit changes one of its objects in place, and a
 * cancellation removes an item and takes in a fresh list.
 */
import { Component, inject } from '@angular/core';
import { keepFromAlert } from '../../core/connectivity/untold';
import { reasonOf } from '../../core/http/outcome';
import { NavigationService } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { PopupService } from '../../core/popup/popup.service';
import { IconComponent } from '../../core/screen/icon.component';
import { UserService } from '../../core/user/user.service';
import { whileShown } from '../../core/while-shown';
import { AdhesionComponent } from '../../shared/adhesiones/adhesion.component';
import { pedirAnotacion } from '../../shared/adhesiones/anotacion';
import { Fila, HistorialComponent } from '../../shared/adhesiones/historial.component';
import { TarjetaDebito } from '../../shared/adhesiones/tarjeta-debito';
import { formatDay } from '../../shared/calendar/dates';
import { collectorContext } from '../../shared/collector/collector-context';
import { formatCurrency } from '../../shared/formats/importes';
import { BuscadorComponent } from '../../shared/list/buscador.component';
import { buscar } from '../../shared/list/buscar';
import { Listado } from '../../shared/list/listado';
import { ListadoComponent } from '../../shared/list/listado.component';
import { TandasComponent } from '../../shared/list/tandas.component';
import { PagoEfectuado, PagoServiciosResource, Servicio } from '../pago-servicios.resource';

const SIN_PAGOS = 'No posee pagos efectuados para este servicio';
/**
 * Stands in for an empty history. It has four cells, like the rows of `filaDe`, so the columns
 * still match.
 */
const sinPagos: Fila = { celdas: ['-', '$ -', '-', '-'], hablada: SIN_PAGOS };

/**
 * Builds the visible cells and a sentence with the same data. An amount that formats to nothing
 * gets no lone "$" in its cell, and `?? ''` keeps the word "undefined" out of the sentence.
 */
function filaDe({ fechaPago, importe, cuota, codSeg }: PagoEfectuado): Fila {
  const [fecha, monto] = [formatDay(fechaPago), formatCurrency(importe)];
  return {
    celdas: [fecha, monto && `$ ${monto}`, cuota, codSeg],
    hablada: `Fecha de pago: ${fecha}. Importe: ${monto} pesos. Cuota de pago: ${cuota ?? ''}. Código de seguridad: ${codSeg ?? ''}.`,
  };
}

/** The registered services ("adheridos"), with their past payments. */
@Component({
  imports: [AdhesionComponent, BuscadorComponent, HistorialComponent, IconComponent, ListadoComponent, TandasComponent],
  templateUrl: '../views/adheridos.html',
  host: { class: 'formulario' },
})
export class AdheridosCtrl {
  private readonly resource = inject(PagoServiciosResource);
  private readonly tarjeta = inject(TarjetaDebito);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();
  readonly navigation = inject(NavigationService);

  readonly esPersona = inject(UserService).user.tipo === 'persona';
  readonly servicios = new Listado<Servicio>();
  readonly sinPagos = SIN_PAGOS;
  buscado = '';

  constructor() {
    void collectorContext('serviciosAdheridos');
    void this.servicios.cargar(() => this.pedirServicios());
  }

  /**
   * Filters anew on each read, so the result follows both the search text and changes to the list.
   */
  get encontrados(): Servicio[] {
    return buscar(this.servicios.items, this.buscado);
  }

  /**
   * Gives at least one row: a missing answer, a missing list and an empty list all end in
   * `sinPagos`. A failed request is left to the caller. `codigoEnte` is renamed because the
   * route's placeholder is `:ente`.
   */
  async pagosEfectuados({ codigoIdentificacion, codigoEnte: ente }: Servicio): Promise<Fila[]> {
    const respuesta = await this.resource.getPagos({ tarjetaDebito: await this.tarjeta.numero, codigoIdentificacion, ente });
    const filas = (respuesta?.pagosEfectuados ?? []).map(filaDe);
    return filas.length ? filas : [sinPagos];
  }

  readonly editarAnotacion = oneAtATime(async (servicio: Servicio) => {
    const anotacionPersonal = await this.whileShown(pedirAnotacion(this.popups, servicio.anotacionPersonal, { required: true }));
    // No new text means no request and no change.
    if (!anotacionPersonal) return;
    const tarjetaDebito = await this.tarjeta.numero;
    try {
      await this.whileShown(this.resource.modificarAnotacion({ idServicio: servicio.servicioId, anotacionPersonal, tarjetaDebito }));
      // Set only after the bank has accepted the change. As this is the object from the list, its
      // row needs no reload, and after a refusal the old text is still there.
      servicio.anotacionPersonal = anotacionPersonal;
    } catch (fallo) {
      void this.popups.failure(fallo, 'Hubo un error al cambiar la anotación del servicio', 'Error');
    }
  });

  readonly darDeBaja = oneAtATime(async ({ servicioId: idServicio, anotacionPersonal }: Servicio) => {
    const pregunta =
      '<p>Se dará de baja el servicio adherido seleccionado. Al hacerlo, ya no visualizarán  los pagos efectuados históricos.</p><p>¿Desea Continuar?</p>';
    if (!(await this.whileShown(this.popups.confirm(pregunta, 'Dar de Baja', ['Cancelar', 'Continuar'])))) return;
    const tarjetaDebito = await this.tarjeta.numero;
    try {
      // The request type demands an annotation even for a cancellation, so a service without one
      // sends an empty text.
      await this.whileShown(this.resource.bajaServicio({ tarjetaDebito, idServicio, anotacionPersonal: anotacionPersonal ?? '' }));
    } catch (fallo) {
      // A failure that carries a reason is titled "Error", otherwise "Aviso". Returning here keeps
      // the service in the list.
      return void this.popups.failure(fallo, undefined, reasonOf(fallo) ? 'Error' : 'Aviso');
    }
    // `pedirServicios()` is called here, after the bank has accepted, so the list it asks for is
    // the new one. It stands outside the `try` because a failed reload must not be reported as a
    // failed cancellation.
    await this.servicios.quitar(({ servicioId }) => servicioId === idServicio, this.pedirServicios()).catch(keepFromAlert);
  });

  private async pedirServicios() {
    return (await this.resource.getAdhesiones({ tarjetaDebito: await this.tarjeta.numero }))?.serviciosAdheridos;
  }
}
