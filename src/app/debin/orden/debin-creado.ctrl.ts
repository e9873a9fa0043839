import { Component, inject } from '@angular/core';
import { outcome, reasonOf } from '../../core/http/outcome';
import { onBackButton } from '../../core/navigation/back-button';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { HtmlDirective } from '../../core/screen/html.directive';
import { ScreenComponent } from '../../core/screen/screen.component';
import { DatoComponent } from '../../shared/dato/dato.component';
import { FormatCurrencyPipe } from '../../shared/formats/importes';
import { ResultComponent } from '../../shared/result/result.component';
import type { DebinCreado } from '../debin.resource';
import { DiaYHoraPipe } from '../formatos';
import type { NuevoDebin } from './orden-debin.ctrl';

/** The bank's answer to a new DEBIN, with the form's data. Or only `rechazoDebin`: a received DEBIN was rejected. */
export type ResultadoDebin = DebinCreado & { debinRequestData?: NuevoDebin; rechazoDebin?: true };

@Component({
  imports: [DatoComponent, DiaYHoraPipe, FormatCurrencyPipe, HtmlDirective, ResultComponent, ScreenComponent],
  templateUrl: './views/debin-creado.html',
})
export class DebinCreadoCtrl {
  readonly navigation = inject(NavigationService);
  readonly debinData = screenParams<'banca.debinCreado'>().debinData;

  readonly creado = outcome(this.debinData) === 'done';
  readonly motivo = reasonOf(this.debinData);

  constructor() {
    onBackButton(() => this.navigation.go('banca.menuDebin'));
  }
}
