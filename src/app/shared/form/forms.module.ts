import { NgModule } from '@angular/core';
// eslint-disable-next-line no-restricted-imports
import { FormsModule as AngularForms } from '@angular/forms';
import { BotonDirective } from './boton.directive';
import { BotonesComponent } from './botones.component';
import { CampoDirective } from './campo.directive';
import { FormularioDirective } from './formulario.directive';

/** Angular's `FormsModule`, plus the directives that all our forms need. */
@NgModule({
  imports: [BotonDirective, BotonesComponent, CampoDirective, FormularioDirective],
  exports: [AngularForms, BotonDirective, BotonesComponent, CampoDirective, FormularioDirective],
})
export class FormsModule {}
