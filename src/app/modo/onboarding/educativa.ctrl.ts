/*
 * Presents the wallet in two pages that share one component and one template. Which page shows is
 * decided once, on creation, from the name of the current state. The buttons and swipes then go to
 * states named in that page's own data, so the template needs no conditions.
 */
import { Component, inject } from '@angular/core';
import { NavigationService } from '../../core/navigation/navigation.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { DeslizarDirective } from './deslizar.directive';

/**
 * A swipe to the left follows `seguir`, like the first button, and `volver` serves both the
 * screen's input and a swipe to the right. `as const` keeps the state names as literal types
 * instead of `string`.
 */
const primera = {
  imagen: 'img/modo-enviar.svg',
  titular: 'Enviá y recibí dinero con quién quieras',
  lineas: ['Sin alias ni CBU', 'Sólo con el número de celular de tu contacto ¡y listo!'],
  seguir: { texto: 'Continuar', state: 'banca.modo.ob.educativa2' },
  saltar: { texto: 'Saltar', state: 'banca.modo.ob.registro' },
  volver: 'banca.cuentas',
} as const;

/**
 * Here `saltar` leaves for the accounts, whereas skipping the first page still leads to the
 * registration.
 */
const segunda = {
  imagen: 'img/modo-pagar.svg',
  titular: 'Pagá en comercios adheridos a MODO con QR',
  lineas: ['Aprovechá las promociones que los comercios tengan con tus bancos.'],
  seguir: { texto: 'Registrate', state: 'banca.modo.ob.registro' },
  saltar: { texto: 'Ahora no', state: 'banca.cuentas' },
  volver: 'banca.modo.ob.educativa1',
} as const;

/** The two pages that present the wallet. */
@Component({
  imports: [DeslizarDirective, ScreenComponent],
  template: `
    <app-screen
      titulo="Empezar a usar MODO"
      deslizar
      [volver]="pagina.volver"
      (izquierda)="navigation.go(pagina.seguir.state)"
      (derecha)="navigation.go(pagina.volver)"
    >
      <section class="tarjeta resultado">
        <img [src]="pagina.imagen" alt="" width="240" height="170" />
        <h2 class="subtitulo">{{ pagina.titular }}</h2>
        @for (linea of pagina.lineas; track linea) {
          <p>{{ linea }}</p>
        }
      </section>
      <button type="button" class="boton" (click)="navigation.go(pagina.seguir.state)">{{ pagina.seguir.texto }}</button>
      <button type="button" class="boton enlace" (click)="navigation.go(pagina.saltar.state)">{{ pagina.saltar.texto }}</button>
    </app-screen>
  `,
})
export class EducativaCtrl {
  readonly navigation = inject(NavigationService);
  /**
   * Reads `navigation`, so it must stay below it. Any state other than educativa1 gets the second
   * page.
   */
  readonly pagina = this.navigation.current === 'banca.modo.ob.educativa1' ? primera : segunda;
}
