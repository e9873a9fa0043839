/*
 * Lists the credit card accounts beside the card menu and decides which screen an account opens.
 * The statements are requested when the component is created, and the menu entries are worked out
 * at the same moment. When the customer picks an account, its product code gives the brand; brand
 * and type of user together then choose the route.
 */
import { Component, inject } from '@angular/core';
import { MenuService } from '../../core/menu/menu.service';
import { NavigationService } from '../../core/navigation/navigation.service';
import { ViewcomponentDirective } from '../../core/permissions/viewcomponent.directive';
import { IconComponent } from '../../core/screen/icon.component';
import { ScreenComponent } from '../../core/screen/screen.component';
import { UserService } from '../../core/user/user.service';
import { AccionesComponent } from '../../shared/acciones/acciones.component';
import { CardTypePipe, CardTypeToImagePipe, FormatAccountWithDashPipe, cardType } from '../../shared/formats/cuentas';
import { DiaPipe } from '../../shared/formats/fechas';
import { ConSignoPipe, PesosAndCentsToTextPipe, conSigno } from '../../shared/formats/importes';
import { LeidoComponent } from '../../shared/leido/leido.component';
import { Listado } from '../../shared/list/listado';
import { ListadoComponent } from '../../shared/list/listado.component';
import { unir } from '../../shared/textos';
import { PagarTarjetasComponent } from '../pagar-tarjetas.component';
import type { CuentaTarjeta, ResumenBuzonTarjeta } from '../tarjetas.model';
import { TarjetasResource } from '../tarjetas.resource';
import { ACCIONES } from './acciones';

const sinDatos =
  'Orvalenta Móvil Empresas no dispone de la información solicitada.<br>Consulte los movimientos del mes en curso ingresando a su KXT.';

/** The credit card accounts, and the menu of everything that can be done with a card. */
@Component({
  imports: [
    AccionesComponent,
    CardTypePipe,
    CardTypeToImagePipe,
    ConSignoPipe,
    DiaPipe,
    FormatAccountWithDashPipe,
    IconComponent,
    LeidoComponent,
    ListadoComponent,
    PagarTarjetasComponent,
    PesosAndCentsToTextPipe,
    ScreenComponent,
    ViewcomponentDirective,
  ],
  templateUrl: './views/tarjetas.html',
  styles: `
    h3.fila {
      min-height: 0;
      padding-block: 6px;
      background: var(--fondo);
      color: var(--tema);
      font-size: 14px;
      font-weight: 650;
    }
    .fechas {
      flex-wrap: wrap;
      gap: 0 8px;
      font-size: 14px;
    }
  `,
})
export class TarjetasCtrl {
  private readonly resource = inject(TarjetasResource);
  /**
   * Read once at creation. It lets a company open the detail of an account of whatever brand, see
   * `abrir`.
   */
  private readonly esEmpresa = inject(UserService).user.tipo === 'empresa';
  readonly navigation = inject(NavigationService);
  readonly acciones = inject(MenuService).offered(ACCIONES);
  /**
   * The loader uses `resource`, so that field has to be initialised first. An empty answer gives
   * undefined, not an error.
   */
  readonly listado = new Listado(async () => (await this.resource.getResumenesBuzon())?.tarjetas).pedirSiFalta();
  readonly sinDatos = sinDatos;

  /** Leaves out a balance that the bank didn't send. */
  saldos({ saldoActualPesos: pesos, saldoActualDolares: dolares }: ResumenBuzonTarjeta): string {
    // A missing or empty balance stays falsy and is not formatted. A balance of "0,00" is a text
    // that isn't empty, so it is still shown. With both balances present, the peso amount comes
    // first and " - " separates them.
    return unir([pesos && conSigno(pesos), dolares && conSigno(dolares, 'U$D')], ' - ');
  }

  /**
   * Turns the statement's field names into those of `CuentaTarjeta`, which is what both target
   * screens receive.
   */
  abrir({ codigoProducto, cuentaProducto, fechaCierreActual, fechaVencimiento }: ResumenBuzonTarjeta): void {
    const marca = cardType(codigoProducto);
    // `CuentaTarjeta` spells the brand "masterCard", with a capital C, while `cardType` gives
    // "mastercard", so the value can't be passed on as it is. What is neither Visa nor Mastercard
    // counts as Cabal.
    const tipo = marca === 'visa' ? marca : marca === 'mastercard' ? 'masterCard' : 'cabal';
    const cuenta: CuentaTarjeta = { nroCuenta: cuentaProducto, cierre: fechaCierreActual, vencimiento: fechaVencimiento, tipo };
    // Visa goes to the latest movements for everyone, and so does each brand for a company. For
    // other users a Cabal account opens its own menu, and a Mastercard account opens nothing. The
    // company test has to come first, or a company's Cabal account would end up in that menu.
    if (marca === 'visa' || this.esEmpresa) this.navigation.go('banca.tarjetas-detalle.ultimos', cuenta);
    else if (marca === 'cabal') this.navigation.go('banca.tarjeta-cabal-menu', cuenta);
  }
}
