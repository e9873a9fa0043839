/*
 * Draws the form of a batch and keeps no data of its own: the lines, the source account and the
 * actions belong to the `FormularioLote` passed in as `de`. The screen that creates that object
 * decides the kind of batch and what happens on confirming, so this component stays the same for
 * each kind.
 */
import { Component, Input } from '@angular/core';
import { IconComponent } from '../../core/screen/icon.component';
import { ScreenComponent } from '../../core/screen/screen.component';
import { CuentaComponent } from '../../shared/cuenta/cuenta.component';
import { TextoHastaDirective } from '../../shared/directives/texto-hasta.directive';
import { FormsModule } from '../../shared/form/forms.module';
import { InformacionComponent } from '../../shared/informacion/informacion.component';
import { MontoComponent } from '../../shared/monto/monto.component';
import { BeneficiarioTextoComponent, ConceptoComponent, FechaPagoComponent, IdentificadorDestinoComponent } from '../../transferencias';
import { ElegirBeneficiariosComponent } from './elegir-beneficiarios.component';
import type { FormularioLote } from './formulario-lote';

/** The whole screen of a batch's form: of salaries, or of a cooperative's surplus. */
@Component({
  selector: 'app-lote',
  imports: [
    BeneficiarioTextoComponent,
    ConceptoComponent,
    CuentaComponent,
    ElegirBeneficiariosComponent,
    FechaPagoComponent,
    FormsModule,
    IconComponent,
    IdentificadorDestinoComponent,
    InformacionComponent,
    MontoComponent,
    ScreenComponent,
    TextoHastaDirective,
  ],
  templateUrl: '../views/lote.html',
})
export class LoteComponent {
  /**
   * Names in a template resolve to members of the component, so the global `Infinity` needs a
   * field to be usable there.
   */
  readonly sinTope = Infinity;

  @Input({ required: true }) de!: FormularioLote;
}
