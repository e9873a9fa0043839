export type List<T> = readonly T[] | null | undefined;

/** Of a list within an answer, which may be absent. A copy, to sort at will. */
export const rows = <T>(list: List<T>): T[] => (Array.isArray(list) ? list.filter(Boolean) : []);
