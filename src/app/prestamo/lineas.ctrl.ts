import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { ScreenComponent } from '../core/screen/screen.component';
import { DatoComponent } from '../shared/dato/dato.component';
import { enPesos } from '../shared/filters/importes';
import { FormsModule } from '../shared/form/forms.module';
import { ImporteDirective } from '../shared/monto/importe.directive';
import { calculoDeCuotas } from './calculo';

/** An amount on one of several lines. Whether it lies within the line's bounds is for the bank to say. */
@Component({
  selector: 'prestamo-lineas-view',
  imports: [DatoComponent, FormsModule, ImporteDirective, ScreenComponent],
  templateUrl: './views/lineas.html',
})
export class LineasCtrl {
  private readonly navigation = inject(NavigationService);
  private readonly data = screenParams<'banca.prestamo.solicitud-calcular-cuotas'>().data;
  readonly enPesos = enPesos;
  readonly calcularCuotas = calculoDeCuotas(this.data);
  readonly lineas = this.data.propuestas.map((propuesta) => ({ propuesta, monto: null as number | null }));

  readonly editar = () => this.navigation.go('banca.prestamo.solicitud-prestamo', { data: this.data });
}
