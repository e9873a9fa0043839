export type Shown = string | number | null | undefined | false;

/** For what the backend may leave out: nothing (0 too) shows as nothing. */
export const given =
  (format: (text: string, value: string | number) => string) =>
  (value: Shown): string =>
    value ? format(String(value), value) : '';
