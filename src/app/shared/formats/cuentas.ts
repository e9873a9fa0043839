/*
 * Cuts raw account, CUIT, card and phone texts at fixed positions and joins the pieces for
 * display. The functions do the work, and each pipe offers one of them to templates under the same
 * name.
 */
import { Pipe, PipeTransform } from '@angular/core';
import { Shown, given } from './given';

const brands: Record<string, string> = { CB: 'cabal', AG: 'cabal', EP: 'cabal', MY: 'cabal', VI: 'visa', MA: 'mastercard' };

export const formatAccount = given((account) => `${account.slice(0, -1)}/${account.slice(-1)}`);

/** Separates branch, kind, number and check digit: "947-001-123456/0". */
export const formatAccountWithDash = given((account) => {
  return `${account.slice(0, 3)}-${account.slice(3, 6)}-${account.slice(6, -1)}/${account.slice(-1)}`;
});

/**
 * Keeps the last digits and fills up with zeros: with length 3, 12 gives "012" and 12345 gives
 * "345". Zero is a value and gives "000", while other empty values give an empty text.
 */
const digits = (length: number) => (value: Shown) => (value || value === 0 ? String(value).padStart(length, '0').slice(-length) : '');

export const formatSucursal = digits(3);

export const formatCuenta = digits(6);

export const formatCuit = given((cuit) => `${cuit.slice(0, 2)}-${cuit.slice(2, -1)}-${cuit.slice(-1)}`);

/**
 * Anything after the 16th character is dropped.
 */
export const formatDebitCard = given((card) => {
  return [0, 4, 8, 12].map((start) => card.slice(start, start + 4).toLowerCase()).join('-');
});

export const ultimosCuatro = given((card) => card.slice(-4));

export const ultimosDigitos = given((card) => `XXXX XXXX XXXX ${ultimosCuatro(card)}`);

/** The first and the last two digits of a phone number, a "*" for each one between. */
export const hashNumber = given((phone) => {
  // The first pair and the last match each add one "*", so the last match also swallows up to two
  // digits before its pair. "1123456789" becomes "11*", four single "*" and "*89": "11******89".
  return phone.replace(/^(\d\d)|\d{0,2}(\d\d)$|\d/g, (_, first = '', last = '') => `${first}*${last}`);
});

/** The card's brand for the bank's code, such as "VI". */
export const cardType = (code: string): string => brands[code] ?? 'undefined';

/**
 * Spaces are removed before the lookup, so "VI " finds visa. An unknown or absent code leads to
 * "img/cards/undefined.svg".
 */
export const cardTypeToImage = (code: Shown): string => `img/cards/${cardType(String(code).replaceAll(' ', ''))}.svg`;

@Pipe({ name: 'formatAccountWithDash' })
export class FormatAccountWithDashPipe implements PipeTransform {
  readonly transform = formatAccountWithDash;
}

@Pipe({ name: 'formatCuit' })
export class FormatCuitPipe implements PipeTransform {
  readonly transform = formatCuit;
}

@Pipe({ name: 'formatDebitCard' })
export class FormatDebitCardPipe implements PipeTransform {
  readonly transform = formatDebitCard;
}

@Pipe({ name: 'ultimosCuatro' })
export class UltimosCuatroPipe implements PipeTransform {
  readonly transform = ultimosCuatro;
}

@Pipe({ name: 'ultimosDigitos' })
export class UltimosDigitosPipe implements PipeTransform {
  readonly transform = ultimosDigitos;
}

@Pipe({ name: 'cardType' })
export class CardTypePipe implements PipeTransform {
  readonly transform = cardType;
}

@Pipe({ name: 'cardTypeToImage' })
export class CardTypeToImagePipe implements PipeTransform {
  readonly transform = cardTypeToImage;
}
