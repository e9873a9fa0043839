/** A birth date typed as "DD/MM/AAAA", from 1900 on. Whether its month has that day is for the bank to say. */
export const isFechaNacimiento = (text: string): boolean => /^(0[1-9]|[12]\d|3[01])\/(0[1-9]|1[0-2])\/(19|2\d)\d\d$/.test(text);

/** A card's expiry typed as "MM/AA". Whether it has passed is for the bank to say. */
export const isVencimiento = (text: string): boolean => /^(0[1-9]|1[0-2])\/(?!00)\d\d$/.test(text);
