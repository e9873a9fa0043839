/*
 * Downloads the terms of one operation and passes them to the viewer, after swapping a server
 * failure for a message that the customer can read.
 */
import { inject } from '@angular/core';
import type { DownloadError } from '../../../platform/platform';
import { OF_DOCUMENT, DocumentViewer } from './document-viewer';
import { FileService } from './file.service';

const noDisponible: DownloadError = { mensaje: 'No fue posible obtener los Términos y Condiciones. Intente nuevamente más tarde.' };

/** Call it while a controller is created. The returned function shows the terms of a coupon advance. */
export function terminosVrq(): (idOperacion: number | string) => Promise<void> {
  // `inject` works only while the controller is being created, so both services are taken now and
  // kept for later calls.
  const files = inject(FileService);
  const documents = inject(DocumentViewer);
  return async (idOperacion) => {
    // Text without a leading number gives NaN, and that or 0 ends the call without a request or an
    // alert.
    const numero = parseInt(String(idOperacion), 10);
    if (!numero) return;
    // Code 1 must pass through unchanged even with status 500, because the viewer needs it to
    // choose the permission text.
    const file = files.getTyCVrq(numero).catch((failure: DownloadError) => {
      throw failure.status === 500 && failure.code !== 1 ? noDisponible : failure;
    });
    await documents.show(file, OF_DOCUMENT);
  };
}
