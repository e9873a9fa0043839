import { Component, Input, inject } from '@angular/core';
import { Api } from '../core/http/api';
import { ModalComponent } from '../core/modal/modal.component';
import { IfStateDirective } from '../core/navigation/if-state.directive';
import { NavigationService } from '../core/navigation/navigation.service';
import { HtmlDirective } from '../core/screen/html.directive';
import { whileShown } from '../core/while-shown';

interface Promocion {
  id: string;
  descripcion: string;
  /** A PNG as Base64 text. */
  imagenPromocion: string;
  tarjetas: string[];
}

/** The featured promotion, offered after a logout. */
@Component({
  selector: 'promocion-destacada',
  imports: [HtmlDirective, IfStateDirective, ModalComponent],
  templateUrl: './views/partials/modal-promocion.html',
  styleUrl: './views/partials/modal-promocion.css',
})
export class PromocionDestacadaComponent {
  private readonly getDestacada = inject(Api).get<void, Promocion>('/publico/promociones/destacada');
  private readonly whileShown = whileShown();
  readonly navigation = inject(NavigationService);
  promocion?: Promocion;
  open = false;

  @Input() set showProm(show: boolean | undefined) {
    if (show) void this.load();
  }

  private async load(): Promise<void> {
    this.promocion = await this.whileShown(this.getDestacada()).catch(() => undefined);
    this.open = !!this.promocion;
  }
}
