/*
 * Edits a copy of the phone in `cambio` and passes a new `cambio` on to a details screen. The
 * presence of `cambio.persona` means a new registration: it opens the number for editing from the
 * start and decides which screen follows. Two catalogues load from the constructor, and
 * `continuar` looks up the chosen relation and operation in them.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { IconComponent } from '../core/screen/icon.component';
import { ScreenComponent } from '../core/screen/screen.component';
import { CodPaisComponent } from '../shared/cod-pais/cod-pais.component';
import { DatoComponent } from '../shared/dato/dato.component';
import { NumberValidationDirective } from '../shared/directives/number-validation.directive';
import { FormsModule } from '../shared/form/forms.module';
import { HelpComponent } from '../shared/help/help.component';
import { SelectorComponent } from '../shared/selector/selector.component';
import { Catalogo } from './comun';
import { ARGENTINA, largoDelNumero, nombreCompleto } from './contacto';

/** The form for the phone of a new person or of a registered contact. A registered number is locked until its pencil is tapped. */
@Component({
  imports: [
    CodPaisComponent,
    DatoComponent,
    FormsModule,
    HelpComponent,
    IconComponent,
    NumberValidationDirective,
    ScreenComponent,
    SelectorComponent,
  ],
  templateUrl: './views/telefono.html',
  styles: '.numero { display: flex; align-items: center; gap: 8px } input { min-width: 0 } .area { flex: 0 0 76px }',
})
export class TelefonoWhatsappCtrl {
  readonly cambio = screenParams<'banca.celular.modificar'>().cambio;
  private readonly navigation = inject(NavigationService);

  readonly ARGENTINA = ARGENTINA;
  readonly esAlta = !!this.cambio.persona;
  readonly nombre = this.cambio.persona && nombreCompleto(this.cambio.persona);
  /**
   * A copy, because `alternarEdicion` needs the untouched `cambio.telefono` to restore the
   * registered number.
   */
  readonly telefono = { ...this.cambio.telefono };
  readonly relaciones = new Catalogo('relaciones');
  readonly operatorias = new Catalogo('operatorias');
  editando = this.esAlta;

  constructor() {
    void this.relaciones.cargar();
    void this.operatorias.cargar();
  }

  get largo(): number {
    return largoDelNumero(this.telefono);
  }

  alternarEdicion(): void {
    this.editando = !this.editando;
    const { ddi, codigoArea, nroTelefono } = this.cambio.telefono;
    // Starting to edit empties the area code and number but keeps the country code. Stopping puts
    // back all three, so a country code changed meanwhile is undone too; the other fields keep
    // their edits.
    Object.assign(this.telefono, this.editando ? { codigoArea: '', nroTelefono: '' } : { ddi, codigoArea, nroTelefono });
  }

  continuar(): void {
    const relacion = this.relaciones.buscar(this.telefono.relacion);
    const operatoria = this.operatorias.buscar(this.telefono.operatoria);
    // The order of the spreads matters: the looked-up `relacion` and `operatoria` replace the
    // values selected in the form. The received `cambio` itself is not modified.
    const cambio = { ...this.cambio, telefono: { ...this.telefono, relacion, operatoria }, empezado: true };
    this.navigation.go(this.esAlta ? 'banca.celular.detallesAltaCelular' : 'banca.celular.detallesModificar', { cambio });
  }
}
