import { Injectable, inject } from '@angular/core';
import { NavigationService } from '../../core/navigation/navigation.service';
import { DE_DOCUMENTO, DocumentViewer } from './document-viewer';
import { FileService } from './file.service';

/** Shows a legal document. */
@Injectable({ providedIn: 'root' })
export class DocumentService {
  private readonly files = inject(FileService);
  private readonly viewer = inject(DocumentViewer);
  private readonly navigation = inject(NavigationService);

  download(name: string): Promise<void> {
    return this.viewer.show(this.files.getDocumento(name), {
      ...DE_DOCUMENTO,
      button: this.navigation.current.includes('qr') ? 'button-royal' : 'button-energized',
    });
  }
}
