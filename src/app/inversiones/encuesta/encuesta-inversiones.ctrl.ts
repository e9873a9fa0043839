/*
 * Asks the investor's questions in two panels, sends the answers and shows the bank's verdict in a
 * third. `panel` decides what is shown and where going back leads, and `icono` records whether the
 * bank accepted. Loading starts in the constructor, and a failure there returns the customer to
 * the investments menu.
 */
import { Component, ViewChild } from '@angular/core';
import { evenIfRefused, outcome, takeReason } from '../../core/http/outcome';
import { onBackButton } from '../../core/navigation/back-button';
import { screenParams } from '../../core/navigation/navigation.service';
import type { StateName } from '../../core/navigation/states';
import { oneAtATime } from '../../core/one-at-a-time';
import { ScreenComponent } from '../../core/screen/screen.component';
import { FormsModule } from '../../shared/form/forms.module';
import { itemsDe } from '../../shared/list/listas';
import { ResultComponent } from '../../shared/result/result.component';
import { PantallaInversion } from '../comun/pantalla-inversion';
import type { Pregunta } from '../cuentas-comitentes.resource';

export interface EncuestaParams {
  /** Screen that opens after a successful survey. */
  route?: StateName;
}

/** The investor's questionnaire, in two halves. The bank works out the profile. */
@Component({
  imports: [FormsModule, ResultComponent, ScreenComponent],
  templateUrl: './views/encuesta-inversiones.html',
})
export class EncuestaInversionesCtrl extends PantallaInversion {
  private readonly route: StateName = screenParams<'banca.cuentaComitente.encuesta'>().route ?? 'banca.inversiones';
  @ViewChild(ScreenComponent) private readonly screen?: ScreenComponent;

  /**
   * Undefined until the questions have loaded.
   */
  encuestas?: Pregunta[];
  /** The chosen option, by the question's id. */
  readonly opts = new Map<number, number>();
  panel: 'primera' | 'segunda' | 'resultado' = 'primera';
  icono: '0' | '1' = '0';
  mensajeEncuesta?: string;

  constructor() {
    super();
    // `volverAtras` is an arrow function in a field, so it already exists here and keeps its
    // `this` when called as a handler.
    onBackButton(this.volverAtras);
    void this.cargar();
  }

  /**
   * An odd number puts the extra question first: five questions give three and then two.
   */
  get preguntas(): Pregunta[] {
    const todas = this.encuestas ?? [];
    const mitad = Math.ceil(todas.length / 2);
    return this.panel === 'primera' ? todas.slice(0, mitad) : todas.slice(mitad);
  }

  continuar(): void {
    this.mostrar('segunda');
  }

  readonly enviarEncuesta = oneAtATime(async () => {
    // A question without a chosen option goes out with `opts` undefined.
    const respuestas = this.encuestas!.map(({ id }) => ({ id, opts: this.opts.get(id) }));
    try {
      const respuesta = await this.whileShown(evenIfRefused(this.comitentes.actualizarEncuesta({ respuestas })));
      if (!respuesta) return this.avisar(respuesta);
      const aceptada = outcome(respuesta) === 'done';
      this.icono = aceptada ? '0' : '1';
      // The bank's own message comes first. The reason of a refusal is taken only when there is
      // none.
      this.mensajeEncuesta = respuesta.mensajeEncuesta || (aceptada ? '' : takeReason(respuesta));
      this.mostrar('resultado');
    } catch (fallo) {
      this.avisar(fallo);
    }
  });

  readonly volverAtras = (): void => {
    // After a refusal the way out is the list of fund accounts, not `route`, which is kept for an
    // accepted survey.
    if (this.panel === 'primera') this.navigation.go('banca.inversiones');
    else if (this.panel === 'segunda') this.mostrar('primera');
    else if (this.icono === '1') this.navigation.go('banca.cuentaComitente.listado', { consultaFci: true });
    else this.navigation.go(this.route);
  };

  private mostrar(panel: typeof this.panel): void {
    this.panel = panel;
    this.screen?.scrollToTop();
  }

  private async cargar(): Promise<void> {
    try {
      const { encuesta } = await this.whileShown(this.comitentes.getEncuesta());
      // An answer without `encuesta` throws here, so it ends in the same alert as a failed
      // request.
      this.encuestas = itemsDe(encuesta!.preguntas).map((pregunta) => ({ ...pregunta, opciones: itemsDe(pregunta.opciones) }));
    } catch (fallo) {
      void this.popups.failure(fallo, undefined, 'Error');
      this.navigation.go('banca.inversiones');
    }
  }
}
