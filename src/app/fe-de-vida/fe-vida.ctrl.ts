/*
 * Requests the pension payments once, on opening, and keeps either `pagos` or the reason for the
 * failure in `fallo`. Until the answer comes both are undefined, so an empty `pagos` means
 * something else: an answer with nothing to show.
 */
import { Component, inject } from '@angular/core';
import { foundNothing, takeReason } from '../core/http/outcome';
import { ScreenComponent } from '../core/screen/screen.component';
import { whileShown } from '../core/while-shown';
import { collectorContext } from '../shared/collector/collector-context';
import { DiaPipe } from '../shared/formats/fechas';
import { FormatCorrencyPipe } from '../shared/formats/importes';
import { VacioComponent } from '../shared/list/vacio.component';
import { ResultComponent } from '../shared/result/result.component';
import { FeDeVidaResource, Pagos } from './fe-de-vida.resource';

/** A pensioner's payments, and whether this month's proof of life is made. */
@Component({
  imports: [FormatCorrencyPipe, DiaPipe, ResultComponent, ScreenComponent, VacioComponent],
  templateUrl: './views/fe-vida.html',
})
export class FeVidaCtrl {
  pagos?: Pagos;
  fallo?: string;

  constructor() {
    void collectorContext('JubiladosYPensionados');
    whileShown()(inject(FeDeVidaResource).findPagos()).then(
      (answer) => (this.pagos = answer?.pagos ?? {}),
      (fallo) => {
        // Finding nothing isn't treated as a failure. It gives the same empty object as an answer
        // without `pagos`, so the template has one case for both.
        if (foundNothing(fallo)) this.pagos = {};
        else this.fallo = takeReason(fallo);
      },
    );
  }
}
