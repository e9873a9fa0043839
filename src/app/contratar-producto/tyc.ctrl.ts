/*
 * Loads the terms of the product passed to the screen and says whether the customer may go on. The
 * documents come from the product itself, so they are there before the terms are. Each loaded term
 * carries its own `aceptada`, which `motivo` reads anew on every access.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { ScreenComponent } from '../core/screen/screen.component';
import { DocumentoLegalComponent } from '../shared/documento-legal/documento-legal.component';
import { FormsModule } from '../shared/form/forms.module';
import { Listado } from '../shared/list/listado';
import { VacioComponent } from '../shared/list/vacio.component';
import { ContratarProductoService } from './contratar-producto.service';
import { documentosDe, leerTerminos } from './terminos';

/** A product's terms and documents, to be accepted. */
@Component({
  imports: [DocumentoLegalComponent, FormsModule, NgTemplateOutlet, ScreenComponent, VacioComponent],
  templateUrl: './views/tyc.html',
})
export class ContratarProductoTycCtrl {
  private readonly service = inject(ContratarProductoService);
  readonly navigation = inject(NavigationService);

  readonly producto = screenParams<'banca.contratarProducto.tyc'>().producto;
  readonly documentos = documentosDe(this.producto);
  titulo?: string;
  readonly terminos = new Listado(async () => {
    // Only the part before the first dot is sent: "seguro.v2.html" asks for "seguro".
    const [nombre] = String(this.producto.tycArchivo ?? '').split('.');
    const { titulo, terminosYCondiciones } = await this.service.getTyc({ nombre });
    this.titulo = titulo;
    return leerTerminos(terminosYCondiciones, this.producto);
  }).pedirSiFalta();

  /**
   * `undefined` means that nothing stands in the way. The empty list needs its own check, because
   * `every` is true for no items.
   */
  get motivo(): string | undefined {
    const { items } = this.terminos;
    if (!items.length) return 'Sin los términos no se puede continuar.';
    return items.every(({ aceptada }) => aceptada) ? undefined : 'Acepte los términos para continuar.';
  }
}
