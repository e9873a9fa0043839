/** A text as the bank may send it. */
export type SentText = string | number | null | undefined;

const WITH_SIGN = /(^|[^a-z])((?:- ?)?(?:usd )?u?\$[sd]? )(?=[-\d])/gi;

/** Prevents line breaks between a number and its minus, its currency or its percent sign. */
export const wholeAmounts = (text: SentText): string =>
  String(text ?? '')
    .replace(WITH_SIGN, (_, before: string, sign: string) => before + sign.replaceAll(' ', '\u00a0').replace(/-(?=u)/i, '-\u2060'))
    .replace(/(\d) %/g, '$1\u00a0%');
