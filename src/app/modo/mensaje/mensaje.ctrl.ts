/*
 * Shows the result of a flow, with texts and buttons taken from `mensajes` by the current state.
 * The parameters of the navigation may replace the subtitle and the main button. The prefix of the
 * state's name decides between success and error, and with it the icon and the source of the
 * subtitle.
 */
import { Component, inject } from '@angular/core';
import { CONST_CORE } from '../../core/config/const-core';
import { onBackButton } from '../../core/navigation/back-button';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import type { StateName } from '../../core/navigation/states';
import { HtmlDirective } from '../../core/screen/html.directive';
import { ScreenComponent } from '../../core/screen/screen.component';
import { ResultComponent } from '../../shared/result/result.component';
import { mensajes } from './mensajes';

export interface MensajeParams {
  config?: { subtitulo: string };
  error?: { mensaje?: string };
  continuar?: { estado: StateName; textoBtn: string };
  /** The previous screen couldn't load its data: the back arrow skips it. */
  alEntrar?: boolean;
}

/** The success or error screen at the end of most of the wallet's flows. */
@Component({
  imports: [HtmlDirective, ResultComponent, ScreenComponent],
  template: `
    <app-screen [titulo]="mensaje.tituloVista" [volver]="atras">
      <app-result [icono]="exito ? '0' : '1'">
        @if (mensaje.titulo) {
          <p><strong [appHtml]="mensaje.titulo"></strong></p>
        }
        <p [appHtml]="subtitulo"></p>
      </app-result>
      <button type="button" class="boton" (click)="navigation.go(continuar.state)">{{ continuar.texto }}</button>
      @if (mensaje.volver; as volver) {
        <button type="button" class="boton secundario" (click)="navigation.go(volver.state)">{{ volver.texto }}</button>
      }
    </app-screen>
  `,
})
export class MensajeCtrl {
  private readonly params: MensajeParams = screenParams<'banca.modo.error.banca'>();
  readonly navigation = inject(NavigationService);

  /**
   * Each state that shows this screen needs its entry in `mensajes`; without one this is undefined
   * and `continuar` below throws.
   */
  readonly mensaje = mensajes[this.navigation.current];
  readonly exito = this.navigation.current.startsWith('banca.modo.exito');
  /**
   * On a success an empty `config.subtitulo` is kept, because `??` replaces only null and
   * undefined. On an error `||` also replaces an empty message with the generic one.
   */
  readonly subtitulo = this.exito
    ? (this.params.config?.subtitulo ?? this.mensaje.subtitulo ?? '')
    : this.params.error?.mensaje || CONST_CORE.mensajeError.generico;
  readonly continuar = {
    texto: this.params.continuar?.textoBtn ?? this.mensaje.continuar.texto,
    state: this.params.continuar?.estado ?? this.mensaje.continuar.state,
  } as const;
  readonly atras = (): void => {
    // A fixed target wins over the history, even with `alEntrar`. Without one, the arrow goes back
    // one screen, or two if the previous one failed to load.
    if (this.mensaje.atras) this.navigation.go(this.mensaje.atras);
    else this.navigation.back(this.params.alEntrar ? 2 : 1);
  };

  constructor() {
    // The device's back button does the same as the arrow on the screen, so neither can return to
    // a completed step.
    onBackButton(this.atras);
  }
}
