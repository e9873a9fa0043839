/*
 * Sets up the shared batch form for a surplus payment and passes the finished batch to the
 * confirmation screen. The form takes its texts and rules from excedente. It starts from the data
 * parameter, which is present when the customer comes back from the confirmation or the error
 * screen to change the batch.
 */
import { Component, inject } from '@angular/core';
import { CONST_CORE } from '../core/config/const-core';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { FormularioLote, LoteComponent, TipoLote } from '../pago-haberes';
import { utcDayOf } from '../shared/calendar/dates';

const excedente: TipoLote = {
  titulo: 'Pago Excedente',
  menu: 'banca.transferencias.menu',
  componente: 'payroll',
  tipoTransf: CONST_CORE.codTipoTransferencia.CUE_TER_TIPO_TRANSFER,
  componenteFecha: '3',
  diaDe: utcDayOf,
  origen: { titulo: 'Cuenta a Debitar', elegida: 'Cuenta a debitar seleccionada' },
  seleccionaTodo: true,
  controlaSaldo: true,
  largoDescripcion: 50,
};

/** A work cooperative shares out its surplus among its members. */
@Component({
  imports: [LoteComponent],
  template: '<app-lote [de]="formulario" />',
})
export class PagoExcedenteEmpresaCtrl {
  private readonly navigation = inject(NavigationService);

  readonly formulario = new FormularioLote(excedente, screenParams<'banca.pago-excedentes.cuentaDebitar'>().data, (data) =>
    this.navigation.go('banca.pago-excedentes.detalleOperacion', { data }),
  );
}
