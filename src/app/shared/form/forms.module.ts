import { NgModule } from '@angular/core';
// eslint-disable-next-line no-restricted-imports
import { FormsModule as AngularForms } from '@angular/forms';
import { BotonDirective } from './boton.directive';
import { CampoDirective } from './campo.directive';
import { FormularioDirective } from './formulario.directive';

/** Angular's forms, with what every one of ours does. */
@NgModule({
  imports: [BotonDirective, CampoDirective, FormularioDirective],
  exports: [AngularForms, BotonDirective, CampoDirective, FormularioDirective],
})
export class FormsModule {}
