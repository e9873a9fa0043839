/*
 * Takes the customer's reason for a refund and hands it on inside the DEBIN, without any request.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { TextoHastaDirective } from '../../shared/directives/texto-hasta.directive';
import { FormsModule } from '../../shared/form/forms.module';

@Component({
  imports: [FormsModule, ScreenComponent, TextoHastaDirective],
  templateUrl: './views/motivo-reverso.html',
})
export class MotivoReversoCtrl {
  private readonly debin = screenParams<'banca.motivoReversoDebinPreautorizacion'>().debinData;
  private readonly navigation = inject(NavigationService);

  motivo = '';

  /**
   * "Pendientes" makes the list open on its received tab.
   */
  readonly volver = () => this.navigation.go('banca.consultaPorEstados', { listadoTabSelected: 'Pendientes' });

  continuar(): void {
    // Adds the reason to a copy, so the received DEBIN stays unchanged. A reason of spaces only
    // becomes empty text.
    this.navigation.go('banca.detalleContracargoDebin', { debinData: { ...this.debin, descripcionEscrita: this.motivo.trim() } });
  }
}
