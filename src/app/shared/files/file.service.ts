import { HttpParams } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { BEGINNING, checkDocument } from '../../../platform/document';
import { Platform } from '../../../platform/platform';
import { ENV } from '../../core/config/env';
import { Api, asQuery } from '../../core/http/api';
import { LoadingService } from '../../core/popup/loading.service';
import { whileInSession } from '../../core/session/session-end';
import { UserService } from '../../core/user/user.service';

export interface VolantePago {
  cuitOriginante?: string;
  cuitContribuyente?: string;
  nroVep: string | number;
}

const backend = ENV.endpoint.url;

/**
 * Downloads the bank's documents. On the phone the result is the file's path; in the browser it is null, as the browser
 * saves the file itself. `DocumentViewer` shows them.
 */
@Injectable({ providedIn: 'root' })
export class FileService {
  private readonly platform = inject(Platform);
  private readonly api = inject(Api);
  private readonly loading = inject(LoadingService);
  private readonly users = inject(UserService);
  private readonly whileInSession = whileInSession();

  /** The receipt of an operation. `codOperacion` is its kind, such as those in `codigoOperacion` of `CONST_CORE`. */
  getComprobante(idOperacion: number | string, codOperacion?: number | string | null): Promise<string | null> {
    const name = codOperacion === 0 ? 'doc-tenencias-saldos.pdf' : `comprobante-operacion-${idOperacion}.pdf`;
    // The bank's server has two addresses: one for phones, and one with a final slash for browsers.
    const path = `/privado/documentos/generarPdf${this.platform.isNative ? '' : '/'}`;
    return this.getPdf(path, { idOperacion, codOperacion }, name);
  }

  getDocumentoVEP({ cuitOriginante, cuitContribuyente, nroVep }: VolantePago): Promise<string | null> {
    const query = { cuitOriginante, cuitContribuyente, nroVep };
    return this.getPdf('/privado/VEP/getPdfPagoVolanteElectronico', query, 'doc-vep-pagos.pdf');
  }

  getResumenElectronico(idDocumento: string, numeroCuenta: string, codTipo: string | number): Promise<string | null> {
    const query = { numeroCuenta, codTipo, idDocumento };
    return this.getPdf('/privado/resumenelectronico/getPdfResumenElectronico', query, 'resumen-electronico.pdf');
  }

  getComprobanteLiquidacion(documento: string | number, cuentaComitente: string | number): Promise<string | null> {
    return this.getPdf('/privado/tituloLiquidacion/getComprobante', { documento, cuentaComitente }, 'comprobante-liquidacion.pdf');
  }

  /** One settlement of the card payments that a merchant received. */
  getAcreditaciones({ nroComercio, fecha, marca, nroLiquidacion }: Record<string, unknown>): Promise<string | null> {
    const query = { nroComercio, fecha, marca, nroLiquidacion };
    return this.getPdf('/privado/plataformaComercio/getAcreditacionParticularPdf', query, 'Detalle-liquidacion.pdf');
  }

  getTyCVrq(nroOperacion: number): Promise<string | null> {
    return this.getPdf('/privado/plataformaComercio/consultaDocPdfVrq', { nroOperacion }, 'TerminosYCondicionesVRQ.pdf');
  }

  /** A legal document, by one of the names under `codTipoDocumento` of `CONST_CORE` or one that the bank has sent. */
  getDocumento(name: string): Promise<string | null> {
    return this.fetch(legalDocument(name), name);
  }

  /** Downloads a legal document without the loading overlay, on the phone only. */
  silentDownload(name: string): Promise<string> {
    return this.download(legalDocument(name), name);
  }

  /** Downloads a fund's own document, on the phone only. */
  getEspecificacionFCI(url: string, name: string): Promise<string> {
    const plain = name.normalize('NFD').replace(/[\p{M},+]/gu, '');
    return this.downloadCovered(url, `${plain}.pdf`);
  }

  async guardar(fileName: string, body: Blob): Promise<string | null> {
    checkDocument(fileName, await body.slice(0, BEGINNING).text());
    if (this.platform.isNative) return this.whileInSession(this.platform.files.write(safeFileName(fileName), body));
    this.platform.files.save(safeFileName(fileName), body);
    return null;
  }

  async guardarBase64ComoArchivoTemporal(fileName: string, base64: string, type: string): Promise<string | null> {
    return this.guardar(fileName, new Blob([Uint8Array.from(atob(base64), (character) => character.charCodeAt(0))], { type }));
  }

  private getPdf(path: string, query: object, name: string): Promise<string | null> {
    return this.fetch(`${backend}${path}?${new HttpParams({ fromObject: asQuery(query) })}`, name);
  }

  private async fetch(address: string, name: string): Promise<string | null> {
    if (this.platform.isNative) return this.downloadCovered(address, name);
    return this.guardar(name, await this.api.file(address));
  }

  private async downloadCovered(address: string, name: string): Promise<string> {
    return this.download(address, name).finally(this.loading.show('Descargando...', 15_000));
  }

  /** These downloads bypass the HTTP interceptors. So the token is added here, and only for the bank's own server. */
  private download(address: string, name: string): Promise<string> {
    const { href, origin } = new URL(address, location.href);
    const token = origin === new URL(backend, location.href).origin ? this.users.getUserToken() : null;
    return this.whileInSession(this.platform.files.download(href, safeFileName(name), { Authorization: token ?? '' }));
  }
}

const legalDocument = (name: string) => ENV.legalesWindowsPhone.url + encodeURIComponent(safeFileName(name));

/** File names may come from answers: remove HTML, slashes, control characters and leading points. */
export const safeFileName = (name: string): string =>
  name
    .replace(/<[^>]*>/g, '')
    .replace(/[\x00-\x1f\x7f/\\<>]/g, '')
    .replace(/^\.+/, '') || 'documento';
