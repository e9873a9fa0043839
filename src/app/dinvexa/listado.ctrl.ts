/*
 * Shows the earlier cash orders and starts a new one, either blank or for the person of an earlier
 * order. On the first visit it requests three lists at once. They then travel in the navigation
 * params to the form and back, so a return from the form reuses them and requests nothing.
 */
import { Component, inject } from '@angular/core';
import { formatAmount, toCents } from '../core/money';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { ScreenComponent } from '../core/screen/screen.component';
import { UserService } from '../core/user/user.service';
import { CuentasPropiasService } from '../shared/cuenta/cuentas-propias.service';
import { EstadoComponent } from '../shared/estado/estado.component';
import { DiaPipe } from '../shared/formats/fechas';
import { FormatCurrencyPipe } from '../shared/formats/importes';
import { LeidoComponent } from '../shared/leido/leido.component';
import { Listado } from '../shared/list/listado';
import { ListadoComponent } from '../shared/list/listado.component';
import { exigirRespuesta, itemsDe } from '../shared/list/listas';
import type { Opcion } from '../shared/selector/selector.component';
import { DinvexaResource, Orden } from './dinvexa.resource';
import { Listas, tipoDocumentos } from './orden';

/** The earlier orders to withdraw cash. If an order contains the person's document, a new one can be made for the same person. */
@Component({
  imports: [DiaPipe, EstadoComponent, FormatCurrencyPipe, LeidoComponent, ListadoComponent, ScreenComponent],
  templateUrl: './views/listado.html',
  styles: '.fila-titulo .boton { width: auto; min-height: 44px } h2 { overflow-wrap: anywhere }',
})
export class DinvexaCtrl {
  private readonly resource = inject(DinvexaResource);
  private readonly cuentas = inject(CuentasPropiasService);
  private readonly navigation = inject(NavigationService);
  /**
   * Undefined unless another screen hands the lists back, as the form does in `volver`.
   */
  private readonly anteriores = screenParams<'banca.dinvexa.listado'>().listas;

  readonly esEmpresa = inject(UserService).user.tipo === 'empresa';
  /**
   * `cargar` runs during field initialization, so the services it uses must be declared above this
   * line.
   */
  readonly listas = this.anteriores ?? this.cargar();

  nuevaOrden(): void {
    // A first visit starts with 'DNI' chosen. After a return from the form, no type is
    // preselected.
    const tipoDocumento = this.anteriores ? undefined : tipoDocumentos[0].value;
    this.navigation.go('banca.dinvexa.nuevaOrdenDinvexa', { listas: this.listas, data: { tipoDocumento } });
  }

  /**
   * The draft carries the whole earlier order instead of a type and number: `documentoDe` reads
   * the person's document from it.
   */
  crearOrden(orden: Orden): void {
    this.navigation.go('banca.dinvexa.nuevaOrdenDinvexa', { listas: this.listas, data: { orden, anotacion: orden.referencia } });
  }

  /**
   * Drops amounts of zero or less. The option's value is formatted text too, because a draft keeps
   * its amount that way ('5.000,00') and `ordenDe` converts it for sending ('5000.00').
   */
  private async pedirMontos(): Promise<Opcion<string>[]> {
    const montos = itemsDe(await this.resource.getImportes()).filter(({ importe }) => toCents(importe) > 0);
    return montos.map(({ importe }) => ({ value: formatAmount(importe), title: `$ ${formatAmount(importe)}` }));
  }

  /**
   * Returns before any answer has come: each list fills itself later, independently of the other
   * two.
   */
  private cargar(): Listas {
    const listas: Listas = { ordenes: new Listado(), montos: new Listado(), cuentas: new Listado() };
    void listas.ordenes.cargar(() => this.resource.getAll().then(exigirRespuesta));
    void listas.montos.cargar(() => this.pedirMontos());
    void listas.cuentas.cargar(() => this.cuentas.getCuentas('dinvexa', 'pesos'));
    return listas;
  }
}
