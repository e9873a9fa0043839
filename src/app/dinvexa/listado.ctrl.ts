import { Component, inject } from '@angular/core';
import { CONST_CORE } from '../core/config/const-core';
import { reasonOrGeneric } from '../core/http/outcome';
import { toCents } from '../core/money';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { HtmlDirective } from '../core/screen/html.directive';
import { ScreenComponent } from '../core/screen/screen.component';
import { UserService } from '../core/user/user.service';
import { CuentasPropiasService } from '../shared/cuenta/cuentas-propias.service';
import { DiaPipe } from '../shared/filters/fechas';
import { LeidoComponent } from '../shared/leido/leido.component';
import { DinvexaResource, Orden } from './dinvexa.resource';
import { Listas, tipoDocumentos } from './orden';

/** The earlier orders, each of which can be repeated. */
@Component({
  selector: 'dinvexa-listado-view',
  imports: [DiaPipe, HtmlDirective, LeidoComponent, ScreenComponent],
  templateUrl: './views/listado.html',
  styles: '.fila-titulo .boton { width: auto; min-height: 44px } h2 { overflow-wrap: anywhere }',
})
export class DinvexaCtrl {
  private readonly resource = inject(DinvexaResource);
  private readonly cuentas = inject(CuentasPropiasService);
  private readonly navigation = inject(NavigationService);
  private readonly anteriores = screenParams<'banca.dinvexa.listado'>().listas;

  readonly esEmpresa = inject(UserService).user.tipo === 'empresa';
  readonly listas = this.anteriores ?? this.cargar();
  readonly espera = CONST_CORE.mensajes.loading;

  nuevaOrden(): void {
    const tipoDocumento = this.anteriores ? undefined : tipoDocumentos[0].value;
    this.navigation.go('banca.dinvexa.nuevaOrdenDinvexa', { listas: this.listas, data: { tipoDocumento } });
  }

  crearOrden(orden: Orden): void {
    this.navigation.go('banca.dinvexa.nuevaOrdenDinvexa', { listas: this.listas, data: { orden, anotacion: orden.referencia } });
  }

  sinSigno({ importe }: Orden): string {
    return String(importe ?? '').replace('$', '');
  }

  private cargar(): Listas {
    const listas: Listas = { montos: [], cuentasOrigen: [] };
    this.resource
      .getAll()
      .then((ordenes = []) => (listas.ordenes = ordenes))
      .catch((failure) => Object.assign(listas, { ordenes: [], sinOrdenes: reasonOrGeneric(failure) }));
    this.resource
      .getImportes()
      .then((montos = []) => montos.filter((monto) => toCents(monto.importe) > 0))
      .then((montos) => (listas.montos = montos.map(({ importe }) => ({ value: importe, title: String(importe) }))))
      .catch(() => undefined);
    this.cuentas.getCuentas('dinvexa', 'pesos').then(
      (cuentas) => (listas.cuentasOrigen = cuentas),
      (failure) => (listas.errorCuentasPropias = reasonOrGeneric(failure)),
    );
    return listas;
  }
}
