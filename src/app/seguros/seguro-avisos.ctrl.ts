import { Component, Input, inject } from '@angular/core';
import { SaliendoComponent } from './saliendo.component';
import { SegurosResource } from './seguros.resource';

/** An insurance offer. The customer goes to the insurer's site, refuses the offer or postpones it. */
@Component({ selector: 'seguro-avisos-view', imports: [SaliendoComponent], templateUrl: './views/seguro-avisos.html' })
export class SeguroAvisosCtrl {
  private readonly resource = inject(SegurosResource);

  @Input({ required: true }) imagen!: string;
  @Input({ required: true }) idSeguro!: number;
  @Input({ required: true }) cerrar!: (fallo?: unknown, sitio?: string) => void;
  /** Prepares the insurer's page. Call it during the tap: later, a browser blocks new pages. */
  @Input({ required: true }) salir!: () => void;
  saliendo = false;

  cotizar(): void {
    this.salir();
    this.saliendo = true;
  }

  responder(accion: 'POSPONER_SEGURO_POPUP' | 'RECHAZAR_SEGURO_POPUP'): void {
    this.resource.anotar({ accion, idSegAutogestion: this.idSeguro });
    this.cerrar();
  }
}
