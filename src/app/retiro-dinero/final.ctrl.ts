/*
 * Ends the cash request by showing either the error it was given or what happens next, with a
 * button to the login screen in both cases. It sends nothing itself: the choice rests only on
 * `resultado.error`, which the detail screen has already prepared.
 */
import { Component, inject } from '@angular/core';
import { SETTINGS } from '../../settings';
import { MediaService } from '../core/media/media.service';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { ScreenComponent } from '../core/screen/screen.component';
import { ResultComponent } from '../shared/result/result.component';

@Component({
  imports: [ResultComponent, ScreenComponent],
  template: `
    <app-screen titulo="Retiro de Efectivo">
      @if (error) {
        <app-result icono="1" [mensaje]="error" />
      } @else {
        <app-result icono="0">
          <b>Solicitud de orden de extracción realizada.</b>
          <p>
            Daremos tratamiento a dicha solicitud, y dentro de las próximas 48/72 hs. te remitiremos un correo electrónico a la dirección
            que indicaste, informando los datos necesarios para realizar la extracción de dinero en un cajero automático de Red
            Link-Dinvexa.
          </p>
          <p>
            Para conocer los cajeros en los que podés hacer efectiva la extracción ingresa
            <button type="button" class="sumate" (click)="media.openWebsite(cajeros)">aquí</button>
          </p>
        </app-result>
      }
      <button type="button" class="boton" (click)="navigation.go('login')">Ir al Inicio</button>
    </app-screen>
  `,
})
export class RetiroFinalCtrl {
  readonly navigation = inject(NavigationService);
  readonly media = inject(MediaService);
  /**
   * The template reaches only members of the component, not imports, so the address is kept in a
   * field.
   */
  readonly cajeros = SETTINGS.dinvexaAtmsPage;
  /**
   * The state declares `resultado` as needed, so it is read without a check. The empty object of a
   * success gives undefined, which selects the template's second branch.
   */
  readonly error = screenParams<'retiro-dinero-final'>().resultado.error;
}
