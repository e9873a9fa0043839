/*
 * Shows the deposits that the filter screen found. They arrive complete as screen parameters, so
 * this screen makes no search of its own. The component keeps which deposit is chosen and whether
 * the modal is open, and builds the texts that need several fields of a deposit.
 */
import { Component, inject } from '@angular/core';
import { ModalComponent } from '../../../core/modal/modal.component';
import { NavigationService, screenParams } from '../../../core/navigation/navigation.service';
import { IconComponent } from '../../../core/screen/icon.component';
import { ScreenComponent } from '../../../core/screen/screen.component';
import { DatoComponent } from '../../../shared/dato/dato.component';
import { EstadoComponent } from '../../../shared/estado/estado.component';
import { DiaPipe } from '../../../shared/formats/fechas';
import { FormatCorrencyPipe } from '../../../shared/formats/importes';
import { TandasComponent } from '../../../shared/list/tandas.component';
import type { DepositoDigitalizado } from '../../cheques.resource';
import { FilaDepositoComponent } from './fila-deposito.component';
import { LadosChequeComponent } from './lados.component';

@Component({
  imports: [
    DatoComponent,
    DiaPipe,
    EstadoComponent,
    FilaDepositoComponent,
    FormatCorrencyPipe,
    IconComponent,
    LadosChequeComponent,
    ModalComponent,
    ScreenComponent,
    TandasComponent,
  ],
  templateUrl: './views/encontrados.html',
  styles: 'app-estado { text-transform: uppercase }',
})
export class ListaChequesDigitalesCtrl {
  readonly navigation = inject(NavigationService);
  readonly depositos = screenParams<'banca.cheques.filtered'>().data;
  elegido?: DepositoDigitalizado;
  abierto = false;

  /**
   * The order of the parts matters, and no separator is put between them: "011", "045" and "1425"
   * start the text as 0110451425. join() turns a missing part into an empty text, so "undefined"
   * never shows up.
   */
  cmc7({ cmc7Banco, cmc7Sucursal, cmc7Postal, cmc7Cheque, cmc7Cuenta }: DepositoDigitalizado): string {
    return [cmc7Banco, cmc7Sucursal, cmc7Postal, cmc7Cheque, cmc7Cuenta].join('');
  }

  /**
   * Without an operator the result is a single space; with a first name only, it ends in a space.
   */
  nombre(operador: DepositoDigitalizado['operadorCargaId']): string {
    return [operador?.nombre, operador?.apellido].join(' ');
  }
}
