import { inject } from '@angular/core';
import { bareAmount, formatWholePesos, readTyped } from '../core/money';
import type { IconName } from '../core/screen/icon.component';
import type { IdsTramite, Tramite } from '../shared/biometria/biometria.resource';
import { UtilTransferenciaService } from '../shared/comprobaciones/util-transferencia.service';
import { formatCuit } from '../shared/formats/cuentas';
import { titleCaseFilter } from '../shared/formats/textos';
import { Listado } from '../shared/list/listado';
import { Lista, listaDe } from '../shared/list/listas';
import type { Sucursal } from '../shared/lugares/filiales.service';
import { CONST_OBCC } from '../shared/onboarding/const-obcc';
import type { Opcion } from '../shared/selector/selector.component';
import { soloDigitos, unir } from '../shared/textos';
import type { Celular, Id } from './apertura.model';

export const CUIT_INVALIDO = 'El CUIT ingresado es inválido. Verificá el mismo y volvé a intentarlo.';

/** Occupations that are an economic activity, and so belong to a sector. */
export const CON_SECTOR = ['002', '003', '004', '005', '009', '013'];

/** Returns the validation of a CUIT without hyphens. Needs an injection context. */
export function reglaCuit(): (cuit: string) => boolean {
  const util = inject(UtilTransferenciaService);
  return (cuit) => /^\d{11}$/.test(cuit) && util.validarCuit(formatCuit(cuit));
}

export function faltaDeDigitos(texto: string, minimo: number, maximo: number): string | undefined {
  if (texto.length < minimo || texto.length > maximo) return `Formato Incorrecto. Por favor, ingresá entre ${minimo} y ${maximo} dígitos.`;
  return /\D/.test(texto) ? 'Formato Incorrecto. Por favor, ingresá solo valores numéricos.' : undefined;
}

export const numeroCompleto = ({ areaCode, cellPhone }: Celular): string => areaCode + cellPhone;

/** Reads an income in whole pesos. NaN for any other text. */
export function montoDe(texto: string): number {
  const { whole, cents = '' } = readTyped(texto) ?? {};
  return whole && !Number(cents) ? Number(whole) : NaN;
}

/** Formats a typed or pasted income as "$ 1.234". A text that is not an amount in whole pesos stays as it is. */
export function formatIngreso(texto: string, anterior = ''): string {
  const marcas = (de: string) => de.replace(/[^.,]/g, '').length;
  // Editing a formatted amount: only its digits count, because the field itself put the points there.
  const enParte =
    anterior === formatWholePesos(BigInt(soloDigitos(anterior))) &&
    (Math.abs(texto.length - anterior.length) === 1 || (/^\$ [\d.]+$/.test(texto) && !readTyped(texto))) &&
    marcas(texto) <= marcas(anterior);
  if (enParte || !bareAmount(texto)) return formatWholePesos(BigInt(soloDigitos(texto)));
  // An emptied field shows "$ 0". Remove it in front of a pasted amount.
  const leido = readTyped(texto.replace(/^\$ 0(?=.)/, ''));
  return leido && !leido.cents && /\d$/.test(texto) ? formatWholePesos(BigInt(leido.whole)) : texto;
}

export const ingresoValido = (texto: string, minimo = 1): boolean => !!texto && texto.length <= 15 && montoDe(texto) >= minimo;

/** The options of a picker, which are requested immediately. Needs an injection context. */
export function opciones<T>(pedir: () => Promise<Lista<T>>, id: keyof T, titulo: keyof T): Listado<Opcion<string>> {
  return new Listado(() =>
    pedir().then((lista) => listaDe(lista).map((fila) => ({ value: String(fila[id]), title: String(fila[titulo] ?? '') }))),
  ).pedirSiFalta();
}

/** Joins the parts that have a value, each word with a capital letter. */
export const enTitulo = (...partes: (Id | null | undefined)[]): string => titleCaseFilter(partes.filter(Boolean).join(' '));

export const domicilioDe = ({ calleDomicilio, numeroDomicilio, localidad, provincia }: Partial<Sucursal>): string =>
  unir([unir([calleDomicilio, numeroDomicilio], ' '), localidad, provincia]);

export const idsDe = ({ tramiteId, tokenBiometria, solicitudId }: IdsTramite = {}): IdsTramite => ({
  tramiteId,
  tokenBiometria,
  solicitudId,
});

export const SIN_IDS = { tramiteId: null, tokenBiometria: null, solicitudId: null };

/** The result if the device could not capture the face, in the form of the bank's answer. */
export const sinRostro = (ids: IdsTramite): Tramite => ({
  ...ids,
  mensaje: CONST_OBCC.errorBiometria.OB_62,
  reintentar: true,
  contacto: true,
});

const iconos: IconName[] = ['check', 'mail', 'card', 'key', 'lock', 'phone', 'time', 'calendar', 'home'];

/** The bank sends the CSS class of an icon font. Use our icon whose name is part of it. */
export const iconoDe = (nombre: unknown): IconName => iconos.find((icono) => String(nombre).includes(icono)) ?? 'info';
