import { DestroyRef, inject } from '@angular/core';
import { Platform } from '../../../platform/platform';
import { CONST_CORE } from '../../core/config/const-core';
import { reasonOf } from '../../core/http/outcome';
import { logFailure } from '../../core/log';
import { mayBeOpened } from '../../core/media/media.service';
import { NavigationService } from '../../core/navigation/navigation.service';
import { whileShown } from '../../core/while-shown';

/** Where the error screen's retry leads. With "cuentas-comerciales" it shows without a session. */
export type Reintentar = 'clavemovil' | 'certificacion' | 'cuentas-comerciales';

/** What the outside page ends with. Only the bank's validation vouches for it. */
export interface Retorno {
  codigo: string;
  terminal: string;
  secuencia: string;
}

interface Pasos<Respuesta> {
  validar: (retorno: Retorno) => Promise<Respuesta>;
  seguir: (respuesta: Respuesta) => unknown;
  /** For a refusal that gives no reason. */
  sinMotivo?: string;
}

const SIN_VALIDACION = ['S02', '002', 'S43', '043'];

/** The identity check that an outside page makes. A field of a screen's controller: the page closes with that screen. */
export class VerificacionExterna {
  private readonly platform = inject(Platform);
  private readonly navigation = inject(NavigationService);
  private readonly whileShown = whileShown();
  private readonly pantalla = new AbortController();

  constructor(private readonly reintentar: Reintentar) {
    inject(DestroyRef).onDestroy(() => this.pantalla.abort());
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

  /** Nothing follows where the customer closes the page, or gives up in it. */
  async abrir<R>(url: unknown, { validar, seguir, sinMotivo = CONST_CORE.mensajeError.generico }: Pasos<R>): Promise<void> {
    if (!mayBeOpened(url)) return this.fallar(sinMotivo);
    let respuesta: R;
    try {
      const final = this.platform.pages.watch(url, (address) => !!leerRetorno(address), this.pantalla.signal);
      const retorno = leerRetorno(await this.whileShown(final));
      if (!retorno || SIN_VALIDACION.includes(retorno.codigo)) return;
      respuesta = await this.whileShown(validar(retorno));
    } catch (failure) {
      return this.fallar(reasonOf(failure) ?? sinMotivo);
    }
    await seguir(respuesta);
  }

  fallar(mensaje: string): void {
    this.navigation.go('banca.clave-movil.certificacion-clavemovil-veritran-error', { tramite: { mensaje, reintentar: this.reintentar } });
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
