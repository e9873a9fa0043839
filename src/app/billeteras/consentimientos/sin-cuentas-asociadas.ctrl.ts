/*
 * Shows a fixed message that no accounts are linked to other banks and wallets, with the menu as
 * the way back; it holds no state.
 */
import { Component } from '@angular/core';
import { ScreenComponent } from '../../core/screen/screen.component';
import { ResultComponent } from '../../shared/result/result.component';

@Component({
  imports: [ResultComponent, ScreenComponent],
  template: `
    <app-screen titulo="Mis Cuentas de Otros Bancos" volver="banca.billeteras.menu">
      <app-result icono="2" mensaje="No tenés tus cuentas Orvalenta asociadas a otros Bancos y Billeteras." />
    </app-screen>
  `,
})
export class BilleterasSinCuentasAsociadasCtrl {}
