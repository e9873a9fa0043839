import { Injectable, inject } from '@angular/core';
import { Platform } from '../../../platform/platform';
import { MediaService } from '../../core/media/media.service';
import { OF_DOCUMENT, DocumentViewer } from '../../shared/files/document-viewer';
import { FileService } from '../../shared/files/file.service';

/** Shows the documents to read before investing. */
@Injectable({ providedIn: 'root' })
export class DocumentosService {
  private readonly files = inject(FileService);
  private readonly viewer = inject(DocumentViewer);
  private readonly media = inject(MediaService);
  private readonly platform = inject(Platform);

  getDocumento(archivo: string): void {
    void this.viewer.show(this.files.getDocumento(archivo), OF_DOCUMENT);
  }

  /** Shows a fund's own document, which may be on any website: a phone saves it under the given name, a browser opens the address. */
  descargarPdf(url: string, nombre: string): void {
    if (this.platform.isNative) void this.viewer.show(this.files.getEspecificacionFCI(url, nombre), OF_DOCUMENT);
    else this.media.openWebsite(url);
  }
}
