/*
 * Lets the applicant pick a product and, if they already hold accounts, decides whether another
 * may be opened. Picking goes through `FlujoIndividual.elegir`, which keeps the product in the
 * session; the two later screens read it back as `productoOB`, so they depend on that step having
 * run. `CuentasExistentesCtrl` asks the backend about earlier requests and goes either to the
 * terms or to `CuentasExistentesAdicionalCtrl`, which asks for confirmation or refuses.
 */
import { Component, inject } from '@angular/core';
import { screenParams } from '../../core/navigation/navigation.service';
import { IconComponent } from '../../core/screen/icon.component';
import { ScreenComponent } from '../../core/screen/screen.component';
import { InformacionComponent } from '../../shared/informacion/informacion.component';
import { itemsDe } from '../../shared/list/listas';
import { conRespuesta } from '../onboarding.resource';
import { Paso } from '../paso';
import { Pantalla, PantallaComponent } from '../piezas/pantalla.component';
import { FlujoIndividual } from './flujo-individual';
import { ofertaDe } from './ofertas';

/**
 * Shown when `solicitudEnFecha` is falsy; that screen then has no button to go on.
 */
const RECIENTE = 'Recientemente creaste una cuenta nueva en nuestro banco. Todavía no podés solicitar otra (OB-86).';

/**
 * In the click handler `elegir` stores the product and returns a destination, and the second pair
 * of parentheses runs it. Without them the choice would be stored but the screen would stay.
 */
@Component({
  imports: [IconComponent, InformacionComponent, ScreenComponent],
  template: `
    <app-screen titulo="Elegí tu cuenta" [volver]="atras">
      <app-informacion>Elegí la cuenta que más se adapte a tus necesidades.</app-informacion>
      @for (opcion of opciones; track opcion) {
        <div class="lista">
          <button type="button" class="fila" (click)="flujo.elegir(opcion.producto, user)()">
            @if (opcion.icono) {
              <app-icon [name]="opcion.icono" />
            }
            <span class="lineas"
              ><strong>{{ opcion.producto.descripcion }}</strong
              ><span class="suave">{{ opcion.producto.detalle }}</span></span
            >
            <app-icon name="chevron-right" />
          </button>
        </div>
      } @empty {
        <p class="vacio">En este momento no hay cuentas que puedas abrir en forma digital.</p>
      }
    </app-screen>
  `,
})
export class ElegirProductoCtrl extends Paso {
  override readonly flujo = inject(FlujoIndividual);
  readonly user = screenParams<'cuenta-gratuita-universal.elegir-producto'>().user;
  /**
   * Icons are looked up once, when the screen is created. A product whose code matches no known
   * class has no offer, so its row is drawn without an icon.
   */
  readonly opciones = itemsDe(this.user.productos).map((producto) => ({ producto, icono: ofertaDe(producto)?.icono }));
}

@Component({
  imports: [PantallaComponent],
  template: `
    <apertura-pantalla [de]="pantalla">
      @for (cuenta of cuentas; track cuenta) {
        <div class="tarjeta">
          <span class="lineas"
            >{{ cuenta.descripcionLarga }}<strong>{{ cuenta.cuentaFormateadaString }}</strong></span
          >
        </div>
      }
    </apertura-pantalla>
  `,
})
export class CuentasExistentesCtrl extends Paso {
  private readonly producto = inject(FlujoIndividual).productoOB;
  private readonly user = screenParams<'cuenta-gratuita-universal.cuentas-existentes'>().data;
  readonly cuentas = itemsDe(this.user.cuentas);

  readonly continuar = this.accion(async () => {
    const { flujo, user, producto } = this;
    const { solicitudActiva, solicitudEnFecha } = await conRespuesta(this.resource.validarSolicitudCa({ idProducto: producto.id }));
    // Both codes go through `Number` because they can be text or number: '12' and 12 count as the
    // same product. A missing code becomes NaN, which equals nothing, so it never counts as held.
    const yaLaTiene = this.cuentas.some(({ productoDeLaCuenta }) => Number(productoDeLaCuenta) === Number(producto.codigo));
    // With no active request the terms come next. With an active one, `solicitudEnFecha` true and
    // the product not yet held also leads there; the same product already held, or
    // `solicitudEnFecha` false, leads to the additional screen.
    if (!solicitudActiva || (solicitudEnFecha && !yaLaTiene)) return flujo.hacia('cuenta-gratuita-universal.tyc', { user, producto });
    // The answer travels inside `data`, because the next screen builds its text and buttons from
    // `solicitudEnFecha` without asking again.
    return flujo.hacia('cuenta-gratuita-universal.cuentas-existentes-adicional', { data: { ...user, solicitudEnFecha } });
  });

  /**
   * Has to stay below `continuar`: fields are initialised in order, and the button takes the
   * function's value here.
   */
  readonly pantalla: Pantalla = {
    titulo: 'Cuentas existentes',
    resultado: 'aviso',
    texto: 'Actualmente ya tenés cuentas en nuestro banco. ¿Abrir una nueva?',
    botones: [
      { texto: 'Continuar', accion: this.continuar },
      { texto: 'Salir', accion: this.alLogin, secundario: true },
    ],
  };
}

@Component({ selector: 'apertura-cuenta-adicional', imports: [PantallaComponent], template: '<apertura-pantalla [de]="pantalla" />' })
export class CuentasExistentesAdicionalCtrl extends Paso {
  private readonly producto = inject(FlujoIndividual).productoOB;
  private readonly user = screenParams<'cuenta-gratuita-universal.cuentas-existentes-adicional'>().data;
  private readonly puede = this.user.solicitudEnFecha;

  /**
   * When `puede` is falsy the first entry of `botones` is that falsy value instead of a button,
   * and "Salir" loses its secondary style because it is the one action left.
   */
  readonly pantalla: Pantalla = {
    titulo: 'Cuentas existentes',
    resultado: this.puede ? 'aviso' : 'error',
    texto: this.puede ? `Ya tenés una cuenta ${this.producto.descripcion ?? ''} ¿Confirmás crear una nueva?` : RECIENTE,
    botones: [
      this.puede && {
        texto: 'Solicitar nueva cuenta',
        accion: this.flujo.hacia('cuenta-gratuita-universal.tyc', { user: this.user, producto: this.producto }),
      },
      { texto: 'Salir', accion: this.alLogin, secundario: this.puede },
    ],
  };
}
