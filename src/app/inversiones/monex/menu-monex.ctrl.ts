/*
 * Loads the reference quotes and the MEP quote on opening, and offers a purchase and a sale of
 * each kind of dollar. The official entries pass two checks of the bank, one after the other,
 * before the form opens with the quote loaded here. The MEP entries first ask for the linked
 * accounts, whose survey decides whether the customer may go on. A customer without a custody
 * account gets a popup that offers to request one.
 */
import { Component, DestroyRef, inject } from '@angular/core';
import { CONST_CORE } from '../../core/config/const-core';
import { listen } from '../../core/events/event.service';
import { codeOf, reasonOf, takeReason } from '../../core/http/outcome';
import { logFailure } from '../../core/log';
import type { MenuEntry } from '../../core/menu/menu-entries';
import { formatAmount } from '../../core/money';
import type { Popup } from '../../core/popup/popup.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { leerLista, itemsDe } from '../../shared/list/listas';
import { MenuComponent } from '../../shared/menu/menu.component';
import { PantallaInversion } from '../comun/pantalla-inversion';
import { controlEncuesta } from '../encuesta/control-encuesta';
import { CotizacionComponent } from './cotizacion.component';
import { MonedaExtranjeraResource } from './moneda-extranjera.resource';
import { SinComitenteComponent } from './sin-comitente.component';

/** The bank's message for a customer without a custody account. Only this text distinguishes the refusal from others. */
const SIN_COMITENTE = 'No tiene Cuentas Comitentes habilitadas para operar en Títulos y Fondos Comunes de Inversión';

const acciones = [
  { text: 'Comprar', icon: 'cart', compro: true },
  { text: 'Vender', icon: 'cash', compro: false },
] as const;

/** The reference quotes, and the ways to buy and sell dollars. */
@Component({
  imports: [CotizacionComponent, MenuComponent, ScreenComponent],
  templateUrl: './views/menu-monex.html',
})
export class MenuMonexCtrl extends PantallaInversion {
  private readonly monex = inject(MonedaExtranjeraResource);
  private readonly puedeInvertir = controlEncuesta('banca.inversiones');
  /**
   * Kept so that both the popup's own button and the end of this screen can close it.
   */
  private sinComitente?: Popup;

  /**
   * Both quotes are empty until `cargarTasas` has finished. An entry tapped before that opens the
   * form with an empty quote.
   */
  cotizacionCompra = '';
  cotizacionVenta = '';
  especieCotizacion = '';

  readonly oficial = acciones.map(({ text, icon, compro }): MenuEntry => {
    return { text, icon, label: `${text} Moneda Extranjera`, components: ['monex'], action: () => this.goConfeccion(compro) };
  });
  readonly mep = acciones.map(({ text, icon, compro }): MenuEntry => {
    return {
      text,
      icon,
      label: `${text} Dólar MEP`,
      pairs: ['compraDolarMEP/ingresar'],
      action: () => this.validarCuentaComitenteDolarMEP(compro),
    };
  });

  constructor() {
    super();
    this.cargarTasas().catch((fallo) => logFailure('Reference quotes', fallo));
    this.cargarEspecie().catch((fallo) => this.avisar(fallo));
    // A day without a market is reported through this event. If the bank refuses the entry with
    // 'Feriado', the customer reads that text and is taken back to the investments.
    listen('operations:invalidDate', (fallo) => {
      void this.popups.inform(takeReason(fallo), 'Informe');
      this.navigation.go('banca.inversiones');
    });
    // Requesting an account navigates away without closing the popup, so it is closed here when
    // the screen goes.
    inject(DestroyRef).onDestroy(() => this.sinComitente?.close());
  }

  async goConfeccion(compro: boolean): Promise<void> {
    // The conditions are evaluated in order: the CUIT is only checked once the opening hours have
    // passed, and a refusal shows a single message.
    if (!(await this.pasa(this.monex.validarHorario(), 'Aviso')) || !(await this.pasa(this.monex.validadCuit(), 'Acceso denegado'))) return;
    this.navigation.go('banca.monex.compra-venta', { compro, cotizacion: compro ? this.cotizacionCompra : this.cotizacionVenta });
  }

  async validarCuentaComitenteDolarMEP(compro: boolean): Promise<void> {
    try {
      const cuentas = await this.whileShown(this.comitentes.getCuentasVinculadasFCIV2({}));
      // Nothing is left to do on a false answer, because `puedeInvertir` has then already
      // navigated. With an expired survey, 'N', a signer lands on the survey and an operator who
      // can't sign on the investments.
      if (await this.puedeInvertir(cuentas?.encuestaVigente)) this.navigation.go('banca.monex.dolar-mep', { compro });
    } catch (fallo) {
      // Code and text must both match exactly. A refusal with any other wording is shown as an
      // ordinary failure.
      if (codeOf(fallo) === CONST_CORE.codigosError.generico && reasonOf(fallo) === SIN_COMITENTE) this.ofrecerComitente();
      else this.avisar(fallo);
    }
  }

  private ofrecerComitente(): void {
    this.sinComitente = this.popups.show(SinComitenteComponent, 'Aviso', {
      solicitar: () => this.navigation.go('banca.solicitudes.solicitudCuentaComitente', { tipoSolicitud: 'comitente' }),
      salir: () => this.sinComitente?.close(),
    });
  }

  /**
   * Turns a refusal into a message and `false`, so that checks can be chained in a condition. The
   * request is already under way when it arrives here.
   */
  private async pasa(control: Promise<unknown>, titulo: string): Promise<boolean> {
    try {
      await this.whileShown(control);
      return true;
    } catch (fallo) {
      this.avisar(fallo, titulo);
      return false;
    }
  }

  private async cargarTasas(): Promise<void> {
    // The entry has to be accepted first. If it is refused, the prices are never requested.
    await this.whileShown(this.monex.ingreso());
    const { cotizacionDolar } = await this.whileShown(this.monex.getTasas());
    // With the unflagged prices '$ 2,00' and '$ 1,00', the first becomes the buy quote and the
    // second the sell quote. A later price of the same kind replaces an earlier one.
    itemsDe(cotizacionDolar).forEach(({ cotizacionCompra, precio }, lugar) => {
      // The first quote is the buy quote, even without its flag.
      this[cotizacionCompra || !lugar ? 'cotizacionCompra' : 'cotizacionVenta'] = String(precio ?? '');
    });
  }

  private async cargarEspecie(): Promise<void> {
    const especies = leerLista(this.comitentes.getEspeciesTitulosDolarMEP().then((respuesta) => respuesta?.especies));
    // Only the first security counts. Its quote '1.234.567,8' is shown as '1.234.567,80'.
    this.especieCotizacion = formatAmount((await this.whileShown(especies))[0]?.cotizacion);
  }
}
