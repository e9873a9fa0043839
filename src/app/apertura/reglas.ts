import { inject } from '@angular/core';
import { bareAmount, formatWholePesos, readTyped } from '../core/money';
import type { IconName } from '../core/screen/icon.component';
import type { IdsTramite, Tramite } from '../shared/biometria/biometria.resource';
import { UtilTransferenciaService } from '../shared/checks/util-transferencia.service';
import { formatCuit } from '../shared/formats/cuentas';
import { titleCaseFilter } from '../shared/formats/textos';
import { Listado } from '../shared/list/listado';
import { List, listaDe } from '../shared/list/rows';
import type { Sucursal } from '../shared/lugares/filiales.service';
import { CONST_OBCC } from '../shared/onboarding/const-obcc';
import type { Opcion } from '../shared/selector/selector.component';
import { soloDigitos, unir } from '../shared/textos';
import type { Celular, Id } from './apertura.model';

export const CUIT_INVALIDO = 'El CUIT ingresado es inválido. Verificá el mismo y volvé a intentarlo.';

/** Occupations that are an economic activity, and so belong to a sector. */
export const CON_SECTOR = ['002', '003', '004', '005', '009', '013'];

/** For a controller, while it is being built: the test of a CUIT without hyphens. */
export function reglaCuit(): (cuit: string) => boolean {
  const util = inject(UtilTransferenciaService);
  return (cuit) => /^\d{11}$/.test(cuit) && util.validarCuit(formatCuit(cuit));
}

export function faltaDeDigitos(texto: string, minimo: number, maximo: number): string | undefined {
  if (texto.length < minimo || texto.length > maximo) return `Formato Incorrecto. Por favor, ingresá entre ${minimo} y ${maximo} dígitos.`;
  return /\D/.test(texto) ? 'Formato Incorrecto. Por favor, ingresá solo valores numéricos.' : undefined;
}

export const numeroCompleto = ({ areaCode, cellPhone }: Celular): string => areaCode + cellPhone;

/** Incomes are whole pesos. NaN where the text is none. */
export function montoDe(texto: string): number {
  const { whole, cents = '' } = readTyped(texto) ?? {};
  return whole && !Number(cents) ? Number(whole) : NaN;
}

/** "$ 1.234" of what a customer means by it. What is no whole amount stays as it was typed. */
export function formatIngreso(texto: string, anterior = ''): string {
  const marcas = (de: string) => de.replace(/[^.,]/g, '').length;
  // Of an amount that is shown so already, digits come and go: the points between them are the field's own.
  const enParte =
    anterior === formatWholePesos(BigInt(soloDigitos(anterior))) &&
    (Math.abs(texto.length - anterior.length) === 1 || (/^\$ [\d.]+$/.test(texto) && !readTyped(texto))) &&
    marcas(texto) <= marcas(anterior);
  if (enParte || !bareAmount(texto)) return formatWholePesos(BigInt(soloDigitos(texto)));
  // A paste comes beside the zero that an emptied field shows.
  const leido = readTyped(texto.replace(/^\$ 0(?=.)/, ''));
  return leido && !leido.cents && /\d$/.test(texto) ? formatWholePesos(BigInt(leido.whole)) : texto;
}

export const ingresoValido = (texto: string, minimo = 1): boolean => !!texto && texto.length <= 15 && montoDe(texto) >= minimo;

/** For a controller, while it is being built: what a picker offers, which the bank is asked for at once. */
export function opciones<T>(pedir: () => Promise<List<T>>, id: keyof T, titulo: keyof T): Listado<Opcion<string>> {
  return new Listado(() =>
    pedir().then((lista) => listaDe(lista).map((fila) => ({ value: String(fila[id]), title: String(fila[titulo] ?? '') }))),
  ).asegurar();
}

/** Those that are there, each word with a capital. */
export const enTitulo = (...partes: (Id | null | undefined)[]): string => titleCaseFilter(partes.filter(Boolean).join(' '));

export const domicilioDe = ({ calleDomicilio, numeroDomicilio, localidad, provincia }: Partial<Sucursal>): string =>
  unir([unir([calleDomicilio, numeroDomicilio], ' '), localidad, provincia]);

export const idsDe = ({ tramiteId, tokenBiometria, solicitudId }: IdsTramite = {}): IdsTramite => ({
  tramiteId,
  tokenBiometria,
  solicitudId,
});

export const SIN_IDS = { tramiteId: null, tokenBiometria: null, solicitudId: null };

/** A face that the device itself could not capture. */
export const sinRostro = (ids: IdsTramite): Tramite => ({
  ...ids,
  mensaje: CONST_OBCC.errorBiometria.OB_62,
  reintentar: true,
  contacto: true,
});

const iconos: IconName[] = ['check', 'mail', 'card', 'key', 'lock', 'phone', 'time', 'calendar', 'home'];

/** The bank names its icons as classes of an icon font: the name only ever picks one of ours. */
export const iconoDe = (nombre: unknown): IconName => iconos.find((icono) => String(nombre).includes(icono)) ?? 'info';
