import { Component, Input, OnInit, inject } from '@angular/core';
import { mayBeOpened } from '../core/media/media.service';
import { wait } from '../core/wait';
import { whileShown } from '../core/while-shown';
import { AccionSeguro, SegurosResource } from './seguros.resource';

/** Long enough to read the notice. */
const LEER = 3000;

/** Says that the insurer's site is about to open. Closing this popup cancels that. */
@Component({
  selector: 'seguro-saliendo',
  template: `
    <div class="hoja">
      <div class="formulario centrado" role="status">
        <span class="cargando-aro"></span>
        <h2>¡Ya casi estamos!</h2>
        <p>Para que completes la contratación te redirigimos al sitio de la aseguradora.</p>
      </div>
      <button type="button" class="boton enlace" (click)="cerrar()">Cerrar</button>
    </div>
  `,
  styles: '.hoja { padding-top: 28px }',
})
export class SaliendoComponent implements OnInit {
  private readonly resource = inject(SegurosResource);
  private readonly whileShown = whileShown();

  @Input({ required: true }) idSeguro!: number;
  @Input({ required: true }) accion!: AccionSeguro['accion'];
  /** Closes the popup, with the failure or with the address of the insurer's site. */
  @Input({ required: true }) cerrar!: (fallo?: unknown, sitio?: string) => void;

  /**
   * Registers the customer's choice with the bank. The customer gets three seconds to read the notice: on the insurance screen
   * before this request, in the offer's popup after it.
   */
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
      this.cerrar(undefined, linkAseguradora);
    } catch (fallo) {
      this.cerrar(fallo);
    }
  }
}
