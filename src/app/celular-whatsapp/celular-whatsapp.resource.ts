import { Injectable, inject } from '@angular/core';
import { Api, JSON_TYPE } from '../core/http/api';
import type { Verdict } from '../core/http/outcome';
import type { RespuestaDesafio, TipoSegundoFactor } from '../segundo-factor';

type Valor = string | number;

/** An option of the lists "Relación" and "Operatoria". */
export interface Codigo {
  codigo: string;
  descripcion?: string;
}

/** The bank sends the code alone, or an object that contains it. */
export type Referencia = Valor | Codigo | null;

/** A person with a registered phone. */
export interface Contacto {
  id?: Valor;
  idPersonaFisica?: Valor;
  /** Only set for an operator. */
  idOperador?: Valor;
  nombre?: string;
  apellido?: string;
  ddi?: Valor;
  codArea?: Valor;
  nroTel?: Valor;
  /** A flag, or the text "si". */
  aceptaNotificacion?: boolean | string;
  relacion?: Referencia;
  operatoria?: Referencia;
  operatorias?: Referencia[] | null;
  estado?: string;
  desvinculado?: boolean;
  operadorHabilitado?: boolean;
  celularesContactosDTO?: { nroDocumento?: Valor };
}

/** One of the company's operators, with what the bank knows of the person. */
export interface Operador extends Pick<Contacto, 'nombre' | 'apellido' | 'relacion' | 'operatoria' | 'operatorias'> {
  operadorId?: Valor;
  aceptaNotificaciones?: boolean;
  cuit?: number;
  cuitcuil?: string;
  email?: string;
  generoPersonaTipo?: string;
  nacionalidadId?: string;
  numeroDocumento?: number;
  tipoDocumento?: { businessPK?: string };
  claveBupDTO?: { tipoDoc?: string; claveBup?: { numeroDocumento?: Valor } };
}

/** The person who is being added. */
export interface Persona {
  nombre: string | null;
  apellido: string | null;
  /** The form sends a number for a contact, and a text for an operator. */
  cuitcuil: Valor | null;
  genero: string | null;
  correo: string | null;
  operadorId: Valor | null;
  tipoDoc: string | null;
  dni: Valor | null;
  nacionalidad: string | null;
}

export interface Celular {
  ddi: string;
  codigoArea: string;
  nroTelefono: string;
  relacion: string;
  operatoria: string;
  aceptaNotificaciones: boolean;
}

type Registro = { idCelularWhatsApp: Valor | null; idPersonaFisica?: Valor };
type Baja = Registro & Pick<Celular, 'ddi' | 'codigoArea' | 'nroTelefono'> & { estado: string; operatoria?: Referencia };
/** `clave` is the password or the mobile key's code. It signs the last change that this session requested. */
type Firma = { clave?: string; coordenadaA?: string; coordenadaB?: string; tipoSegundoFactor: TipoSegundoFactor };

@Injectable({ providedIn: 'root' })
export class CelularWhatsappResource {
  private readonly api = inject(Api);

  readonly getContactosJuridicas = this.api.get<void, { misContactos?: Contacto[]; otrosContactos?: Contacto[] }>(
    '/privado/celularesWhatsApp/misContactosYOtros',
  );
  readonly getOperadores = this.api.get<void, { operadores?: Operador[] }>('/privado/celularesWhatsApp/operadores');
  readonly getOperatorias = this.api.get<void, { operatorias?: Codigo[] }>('/privado/celularesWhatsApp/operatorias', { quiet: true });
  readonly getRelaciones = this.api.get<void, { relaciones?: Codigo[] }>('/privado/celularesWhatsApp/relaciones', { quiet: true });
  /** Didivi is the bank's register of its customers. */
  readonly obtenerOperadorExisteEnDidivi = this.api.post<{ operadorId: string }, { existe?: unknown }>(
    '/privado/celularesWhatsApp/existeOperadorEnDidivi',
  );
  readonly validarFormulario = this.api.post<Partial<Persona>, Verdict>('/privado/celularesWhatsApp/validarFormulario');

  readonly solicitarAlta = this.api.post<Persona & Celular, RespuestaDesafio>('/privado/celularesWhatsApp/firmar/solicitarAlta');
  readonly solicitarModificacion = this.api.post<Registro & Celular, RespuestaDesafio>(
    '/privado/celularesWhatsApp/firmar/solicitarModificacion',
  );
  readonly solicitarBaja = this.api.post<Baja, RespuestaDesafio>('/privado/celularesWhatsApp/firmar/solicitarBaja');
  readonly solicitarFirma = this.api.get<object, RespuestaDesafio>('/privado/celularesWhatsApp/firmar/solicitar', { headers: JSON_TYPE });
  readonly firmarAltaContacto = this.api.post<Firma, Verdict>('/privado/celularesWhatsApp/firmarAltaContacto');
  readonly firmarUpdateContacto = this.api.post<Firma, Verdict>('/privado/celularesWhatsApp/firmarUpdateContacto');
  readonly firmarBajaContacto = this.api.post<Firma, Verdict>('/privado/celularesWhatsApp/firmarBajaContacto');

  readonly altaContacto = this.api.post<Persona & Celular, void>('/privado/celularesWhatsApp/altaContacto');
  readonly updateContacto = this.api.post<Registro & Celular, void>('/privado/celularesWhatsApp/updateContacto');
  readonly bajaContacto = this.api.post<Baja, void>('/privado/celularesWhatsApp/bajaContacto');
}
