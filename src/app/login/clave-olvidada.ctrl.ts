/*
 * Offers help to a customer who has forgotten the password, with contact data from the settings
 * and services handed straight to the template. Its one action of its own reports an event and
 * then opens the first step of the password reset.
 */
import { Component, inject } from '@angular/core';
import { SETTINGS } from '../../settings';
import { MediaService } from '../core/media/media.service';
import { NavigationService } from '../core/navigation/navigation.service';
import { IconComponent } from '../core/screen/icon.component';
import { ScreenComponent } from '../core/screen/screen.component';
import { UserService } from '../core/user/user.service';
import { MesaAyudaService } from '../shared/mesa-de-ayuda/mesa-de-ayuda.service';
import { StatisticsService } from '../shared/statistics/statistics.service';

@Component({
  imports: [IconComponent, ScreenComponent],
  templateUrl: './views/clave-olvidada.html',
  styleUrl: './views/como-adherirse.css',
})
export class ClaveOlvidada {
  private readonly statistics = inject(StatisticsService);
  readonly navigation = inject(NavigationService);
  readonly media = inject(MediaService);
  readonly mesaAyuda = inject(MesaAyudaService);
  readonly telefonos = SETTINGS.phones;
  /**
   * Read once when the screen is created; any type other than 'persona', or none, gives false.
   */
  readonly esPersona = inject(UserService).user.tipo === 'persona';

  blanquearClave(): void {
    this.statistics.sendEventStatistics({ codigo: 'BLANQUEO_CLAVE', componente: 'BC' });
    this.navigation.go('blanqueo-de-clave.dni', { nroDocumento: '' });
  }
}
