import { HttpErrorResponse } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { DownloadError, Platform } from '../../../platform/platform';
import { alreadyReported, errorBody } from '../../core/http/error-body';
import { reasonOf } from '../../core/http/outcome';
import { PopupService } from '../../core/popup/popup.service';

interface ViewOptions {
  /** Hands the file to another application instead of showing it. */
  share?: boolean;
  type?: 'application/pdf' | 'text/csv' | 'image/jpg';
  /** The alert's title after a failure. */
  titulo?: string;
  /** The alert's text if the failure has no reason. */
  fallo?: string;
  /** The alert's text if the device does not allow saving the file. */
  sinPermiso?: string;
}

/** Error message for documents that are not receipts. */
export const OF_DOCUMENT = { fallo: 'Ocurrió un error en la descarga del documento' };

/** Error messages for statements and settlements. */
export const OF_STATEMENT = {
  titulo: 'Error en la descarga del resumen',
  fallo: 'Ocurrió un error en la descarga del resumen',
  sinPermiso: 'No se pudo guardar el archivo, verifique que la aplicación posee los permisos correspondientes',
};

/** Shows or shares the files of `FileService`. If a download fails, an alert shows the reason. */
@Injectable({ providedIn: 'root' })
export class DocumentViewer {
  private readonly files = inject(Platform).files;
  private readonly popups = inject(PopupService);

  /** Never rejects. Without a path there is nothing left to do: the browser has saved the file. */
  async show(file: Promise<string | null>, options: ViewOptions = {}): Promise<void> {
    try {
      const path = await file;
      if (!path) return;
      if (options.share) await this.files.share(path);
      else await this.files.open(path, options.type ?? 'application/pdf');
    } catch (failure) {
      await this.tell(failure, options);
    }
  }

  private async tell(failure: unknown, options: ViewOptions): Promise<void> {
    if (alreadyReported(failure)) return;
    const {
      titulo = 'Error en la descarga',
      fallo = 'Ocurrió un error en la descarga del comprobante',
      sinPermiso = 'Para descargar el archivo, habilite los permisos en la configuración de su dispositivo móvil.',
    } = options;
    const { code } = failure instanceof HttpErrorResponse ? errorBody(failure) : (failure as DownloadError);
    await this.popups.inform((code === 1 ? sinPermiso : reasonOf(failure)) || fallo, titulo);
  }
}
