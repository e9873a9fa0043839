/*
 * Closes the individual opening. One screen lets an applicant who already has debit cards keep
 * them or ask for a new one, another introduces the choice of a password, and the last shows the
 * opened account and shares its details. They don't call each other: the data arrive as screen
 * parameters or from `FlujoIndividual`, and the flow or a button decides what comes next.
 */
import { Component, inject } from '@angular/core';
import { screenParams } from '../../core/navigation/navigation.service';
import { HtmlDirective } from '../../core/screen/html.directive';
import { IconComponent } from '../../core/screen/icon.component';
import { ScreenComponent } from '../../core/screen/screen.component';
import { CompartirService } from '../../shared/compartir.service';
import { DatoComponent } from '../../shared/dato/dato.component';
import { UltimosCuatroPipe } from '../../shared/formats/cuentas';
import { itemsDe } from '../../shared/list/listas';
import { ResultComponent } from '../../shared/result/result.component';
import { Paso } from '../paso';
import { Pantalla, PantallaComponent } from '../piezas/pantalla.component';
import { iconoDe } from '../reglas';
import { FlujoIndividual } from './flujo-individual';
import { claseDe } from './ofertas';

@Component({
  imports: [IconComponent, PantallaComponent, UltimosCuatroPipe],
  template: `
    <apertura-pantalla [de]="pantalla">
      <section class="tarjeta resultado">
        <app-icon name="card" data-icono="2" />
        <h2 class="subtitulo">{{ params.tarjetas?.mensaje }}</h2>
      </section>
      @for (tarjeta of tarjetas; track tarjeta) {
        <div
          class="plastico"
          [class.cabal]="tarjeta.tipoTarjeta === 'debitoCabal'"
          [class.debito]="tarjeta.tipoTarjeta === 'debitoCabalDiscover'"
        >
          <span class="lineas">
            <span
              >Nro. de tarjeta <b class="destacado">...{{ tarjeta.numero | ultimosCuatro }}</b></span
            >
            <span>{{ tarjeta.nombre }} {{ tarjeta.apellido }}</span>
            <span>Vto. {{ tarjeta.fechaVto }}</span>
          </span>
        </div>
      }
    </apertura-pantalla>
  `,
})
export class TarjetasExistentesCtrl extends Paso {
  /**
   * The individual flow is needed here for `terminar`, which `Flujo` doesn't declare.
   */
  override readonly flujo = inject(FlujoIndividual);
  readonly params = screenParams<'cuenta-gratuita-universal.tarjetas-existentes'>();
  readonly tarjetas = itemsDe(this.params.tarjetas?.listaTarjetas);

  /**
   * Registers the choice first, 'C' to continue with the present cards or 'A' to ask for a new
   * one, and only then lets the flow determine the next screen. If registering fails, `terminar`
   * isn't reached.
   */
  private readonly elegir = this.accion(async (solicitudTarjeta: 'C' | 'A') => {
    await this.resource.registroSeleccionTarjetaOBCA({ solicitudTarjeta });
    return this.flujo.terminar(this.params.existeAdh);
  });

  /**
   * Each button wraps `elegir` in a function of its own to pass its letter. No `volver` is set, so
   * the screen defines no target for going back.
   */
  readonly pantalla: Pantalla = {
    titulo: 'Tarjeta de Débito',
    botones: [
      { texto: 'Continuar', accion: () => this.elegir('C') },
      { texto: 'Solicitar nueva', accion: () => this.elegir('A'), secundario: true },
    ],
  };
}

@Component({
  imports: [IconComponent, PantallaComponent],
  template: `
    <apertura-pantalla [de]="pantalla">
      <section class="tarjeta resultado">
        <h2 class="subtitulo">¡Ya casi terminamos!</h2>
        <app-icon name="lock" data-icono="2" />
        <p>Sólo te queda elegir una clave de seguridad. Con la clave, <b>vas a poder ingresar a la app de una forma segura.</b></p>
      </section>
    </apertura-pantalla>
  `,
})
export class EstablecerClaveInfoCtrl extends Paso {
  /**
   * Has a single way forward and, like the card screen, sets no `volver`.
   */
  readonly pantalla: Pantalla = {
    titulo: 'Establecé tu clave',
    botones: [{ texto: 'Generar clave', accion: this.flujo.hacia('cuenta-gratuita-universal.establecer-clave-cgu') }],
  };
}

@Component({
  imports: [DatoComponent, HtmlDirective, IconComponent, ResultComponent, ScreenComponent],
  templateUrl: './views/cierre.html',
  styles: '.resultado .fila { min-height: 0; padding: 0; text-wrap: wrap }',
})
export class EstadoCuentaCtrl extends Paso {
  private readonly compartidor = inject(CompartirService);
  readonly producto = inject(FlujoIndividual).productoOB;
  /**
   * The empty object keeps the fields below and `compartir` working when the screen opens without
   * an account: its values are then undefined instead of causing an error.
   */
  readonly cuenta = screenParams<'cuenta-gratuita-universal.estado-cuenta'>().infoCuenta ?? {};
  /**
   * Derived from the account's own product, not from `productoOB` of the flow.
   */
  readonly sueldo = claseDe(this.cuenta.producto) === 'cuentaSueldo';
  readonly mensajes = itemsDe(this.cuenta.mensajes);
  readonly iconoDe = iconoDe;
  readonly conocer = this.flujo.hacia('login', { accountState: true });

  /**
   * Builds one line per entry, in the order written, and shares them as plain text.
   */
  compartir(): void {
    const { nombre, apellido, cuentaFormateada, cbu, cuit } = this.cuenta;
    const datos = { 'Nombre y Apellido': [nombre, apellido].join(' '), Cuenta: cuentaFormateada, CBU: cbu, 'CUIT/CUIL': cuit };
    // A missing value leaves its title with nothing after it: without a `cbu` the line is "CBU: "
    // rather than "CBU: undefined". The name needs no such care, since `join` already turns
    // undefined into an empty string.
    const texto = Object.entries(datos).map(([titulo, valor]) => `${titulo}: ${valor ?? ''}`);
    this.compartidor.compartir(texto.join('\n'), 'Cuenta Sueldo');
  }
}
