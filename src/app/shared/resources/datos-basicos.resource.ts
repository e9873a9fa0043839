/*
 * Declares the requests that read a customer's contact details and the phone companies, and the
 * one that sends changes.
 */
import { Injectable, inject } from '@angular/core';
import { Api } from '../../core/http/api';

interface DatosBasicos {
  correos?: { email: string }[];
  domicilio?: Domicilio;
}

export interface Domicilio {
  calle?: string;
  numero?: string;
  piso?: string;
  departamento?: string;
  localidad?: string;
  codigoPostal?: string;
  /**
   * Lets other fields of the answer through as `unknown`, so their type must be checked before
   * use. A misspelt key in brackets compiles too.
   */
  [field: string]: unknown;
}

/** What a customer may change; only what was changed is sent. */
export interface DatosContacto {
  empresaCelular?: string | number;
  empresaCelularDesc?: string;
  codAreaCelular?: string | number;
  numeroCelular?: string | number;
  mail?: string;
}

@Injectable({ providedIn: 'root' })
export class DatosBasicosResource {
  /**
   * Must stay above the requests, whose initialisers use it.
   */
  private readonly api = inject(Api);

  readonly getDatosBasicos = this.api.get<void, DatosBasicos>('/privado/datos');
  /** The mobile phone companies. */
  readonly getEmpresas = this.api.get<void, { empresas: { id: string | number; descripcion: string }[] }>('/privado/datos/getEmpresas');
  /**
   * The answer is typed `unknown`: callers can wait for it, but not read fields from it without a
   * check.
   */
  readonly actualizarDatos = this.api.post<DatosContacto, unknown>('/privado/datos/actualizarDatos');
}
