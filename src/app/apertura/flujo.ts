import { DestroyRef, inject } from '@angular/core';
import { NavigationService } from '../core/navigation/navigation.service';
import type { GoParams, StateName } from '../core/navigation/states';
import type { IconName } from '../core/screen/icon.component';
import type { Tramite } from '../shared/biometria/biometria.resource';
import { DE_DOCUMENTO } from '../shared/files/document-viewer';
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

export const DESCARGA = { ...DE_DOCUMENTO, button: 'button-royal' };

export const contactoVacio = (): Contacto => ({ cuit: '', email: '', areaCode: '', cellPhone: '', sameNumber: true });

/**
 * What tells one opening from the other, for the steps that both have (`pasos/`). Each opening's frame provides its own,
 * so what the applicant entered ends with the flow.
 */
export abstract class Flujo {
  protected readonly navigation = inject(NavigationService);
  protected readonly resource = inject(OnBoardingResource);

  abstract readonly raiz: 'cuenta-gratuita-universal' | 'cuentas-comerciales';
  abstract readonly tipoCuenta: string;
  abstract readonly error: { boton: string; derivaAFilial: boolean };
  userContact = contactoVacio();

  constructor() {
    const tramite = inject(TramiteService);
    // A page that was loaded anew has ended the one before without a word.
    tramite.terminar();
    inject(DestroyRef).onDestroy(() => tramite.terminar());
  }

  abstract readonly contacto: {
    etiquetaCuit: string;
    cuitInvalido: string;
    eventoPep: { codigo: string; componente: string };
    consulta: 'validateCuitOBCA' | 'validateCUITCc';
    /** Of an answer that does not end the flow. */
    leer(inicio: Inicio): 'confirmado' | 'pendiente' | undefined;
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
    /** A refused acceptance can be tried again. */
    reintenta: boolean;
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
    sinLista?(): void;
    confirmar(filial: Filial, id?: Id): Promise<unknown>;
  };

  abstract readonly celular: {
    progreso: number;
    mesaDeAyuda: boolean;
    /** An empty field is told under that field, not in a line for both. */
    obligatorioPorCampo: boolean;
    avisaFormato: boolean;
    envioSinArea: boolean;
    /** The code's link to change the number opens the form at once. */
    abreFormulario: boolean;
    codigo: 'cuenta-gratuita-universal.validacion-celular-cod' | 'cuentas-comerciales.validacion-celular-codigo';
    modificar(telefono: Telefono & { modificar: true }): Promise<unknown>;
    tarjetas?(): Promise<Tarjetas | undefined>;
    validado(tarjetas?: Tarjetas): Promise<Destino>;
  };

  hacia<N extends StateName>(state: N, ...params: GoParams<N>): Destino {
    return () => this.navigation.go<N>(state, ...params);
  }
}
