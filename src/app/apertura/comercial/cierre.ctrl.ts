/*
 * The last two screens of the commercial flow. The first saves the magazine choice, closes the
 * application and passes the reply on as the `data` parameter; the second only displays that
 * reply. It makes no request of its own, so without the parameter it falls back to a fixed title
 * and no details.
 */
import { Component, inject } from '@angular/core';
import { SETTINGS } from '../../../settings';
import { MediaService } from '../../core/media/media.service';
import { screenParams } from '../../core/navigation/navigation.service';
import { HtmlDirective } from '../../core/screen/html.directive';
import { IconComponent } from '../../core/screen/icon.component';
import { ScreenComponent } from '../../core/screen/screen.component';
import { FormsModule } from '../../shared/form/forms.module';
import { itemsDe } from '../../shared/list/listas';
import { ProgressbarComponent } from '../../shared/progressbar/progressbar.component';
import { Paso } from '../paso';
import { MesaDeAyudaComponent } from '../piezas/mesa-de-ayuda.component';
import { Pantalla, PantallaComponent } from '../piezas/pantalla.component';
import { iconoDe } from '../reglas';
import { FlujoComercial } from './flujo-comercial';

@Component({
  imports: [FormsModule, MesaDeAyudaComponent, ProgressbarComponent, ScreenComponent],
  templateUrl: './views/cierre.html',
})
export class SuscribirRevistaCcCtrl extends Paso {
  readonly media = inject(MediaService);
  /**
   * Held by the flow, so the choice is still there when the applicant goes back and returns.
   */
  readonly eleccion = inject(FlujoComercial).datos.revista;
  readonly revista = SETTINGS.apertura.revista;
  /**
   * `new URL` throws on a malformed address, so the setting must be a full URL or the screen can't
   * be created.
   */
  readonly sitio = new URL(this.revista.sitio);
  readonly goBack = this.flujo.hacia('cuentas-comerciales.datos-laborales');

  readonly continuar = this.accion(async () => {
    await this.resource.suscribirRevista({ ...this.eleccion });
    // The application is closed only after the subscription request has succeeded. If that one
    // fails, `finalizarTramite` isn't called and the applicant stays here.
    return this.flujo.hacia('cuentas-comerciales.estado-cuenta', { data: await this.resource.finalizarTramite() });
  });
}

@Component({
  imports: [HtmlDirective, IconComponent, PantallaComponent],
  template: `
    <apertura-pantalla [de]="pantalla">
      @if (apartado) {
        <div class="lista">
          <div class="fila">
            <app-icon [name]="iconoDe(apartado.icono)" />
            <p [appHtml]="apartado.mensaje"></p>
          </div>
        </div>
      }
    </apertura-pantalla>
  `,
  styles: 'app-icon { width: 40px; height: 40px } .fila ::ng-deep a:first-of-type { font-weight: 650; text-decoration: none }',
})
export class EstadoCuentaCcCtrl extends Paso {
  private readonly cierre = screenParams<'cuentas-comerciales.estado-cuenta'>().data;
  /**
   * Only the first section is shown. With a missing or empty list this is undefined and the
   * template leaves the block out.
   */
  readonly apartado = itemsDe(this.cierre?.apartados).at(0);
  readonly iconoDe = iconoDe;

  /**
   * The reply's title is used twice, as screen title and as heading. Only the screen title has a
   * fallback, so without a reply the heading stays empty.
   */
  readonly pantalla: Pantalla = {
    titulo: this.cierre?.mensaje?.titulo ?? 'Estado del trámite',
    resultado: 'exito',
    encabezado: this.cierre?.mensaje?.titulo,
    mensaje: this.cierre?.mensaje?.mensaje,
    botones: [{ texto: 'Ir al Inicio', accion: this.alLogin }],
  };
}
