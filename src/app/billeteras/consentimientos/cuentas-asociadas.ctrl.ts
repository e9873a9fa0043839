/*
 * Lists the customer's linked institutions and starts the two actions on them: opening the consent
 * page and unlinking. The list is requested once, when the screen is constructed. For the consent
 * page, `abrirPagina` lets `pagina` request the address and `abrir` choose how to show it on this
 * platform. Unlinking only navigates from here, and the request is sent two screens later.
 */
import { Component, inject } from '@angular/core';
import { Platform } from '../../../platform/platform';
import { partOf } from '../../core/http/outcome';
import { CustomTabsService } from '../../core/media/custom-tabs.service';
import { MediaService } from '../../core/media/media.service';
import { NavigationService } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { PopupService } from '../../core/popup/popup.service';
import { IconComponent } from '../../core/screen/icon.component';
import { ScreenComponent } from '../../core/screen/screen.component';
import { whileShown } from '../../core/while-shown';
import { UtilTransferenciaService } from '../../shared/comprobaciones/util-transferencia.service';
import { InformacionComponent } from '../../shared/informacion/informacion.component';
import { Listado } from '../../shared/list/listado';
import { ListadoComponent } from '../../shared/list/listado.component';
import { itemsDe } from '../../shared/list/listas';
import { BilleterasResource, ConsentimientoSolicitado } from '../billeteras.resource';
import { LogoComponent } from '../logo.component';

/** The customer's accounts at other institutions, from which money can be transferred here. An outside page links and changes them. */
@Component({
  imports: [IconComponent, InformacionComponent, ListadoComponent, LogoComponent, ScreenComponent],
  templateUrl: '../views/cuentas-asociadas.html',
  styles: `
    .fila {
      padding-block: 8px 4px;
    }
    .fila > strong {
      flex: 1;
      min-width: 0;
    }
    .fila > .boton-icono:last-child {
      flex: none;
    }
    .fila-acciones {
      flex-wrap: wrap;
    }
  `,
})
export class BilleterasbancaCuentasAsociadasCtrl {
  private readonly resource = inject(BilleterasResource);
  private readonly navigation = inject(NavigationService);
  private readonly popups = inject(PopupService);
  private readonly platform = inject(Platform);
  private readonly tabs = inject(CustomTabsService);
  private readonly media = inject(MediaService);
  private readonly util = inject(UtilTransferenciaService);
  private readonly whileShown = whileShown();

  /**
   * Stays empty until the request started in the constructor has finished.
   */
  readonly consentimientos = new Listado<ConsentimientoSolicitado>();
  /** The menus of all rows are open. */
  menusAbiertos = false;

  constructor() {
    // The load is not awaited, because a constructor can't wait, so the screen exists before its
    // rows do. A missing response passes on undefined instead of throwing.
    void this.consentimientos.cargar(() => this.resource.getConsentimientosSolicitados().then((r) => r?.consentimientosSolicitados));
  }

  clavesDe(consentimiento: ConsentimientoSolicitado): string[] {
    // Gives one text for each account, with the prefix chosen by `esCvu`. For example, accounts
    // 111 and 222, of which only the first is a CVU, give "CVU: 111" and "CBU: 222". An account
    // without a number keeps its prefix, with nothing after the colon.
    return itemsDe(consentimiento.cbu).map(({ cbu }) => `${this.util.esCvu(cbu) ? 'CVU' : 'CBU'}: ${cbu ?? ''}`);
  }

  /** Opens the consent page of an institution, or of a new one. The page returns no result. */
  readonly abrirPagina = oneAtATime((consentimiento?: ConsentimientoSolicitado) =>
    this.whileShown(this.abrir(this.pagina(consentimiento))).catch((fallo) => void this.popups.failure(fallo, undefined, 'Error')),
  );

  desasociarCuenta(consentimiento: ConsentimientoSolicitado): void {
    // The next screens work with a list, so the single institution is wrapped in an array.
    // `templateOrigen` must name this screen: it decides where going back leads and which request
    // revokes the consent.
    this.navigation.go('banca.billeteras.desasociacionCuentas', {
      templateOrigen: 'banca.billeteras.cuentasAsociadas',
      listaCuentasDesasociar: [consentimiento],
    });
  }

  private pagina(consentimiento?: ConsentimientoSolicitado): Promise<string> {
    // Without an institution the id is sent as an empty text, which is how a new link is
    // requested. The result is a promise of the `url` part of the response.
    return partOf(this.resource.postConsentimientosSolicitadosObtenerUrl(String(consentimiento?.clienteId ?? '')), 'url');
  }

  private async abrir(pagina: Promise<string>): Promise<void> {
    // On the web the promise itself is passed on, so `openWebsite` is called before the address
    // has arrived. Awaiting it first would move that call away from the customer's tap, and
    // browsers can block a window opened that late. The native branches need the finished address,
    // so a failed request rejects here and reaches the popup in `abrirPagina`.
    if (!this.platform.isNative) await this.media.openWebsite(pagina);
    else if (this.platform.installedOn === 'ios') await this.tabs.openSafariViewController(await pagina);
    else await this.tabs.openCustomTabs(await pagina);
  }
}
