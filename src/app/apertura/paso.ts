import { DestroyRef, Directive, inject } from '@angular/core';
import { alreadyReported, errorBody } from '../core/http/error-body';
import { codeOf, reasonOf } from '../core/http/outcome';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import type { StateName } from '../core/navigation/states';
import { oneAtATime } from '../core/one-at-a-time';
import { Popup, PopupService } from '../core/popup/popup.service';
import { whileShown } from '../core/while-shown';
import { Destino, Flujo } from './flujo';
import { OnBoardingResource } from './onboarding.resource';
import { MensajeComponent, Seccion } from './piezas/mensaje.component';

type AlFallar = (fallo: unknown) => unknown;

/** The bank's message, if the applicant can correct the rejected input on the same screen. */
export const corregible = (fallo: unknown): string | undefined => (codeOf(fallo) === 2000 ? reasonOf(fallo) : undefined);

/**
 * The parameters of a step that the individual and the commercial opening share. `Nombre` is the last part of the state's
 * name, such as "tyc" in "cuentas-comerciales.tyc".
 */
export const paramsDelPaso = <Nombre extends string>() => screenParams<Extract<StateName, `${Flujo['raiz']}.${Nombre}`>>();

/** Base class of the openings' screens: waits for answers, shows error messages and popups. */
@Directive()
export abstract class Paso {
  readonly flujo = inject(Flujo);
  protected readonly navigation = inject(NavigationService);
  protected readonly resource = inject(OnBoardingResource);
  protected readonly popups = inject(PopupService);
  protected readonly esperar = whileShown();
  private abierto?: Popup;

  readonly atras = () => this.navigation.back();
  readonly alLogin = () => this.navigation.go('login');

  /**
   * Shows why a request failed; an answer with `info` ends the flow instead. The popup with the bank's message has a "Salir"
   * button, unless the applicant can correct the input.
   */
  readonly fallar = (fallo: unknown, salida = !corregible(fallo)): void => {
    const mensaje = reasonOf(fallo);
    if (errorBody(fallo)['info']) this.terminar(fallo);
    else if (!mensaje || alreadyReported(fallo)) void this.popups.failure(fallo);
    else void this.mostrar('error', { mensaje, salir: salida ? this.alLogin : undefined });
  };

  /** Ends the flow on its error screen, if the applicant can't continue. */
  protected readonly terminar = (fallo?: unknown, mensaje?: string): void => {
    const error = errorBody(fallo);
    this.navigation.go(`${this.flujo.raiz}.error`, { error: mensaje && !reasonOf(error) ? { ...error, mensaje } : error });
  };

  constructor() {
    inject(DestroyRef).onDestroy(() => this.abierto?.close());
  }

  /** The step's input, at first `vacio`. It is kept when the screen closes. */
  protected recordar<T extends object>(vacio: T, clave: unknown = this.constructor): T {
    const { escrito } = this.flujo;
    if (!escrito.has(clave)) escrito.set(clave, vacio);
    return escrito.get(clave) as T;
  }

  /** Opens a popup, and resolves when the applicant has closed it. */
  mostrar(seccion: Seccion, mas: Pick<MensajeComponent, 'mensaje' | 'salir' | 'enlaceCierra'> = {}): Promise<unknown> {
    const etiqueta = ['error', 'calle'].includes(seccion) ? 'Aviso' : 'Ayuda';
    const popup: Popup = this.popups.show(MensajeComponent, etiqueta, { seccion, ...mas, cerrar: () => popup.close() });
    this.abierto = popup;
    return this.esperar(popup.closed);
  }

  /** Wraps the action of a button. The action may return the next screen. */
  protected accion<A extends unknown[]>(hacer: (...given: A) => Promise<Destino | void>, alFallar: AlFallar = this.fallar) {
    return oneAtATime(async (...given: A) => {
      const destino = await this.esperar(hacer(...given)).catch((fallo) => void alFallar(fallo));
      if (destino) destino();
    });
  }

  protected cargar<T>(respuesta: Promise<T>, usar: (valor: T) => unknown, alFallar: AlFallar = this.fallar): void {
    this.esperar(respuesta).then(usar, alFallar);
  }
}
