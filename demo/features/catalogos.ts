/*
 * Answers with countries, branches and holidays, without looking at who asks. Countries and
 * branches come from fixed lists, while holidays are found by testing each day of the requested
 * range.
 */
import type { CodPaisService } from '../../src/app/shared/cod-pais/cod-pais.service';
import type { FilialesService } from '../../src/app/shared/lugares/filiales.service';
import { Api, dia, esFeriado, instante, sucursales } from '../ground';

const paises = [
  ['AR', 'ARGENTINA', '54'],
  ['BO', 'BOLIVIA', '591'],
  ['BR', 'BRASIL', '55'],
  ['CL', 'CHILE', '56'],
  ['ES', 'ESPAÑA', '34'],
  ['PY', 'PARAGUAY', '595'],
  ['UY', 'URUGUAY', '598'],
  ['AQ', 'ANTÁRTIDA', ''],
];

/**
 * Moves each capital letter to its regional indicator symbol, written as an HTML entity; a pair of
 * them is shown as a flag. A is 65 + 127397 = 127462, so AR becomes &#127462;&#127479;.
 */
const bandera = (paisId: string) => [...paisId].map((letra) => `&#${127_397 + letra.charCodeAt(0)};`).join('');

/** The lists that are the same for everybody. */
export function catalogos(api: Api): void {
  api.get<CodPaisService['getCodPaises']>('/privado/pais/obtenerPais', () =>
    paises.map(([paisId, paisDescripcion, paisCodigoMarcacion]) => ({
      paisId,
      paisDescripcion,
      paisCodigoMarcacion,
      paisBandera: bandera(paisId),
    })),
  );

  api.get<FilialesService['getAll']>('/publico/sucursales', () => sucursales);

  api.get('/privado/feriados/:desde/:hasta', ({ params }) => {
    // The path carries dates as eight digits: 20240131 becomes 2024-01-31.
    const [desde, hasta] = [params['desde'], params['hasta']].map((texto) => texto.replace(/(....)(..)(..)/, '$1-$2-$3'));
    const feriados = [];
    // Dates in this form sort as text in calendar order, so plain comparison works. Both ends are
    // included, and a range that starts after its end gives an empty list.
    for (let fecha = desde; fecha <= hasta; fecha = dia(1, fecha)) if (esFeriado(fecha)) feriados.push({ fecha: instante(fecha) });
    return feriados;
  });
}
