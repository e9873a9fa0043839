import { Component } from '@angular/core';
import { ScreenComponent } from '../../core/screen/screen.component';
import { CantidadComponent } from './cantidad.component';
import { PasoDeCanje } from './paso-de-canje';
import { PremioComponent } from './premio.component';

@Component({
  imports: [CantidadComponent, PremioComponent, ScreenComponent],
  template: `
    <app-screen titulo="Detalle de producto" [volver]="cancelar">
      <section class="tarjeta">
        <programa-premio [de]="canje.recompensa" />
        <p class="suave">{{ canje.recompensa.descripcion }}</p>
        <programa-cantidad [canje]="canje" />
      </section>
      <div class="botones">
        <button type="button" class="boton secundario" (click)="cancelar()">Cancelar</button>
        <button type="button" class="boton" [disabled]="!canje.completo" (click)="canjear()">Canjear</button>
      </div>
    </app-screen>
  `,
})
export class RecompensaCtrl extends PasoDeCanje {
  canjear(): void {
    if (this.hayStock()) this.navigation.go('banca.puntosorvalenta.confirmar-canje', { canje: this.canje });
  }
}
