/** Adds a later answer to a known record. Fields that are null or missing in the answer keep their known value. */
export const completed = <Known extends object, Told extends object>(known: Known, told?: Told | null): Known & Told =>
  ({ ...known, ...Object.fromEntries(Object.entries(told ?? {}).filter(([, value]) => value != null)) }) as Known & Told;
