/*
 * Defines the data of a cash request and turns them into the body that is sent. The screens gather
 * `Datos` mostly as texts; `solicitudDe` joins them with the device's data, renames fields and
 * converts some digits to numbers. The type of the request is derived from that function, so a
 * field changed there changes `SolicitudODE` too.
 */
import { amountToSend } from '../core/money';
import type { DeviceData } from '../core/session/device-data.service';
import type { Importe } from './retiro-dinero.resource';

export const tiposDocumento = [
  { value: 'DNI', title: 'DNI' },
  { value: 'LC', title: 'LIBRETA CIVICA' },
  { value: 'PE', title: 'LIBRETA DE ENROLAMIENTO' },
  { value: 'PAS', title: 'PASAPORTE VISADO' },
];

/**
 * These fields are optional in `Datos`, because the flow starts with nothing but an empty `fotos`
 * object.
 */
type Campo =
  | 'tipoDocumento' | 'documento' | 'nombreCompleto' | 'domicilio' | 'domicilioNro' | 'domicilioPiso' | 'domicilioDto' | 'provincia' | 'localidad'
  | 'codPostal' | 'email' | 'codigoAreaFijo' | 'nroTelefonoFijo' | 'telefonoCompania' | 'codigoAreaCelular' | 'nroTelefonoCelular'; // prettier-ignore

/** The data of a request. Each screen passes it to the next, and it is stored nowhere else. */
export interface Datos extends Partial<Record<Campo, string>> {
  /** JPEGs as Base64 texts. */
  fotos: { frente?: string; dorso?: string };
  importe?: Importe;
}

/**
 * Gives undefined if no kind is chosen or the code is not in the list.
 */
export const tipoDocumentoDe = ({ tipoDocumento }: Datos) => tiposDocumento.find(({ value }) => value === tipoDocumento)?.title;

/**
 * An empty or missing text gives an empty text, because `Number('')` would send 0 as if it had
 * been entered. "1425" becomes 1425, and leading zeros are lost.
 */
const numero = (digitos?: string) => (digitos ? Number(digitos) : '');

/**
 * A missing floor, apartment or landline number is sent as an empty text. The landline number
 * stays a text, while the mobile number goes through `numero`. A missing `email` or `localidad`
 * stays undefined, and JSON leaves such fields out.
 */
export const solicitudDe = (datos: Datos, equipo: DeviceData) => ({
  navegador: equipo.navegador,
  sistemaOperativo: equipo.sistemaOperativo,
  tecnologia: equipo.tecnologia,
  conCrosswalk: equipo.conCrosswalk,
  plataforma: navigator.platform,
  semillaPresente: equipo.semillaPresente,
  dniFrente: datos.fotos.frente,
  dniDorso: datos.fotos.dorso,
  tipoDoc: datos.tipoDocumento,
  tipoDocDescripcion: tipoDocumentoDe(datos),
  numeroDocumento: numero(datos.documento),
  apellidoNombre: datos.nombreCompleto,
  calle: datos.domicilio,
  calleAltura: numero(datos.domicilioNro),
  piso: datos.domicilioPiso ?? '',
  departamento: datos.domicilioDto ?? '',
  codigoPostal: numero(datos.codPostal),
  celEmpresa: datos.telefonoCompania,
  telNumero: datos.nroTelefonoFijo ?? '',
  celNumero: numero(datos.nroTelefonoCelular),
  celArea: numero(datos.codigoAreaCelular),
  telArea: numero(datos.codigoAreaFijo),
  email: datos.email,
  localidad: datos.localidad,
  provincia: datos.provincia,
  idImporte: datos.importe?.id,
  importe: amountToSend(datos.importe?.importe),
  version: equipo.version,
});

export type SolicitudODE = ReturnType<typeof solicitudDe>;
