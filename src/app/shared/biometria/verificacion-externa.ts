import { DestroyRef, inject } from '@angular/core';
import { Platform } from '../../../platform/platform';
import { CONST_CORE } from '../../core/config/const-core';
import { reasonOf, unanswered } from '../../core/http/outcome';
import { logFailure } from '../../core/log';
import { mayBeOpened } from '../../core/media/media.service';
import { NavigationService } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { whileShown } from '../../core/while-shown';

/** Where the error screen's retry leads. With "cuentas-comerciales" it shows without a session. */
export type Reintentar = 'clavemovil' | 'certificacion' | 'cuentas-comerciales';

/** What the outside page ends with. Only the bank's validation vouches for it. */
export interface Retorno {
  codigo: string;
  terminal: string;
  secuencia: string;
}

/** Where a check is made, and the token that its result must come with. */
interface Pagina {
  url?: unknown;
  token?: string;
}

interface Pasos<Respuesta> {
  /** Nothing where no outside page is called for, or the customer was led elsewhere. */
  pedir: () => Promise<Pagina | undefined>;
  validar: (retorno: Retorno & { token?: string }) => Promise<Respuesta>;
  seguir: (respuesta: Respuesta) => unknown;
  /** For a refusal that gives no reason. */
  sinMotivo?: string;
  /** Keeps the screen where no answer came, so that it can be tried again; the error screen tells of that too unless given. */
  sinRespuesta?: (failure: unknown) => void;
}

const SIN_VALIDACION = ['S02', '002', 'S43', '043'];

/** The camera and the document go there: over https only, or to the application's own host. */
const esSegura = (url: unknown): url is string => mayBeOpened(url) && !/^http:/i.test(url);

/** The identity check that an outside page makes. A field of a screen's controller: the page closes with that screen. */
export class VerificacionExterna {
  private readonly platform = inject(Platform);
  private readonly navigation = inject(NavigationService);
  private readonly whileShown = whileShown();
  private abierta = new AbortController();
  private readonly ocupada = oneAtATime((hacer: () => Promise<void>) => hacer());

  constructor(private readonly reintentar: Reintentar) {
    inject(DestroyRef).onDestroy(() => this.abierta.abort());
  }

  /** Asks for the camera, which the page needs; a refusal leads to the error screen. Undefined where the device can't tell. */
  async permitirCamara(): Promise<boolean | undefined> {
    const { identity } = this.platform;
    const antes = await this.whileShown(identity.cameraPermitted()).catch((failure) => void logFailure('Camera permission', failure));
    if (antes !== false) return antes;
    const ahora = await this.whileShown(identity.requestCamera().then(() => identity.cameraPermitted())).catch(() => false);
    if (!ahora) this.fallar('Los permisos de cámara son obligatorios para esta funcionalidad.');
    return ahora;
  }

  /**
   * The first thing that a tap does: a browser blocks a window that opens later. It settles once the page has its
   * address, so that the screen can be used while the page is open; a page that an earlier tap has opened is closed.
   */
  async abrir<R>(pasos: Pasos<R>): Promise<void> {
    this.abierta.abort();
    const { signal } = (this.abierta = new AbortController());
    const pagina = pasos.pedir();
    const url = pagina.then((pagina) => {
      if (!pagina || esSegura(pagina.url)) return pagina?.url as string | undefined;
      throw new Error('No address for an identity check');
    });
    const final = this.platform.pages.watch(url, (address) => !!leerRetorno(address), signal);
    this.whileShown(final).then(
      (address) => this.ocupada(async () => this.concluir(leerRetorno(address), (await pagina)?.token, pasos)),
      (failure) => this.detener(failure, pasos),
    );
    await url.catch(() => undefined);
  }

  fallar(mensaje: string = CONST_CORE.mensajeError.generico): void {
    this.navigation.go('banca.clave-movil.certificacion-clavemovil-veritran-error', { tramite: { mensaje, reintentar: this.reintentar } });
  }

  private detener<R>(failure: unknown, { sinMotivo, sinRespuesta }: Pasos<R>, motivo = sinMotivo): void {
    if (sinRespuesta && unanswered(failure)) sinRespuesta(failure);
    else this.fallar(motivo);
  }

  /** Nothing follows where the customer has closed the page, or given up in it. */
  private async concluir<R>(retorno: Retorno | undefined, token: string | undefined, pasos: Pasos<R>): Promise<void> {
    if (!retorno || SIN_VALIDACION.includes(retorno.codigo)) return;
    let respuesta: R;
    try {
      respuesta = await this.whileShown(pasos.validar({ ...retorno, token }));
    } catch (failure) {
      return this.detener(failure, pasos, reasonOf(failure));
    }
    await pasos.seguir(respuesta);
  }
}

function leerRetorno(address = ''): Retorno | undefined {
  try {
    const { searchParams } = new URL(address);
    const [codigo, terminal, secuencia] = ['code', 'terminalId', 'sec'].map((name) => searchParams.get(name));
    return codigo === null || terminal === null || secuencia === null ? undefined : { codigo, terminal, secuencia };
  } catch {
    return undefined;
  }
}
