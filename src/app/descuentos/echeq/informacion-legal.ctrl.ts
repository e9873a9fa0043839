import { Component, inject } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { CONST_CORE } from '../../core/config/const-core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { HtmlDirective } from '../../core/screen/html.directive';
import { ScreenComponent } from '../../core/screen/screen.component';
import { DocumentoLegalComponent } from '../../shared/documento-legal/documento-legal.component';
import { Listado } from '../../shared/list/listado';
import { ListadoComponent } from '../../shared/list/listado.component';
import { Ddjj, DescuentosResource } from '../descuentos.resource';

/** The terms, and for a discount the sworn statement, which may be answered either way but not unread. */
@Component({
  selector: 'informacion-legal-view',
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
  aceptaDDJJ?: boolean;
  aceptaTerminos = false;

  readonly volver = () => this.navigation.back();

  constructor() {
    if (this.negocia) return;
    const ddjjs = inject(DescuentosResource)
      .getDDJJDescuento()
      .then((respuesta) => [respuesta?.ddjjs ?? []].flat());
    void this.ddjjs.cargar(ddjjs.then((lista) => (lista[0]?.texto ? lista : [])));
  }

  get completa(): boolean {
    return this.aceptaTerminos && (this.negocia || this.aceptaDDJJ !== undefined);
  }

  continuar(): void {
    this.navigation.go('banca.echeq.detalleDescuento', {
      solicitud: { ...this.solicitud, ddjjs: this.ddjjs.items, aceptaDDJJ: this.aceptaDDJJ },
    });
  }
}
