/*
 * Shows the products that can be requested and sends the applicant to the right opening for the
 * chosen one. The list begins with a built-in savings account and is completed with the bank's
 * products once they arrive. `solicitar` separates the two kinds by `codigo`, and the welcome
 * screen then carries the chosen product on to the contact data.
 */
import { Component, inject } from '@angular/core';
import { Platform } from '../../../platform/platform';
import { MediaService } from '../../core/media/media.service';
import { screenParams } from '../../core/navigation/navigation.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { InformacionComponent } from '../../shared/informacion/informacion.component';
import { itemsDe } from '../../shared/list/listas';
import { AppUpdateService } from '../../shared/nueva-app/app-update.service';
import { StatisticsService } from '../../shared/statistics/statistics.service';
import type { Producto } from '../apertura.model';
import { Paso } from '../paso';
import { Pantalla, PantallaComponent } from '../piezas/pantalla.component';
import { CON_DNI, CON_LUZ } from '../piezas/requisitos.component';
import { PRODUCTOS } from '../productos';
import { FlujoComercial } from './flujo-comercial';

const SIN_COMUNICACION = 'Error de comunicación. No es posible realizar el alta en este momento. Intenta nuevamente en unos instantes.';
const { codigo, url } = PRODUCTOS.cajaAhorroPesos;
/**
 * Written here rather than loaded, so it is in the list before the bank answers. Its `codigo` must
 * stay the one that `solicitar` compares with, or the savings account would take the path of the
 * other products.
 */
const CAJA_DE_AHORROS: Producto = {
  id: 4,
  descripcion: 'Caja de Ahorros en pesos',
  codigoDidivi: null,
  codigo,
  detalle: null,
  tipo: 'CA',
  linkInfo: url,
};

/**
 * Lists the accounts that can be opened. With `nuevaBanca` it offers the download of the bank's newer app instead, because a
 * savings account can't be opened here at the moment.
 */
@Component({
  imports: [InformacionComponent, ScreenComponent],
  templateUrl: './views/productos.html',
  styles: '.tienda { background: none; cursor: pointer }',
})
export class ProductosCcCtrl extends Paso {
  override readonly flujo = inject(FlujoComercial);
  private readonly statistics = inject(StatisticsService);
  readonly media = inject(MediaService);
  readonly update = inject(AppUpdateService);
  /**
   * Every platform that isn't iOS counts as Play Store.
   */
  readonly enPlayStore = !inject(Platform).isIOS;
  readonly nuevaBanca = screenParams<'cuentas-comerciales.productos'>().nuevaBanca;
  readonly verEstado = this.flujo.hacia('cuentas-comerciales.verifica-cuil');
  productos = [CAJA_DE_AHORROS];

  constructor() {
    super();
    // The flow object belongs to the opening's frame and outlives this screen, so it is reset
    // whenever the list opens, before a new request begins.
    this.flujo.reiniciar();
    this.cargar(
      this.resource.getProductos(),
      (productos) => (this.productos = [CAJA_DE_AHORROS, ...itemsDe(productos)]),
      (fallo) => this.terminar(fallo, SIN_COMUNICACION),
    );
  }

  /**
   * Products other than the savings account go straight to the welcome screen. For the savings
   * account the remote switch decides between the individual opening and the screen about the
   * newer app.
   */
  readonly solicitar = this.accion(async (producto: Producto) => {
    // `Number` lets a code that arrives as text, such as '7', match a numeric one under the strict
    // comparison.
    if (Number(producto.codigo) !== codigo) return this.flujo.hacia('cuentas-comerciales.bienvenida', { producto });
    const corte = await this.statistics.getCorteControl();
    // Only an explicit true opens the individual flow. A missing answer or a missing flag counts
    // as switched off.
    if (corte?.onboardingHabilitado === true) return this.flujo.hacia('cuenta-gratuita-universal.info-biometria', { producto });
    // Not awaited, so the next screen doesn't wait for the statistics.
    this.statistics.sendEventStatistics({ codigo: 'INTENTO_APERTURA_CA', componente: 'ACA' });
    return this.flujo.hacia('cuentas-comerciales.nueva-banca');
  });
}

@Component({
  imports: [PantallaComponent],
  template: `
    <apertura-pantalla [de]="pantalla">
      <h2 class="subtitulo">¡Hola!</h2>
      <p>Vamos a comenzar la solicitud de tu cuenta.</p>
      <p>Son pasos simples, donde te vamos a pedir algunos datos y documentos personales.</p>
      <strong>Para iniciar la solicitud de una Cuenta Orvalenta, vas a necesitar:</strong>
    </apertura-pantalla>
  `,
})
export class BienvenidaCcCtrl extends Paso {
  private readonly params = screenParams<'cuentas-comerciales.bienvenida'>();

  /**
   * Passes its parameters on whole, so the product chosen in the list reaches the contact step.
   */
  readonly pantalla: Pantalla = {
    titulo: 'Te damos la bienvenida',
    volver: this.atras,
    consejos: [CON_DNI, ['list', 'Código CIIU'], CON_LUZ],
    botones: [{ texto: 'Solicitar mi cuenta', accion: this.flujo.hacia('cuentas-comerciales.datos-contacto', this.params) }],
  };
}
