import { DestroyRef, inject } from '@angular/core';
import { errorBody } from '../core/http/error-body';
import { codeOf, reasonOf } from '../core/http/outcome';
import { onBackButton } from '../core/navigation/back-button';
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
export abstract class Paso {
  readonly flujo = inject(Flujo);
  protected readonly navigation = inject(NavigationService);
  protected readonly resource = inject(OnBoardingResource);
  protected readonly popups = inject(PopupService);
  protected readonly esperar = whileShown();
  private abierto?: Popup;

  readonly atras = () => this.navigation.back();
  readonly alLogin = () => this.navigation.go('login');

  /** To the flow's error screen. */
  readonly fallar = (failure: unknown, mensaje?: string): void => {
    const error = errorBody(failure);
    this.navigation.go(`${this.flujo.raiz}.error`, { error: mensaje && !reasonOf(error) ? { ...error, mensaje } : error });
  };

  /** Stays where the applicant can mend it. */
  protected readonly avisar: AlFallar = (failure) => {
    const mensaje = corregible(failure);
    if (mensaje) void this.mostrar('error', { mensaje });
    else this.fallar(failure);
  };

  protected readonly quedarse: AlFallar = (failure) => void this.popups.failure(failure, undefined, 'Aviso', 'button-royal');

  constructor() {
    inject(DestroyRef).onDestroy(() => this.abierto?.close());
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

  /** For a screen that holds entered data, while it is being built. */
  protected preguntarAlSalir(): void {
    onBackButton(() => {
      this.abierto?.close();
      this.abierto = this.popups.ask('Al salir de esta pantalla deberás comenzar nuevamente la solicitud del Alta de tu cuenta.', '', [
        { text: 'Salir', onTap: this.alLogin },
        { text: 'Avanzar', type: 'button-royal' },
      ]);
    });
  }
}
