/*
 * Lets the customer tick the paper cheques of one account and ask for their discount. The request
 * arrives as a screen parameter with the cheques on offer and those already ticked, and the
 * selection starts from the latter. The total and the error message are derived from the selection
 * on each read. Confirming fetches the bank's notice, asks the question, and passes a copy of the
 * request with the new choice to the detail screen.
 */
import { Component, inject } from '@angular/core';
import { foundNothing } from '../../core/http/outcome';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { PopupService } from '../../core/popup/popup.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { whileShown } from '../../core/while-shown';
import { EcheqUtil, fechaDe } from '../../echeq';
import { instantOf } from '../../shared/calendar/dates';
import { DatoComponent } from '../../shared/dato/dato.component';
import { FormatCurrencyPipe, enPesos } from '../../shared/formats/importes';
import { FormsModule } from '../../shared/form/forms.module';
import { InformacionComponent } from '../../shared/informacion/informacion.component';
import { Seleccion } from '../../shared/list/seleccion';
import { alFinal, centavos, motivoDe } from '../comun';
import { ChequeCpd, DescuentosResource } from '../descuentos.resource';
import { Orden, SeleccionChequesComponent } from '../seleccion-cheques.component';
import { totalDe } from './solicitud';

/**
 * Sort keys for ascending order. Amounts are negated so that the largest comes first: 200000 cents
 * gives -200000, which sorts before -50000. Dates use fechaPago and fall back to fechaVto when it
 * is missing.
 */
const ORDENES: Orden<ChequeCpd>[] = [
  { title: 'Fecha de Vencimiento más cercana', value: ({ fechaPago, fechaVto }) => alFinal(instantOf((fechaPago ?? fechaVto)?.string)) },
  { title: 'Mayor importe', value: ({ importe }) => -centavos(importe) },
  { title: 'Número de cheque', value: ({ nroCheque }) => alFinal(nroCheque) },
];

@Component({
  imports: [DatoComponent, FormatCurrencyPipe, FormsModule, InformacionComponent, ScreenComponent, SeleccionChequesComponent],
  templateUrl: './views/cheques.html',
})
export class ChequesCpdCtrl {
  private readonly resource = inject(DescuentosResource);
  private readonly navigation = inject(NavigationService);
  private readonly popups = inject(PopupService);
  private readonly util = inject(EcheqUtil);
  private readonly whileShown = whileShown();

  readonly ORDENES = ORDENES;
  readonly fechaDe = fechaDe;
  readonly enPesos = enPesos;
  readonly numeroDe = ({ nroCheque }: ChequeCpd) => nroCheque;
  readonly solicitud = screenParams<'banca.cheques.seleccionarChequesCpd'>().solicitud;
  readonly seleccion = new Seleccion<ChequeCpd>();

  readonly volver = () => this.navigation.back();

  constructor() {
    // Restores the ticks when the customer returns from the detail screen, which sends the same
    // request back. On a first visit elegidos is empty.
    this.seleccion.tildar(this.solicitud.elegidos);
  }

  get total(): string {
    return totalDe(this.seleccion.items);
  }

  /**
   * An empty total means that a ticked cheque has an unreadable amount, and motivoDe turns that
   * into a message.
   */
  get motivo(): string | undefined {
    return motivoDe(this.seleccion.items.length, this.total);
  }

  readonly descontar = oneAtATime(async () => {
    // Filtering the offered cheques keeps them in the order of the list, not in the order of
    // ticking.
    const elegidos = this.solicitud.cheques.filter((cheque) => this.seleccion.tiene(cheque));
    try {
      const { mensaje, aviso } = (await this.whileShown(this.pedirAviso())) ?? {};
      const pregunta = `¿Confirma que solicita el descuento de ${elegidos.length} CPD por un monto total de $ ${this.total}?`;
      // Without a notice, filter(Boolean) drops the missing part, so the question stands alone
      // with no line breaks before it.
      const texto = [mensaje || aviso, pregunta].filter(Boolean).join('<br><br>');
      if (!(await this.whileShown(this.popups.confirm(texto, 'Aviso', ['Cancelar', 'Confirmar'])))) return;
      this.navigation.go('banca.cheques.detalleFirmaCPD', { solicitud: { ...this.solicitud, elegidos } });
    } catch (fallo) {
      this.util.showError(fallo);
    }
  });

  /** Requests the bank's notice. It is not a failure if there is none. */
  private pedirAviso() {
    // Other failures are rejected again. They reach the catch in descontar, so the confirmation
    // doesn't appear.
    return this.resource.getAvisoCpd().catch((fallo) => (foundNothing(fallo) ? undefined : Promise.reject(fallo)));
  }
}
