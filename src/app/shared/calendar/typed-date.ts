/** A birth date typed as "DD/MM/AAAA", from 1900 on. The bank checks whether the month has that day. */
export const isBirthDate = (text: string): boolean => /^(0[1-9]|[12]\d|3[01])\/(0[1-9]|1[0-2])\/(19|2\d)\d\d$/.test(text);

/** A card's expiry typed as "MM/AA". The bank checks whether the card has expired. */
export const isExpiry = (text: string): boolean => /^(0[1-9]|1[0-2])\/(?!00)\d\d$/.test(text);
