/*
 * Shows the terms of the offer for the product in the step's parameters and sends their
 * acceptance. The offer is looked up once, when the component is created, and without one the step
 * ends immediately. On a native platform, if the flow asks for it, the constructor also starts to
 * download the documents that have no local copy yet.
 */
import { Component, inject } from '@angular/core';
import { Platform } from '../../../platform/platform';
import { MediaService } from '../../core/media/media.service';
import { HtmlDirective } from '../../core/screen/html.directive';
import { IconComponent } from '../../core/screen/icon.component';
import { ScreenComponent } from '../../core/screen/screen.component';
import { DocumentoLegalComponent } from '../../shared/documento-legal/documento-legal.component';
import { DocumentViewer } from '../../shared/files/document-viewer';
import { FileService } from '../../shared/files/file.service';
import { FormsModule } from '../../shared/form/forms.module';
import type { Documento } from '../../shared/onboarding/const-obcc';
import { OF_DOCUMENT } from '../../shared/files/document-viewer';
import { Paso, paramsDelPaso } from '../paso';

@Component({
  imports: [DocumentoLegalComponent, FormsModule, HtmlDirective, IconComponent, ScreenComponent],
  templateUrl: './views/terminos.html',
  styles: `
    .tarjeta > app-icon {
      width: 56px;
      height: 56px;
      align-self: center;
      color: var(--tema);
    }
    ul.beneficios {
      display: grid;
      gap: 6px;
      margin: 0;
      padding-left: 20px;
    }
    li img {
      margin-left: 4px;
      vertical-align: -2px;
    }
  `,
})
export class TerminosYCondicionesCtrl extends Paso {
  private readonly files = inject(FileService);
  private readonly viewer = inject(DocumentViewer);
  private readonly params = paramsDelPaso<'tyc'>();
  readonly media = inject(MediaService);
  readonly terminos = this.flujo.terminos;
  /**
   * Reads `terminos` and `params`, so it has to stay below both. Without a product the lookup gets
   * an empty object.
   */
  readonly oferta = this.terminos.oferta(this.params.producto ?? {});
  acepta = false;

  readonly continuar = this.accion(() => this.terminos.aceptar(this.params));

  constructor() {
    // The `inject` call further down works because a constructor runs in an injection context; it
    // would fail in a later callback.
    super();
    // Terms that can't be shown can't be accepted.
    if (!this.oferta) this.terminar();
    else if (this.terminos.adelanta && inject(Platform).isNative) this.oferta.docs.forEach((documento) => this.adelantar(documento));
  }

  private adelantar(documento: Documento): void {
    // Either mark is enough to skip the document, so a copy that is already there isn't fetched
    // again.
    if (documento.descargado || documento.path) return;
    // The document object itself is changed, and only after the download has succeeded. After a
    // failure it has neither mark, so a later call would try again.
    const guardado = this.files.silentDownload(documento.nombre).then((path) => Object.assign(documento, { descargado: true, path }));
    // With `null` instead of the path the viewer opens nothing, but still shows an error message if the download fails.
    void this.viewer.show(this.esperar(guardado.then(() => null)), OF_DOCUMENT);
  }
}
