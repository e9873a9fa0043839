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

type AlFallar = (failure: unknown) => unknown;

/** The bank's words for a refusal that the applicant can mend on the spot. */
export const corregible = (failure: unknown): string | undefined => (codeOf(failure) === 2000 ? reasonOf(failure) : undefined);

/** The parameters of a step that both openings have, by its name in them: "tyc". */
export const paramsDelPaso = <Nombre extends string>() => screenParams<Extract<StateName, `${Flujo['raiz']}.${Nombre}`>>();

/** What every screen of an opening does alike: it waits, fails, and tells. */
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

  /** The applicant is told why, and stays on the step: to mend it, to try again or, unless the bank asks to mend it, to leave. */
  readonly fallar = (failure: unknown, salida = !corregible(failure)): void => {
    const mensaje = reasonOf(failure);
    if (errorBody(failure)['info']) this.terminar(failure);
    else if (!mensaje || alreadyReported(failure)) void this.popups.failure(failure);
    else void this.mostrar('error', { mensaje, salir: salida ? this.alLogin : undefined });
  };

  /** The flow ends on its error screen: the bank wants to see the applicant at a branch, or there is nothing to go on with. */
  protected readonly terminar = (failure?: unknown, mensaje?: string): void => {
    const error = errorBody(failure);
    this.navigation.go(`${this.flujo.raiz}.error`, { error: mensaje && !reasonOf(error) ? { ...error, mensaje } : error });
  };

  constructor() {
    inject(DestroyRef).onDestroy(() => this.abierto?.close());
  }

  /** The step's record, empty at first. It outlives the screen. */
  protected recordar<T extends object>(vacio: T, clave: unknown = this.constructor): T {
    const { escrito } = this.flujo;
    if (!escrito.has(clave)) escrito.set(clave, vacio);
    return escrito.get(clave) as T;
  }

  /** Settles when the applicant has closed it. */
  mostrar(seccion: Seccion, mas: Pick<MensajeComponent, 'mensaje' | 'salir' | 'enlaceCierra'> = {}): Promise<unknown> {
    const etiqueta = ['error', 'calle'].includes(seccion) ? 'Aviso' : 'Ayuda';
    const popup: Popup = this.popups.show(MensajeComponent, etiqueta, { seccion, ...mas, cerrar: () => popup.close() });
    this.abierto = popup;
    return this.esperar(popup.closed);
  }

  /** What a button does; it may end by naming the next screen. */
  protected accion<A extends unknown[]>(hacer: (...given: A) => Promise<Destino | void>, alFallar: AlFallar = this.fallar) {
    return oneAtATime(async (...given: A) => {
      const destino = await this.esperar(hacer(...given)).catch((failure) => void alFallar(failure));
      if (destino) destino();
    });
  }

  protected cargar<T>(respuesta: Promise<T>, usar: (valor: T) => unknown, alFallar: AlFallar = this.fallar): void {
    this.esperar(respuesta).then(usar, alFallar);
  }
}
