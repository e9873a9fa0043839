const tipos: Record<string, string> = { 1: 'CUIT', 2: 'CUIL', 3: 'CDI' };

/** The name of a kind of tax number. */
export const convertirATextoTipoIdent = (codigo?: string | number | null): string => tipos[codigo ?? ''] ?? '';

export const tiposIdentificador = Object.entries(tipos).map(([value, title]) => ({ value, title }));
