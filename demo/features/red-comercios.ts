/*
 * Answers searches for shops with benefits over a small fixed list: by position, by name, or by
 * subcategory and place. It also serves the lists of categories and places that a search starts
 * from. The handlers only read constants, so no call affects another. The numbering of the ids
 * ties the tables together, and both the lists and the shop builder depend on it.
 */
import type { Beneficio, ComerciosResource as Comercios } from '../../src/app/red-comercios/comercios.resource';
import { Api, aMenosDe, refuse } from '../ground';

/** The id of a subcategory or a locality begins with that of its category or province. */
const rubros = { 1: 'Gastronomía', 2: 'Supermercados', 3: 'Turismo', 11: 'Restaurantes', 12: 'Cafeterías', 21: 'Almacenes', 31: 'Hoteles' };
const lugares = { 1: 'Capital Federal', 2: 'Santa Fe', 11: 'San Nicolás', 12: 'Almagro', 21: 'Rosario' };
/**
 * In the order of the category ids, starting from 1.
 */
const logos = ['GASTRONOMIA', 'SUPERMERCADO', 'TURISMO'];

/**
 * Dividing by ten gives the parent: 12 belongs to 1, while 1 and 2 give 0, which is why the
 * default lists the top level. An unknown parent gives an empty list. The scheme leaves room for
 * nine children in each parent.
 */
const dentro = (nombres: Record<number, string>, de = 0) =>
  Object.entries(nombres).flatMap(([id, nombre]) => (Math.floor(Number(id) / 10) === de ? { id: Number(id), nombre } : []));
/**
 * Gives one object for each day, such as { LUNES: true }, and not a single object with all the
 * days.
 */
const dias = (nombres: string) => nombres.split(' ').map((nombre) => ({ [nombre]: true }));

const ahorro: Beneficio = {
  idBeneficio: 1,
  dias: dias('LUNES MARTES JUEVES'),
  porcentaje: 20,
  tope: 5000,
  tarjetas: ['tarjeta1', 'tarjeta2'],
};
const cuotas: Beneficio = {
  idBeneficio: 2,
  dias: dias('LUNES MARTES MIERCOLES JUEVES VIERNES SABADO DOMINGO'),
  cuotas: 6,
  tarjetas: ['tarjeta3'],
};

/**
 * Derives what the ids imply: subcategory 31 takes the third logo, and a locality above 20 lies in
 * province 2. A new province needs a change in that test and in the type of lugar. An empty
 * position becomes null coordinates. The extra fields come last, so they can replace the default
 * benefit.
 */
const comercio = (id: number, nombre: string, direccion: string, subrubro: number, lugar: 11 | 12 | 21, posicion: number[], mas = {}) => ({
  idComercio: id, idSucursal: 100 + id, nombre, direccion, subrubro, lugar, localidad: lugares[lugar], provincia: lugares[lugar > 20 ? 2 : 1],
  logoRubro: logos[Math.floor(subrubro / 10) - 1], latitude: posicion.at(0) ?? null, longitude: posicion.at(1) ?? null,
  beneficios: [ahorro], ...mas,
}); // prettier-ignore

const todos = [
  comercio(1, 'Parrilla Don Aurelio', 'Reconquista 450', 11, 11, [-34.6015, -58.3722], {
    telefono: '011 4555-0199',
    web: 'www.donaurelio.example',
    beneficios: [ahorro, cuotas],
  }),
  comercio(2, 'Almacén del Bajo', 'Av. Alem 620', 21, 11, [-34.5992, -58.3705]),
  comercio(3, 'Hotel Las Magnolias', 'Maipú 740', 31, 11, [-34.5994, -58.3769], { beneficios: [cuotas] }),
  comercio(4, 'Café & Tostadas', 'Av. Medrano 310', 12, 12, [-34.6071, -58.4209]),
  comercio(5, 'Parrilla del Río', 'Av. Belgrano 900', 11, 21, [-32.9445, -60.6312]),
  comercio(6, 'Almacén Rodante', 'Ruta 9', 21, 21, []),
];

/**
 * Upper and lower case are the same, but accents count. An empty text finds every shop.
 */
const conNombre = (texto: string) => todos.filter(({ nombre }) => nombre.toLowerCase().includes(texto.toLowerCase()));
/**
 * The text "%" stands for any locality. Ids are compared as text because they arrive in the path
 * or query.
 */
const en = (idLocalidad: string) => (c: { lugar: number }) => ['%', String(c.lugar)].includes(idLocalidad);

export function redComercios(api: Api): void {
  api.get<Comercios['getComercios']>('/publico/comercio/cercanos/:lat/:lon/:delta', ({ params }) => todos.filter(aMenosDe(params)));
  api.get<Comercios['filterComercio']>('/publico/comercio/buscar', ({ params }) => conNombre(params.nombre).filter(en(params.idLocalidad)));
  api.get<Comercios['filterRubro']>('/publico/comercio/filtro', ({ params }) =>
    todos.filter(({ subrubro }) => String(subrubro) === params.idSubRubro).filter(en(params.idLocalidad)),
  );
  // Uses the same search by name as the route above, but without a locality and with the result
  // wrapped in data.
  api.get<Comercios['getNombres']>('/publico/comercio/lista', ({ params }) => ({ data: conNombre(params.nombre) }));
  api.get<Comercios['getRubros']>('/publico/comercio/rubros', () => dentro(rubros));
  api.get<Comercios['getSubrubros']>('/publico/comercio/rubros/:idRubro', ({ params }) => dentro(rubros, Number(params.idRubro)));
  api.get<Comercios['getProvincias']>('/publico/comercio/provincias', () => dentro(lugares));
  api.get<Comercios['getLocalidades']>('/publico/comercio/provincias/:idProvincia', ({ params }) =>
    dentro(lugares, Number(params.idProvincia)),
  );
  // Looks for the branch id, which is 100 more than the shop's: shop 3 is found as 103.
  api.get<Comercios['getSucursal']>(
    '/publico/comercio/sucursal/:id',
    ({ params }) => todos.find(({ idSucursal }) => String(idSucursal) === params.id) ?? refuse('El comercio no existe.'),
  );
  api.get<Comercios['getLegales']>('/publico/comercio/legales/:idPromocion', () => ({
    legales: 'El ahorro se acredita en el <b>resumen siguiente</b> a la compra.',
  }));
}
