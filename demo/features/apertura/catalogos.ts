/*
 * Supplies the choices for the forms of an application, and an address search in the shape of
 * Google Places. The tables at the top are the whole data; the routes turn them into the lists
 * that the client expects. The search works in two calls: autocomplete returns the index of a
 * place as `place_id`, and details uses that index to return its parts.
 */
import type { OnBoardingResource as R } from '../../../src/app/apertura/onboarding.resource';
import type { Api } from '../../ground';

/**
 * The leading zeros keep the written order. A key such as `10` would count as an integer and be
 * moved to the front.
 */
const ocupaciones = Object.entries({
  '002': 'Comerciante',
  '003': 'Profesional',
  '007': 'En relación de dependencia',
  '010': 'Estudiante',
  '011': 'Jubilado',
}).map(([id, nombre]) => ({ id, nombre }));
const sectores = Object.entries({ A: 'Agricultura y ganadería', G: 'Comercio', M: 'Servicios profesionales' }).map(([id, nombreLargo]) => ({
  id,
  nombreLargo,
}));
const actividades = {
  A011111: 'Cultivo de arroz',
  G472171: 'Venta de pan',
  G471120: 'Venta en supermercados',
  M692000: 'Servicios de contabilidad',
};
const provincias = { C: 'Capital Federal', B: 'Buenos Aires', X: 'Córdoba', E: 'Entre Ríos', S: 'Santa Fe' };

/** Street, number, town, province and postal code. Only the first two are complete. */
const lugares = [
  ['Cochabamba', '1236', 'Rosario', 'Santa Fe', 'S2000DTB'],
  ['Cochabamba', '450', 'Quilmes', 'Buenos Aires', 'B1878'],
  ['', '', 'Villa Elisa', 'Entre Ríos', 'E3265'],
  ['Camino Real', '', 'Funes', 'Santa Fe', 'S2132'],
  ['Los Aromos', '77', 'Unquillo', 'Córdoba', ''],
  ['Belgrano', '300', 'Tandil', '', 'B7000'],
];
/**
 * Matched to the columns of `lugares` by position, so both must keep the same order: index 2, the
 * town, is a `locality`.
 */
const TIPOS = [['route'], ['street_number'], ['locality', 'political'], ['administrative_area_level_1', 'political'], ['postal_code']];

export function catalogos(api: Api): void {
  // The ids start at 1: `Soltero/a` is 1 and `Viudo/a` is 4.
  api.get<R['getMaritalStatus']>('/onbording/estadosciviles/all', () =>
    ['Soltero/a', 'Casado/a', 'Divorciado/a', 'Viudo/a'].map((descripcion, i) => ({ id: i + 1, descripcion })),
  );
  api.get<R['getProvinces']>('/onbording/provincias/AR', () =>
    Object.entries(provincias).map(([idProvincia, nombre]) => ({ idProvincia, nombre })),
  );
  // Both variants of the path answer with the same lists.
  for (const fin of ['', '/cc']) {
    api.get<R['getOccupations']>(`/onbording/ocupacionsector/ocupaciones${fin}`, () => ({ ocupaciones }));
    api.get<R['getSectors']>(`/onbording/ocupacionsector/sectores${fin}`, () => sectores);
  }
  api.get<R['getCIIUList']>('/onbording/ocupacionsector/ciiu', () => ({
    ciiu: Object.entries(actividades).map(([ciiuCodigo, ciiuDescripcion]) => ({ ciiuCodigo, ciiuDescripcion })),
  }));

  api.page('/maps/api/place/autocomplete/json', (c) => {
    const buscado = c.req.query('input')?.toLowerCase();
    // The index is taken before filtering, so it still fits `lugares`: a search for `funes`
    // returns `place_id` 3 with `Camino Real, Funes, Santa Fe, Argentina`. Trimming and
    // `filter(Boolean)` remove the gaps of empty fields. An empty search finds nothing.
    const predictions = lugares
      .map(([calle, numero, ciudad, provincia], i) => ({
        place_id: String(i),
        description: [`${calle} ${numero}`.trim(), ciudad, provincia, 'Argentina'].filter(Boolean).join(', '),
      }))
      .filter(({ description }) => buscado && description.toLowerCase().includes(buscado));
    return c.json({ status: predictions.length ? 'OK' : 'ZERO_RESULTS', predictions });
  });
  api.page('/maps/api/place/details/json', (c) => {
    // A missing or unknown id finds no row, and the optional chaining carries `undefined` on to
    // `NOT_FOUND`.
    const partes = lugares[Number(c.req.query('place_id'))]?.map((nombre, i) => ({
      long_name: nombre,
      short_name: nombre,
      types: TIPOS[i],
    }));
    // Empty parts are left out altogether, so the client gets no province for Tandil and has to
    // cope with its absence.
    return c.json(
      partes ? { status: 'OK', result: { address_components: partes.filter(({ long_name }) => long_name) } } : { status: 'NOT_FOUND' },
    );
  });
}
