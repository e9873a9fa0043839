import { DestroyRef, inject } from '@angular/core';
import { Platform } from '../../../platform/platform';
import { CONST_CORE } from '../../core/config/const-core';
import { reasonOf, unanswered } from '../../core/http/outcome';
import { logFailure } from '../../core/log';
import { mayBeOpened } from '../../core/media/media.service';
import { NavigationService } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { whileShown } from '../../core/while-shown';

/** The screen that "Reintentar" opens after an error. With "cuentas-comerciales" the error screen works without a session. */
export type Reintentar = 'clavemovil' | 'certificacion' | 'cuentas-comerciales';

/** The result that the external page returns. It proves nothing until the bank has validated it. */
export interface Retorno {
  codigo: string;
  terminal: string;
  secuencia: string;
}

/** The address of the external page, and the token to send with its result. */
interface Pagina {
  url?: unknown;
  token?: string;
}

interface Pasos<Respuesta> {
  /** Undefined if no external page is needed or another screen was opened. */
  pedir: () => Promise<Pagina | undefined>;
  validar: (retorno: Retorno & { token?: string }) => Promise<Respuesta>;
  seguir: (respuesta: Respuesta) => unknown;
  /** Error message if the page can't be opened, or if the bank refuses the result without a reason. */
  sinMotivo?: string;
  /** Called if no answer came: the screen stays, and the customer can try again. Without it, the error screen opens. */
  sinRespuesta?: (failure: unknown) => void;
}

const SIN_VALIDACION = ['S02', '002', 'S43', '043'];

/** The page gets pictures of the customer and the document, so it must use https or be on our own host. */
const esSegura = (url: unknown): url is string => mayBeOpened(url) && !/^http:/i.test(url);

/** An identity check on an external page. Create it in a field of a controller: the page closes with the screen. */
export class VerificacionExterna {
  private readonly platform = inject(Platform);
  private readonly navigation = inject(NavigationService);
  private readonly whileShown = whileShown();
  private abierta = new AbortController();
  private readonly ocupada = oneAtATime((hacer: () => Promise<void>) => hacer());

  constructor(private readonly reintentar: Reintentar) {
    inject(DestroyRef).onDestroy(() => this.abierta.abort());
  }

  /** Requests the camera permission that the page needs; a refusal opens the error screen. Undefined if the device can't tell. */
  async permitirCamara(): Promise<boolean | undefined> {
    const { identity } = this.platform;
    const antes = await this.whileShown(identity.cameraPermitted()).catch((failure) => void logFailure('Camera permission', failure));
    if (antes !== false) return antes;
    const ahora = await this.whileShown(identity.requestCamera().then(() => identity.cameraPermitted())).catch(() => false);
    if (!ahora) this.fallar('Los permisos de cámara son obligatorios para esta funcionalidad.');
    return ahora;
  }

  /**
   * Call it first when handling a tap: browsers block windows that open later. It resolves when the page has its address, so
   * that the screen can be used while the page is open.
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

  /** Does nothing if the customer has closed the page or cancelled the check there. */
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
