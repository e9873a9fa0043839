/*
 * Asks for the document number and passes it on to the data form without its dots.
 */
import { Component, inject } from '@angular/core';
import { NavigationService } from '../core/navigation/navigation.service';
import { ScreenComponent } from '../core/screen/screen.component';
import { FormsModule } from '../shared/form/forms.module';
import { MaskDirective } from '../shared/mask/mask.directive';

@Component({
  imports: [FormsModule, MaskDirective, ScreenComponent],
  templateUrl: './views/ingresar-dni.html',
})
export class AltaAdherenteIngresarDniCtrl {
  private readonly navigation = inject(NavigationService);
  /** The document number with its dots: "12.345.678". */
  numeroDni = '';

  get valido(): boolean {
    // Takes one or two digits before the first dot and no leading zero: "1.234.567" and
    // "12.345.678" pass, "0.234.567" and "123.456" don't.
    return /^[1-9]\d?\.\d{3}\.\d{3}$/.test(this.numeroDni);
  }

  continuar(): void {
    this.navigation.go('alta-de-adherente.ingreso', { nroDocumento: this.numeroDni.replaceAll('.', '') });
  }
}
