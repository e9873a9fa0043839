/*
 * Shows the CEDIP menu and, above it, a bell when certificates wait to be accepted or rejected.
 * The constructor starts everything: it sets the collector context, listens for business errors
 * and asks the bank for notifications. The answer sets isPendienteAdmitir, which makes the bell
 * appear, and pressing the bell opens the notice through alertasAbiertas.
 */
import { Component, inject } from '@angular/core';
import { listen } from '../../core/events/event.service';
import { takeReason } from '../../core/http/outcome';
import type { MenuEntry } from '../../core/menu/menu-entries';
import { ModalComponent } from '../../core/modal/modal.component';
import { PopupService } from '../../core/popup/popup.service';
import { IconComponent } from '../../core/screen/icon.component';
import { ScreenComponent } from '../../core/screen/screen.component';
import { whileShown } from '../../core/while-shown';
import { collectorContext } from '../../shared/collector/collector-context';
import { MenuComponent } from '../../shared/menu/menu.component';
import { PlazoFijoResource } from '../plazo-fijo.resource';

/**
 * The number on the bell is fixed at 1, because the screen takes only a yes or no from the answer
 * and not a count.
 */
@Component({
  imports: [IconComponent, MenuComponent, ModalComponent, ScreenComponent],
  template: `
    <app-screen titulo="Gestión de CEDIP" volver="banca.plazofijo.listado">
      @if (isPendienteAdmitir) {
        <button
          barra
          type="button"
          class="boton-icono"
          aria-label="ver alertas echeq"
          aria-haspopup="dialog"
          (click)="alertasAbiertas = true"
        >
          <app-icon name="bell" /><b class="globo">1</b>
        </button>
      }
      <app-menu [entradas]="entradas" />
      <app-modal titulo="Notificaciones CEDIP" [(abierto)]="alertasAbiertas">
        <ul class="lista">
          <li class="fila">
            <app-icon name="bell" />
            <span>Tiene CEDIP para admitir o repudiar. Visualice el detalle desde la consulta de "CEDIP Recibidos".</span>
          </li>
        </ul>
      </app-modal>
    </app-screen>
  `,
})
export class GestionCedipCtrl {
  readonly entradas: MenuEntry[] = [
    { text: 'Mis CEDIP', icon: 'document', state: 'banca.plazofijo.miscedip' },
    { text: 'CEDIP Recibidos', icon: 'download', state: 'banca.plazofijo.cediprecibidos', pairs: ['monex/prepararCompraVentaMonex'] },
  ];
  /**
   * Starts as false, so the bell stays away until the answer comes, and also if the request fails.
   */
  isPendienteAdmitir = false;
  alertasAbiertas = false;

  constructor() {
    // Injected here because the listener below runs later, when inject is no longer allowed.
    const popups = inject(PopupService);
    void collectorContext('consultaGestionCedip');
    listen('session:errorDeNegocio', (fallo) => void popups.inform(takeReason(fallo), 'Informe'));
    // The flag is compared as text, so both true and "true" count, and a missing one counts as
    // false. A failure is ignored on purpose: the menu works without the bell.
    whileShown()(inject(PlazoFijoResource).findNotificaciones()).then(
      (respuesta) => (this.isPendienteAdmitir = String(respuesta?.notificaciones?.isPendienteAdmitir) === 'true'),
      () => undefined,
    );
  }
}
