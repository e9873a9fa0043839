import { Component, inject } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { ModalComponent } from '../../../core/modal/modal.component';
import { NavigationService } from '../../../core/navigation/navigation.service';
import { IconComponent } from '../../../core/screen/icon.component';
import { ScreenComponent } from '../../../core/screen/screen.component';
import { whileShown } from '../../../core/while-shown';
import { EcheqUtil } from '../../../echeq';
import { CuentaComponent } from '../../../shared/cuenta/cuenta.component';
import { DatoComponent } from '../../../shared/dato/dato.component';
import { NumberValidationDirective } from '../../../shared/directives/number-validation.directive';
import { Listado } from '../../../shared/list/listado';
import { MontoComponent } from '../../../shared/monto/monto.component';
import { SelectorComponent } from '../../../shared/selector/selector.component';
import { ChequesResource, ParametrosDeposito } from '../../cheques.resource';
import { OperadorService } from '../operador.service';
import { DepositoService, tiposOperacion } from './deposito.service';

@Component({
  selector: 'constituir-deposito-view',
  imports: [
    CuentaComponent,
    DatoComponent,
    FormsModule,
    IconComponent,
    ModalComponent,
    MontoComponent,
    NumberValidationDirective,
    ScreenComponent,
    SelectorComponent,
  ],
  templateUrl: './views/formulario.html',
})
export class ConstituirDepositoCtrl {
  private readonly resource = inject(ChequesResource);
  private readonly service = inject(DepositoService);
  private readonly util = inject(EcheqUtil);
  private readonly whileShown = whileShown();
  readonly navigation = inject(NavigationService);

  readonly cuentas = new Listado(inject(OperadorService).cuentas);
  readonly tipos = tiposOperacion.map((value) => ({ value, title: value.descripcion }));
  readonly deposito = this.service.deposito;
  informacion = false;
  parametros?: ParametrosDeposito;

  get completo(): boolean {
    const { cuenta, tipoOperacion, monto, nroCheque } = this.deposito;
    return !!cuenta && !!tipoOperacion && Number(monto) >= 1 && Number(nroCheque) > 0;
  }

  completarNumero(): void {
    if (Number(this.deposito.nroCheque) > 0) this.deposito.nroCheque = this.deposito.nroCheque!.padStart(8, '0');
  }

  capturar(camino: 'camara' | 'importar'): void {
    // An iPhone's field keeps the focus when a button is tapped.
    this.completarNumero();
    this.service.capturar(camino);
  }

  async openModalParameters(): Promise<void> {
    this.informacion = true;
    try {
      this.parametros ??= await this.whileShown(this.resource.getParametrosDeposito());
    } catch (failure) {
      this.util.showError(failure);
    }
  }
}
