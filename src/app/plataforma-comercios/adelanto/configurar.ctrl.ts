/*
 * Receives either an advance or an impediment as its `adelanto` parameter and shows the matching
 * content. With an advance it hosts the form for one more line. With an impediment it explains the
 * reason and, if there is a `pedido`, offers a button that sends a request to the bank and then
 * opens the confirmation screen.
 */
import { Component, inject } from '@angular/core';
import { outcome } from '../../core/http/outcome';
import { onBackButton } from '../../core/navigation/back-button';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { PopupService } from '../../core/popup/popup.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { whileShown } from '../../core/while-shown';
import { ResultComponent } from '../../shared/result/result.component';
import { PlataformaComerciosResource } from '../plataforma-comercios.resource';
import { LineaComponent } from './linea.component';

/** The form that adds a merchant and its amount to the advance, or the reason why the company can't ask for an advance. */
@Component({
  imports: [LineaComponent, ResultComponent, ScreenComponent],
  template: `
    <app-screen titulo="Pago Anticipado de Cupones" [volver]="volver">
      @if (adelanto) {
        <app-linea-adelanto [adelanto]="adelanto" />
      } @else if (impedimento) {
        <app-result icono="2">
          <h2 class="subtitulo">{{ impedimento.titulo }}</h2>
          <p>{{ impedimento.mensaje }}</p>
        </app-result>
        @if (impedimento.pedido; as pedido) {
          <button type="button" class="boton" (click)="solicitarAdhesion(pedido.tieneComercio)">{{ pedido.texto }}</button>
        }
        <button type="button" class="boton" [class.secundario]="impedimento.pedido" (click)="navigation.go('banca.cuentas')">
          Ir al inicio
        </button>
      }
    </app-screen>
  `,
  styles: 'p { white-space: pre-line }',
})
export class ConfigurarAdelantoCtrl {
  private readonly resource = inject(PlataformaComerciosResource);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();
  private readonly calificacion = screenParams<'banca.plataforma-comercios.configurar-adelanto-cupones'>().adelanto;
  readonly navigation = inject(NavigationService);

  /**
   * The parameter is a union, told apart by a property that only one of its types declares.
   * `lineas` must therefore be present even when it is empty, or the form wouldn't appear.
   */
  readonly adelanto = 'lineas' in this.calificacion ? this.calificacion : undefined;
  readonly impedimento = 'titulo' in this.calificacion ? this.calificacion : undefined;

  constructor() {
    onBackButton(() => this.volver());
  }

  readonly volver = () => {
    const { adelanto } = this;
    // With earlier lines, going back returns to them and drops only what was typed in the form. An
    // advance without lines and an impediment both take the ordinary way back.
    if (adelanto?.lineas.length) this.navigation.go('banca.plataforma-comercios.adelanto-cupones-detalle', { adelanto });
    else this.navigation.back();
  };

  /**
   * The value comes from the impediment: "NO" when no merchants were found, "SI" when the company
   * has merchants but no limit.
   */
  readonly solicitarAdhesion = oneAtATime(async (tieneComercio: 'SI' | 'NO') => {
    // Serves both kinds of failure: a rejected request, and an answer that arrived but whose
    // outcome isn't "done".
    const avisar = (fallo: unknown) => void this.popups.failure(fallo);
    // `avisar` is the second argument of `then` and not a later `catch`, so an error thrown while
    // handling the answer isn't shown as a failure of the request.
    await this.whileShown(this.resource.postAdhesionVRQ({ tieneComercio })).then(
      (respuesta) =>
        outcome(respuesta) === 'done' ? this.navigation.go('banca.plataforma-comercios.solicitar-adhesion') : avisar(respuesta),
      avisar,
    );
  });
}
