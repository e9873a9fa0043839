/** What was known of a record, with what a later answer tells of it: a field that the answer leaves empty stays as it was. */
export const completed = <Known extends object, Told extends object>(known: Known, told?: Told | null): Known & Told =>
  ({ ...known, ...Object.fromEntries(Object.entries(told ?? {}).filter(([, value]) => value != null)) }) as Known & Told;
