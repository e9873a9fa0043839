import { Component, inject } from '@angular/core';
import { screenParams } from '../core/navigation/navigation.service';
import { PopupService } from '../core/popup/popup.service';
import { ScreenComponent } from '../core/screen/screen.component';
import { whileShown } from '../core/while-shown';
import { collectorContext } from '../shared/collector/collector-context';
import { DiaPipe } from '../shared/filters/fechas';
import { ResultComponent } from '../shared/result/result.component';
import { DeclaracionComponent } from './declaracion.component';
import { FeDeVidaResource, Pagos } from './fe-de-vida.resource';

/** A pensioner's payments, or the sworn statement that proves them alive. */
@Component({
  selector: 'fe-de-vida',
  imports: [DeclaracionComponent, DiaPipe, ResultComponent, ScreenComponent],
  templateUrl: './views/fe-vida.html',
})
export class FeVidaCtrl {
  readonly declaracion = screenParams<'banca.fe-de-vida.intro'>().declaracion;
  pagos?: Pagos;

  constructor() {
    const popups = inject(PopupService);
    void collectorContext('JubiladosYPensionados');
    whileShown()(inject(FeDeVidaResource).findPagos()).then(
      (answer) => (this.pagos = answer?.pagos ?? {}),
      (failure) => (this.declaracion ? undefined : popups.failure(failure)),
    );
  }
}
