/*
 * Turns codes, names and counts into Spanish wording, as plain functions that code can call and as
 * pipes that hand the same functions to templates.
 */
import { Pipe, PipeTransform } from '@angular/core';
import { Shown, given } from './given';

/**
 * Replaces just the first hyphen: "100-500" gives "entre 100 y 500".
 */
export const formatRangoPuntos = given((range) => `Rango de puntos entre ${range.replace('-', ' y ')}`);

export const formatTasafilter = (kind: string): string => (kind === 'F' ? 'Fija' : 'Variable');

/**
 * A match is a space with the character after it, so double spaces survive. A hyphen starts no
 * word: "SAENZ-PEÑA" gives "Saenz-peña".
 */
export const titleCaseFilter = given((text) => text.toLowerCase().replace(/(^| )[^ ]/g, (start) => start.toUpperCase()));

/** "1 día corrido", "3 días corridos". */
export const cuantos = (cantidad: Shown, cosa: string): string =>
  `${cantidad ?? ''} ${Number(cantidad) === 1 ? cosa : cosa.replace(/\S+/g, '$&s')}`;

@Pipe({ name: 'cuantos' })
export class CuantosPipe implements PipeTransform {
  /**
   * The piped value is the count and the pipe's argument the noun: `3 | cuantos: 'día corrido'`
   * gives "3 días corridos".
   */
  readonly transform = cuantos;
}

@Pipe({ name: 'formatRangoPuntos' })
export class FormatRangoPuntosPipe implements PipeTransform {
  readonly transform = formatRangoPuntos;
}

@Pipe({ name: 'titleCaseFilter' })
export class TitleCasePipe implements PipeTransform {
  readonly transform = titleCaseFilter;
}
