import { NgTemplateOutlet } from '@angular/common';
import { Component, inject } from '@angular/core';
import { takeReason } from '../core/http/outcome';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { ScreenComponent } from '../core/screen/screen.component';
import { whileShown } from '../core/while-shown';
import { DocumentoLegalComponent } from '../shared/documento-legal/documento-legal.component';
import { FormsModule } from '../shared/form/forms.module';
import { VacioComponent } from '../shared/list/vacio.component';
import { ContratarProductoService } from './contratar-producto.resource';
import { Termino, documentosDe, leerTerminos } from './terminos';

/** A product's terms and documents, to be accepted. */
@Component({
  imports: [DocumentoLegalComponent, FormsModule, NgTemplateOutlet, ScreenComponent, VacioComponent],
  templateUrl: './views/tyc.html',
})
export class ContratarProductoTycCtrl {
  private readonly service = inject(ContratarProductoService);
  private readonly whileShown = whileShown();
  readonly navigation = inject(NavigationService);

  readonly producto = screenParams<'banca.contratarProducto.tyc'>().producto;
  readonly documentos = documentosDe(this.producto);
  titulo?: string;
  terminos?: Termino[];
  error?: string;

  constructor() {
    void this.cargar();
  }

  get aceptados(): boolean {
    return !!this.terminos?.every(({ aceptada }) => aceptada);
  }

  private async cargar(): Promise<void> {
    const [nombre] = String(this.producto.tycArchivo ?? '').split('.');
    try {
      const { titulo, terminosYCondiciones } = await this.whileShown(this.service.getTyc({ nombre }));
      this.titulo = titulo;
      this.terminos = leerTerminos(terminosYCondiciones, this.producto);
    } catch (failure) {
      this.error = takeReason(failure, 'No se pudieron obtener los términos y condiciones del producto.');
    }
  }
}
