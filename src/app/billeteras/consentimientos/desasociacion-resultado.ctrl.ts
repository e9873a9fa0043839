/*
 * Sends the revocation as soon as the screen is constructed and turns the answer into one general
 * icon and a row for each institution. `reIntentar` is both the first attempt and the retry:
 * `revocar` picks the request, `leer` interprets its response, and `fallido` builds the result
 * when there is nothing better to show. Granted consents are revoked together, a linked
 * institution on its own.
 */
import { Component, inject } from '@angular/core';
import { CONST_CORE } from '../../core/config/const-core';
import { errorBody } from '../../core/http/error-body';
import { codeOf, evenIfRefused, outcome, takeReason } from '../../core/http/outcome';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { PopupService } from '../../core/popup/popup.service';
import { HtmlDirective } from '../../core/screen/html.directive';
import { IconComponent, resultIcon } from '../../core/screen/icon.component';
import { ScreenComponent } from '../../core/screen/screen.component';
import { whileShown } from '../../core/while-shown';
import { itemsDe } from '../../shared/list/listas';
import { ResultComponent } from '../../shared/result/result.component';
import { BilleterasResource, Revocacion, Revocado } from '../billeteras.resource';

interface Resultado {
  iconoGeneral: string;
  revocados: Revocado[];
}

/**
 * A failure has the same shape as a normal result: icon '1' and a single row that holds only the
 * reason.
 */
const fallido = (respuesta?: object): Resultado => ({ iconoGeneral: '1', revocados: [{ mensaje: takeReason(respuesta) }] });

/** Unlinks the accounts when it opens, and shows the result for each institution. */
@Component({
  imports: [HtmlDirective, IconComponent, ResultComponent, ScreenComponent],
  templateUrl: '../views/desasociacion-resultado.html',
  styles: '.fila > app-icon:first-child { color: var(--error) } .fila > app-icon.hecho { color: var(--exito) }',
})
export class BilleterasDesasociacionCuentaMultipleChoiceCtrl {
  private readonly resource = inject(BilleterasResource);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();
  private readonly params = screenParams<'banca.billeteras.desasociacionCuentasMultiChoice'>();
  private readonly lista = this.params.listaCuentasDesasociar;
  private readonly sonOtorgados = this.params.templateOrigen === 'banca.billeteras.otorgados';
  readonly navigation = inject(NavigationService);

  /**
   * Reads the first institution without a check, so the list must have at least one entry. The
   * confirmation screen ensures this by going to the menu when it is empty.
   */
  readonly titulo = this.lista[0].rutaVolver ? 'Mis Cuentas de Otros Bancos' : 'Mis Cuentas Orvalenta';
  readonly resultIcon = resultIcon;
  resultado?: Resultado;

  /**
   * The failure handler is the second argument of `then`, so it covers the request but not an
   * error thrown inside `leer`.
   */
  readonly reIntentar = oneAtATime(() =>
    this.whileShown(evenIfRefused(this.revocar())).then(
      (respuesta) => this.leer(respuesta),
      (fallo) => (this.resultado = fallido(errorBody(fallo))),
    ),
  );

  constructor() {
    void this.reIntentar();
  }

  desasociado({ icono }: Revocado): boolean {
    // Passes on only the icon, so the row is judged by that and not by its other fields.
    return outcome({ icono }) === 'done';
  }

  private revocar(): Promise<Revocacion | undefined> {
    // The granted request takes the whole list, reduced to name and id. The other one takes a
    // single id, because a linked institution arrives here alone.
    return this.sonOtorgados
      ? this.resource.revocarConsentimientosOtorgados(this.lista.map(({ nombre, clienteId }) => ({ nombre, clienteId })))
      : this.resource.postConsentimientosSolicitadosRevocar(String(this.lista[0].clienteId));
  }

  private leer(respuesta?: Revocacion): void {
    // For a linked institution, the generic error code leads back to the list with a message, and
    // `resultado` stays as it was. Granted consents skip this step and show the error as a result.
    if (!this.sonOtorgados && codeOf(respuesta) === CONST_CORE.codigosError.generico) {
      this.navigation.go('banca.billeteras.cuentasAsociadas');
      void this.popups.inform(takeReason(respuesta));
      return;
    }
    // A linked institution has one result object, not a list, so it is wrapped to let the code
    // below treat both cases alike.
    const revocados = itemsDe(this.sonOtorgados ? respuesta?.consentimientosRevocados : [respuesta?.consentimientoRevocado as Revocado]);
    const rechazado = outcome(respuesta) === 'refused';
    // If every institution refused, the result is a failure, even if `iconoGeneral` says something else.
    const ninguno = revocados.length > 0 && revocados.every((revocado) => outcome(revocado) === 'refused');
    // '1' replaces the icon that was received: two refused rows with a general icon '2' still give
    // '1'. With no rows, only a refusal of the whole response does so.
    const iconoGeneral = rechazado || ninguno ? '1' : String(respuesta?.iconoGeneral ?? '');
    // True when there are no rows and either no icon or a refusal, so the screen would have
    // nothing to explain. The reason is then taken from the response. An icon '2' without rows and
    // without a refusal is kept as it is.
    const sinPalabra = !revocados.length && (!iconoGeneral || rechazado);
    this.resultado = sinPalabra ? fallido(respuesta) : { iconoGeneral, revocados };
  }
}
