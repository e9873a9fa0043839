import { Component } from '@angular/core';
import { NumberValidationDirective } from '../../shared/directives/number-validation.directive';
import { oneAtATime } from '../../core/one-at-a-time';
import { ScreenComponent } from '../../core/screen/screen.component';
import { FormsModule } from '../../shared/form/forms.module';
import { Listado } from '../../shared/list/listado';
import { SelectorComponent } from '../../shared/selector/selector.component';
import type { Entrega } from '../programas.resource';
import { PasoDeCanje } from './paso-de-canje';

@Component({ imports: [NumberValidationDirective, FormsModule, ScreenComponent, SelectorComponent], templateUrl: '../views/entrega.html' })
export class EntregaCtrl extends PasoDeCanje {
  readonly provincias = new Listado(async () => (await this.resource.getProvincias())?.provincias).asegurar();
  readonly datosCanje: Entrega = { telefono: '' };

  get opciones() {
    return this.provincias.items.map(({ businessPK, description }) => ({ value: businessPK, title: description }));
  }

  readonly continuar = oneAtATime(() => {
    const { piso = '' } = this.datosCanje;
    // "PB" is a floor, too.
    return this.enviar({ ...this.datosCanje, piso: piso && !isNaN(+piso) ? Number(piso) : piso });
  });
}
