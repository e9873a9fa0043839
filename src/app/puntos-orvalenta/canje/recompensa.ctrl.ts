/*
 * Shows the chosen reward and lets the member set the quantity or card before confirming. The
 * field edits the shared `canje` directly, so submitting just has to pass that object on.
 */
import { Component } from '@angular/core';
import { ScreenComponent } from '../../core/screen/screen.component';
import { FormsModule } from '../../shared/form/forms.module';
import { CantidadComponent } from './cantidad.component';
import { PasoDeCanje } from './paso-de-canje';
import { PremioComponent } from './premio.component';

@Component({
  imports: [CantidadComponent, FormsModule, PremioComponent, ScreenComponent],
  template: `
    <app-screen titulo="Detalle de producto" [volver]="cancelar">
      <form class="formulario" (ngSubmit)="canjear()">
        <section class="tarjeta">
          <programa-premio [de]="canje.recompensa" />
          <p class="suave">{{ canje.recompensa.descripcion }}</p>
          <programa-cantidad [canje]="canje" />
        </section>
        <app-botones [cancelar]="cancelar">Canjear</app-botones>
      </form>
    </app-screen>
  `,
})
export class RecompensaCtrl extends PasoDeCanje {
  canjear(): void {
    // Only the stock is checked here, and too little of it keeps the member on this screen with an
    // alert. Whether the points are enough is checked on confirming.
    if (this.hayStock()) this.navigation.go('banca.puntosorvalenta.confirmar-canje', { canje: this.canje });
  }
}
