/*
 * Backs the form where a cheque deposit is put together. The form works on the deposit object held
 * by DepositoService, so what is entered here is there when the pictures are taken and the request
 * is built. It also offers the operator's accounts, the two kinds of operation and, on demand, the
 * bank's limits.
 */
import { Component, inject } from '@angular/core';
import { ModalComponent } from '../../../core/modal/modal.component';
import { NavigationService } from '../../../core/navigation/navigation.service';
import { IconComponent } from '../../../core/screen/icon.component';
import { ScreenComponent } from '../../../core/screen/screen.component';
import { CuentaComponent } from '../../../shared/cuenta/cuenta.component';
import { DatoComponent } from '../../../shared/dato/dato.component';
import { NumberValidationDirective } from '../../../shared/directives/number-validation.directive';
import { conCentavos } from '../../../shared/formats/importes';
import { FormsModule } from '../../../shared/form/forms.module';
import { Listado } from '../../../shared/list/listado';
import { ListadoComponent } from '../../../shared/list/listado.component';
import { MontoComponent } from '../../../shared/monto/monto.component';
import { SelectorComponent } from '../../../shared/selector/selector.component';
import { OperadorService } from '../operador.service';
import { DepositoService, tiposOperacion } from './deposito.service';

@Component({
  imports: [
    CuentaComponent,
    DatoComponent,
    FormsModule,
    IconComponent,
    ListadoComponent,
    ModalComponent,
    MontoComponent,
    NumberValidationDirective,
    ScreenComponent,
    SelectorComponent,
  ],
  templateUrl: './views/formulario.html',
})
export class ConstituirDepositoCtrl {
  private readonly service = inject(DepositoService);
  readonly navigation = inject(NavigationService);

  readonly cuentas = new Listado(inject(OperadorService).cuentas);
  readonly tipos = tiposOperacion.map((value) => ({ value, title: value.descripcion }));
  /**
   * This is the service's own object, not a copy. descartar() and goToNuevaCaptura() replace that
   * object instead of emptying it, so an instance of this screen keeps the deposit it was created
   * with.
   */
  readonly deposito = this.service.deposito;
  readonly conCentavos = conCentavos;
  /**
   * The single answer is wrapped in a list of one to fit Listado; an undefined answer is passed on
   * as it is. The service keeps the first answer, so opening the screen again needs no new
   * request.
   */
  readonly parametros = new Listado(() => this.service.pedirParametros().then((parametros) => parametros && [parametros]));
  /**
   * Angular templates can't see globals, so Number has to be a member to be usable there.
   */
  readonly Number = Number;
  informacion = false;

  capturar(camino: 'camara' | 'importar'): void {
    this.service.capturar(camino);
  }

  openModalParameters(): void {
    this.informacion = true;
    this.parametros.pedirSiFalta();
  }
}
