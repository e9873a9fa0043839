import { Component, Input, OnInit, inject } from '@angular/core';
import { Platform } from '../../platform/platform';
import { MediaService, mayBeOpened } from '../core/media/media.service';
import { wait } from '../core/wait';
import { whileShown } from '../core/while-shown';
import { AccionSeguro, SegurosResource } from './seguros.resource';

/** Long enough to read the notice. */
const LEER = 3000;

/** Tells that the insurer's site is about to open, and opens it. Who closes it stays. */
@Component({
  selector: 'seguro-saliendo',
  template: `
    <div class="hoja">
      <div class="formulario centrado" role="status">
        @if (!enlace) {
          <span class="cargando-aro"></span>
        }
        <h2>¡Ya casi estamos!</h2>
        <p>Para que completes la contratación te redirigimos al sitio de la aseguradora.</p>
      </div>
      @if (enlace) {
        <a class="boton" target="_blank" rel="noopener noreferrer" [href]="enlace" (click)="cerrar()">Ir a la aseguradora</a>
      }
      <button type="button" class="boton enlace" (click)="cerrar()">Cerrar</button>
    </div>
  `,
  styles: '.hoja { padding-top: 28px }',
})
export class SaliendoComponent implements OnInit {
  private readonly resource = inject(SegurosResource);
  private readonly media = inject(MediaService);
  private readonly isNative = inject(Platform).isNative;
  private readonly whileShown = whileShown();

  @Input({ required: true }) idSeguro!: number;
  @Input({ required: true }) accion!: AccionSeguro['accion'];
  /** With what went wrong, if anything did. */
  @Input({ required: true }) cerrar!: (fallo?: unknown) => void;
  /** The site, where the customer has to open it. */
  enlace?: string;

  /** From the screen the bank is told after the wait, from the popup before it. */
  async ngOnInit(): Promise<void> {
    const { accion, idSeguro: idSegAutogestion } = this;
    const enPantalla = accion === 'COTIZAR_SEGURO_COMPONENTE';
    if (enPantalla) await this.whileShown(wait(LEER));
    try {
      const respuesta = await this.whileShown(this.resource.registrarSocios({ accion, idSegAutogestion }));
      if (respuesta?.errorMessage !== 'OK') return this.cerrar(respuesta ?? {});
      const { linkAseguradora } = respuesta;
      if (!mayBeOpened(linkAseguradora)) return this.cerrar({});
      if (!enPantalla) await this.whileShown(wait(LEER));
      if (!this.isNative && navigator.userActivation?.isActive === false) {
        // A browser lets no page open by itself once the tap is a few seconds old.
        this.enlace = linkAseguradora;
        return;
      }
      this.cerrar();
      this.media.openWebsite(linkAseguradora);
    } catch (fallo) {
      this.cerrar(fallo);
    }
  }
}
