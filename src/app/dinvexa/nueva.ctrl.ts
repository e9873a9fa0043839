/*
 * Gives the form's template the draft to fill in and the lists to choose from, both taken from the
 * navigation params. The class itself changes nothing in them; it only handles the way back to the
 * list.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { ScreenComponent } from '../core/screen/screen.component';
import { CuentaComponent } from '../shared/cuenta/cuenta.component';
import { DatoComponent } from '../shared/dato/dato.component';
import { NumberValidationDirective } from '../shared/directives/number-validation.directive';
import { OverwriteEmailDirective } from '../shared/directives/overwrite-email.directive';
import { TextoHastaDirective } from '../shared/directives/texto-hasta.directive';
import { FieldErrorComponent } from '../shared/form/field-error.component';
import { FormsModule } from '../shared/form/forms.module';
import { SelectorComponent } from '../shared/selector/selector.component';
import { tipoDocumentos } from './orden';

@Component({
  imports: [
    CuentaComponent,
    DatoComponent,
    FieldErrorComponent,
    FormsModule,
    NumberValidationDirective,
    OverwriteEmailDirective,
    ScreenComponent,
    SelectorComponent,
    TextoHastaDirective,
  ],
  templateUrl: './views/nueva.html',
})
export class NuevaOrdenCtrl {
  readonly navigation = inject(NavigationService);

  readonly params = screenParams<'banca.dinvexa.nuevaOrdenDinvexa'>();
  readonly listas = this.params.listas;
  /**
   * If `orden` is set, the document comes from that order, and `tipoDocumento` and `dni` are
   * ignored when the order is built.
   */
  readonly data = this.params.data;
  readonly tipoDocumentos = tipoDocumentos;

  /**
   * Hands back the lists but not the draft: the list screen then requests nothing again, and what
   * was typed is dropped.
   */
  readonly volver = () => this.navigation.go('banca.dinvexa.listado', { listas: this.listas });
}
