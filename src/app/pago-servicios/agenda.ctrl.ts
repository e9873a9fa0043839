/*
 * Lists the bills due for the customer's debit card and starts the payment of one. The list
 * travels to the payment form with the chosen bill and can come back as the `agenda` parameter,
 * which saves a second request.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { isSwitchedOff } from '../core/permissions/permissions';
import { UserService } from '../core/user/user.service';
import { TarjetaDebito } from '../shared/adhesiones/tarjeta-debito';
import { collectorContext } from '../shared/collector/collector-context';
import { DiaPipe } from '../shared/formats/fechas';
import { FormatCorrencyPipe, FormatCurrencyPipe } from '../shared/formats/importes';
import { Listado } from '../shared/list/listado';
import { ListadoComponent } from '../shared/list/listado.component';
import { TandasComponent } from '../shared/list/tandas.component';
import { Factura, PagoServiciosResource } from './pago-servicios.resource';
import { identificadorDe, nuevoPago } from './pago/pago';

/** The bills that are due. */
@Component({
  imports: [DiaPipe, FormatCorrencyPipe, FormatCurrencyPipe, ListadoComponent, TandasComponent],
  templateUrl: './views/agenda.html',
})
export class AgendaCtrl {
  private readonly resource = inject(PagoServiciosResource);
  private readonly tarjeta = inject(TarjetaDebito);
  private readonly navigation = inject(NavigationService);

  /**
   * A template reaches only members of its class, so the imported function is exposed here.
   */
  readonly identificadorDe = identificadorDe;
  readonly agenda = new Listado<Factura>();

  constructor() {
    // Every link opens this tab, even for a customer who may use only the other one.
    if (isSwitchedOff(inject(UserService).user, ['pagoServicios'])) {
      this.navigation.go('banca.pagoservicios.listados.consulta');
      // Leaves before the context is set or any bill is requested.
      return;
    }
    void collectorContext('pagoServicios');
    const { agenda } = screenParams<'banca.pagoservicios.listados.proximos'>();
    // With `??`, a list that was handed back is used even if it is empty; the bank is asked only
    // if none came. The async function turns both cases into a promise.
    void this.agenda.cargar(async () => agenda ?? this.pedirAgenda());
  }

  pagar(factura: Factura): void {
    this.navigation.go('banca.pagoservicios.detalle-proximos', { data: nuevoPago(factura), agenda: this.agenda.items });
  }

  private async pedirAgenda() {
    return (await this.resource.getAgenda({ tarjetaDebito: await this.tarjeta.numero }))?.agendaDePagos;
  }
}
