/*
 * Starts the download of a legal document by name and leaves showing it, and telling of a failure,
 * to the viewer.
 */
import { Injectable, inject } from '@angular/core';
import { OF_DOCUMENT, DocumentViewer } from './document-viewer';
import { FileService } from './file.service';

/** Shows a legal document. */
@Injectable({ providedIn: 'root' })
export class DocumentService {
  private readonly files = inject(FileService);
  private readonly viewer = inject(DocumentViewer);

  download(name: string): Promise<void> {
    // The promise is handed over without awaiting it, so that a failed download lands in the
    // viewer's own catch.
    return this.viewer.show(this.files.getDocumento(name), OF_DOCUMENT);
  }
}
