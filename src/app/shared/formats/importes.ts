import { Pipe, PipeTransform } from '@angular/core';
import { formatAmount, readDecimal } from '../../core/money';
import { Shown, given } from './given';

/** Swaps points and commas: "1,234.56" becomes "1.234,56". */
export const formatMoney = given((text) => text.replace(/[.,]/g, (mark) => (mark === ',' ? '.' : ',')));

/** 0 gives "0,00", and a missing amount an empty text. */
export const formatCurrency = (amount: Shown): string => (amount === 0 ? '0,00' : formatCurrencyCabal(amount));

/** An amount of pesos with its sign, on one line; nothing for 0. */
export const formatCorrency = given((_, amount) => `$\u00a0${formatCurrencyCabal(amount)}`);

/** Formats a number, or an amount as the bank writes it. 0 gives an empty text, and other text stays unchanged. */
export const formatCurrencyCabal = given((text, amount) => text.trim() && (formatAmount(amount) || text));

/** Adds cents to an amount with its currency: "$ 1.500" becomes "$ 1.500,00". */
export const conCentavos = given((amount) => amount.replace(/,?\d.*/, formatCurrencyCabal));

/** Formats what `readDecimal` reads. 0 gives "0,00". */
export const formatDecimal = (value: Shown): string => formatCurrency(typeof value === 'string' ? readDecimal(value) || value : value);

/** An amount with its currency, on one line. A missing amount gives a dash without a currency. */
export const conSigno = (amount: Shown, signo = '$'): string =>
  String(amount ?? '').trim() ? `${signo}\u00a0${formatCurrency(amount)}` : '-';

/** 0 gives "$ 0,00", and a missing amount an empty text. */
export const enPesos = (amount: Shown): string => formatCurrency(amount).replace(/^(?=.)/, '$\u00a0');

/** Removes the currency sign in front of an amount. */
export const deleteDolarChar = given((text) => text.replace(/^\D/, ''));

export const currencySymbol = (code: number): string => ({ 0: '$', 20: 'USD $' })[code] ?? '';

export const currencySymbolEcheq = given((code) => ({ '032': '$', '840': 'U$S' })[code.trim()] ?? '');

/** For screen readers: "$ 5,10" becomes "5,10 Pesos". */
export const currencySymbolToWord = given((amount) => {
  if (amount.startsWith('$')) return `${amount.replace(/^\$\s?/, '')} Pesos`;
  if (amount.startsWith('U')) return `${amount.replace(/^...\s?/, '')} Dólares`;
  return amount;
});

/** An amount of pesos as a screen reader says it. */
export const pesosAndCentsToText = given((amount) => {
  const [pesos, cents] = (formatAmount(amount) || amount).split(',');
  return cents ? `${pesos} pesos y ${cents} centavos` : `${pesos} pesos`;
});

/** A number as a screen reader says it. */
export const formatDecimalNumbers = given((amount) => amount.replace(',', ' coma '));

/** The nearest whole number. */
export function formatEntero(amount: Shown): string {
  const number = readDecimal(String(amount ?? ''));
  return isNaN(number) ? '' : String(Math.sign(number) * Math.round(Math.abs(number)));
}

/** Adds a "0" for each decimal of a rate: "1445,5" becomes "1445,50". */
export const cotizacionFilter = given((rate) => rate + '0'.repeat(rate.split(/,(.*)/)[1]?.length ?? 0));

export const formatOfuscado = given((text) => text.replace(/[a-z\d.,]/gi, '*'));

@Pipe({ name: 'formatMoneyArg' })
export class FormatMoneyArgPipe implements PipeTransform {
  readonly transform = formatMoney;
}

@Pipe({ name: 'formatCurrency' })
export class FormatCurrencyPipe implements PipeTransform {
  readonly transform = formatCurrency;
}

@Pipe({ name: 'formatDecimal' })
export class FormatDecimalPipe implements PipeTransform {
  readonly transform = formatDecimal;
}

@Pipe({ name: 'formatCorrency' })
export class FormatCorrencyPipe implements PipeTransform {
  readonly transform = formatCorrency;
}

@Pipe({ name: 'conSigno' })
export class ConSignoPipe implements PipeTransform {
  readonly transform = conSigno;
}

@Pipe({ name: 'currencySymbolToWord' })
export class CurrencySymbolToWordPipe implements PipeTransform {
  readonly transform = currencySymbolToWord;
}

@Pipe({ name: 'pesosAndCentsToText' })
export class PesosAndCentsToTextPipe implements PipeTransform {
  readonly transform = pesosAndCentsToText;
}

@Pipe({ name: 'cotizacionFilter' })
export class CotizacionPipe implements PipeTransform {
  readonly transform = cotizacionFilter;
}
