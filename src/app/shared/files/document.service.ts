import { Injectable, inject } from '@angular/core';
import { DE_DOCUMENTO, DocumentViewer } from './document-viewer';
import { FileService } from './file.service';

/** Shows a legal document. */
@Injectable({ providedIn: 'root' })
export class DocumentService {
  private readonly files = inject(FileService);
  private readonly viewer = inject(DocumentViewer);

  download(name: string): Promise<void> {
    return this.viewer.show(this.files.getDocumento(name), DE_DOCUMENTO);
  }
}
