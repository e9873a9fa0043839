export type Shown = string | number | null | undefined | false;

/** Makes a format return an empty text for 0 and for a missing value. */
export const given =
  (format: (text: string, value: string | number) => string) =>
  (value: Shown): string =>
    value ? format(String(value), value) : '';
