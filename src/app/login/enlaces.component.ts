import { Component, inject } from '@angular/core';
import { SETTINGS } from '../../settings';
import { MediaService } from '../core/media/media.service';
import { ModalComponent } from '../core/modal/modal.component';
import { NavigationService } from '../core/navigation/navigation.service';
import type { StateName } from '../core/navigation/states';
import { IconComponent } from '../core/screen/icon.component';
import { StatisticsService } from '../shared/statistics/statistics.service';

/** The links below the form: help, and the opening of an account. */
@Component({
  selector: 'login-enlaces',
  imports: [IconComponent, ModalComponent],
  templateUrl: './views/enlaces.html',
  styleUrl: './views/enlaces.css',
})
export class EnlacesComponent {
  private readonly statistics = inject(StatisticsService);
  private readonly media = inject(MediaService);
  readonly navigation = inject(NavigationService);
  solicitudCuenta = false;

  goToSuggestion(): void {
    this.media.openWebsite(`${SETTINGS.publicSiteHost}/personas/asalariados/medios-automaticos/seguridad-en-los-medios-automaticos`);
  }

  /** Reports the choice in the new-account sheet to the bank's statistics, then opens its screen. */
  solicitar(codigo: 'OB_SOLICITAR_CUENTA' | 'OB_SOLICITAR_CLAVE', state: StateName): void {
    this.solicitudCuenta = false;
    this.statistics.sendEventStatistics({ codigo, componente: 'OB' });
    this.navigation.go(state);
  }
}
