import { Component, inject } from '@angular/core';
import { ModalComponent } from '../core/modal/modal.component';
import { NavigationService } from '../core/navigation/navigation.service';
import { HtmlDirective } from '../core/screen/html.directive';
import { whileShown } from '../core/while-shown';
import { Promocion, PromocionesResource } from '../promociones';
import { LogosTarjetasComponent } from '../shared/beneficios/logos-tarjetas.component';

/** The featured promotion, offered after a logout. */
@Component({
  selector: 'promocion-destacada',
  imports: [HtmlDirective, LogosTarjetasComponent, ModalComponent],
  templateUrl: './views/promocion-destacada.html',
})
export class PromocionDestacadaComponent {
  private readonly resource = inject(PromocionesResource);
  private readonly whileShown = whileShown();
  readonly navigation = inject(NavigationService);
  promocion?: Promocion;
  abierto = false;

  constructor() {
    void this.load();
  }

  private async load(): Promise<void> {
    this.promocion = await this.whileShown(this.resource.getDestacada()).catch(() => undefined);
    this.abierto = !!(this.promocion?.descripcion || this.promocion?.imagenPromocion);
  }
}
