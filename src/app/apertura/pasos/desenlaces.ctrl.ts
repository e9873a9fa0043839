/*
 * Closing screens of the openings, for an error, a notice and a success. Each builds its
 * `pantalla` once, from the parameters of its state, and `apertura-pantalla` draws it. The buttons
 * in `botones` lead to the login. The notice and the success share `estadoDelTramite`, which turns
 * the bank's status into texts.
 */
import { Component, inject } from '@angular/core';
import { CONST_CORE } from '../../core/config/const-core';
import { reasonOf } from '../../core/http/outcome';
import { MediaService } from '../../core/media/media.service';
import { CONST_OBCC } from '../../shared/onboarding/const-obcc';
import type { Mensaje } from '../apertura.model';
import { Paso, paramsDelPaso } from '../paso';
import { Pantalla, PantallaComponent } from '../piezas/pantalla.component';

/**
 * `sinTexto` is used only if the status has neither title nor message. With a title and no
 * message, `mensaje` stays empty, so a generic error text doesn't appear under a valid title.
 */
export const estadoDelTramite = (estado?: Mensaje | null, sinTexto: string = CONST_CORE.mensajeError.generico) => ({
  titulo: 'Estado del trámite',
  encabezado: estado?.titulo,
  mensaje: estado?.titulo || estado?.mensaje ? estado.mensaje : sinTexto,
});

@Component({
  imports: [PantallaComponent],
  template: `
    <apertura-pantalla [de]="pantalla">
      @if (enFilial) {
        <p class="centrado">
          No es posible realizar el alta de tu cuenta en forma digital. Podés acercarte a la Filial más cercana para continuar con este
          trámite.
          <button type="button" class="sumate" (click)="solicitarTurno()">Solicitá turno ingresando aquí.</button>
        </p>
      }
    </apertura-pantalla>
  `,
})
export class AperturaErrorCtrl extends Paso {
  private readonly media = inject(MediaService);
  private readonly error = paramsDelPaso<'error'>().error;
  /**
   * Both conditions are needed: the flow refers applicants to a branch, and the error body has
   * `info`. Keep this field above `pantalla`, which reads it while the fields are initialised.
   */
  readonly enFilial = this.flujo.error.derivaAFilial && !!this.error?.['info'];

  /**
   * The bank's reason comes first, and the fixed text fills in when there is none. A referral to a
   * branch is shown as a notice instead of an error.
   */
  readonly pantalla: Pantalla = {
    titulo: 'Volver',
    volver: this.alLogin,
    resultado: this.enFilial ? 'aviso' : 'error',
    mensaje:
      reasonOf(this.error) ?? 'Error  – No es posible realizar el alta de tu cuenta en este momento. Intentá nuevamente en unos instantes.',
    botones: [{ texto: this.flujo.error.boton, accion: this.alLogin }],
  };

  solicitarTurno(): void {
    this.media.openWebsite(CONST_OBCC.UrlTurnoFilial);
  }
}

@Component({ selector: 'apertura-info', imports: [PantallaComponent], template: '<apertura-pantalla [de]="pantalla" />' })
export class InfoCtrl extends Paso {
  private readonly params = paramsDelPaso<'info'>();
  private readonly estado = this.params.mensaje?.mensaje;
  /**
   * The texts of the button come with the state, by status code. A code without an entry gives
   * undefined, and `pantalla` then has no buttons.
   */
  private readonly boton = this.params.botones[this.estado?.codigo ?? ''];

  readonly pantalla: Pantalla = {
    ...estadoDelTramite(this.estado),
    // Always offer a way out: some status codes have no button, and some phones have no back button.
    volver: this.alLogin,
    resultado: 'aviso',
    botones: this.boton ? [{ texto: this.boton, accion: this.alLogin }] : [],
  };
}

@Component({ selector: 'apertura-success', imports: [PantallaComponent], template: '<apertura-pantalla [de]="pantalla" />' })
export class SuccessCtrl extends Paso {
  /**
   * Passes its own default text, because the one in `estadoDelTramite` is an error message and
   * would contradict the success.
   */
  readonly pantalla: Pantalla = {
    ...estadoDelTramite(paramsDelPaso<'success'>().mensaje?.mensaje, 'Tu trámite finalizó con éxito.'),
    resultado: 'exito',
    botones: [{ texto: 'Volver', accion: this.alLogin }],
  };
}
