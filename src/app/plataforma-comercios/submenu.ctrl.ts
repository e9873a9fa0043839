/*
 * Shows the menu of the merchant platform. Two entries lead straight to a state, while the advance
 * first fetches its rates and takes them along as a parameter. If they do not come, the error
 * screen opens instead.
 */
import { Component, inject } from '@angular/core';
import { MenuEntry, isCompany } from '../core/menu/menu-entries';
import { NavigationService } from '../core/navigation/navigation.service';
import { ScreenComponent } from '../core/screen/screen.component';
import { whileShown } from '../core/while-shown';
import { collectorContext } from '../shared/collector/collector-context';
import { MenuComponent } from '../shared/menu/menu.component';
import { PlataformaComerciosResource } from './plataforma-comercios.resource';

@Component({
  imports: [MenuComponent, ScreenComponent],
  template: '<app-screen titulo="Comercio"><app-menu [entradas]="entradas" /></app-screen>',
})
export class SubmenuComerciosCtrl {
  private readonly resource = inject(PlataformaComerciosResource);
  private readonly navigation = inject(NavigationService);
  private readonly whileShown = whileShown();

  readonly entradas: MenuEntry[] = [
    {
      text: 'Paxumo',
      detail: 'La forma más ágil y segura de cobrar',
      icon: 'qr',
      state: 'banca.plataforma-comercios.paxumo',
      shown: isCompany,
    },
    {
      text: 'Acreditaciones',
      detail: 'Conocé el detalle de liquidaciones Cabal, Payway y Fiserv',
      icon: 'list',
      state: 'banca.plataforma-comercios.acreditaciones',
    },
    {
      text: 'Pago Anticipado de Cupones',
      detail: 'Adelantá la acreditación de tus ventas',
      icon: 'cash',
      shown: isCompany,
      pairs: ['pagoExcedentes/ingresar'],
      // An action and not a `state`, because the target screen needs `datosCupon`, which has to be
      // fetched first.
      action: () => this.iniciarAdelanto(),
    },
  ];

  constructor() {
    void collectorContext('comercios');
  }

  private async iniciarAdelanto(): Promise<void> {
    try {
      // An empty answer and one without rates both give undefined and lead to the error screen
      // with no reason to show; a failed request passes its `fallo` along. An object without
      // fields still counts as rates, since every field of `Tasas` is optional.
      const datosCupon = (await this.whileShown(this.resource.getTasaCupones()))?.consultaPagoQuelvarCuponesDTO;
      if (datosCupon) this.navigation.go('banca.plataforma-comercios.adelanto-cupones', { datosCupon });
      else this.navigation.go('banca.plataforma-comercios.errorPc');
    } catch (fallo) {
      this.navigation.go('banca.plataforma-comercios.errorPc', { fallo });
    }
  }
}
