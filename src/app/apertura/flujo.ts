import { DestroyRef, inject } from '@angular/core';
import { onBackButton } from '../core/navigation/back-button';
import { NavigationService } from '../core/navigation/navigation.service';
import type { GoParams, StateName } from '../core/navigation/states';
import { PopupService } from '../core/popup/popup.service';
import type { IconName } from '../core/screen/icon.component';
import type { Tramite } from '../shared/biometria/biometria.resource';
import type { Documento } from '../shared/onboarding/const-obcc';
import type { Contacto, Id, Inicio, ParamsDatos, ParamsIdentidad, ParamsTerminos, Producto, Tarjetas } from './apertura.model';
import { Filial, OnBoardingResource, Telefono } from './onboarding.resource';
import type { Direccion } from './pasos/direccion';
import { TramiteService } from './tramite.service';

/** Opens the next screen. `Paso.accion` doesn't call it if the applicant has left the step in the meantime. */
export type Destino = () => void;

/** A product's presentation on the terms screen. */
export interface Oferta {
  titulo: string;
  logo?: string;
  icono?: IconName;
  items: { desc: string; img?: string; fin?: string }[];
  nota?: string;
  requisitos?: string;
  url?: string;
  docs: Documento[];
}

/** On these steps the back button leaves without a question: nothing has been entered yet, or the flow has ended. */
const SIN_PREGUNTAR = [
  'productos',
  'nueva-banca',
  'bienvenida',
  'info-biometria',
  'tramite-estado',
  'info',
  'error',
  'success',
  'contacto-confirmacion',
  'estado-cuenta',
];

export const contactoVacio = (): Contacto => ({ cuit: '', email: '', areaCode: '', cellPhone: '', sameNumber: true });

/**
 * The differences between the individual and the commercial opening, for the steps that both use (`pasos/`). Each
 * opening's frame component provides its own instance, so the entered data end with the flow.
 */
export abstract class Flujo {
  protected readonly navigation = inject(NavigationService);
  protected readonly resource = inject(OnBoardingResource);
  protected readonly tramite = inject(TramiteService);
  private readonly popups = inject(PopupService);

  abstract readonly raiz: 'cuenta-gratuita-universal' | 'cuentas-comerciales';
  abstract readonly tipoCuenta: string;
  abstract readonly error: { boton: string; derivaAFilial: boolean };
  userContact = contactoVacio();
  /** The input of the steps that call `Paso.recordar`, for an applicant who goes back and returns. */
  readonly escrito = new Map<unknown, object>();

  constructor() {
    // Clears a token that is left from before a page reload: the reload doesn't call `onDestroy`.
    this.tramite.terminar();
    inject(DestroyRef).onDestroy(() => this.tramite.terminar());
    onBackButton(() => this.salir(), { asks: true });
  }

  abstract readonly contacto: {
    etiquetaCuit: string;
    cuitInvalido: string;
    eventoPep: { codigo: string; componente: string };
    consulta: 'validateCuitOBCA' | 'validateCUITCc';
    /** The reason why the CUIT check doesn't let the applicant continue. Undefined if it does. */
    impedimento(inicio: Inicio): string | undefined;
    enviar(datos: Telefono & { email: string }, producto?: Producto): Promise<Destino>;
  };

  abstract readonly identidad: {
    /** Progress bar and back button of the form that asks the civil registry. */
    registro: { progreso?: number; volver?: Destino };
    /** The back button of the manual form, which is for a document that was read only in part. */
    volverDelFormulario(params: ParamsIdentidad): void;
    rechazada(tramite: Tramite, params: ParamsIdentidad): Destino;
    validada(): Promise<Destino>;
  };

  abstract readonly terminos: {
    boton: string;
    volver?: Destino;
    /** A phone downloads the documents when the terms open, before the applicant taps them. */
    adelanta: boolean;
    oferta(producto: Producto): Oferta | undefined;
    abrir(documento: Documento): void;
    aceptar(params: ParamsTerminos): Promise<Destino>;
  };

  abstract readonly domicilio: {
    progreso: number;
    buscaVacio: boolean;
    volverDeLaBusqueda: Destino;
    /** Asks the bank whether postal code and province match. Only the commercial opening does this before it saves the address. */
    verificar?(direccion: Direccion): Promise<boolean>;
    guardar(direccion: Direccion, params: ParamsDatos): Promise<Destino>;
  };

  abstract readonly filial: {
    progreso: number;
    pideUbicacionOtraVez: boolean;
    confirmar(filial: Filial, id?: Id): Promise<unknown>;
  };

  abstract readonly celular: {
    progreso: number;
    mesaDeAyuda: boolean;
    avisaFormato: boolean;
    envioSinArea: boolean;
    /**
     * Whether the link "¿Necesitás modificarlo?" on the code's screen opens the form for another number. Otherwise it only
     * returns to the screen that shows the number.
     */
    abreFormulario: boolean;
    codigo: 'cuenta-gratuita-universal.validacion-celular-cod' | 'cuentas-comerciales.validacion-celular-codigo';
    modificar(telefono: Telefono & { modificar: true }): Promise<unknown>;
    tarjetas?(): Promise<Tarjetas | undefined>;
    validado(tarjetas?: Tarjetas): Promise<Destino>;
  };

  /** Called by the phone's back button: it leaves the whole flow. */
  private salir(): void {
    const alLogin = this.hacia('login');
    if (SIN_PREGUNTAR.some((paso) => this.navigation.current === `${this.raiz}.${paso}`)) return alLogin();
    this.popups.ask('Al salir de esta pantalla deberás comenzar nuevamente la solicitud del Alta de tu cuenta.', '', [
      { text: 'Salir', onTap: alLogin },
      { text: 'Avanzar' },
    ]);
  }

  hacia<N extends StateName>(state: N, ...params: GoParams<N>): Destino {
    return () => this.navigation.go<N>(state, ...params);
  }
}
