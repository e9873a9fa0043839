/*
 * Builds one row per proposal, pairing it with an amount of its own, so that typing in one line
 * leaves the others alone. A customer who comes back with an `oferta` finds the earlier amount in
 * its row.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { ScreenComponent } from '../core/screen/screen.component';
import { DatoComponent } from '../shared/dato/dato.component';
import { enPesos } from '../shared/formats/importes';
import { FormsModule } from '../shared/form/forms.module';
import { ImporteDirective } from '../shared/monto/importe.directive';
import { calculoDeCuotas } from './calculo';
import { montoMenor } from './prestamo';

/** Asks for an amount on one of several credit lines. Only the bank checks whether it is within the line's limits. */
@Component({
  imports: [DatoComponent, FormsModule, ImporteDirective, ScreenComponent],
  templateUrl: './views/lineas.html',
})
export class LineasCtrl {
  private readonly navigation = inject(NavigationService);
  private readonly params = screenParams<'banca.prestamo.solicitud-calcular-cuotas'>();
  readonly enPesos = enPesos;
  readonly calcularCuotas = calculoDeCuotas(this.params.data);
  /**
   * With an offer for proposal 2, only the row of proposal 2 gets an amount; the rest start at
   * null. Even that row stays null if the offer is the `maxima` object itself. The ids are
   * compared strictly, so 2 and "2" would not match.
   */
  readonly lineas = this.params.data.propuestas.map((propuesta) => ({
    propuesta,
    monto: propuesta.idPropuesta === this.params.oferta?.idPropuesta ? montoMenor(this.params) : null,
  }));

  readonly editar = () => this.navigation.go('banca.prestamo.solicitud-prestamo', this.params);
}
