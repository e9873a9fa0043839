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

/** A change of screen that is decided, and not made yet: only a screen that still shows makes it. */
export type Destino = () => void;

/** A product as its terms present it. */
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

/** Nothing has been entered yet, or the flow has ended. */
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
 * What tells one opening from the other, for the steps that both have (`pasos/`). Each opening's frame provides its own,
 * so what the applicant entered ends with the flow.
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
  /** What was typed on the steps that have no record of their own, for who goes back and comes again. */
  readonly escrito = new Map<unknown, object>();

  constructor() {
    // A page that was loaded anew has ended the one before without a word.
    this.tramite.terminar();
    inject(DestroyRef).onDestroy(() => this.tramite.terminar());
    onBackButton(() => this.salir(), { asks: true });
  }

  abstract readonly contacto: {
    etiquetaCuit: string;
    cuitInvalido: string;
    eventoPep: { codigo: string; componente: string };
    consulta: 'validateCuitOBCA' | 'validateCUITCc';
    /** Why an answer that does not end the flow leads no further either. */
    impedimento(inicio: Inicio): string | undefined;
    enviar(datos: Telefono & { email: string }, producto?: Producto): Promise<Destino>;
  };

  abstract readonly identidad: {
    /** The frame of the form that asks the civil registry. */
    registro: { progreso?: number; volver?: Destino };
    /** From the form for a document that was read in part. */
    volverDelFormulario(params: ParamsIdentidad): void;
    rechazada(tramite: Tramite, params: ParamsIdentidad): Destino;
    validada(): Promise<Destino>;
  };

  abstract readonly terminos: {
    boton: string;
    volver?: Destino;
    /** The phone fetches the documents before they are asked for. */
    adelanta: boolean;
    oferta(producto: Producto): Oferta | undefined;
    abrir(documento: Documento): void;
    aceptar(params: ParamsTerminos): Promise<Destino>;
  };

  abstract readonly domicilio: {
    progreso: number;
    buscaVacio: boolean;
    volverDeLaBusqueda: Destino;
    /** Whether postal code and province agree, where the bank is asked that beforehand. */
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
    /** The code's link to change the number opens the form at once. */
    abreFormulario: boolean;
    codigo: 'cuenta-gratuita-universal.validacion-celular-cod' | 'cuentas-comerciales.validacion-celular-codigo';
    modificar(telefono: Telefono & { modificar: true }): Promise<unknown>;
    tarjetas?(): Promise<Tarjetas | undefined>;
    validado(tarjetas?: Tarjetas): Promise<Destino>;
  };

  /** By the phone's button, which leaves the whole flow. */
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
