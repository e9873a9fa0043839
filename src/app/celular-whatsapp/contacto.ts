/*
 * Converts between the shapes the bank uses for contacts and operators and the one the forms work
 * on. altaDe and modificacionDe build the Cambio that the screens pass along, and celularAEnviar
 * turns its phone back into what the bank receives. The functions are pure: they build new objects
 * and leave their arguments as they were.
 */
import { soloDigitos } from '../shared/textos';
import type { Celular, Codigo, Contacto, Operador, Persona, Referencia } from './celular-whatsapp.resource';

/** The fields of the phone's form. */
export interface Telefono {
  ddi: string;
  codigoArea: string;
  nroTelefono: string;
  relacion?: Codigo;
  operatoria?: Codigo;
  aceptaNotificaciones: boolean;
}

/** A phone for a person who is being added, or for a contact that is being changed. */
export type Cambio = {
  telefono: Telefono;
  /** True if the customer has already typed data for this change: leaving the form then needs a confirmation. */
  empezado?: boolean;
} & ({ persona: Persona; contacto?: undefined } | { contacto: Contacto; persona?: undefined });

export const ARGENTINA = '54';
export const SIN_NUMERO = { ddi: ARGENTINA, codigoArea: '', nroTelefono: '' };

const texto = (valor?: string | number | null) => String(valor ?? '').trim();

export const nombreCompleto = ({ nombre, apellido }: Contacto | Persona): string => [nombre, apellido].filter(Boolean).join(' ');

export const numeroDe = ({ ddi, codArea, nroTel }: Contacto) => ({
  ddi: texto(ddi),
  codigoArea: texto(codArea),
  nroTelefono: texto(nroTel),
});

/**
 * Relies on the order of the keys in numeroDe: country, area, number. 54, 11 and 45678901 give
 * 541145678901.
 */
export const celularDe = (contacto: Contacto): string => Object.values(numeroDe(contacto)).join('');

export function celularAMostrar(contacto: Contacto): string {
  const { ddi, codigoArea, nroTelefono } = numeroDe(contacto);
  // Without a number the asterisks are left out too, since an empty text ends the && early.
  return ddi + codigoArea + (nroTelefono && `****${nroTelefono.slice(4)}`);
}

export const aceptaNotificaciones = ({ aceptaNotificacion: acepta }: Contacto): boolean =>
  typeof acepta === 'string' ? acepta.toLowerCase() === 'si' : !!acepta;

/**
 * null also has the type 'object', hence the optional access: null and undefined both give an
 * empty code, and 3 gives '3'.
 */
export const codigoDe = (referencia?: Referencia): Codigo => ({
  codigo: texto(typeof referencia === 'object' ? referencia?.codigo : referencia),
});

const elecciones = ({ relacion, operatoria, operatorias }: Contacto) => ({
  relacion: codigoDe(relacion),
  operatoria: codigoDe(operatorias ? operatorias[0] : operatoria),
});

export const modificacionDe = (contacto: Contacto): Cambio => ({
  contacto,
  telefono: {
    ...numeroDe(contacto),
    ddi: texto(contacto.ddi) || ARGENTINA,
    nroTelefono: soloDigitos(contacto.nroTel),
    ...elecciones(contacto),
    aceptaNotificaciones: aceptaNotificaciones(contacto),
  },
});

export const altaDe = (persona: Persona, operador: Operador = {}, acepta = true): Cambio => ({
  persona,
  telefono: { ...SIN_NUMERO, ...elecciones(operador), aceptaNotificaciones: operador.aceptaNotificaciones ?? acepta },
});

export const personaDe = (operador: Operador): Persona => ({
  nombre: operador.nombre ?? null,
  apellido: operador.apellido ?? null,
  cuitcuil: operador.cuitcuil || operador.cuit || null,
  genero: operador.generoPersonaTipo || null,
  correo: operador.email || null,
  operadorId: texto(operador.operadorId) || null,
  tipoDoc: operador.claveBupDTO?.tipoDoc || operador.tipoDocumento?.businessPK || null,
  dni: operador.numeroDocumento || operador.claveBupDTO?.claveBup?.numeroDocumento || null,
  nacionalidad: operador.nacionalidadId || null,
});

/**
 * relacion and operatoria must be chosen by now: the assertions check nothing at run time, and a
 * missing one throws here.
 */
export const celularAEnviar = ({ relacion, operatoria, ...telefono }: Telefono): Celular => ({
  ...telefono,
  relacion: relacion!.codigo,
  operatoria: operatoria!.codigo,
});

/** The maximum length of the number. With its area code it has ten digits in Argentina, and at most fifteen elsewhere. */
export const largoDelNumero = ({ ddi, codigoArea }: Telefono): number => (ddi === ARGENTINA ? 10 : 15) - codigoArea.length;
