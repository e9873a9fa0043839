/*
 * Presents the legal terms and, unless the request is a negotiation, loads the sworn statement as
 * soon as the screen is created. motivo holds the customer back until what applies has been
 * answered and accepted. continuar then adds the statements and the answer to the request for the
 * detail screen.
 */
import { Component, inject } from '@angular/core';
import { CONST_CORE } from '../../core/config/const-core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { HtmlDirective } from '../../core/screen/html.directive';
import { ScreenComponent } from '../../core/screen/screen.component';
import { DocumentoLegalComponent } from '../../shared/documento-legal/documento-legal.component';
import { FormsModule } from '../../shared/form/forms.module';
import { Listado } from '../../shared/list/listado';
import { ListadoComponent } from '../../shared/list/listado.component';
import { Ddjj, DescuentosResource } from '../descuentos.resource';

/** The terms and, for a discount, a sworn statement. The customer may answer yes or no, but can't continue without the statement's text. */
@Component({
  imports: [DocumentoLegalComponent, FormsModule, HtmlDirective, ListadoComponent, ScreenComponent],
  templateUrl: './views/informacion-legal.html',
})
export class EcheqInformacionLegal {
  private readonly navigation = inject(NavigationService);
  private readonly solicitud = screenParams<'banca.echeq.informacionLegal'>().solicitud;

  readonly documentos = CONST_CORE.codTipoDocumento;
  readonly sinTexto = CONST_CORE.mensajeError.genericoExtendido;
  readonly negocia = this.solicitud.tipo === 'negociado';
  readonly ddjjs = new Listado<Ddjj>();
  /**
   * Undefined means not answered yet, which differs from false, a "no" that lets the customer go
   * on.
   */
  aceptaDDJJ?: boolean;
  aceptaTerminos = false;

  readonly volver = () => this.navigation.back();

  constructor() {
    if (this.negocia) return;
    // inject works only while the constructor is running, so it can't be moved into the
    // asynchronous loader below.
    const resource = inject(DescuentosResource);
    void this.ddjjs.cargar(async () => {
      // Accepts a single statement as well as a list: wrapping and flattening turns both into one
      // flat list, and a missing reply into an empty one.
      const ddjjs = [(await resource.getDDJJDescuento())?.ddjjs ?? []].flat();
      // The first statement decides for the whole list. Without its text the list stays empty, and
      // motivo then blocks the way forward.
      return ddjjs[0]?.texto ? ddjjs : [];
    });
  }

  get motivo(): string | undefined {
    if (!this.negocia && !this.ddjjs.items.length) return 'No se puede continuar sin la declaración del cupo MiPyme.';
    if (!this.negocia && this.aceptaDDJJ === undefined) return 'Respondé la declaración del cupo MiPyme para continuar.';
    return this.aceptaTerminos ? undefined : 'Aceptá los términos y condiciones para continuar.';
  }

  continuar(): void {
    // Copies the request instead of changing it. For a negotiation ddjjs is empty and aceptaDDJJ
    // undefined.
    this.navigation.go('banca.echeq.detalleDescuento', {
      solicitud: { ...this.solicitud, ddjjs: this.ddjjs.items, aceptaDDJJ: this.aceptaDDJJ },
    });
  }
}
