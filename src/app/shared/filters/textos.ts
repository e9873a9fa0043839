/*
 * Turns values into Spanish display text, as plain functions for code and, for two of them, as
 * pipes that share the same function.
 */
import { Pipe, PipeTransform } from '@angular/core';
import { given } from './given';

/**
 * Only the first hyphen is replaced: "100-200" gives "Rango de puntos entre 100 y 200".
 */
export const formatRangoPuntos = given((range) => `Rango de puntos entre ${range.replace('-', ' y ')}`);

/**
 * Anything but a capital "F" counts as variable, an empty text included.
 */
export const formatTasafilter = (kind: string): string => (kind === 'F' ? 'Fija' : 'Variable');

/**
 * Lowercasing comes first, so "JUAN PEREZ" gives "Juan Perez". Only the start or a space begins a
 * word; a letter after a hyphen stays small.
 */
export const titleCaseFilter = given((text) => text.toLowerCase().replace(/(^| )[^ ]/g, (start) => start.toUpperCase()));

@Pipe({ name: 'formatRangoPuntos' })
export class FormatRangoPuntosPipe implements PipeTransform {
  readonly transform = formatRangoPuntos;
}

@Pipe({ name: 'titleCaseFilter' })
export class TitleCasePipe implements PipeTransform {
  readonly transform = titleCaseFilter;
}
