/*
 * Serves the public promotions, which need no user. The list is built anew on each request, so its
 * expiry dates move with the current day. `destacada` is exported state: while `ofrecida` is true,
 * the first promotion of the list is the highlighted one.
 */
import { readFileSync } from 'node:fs';
import type { PromocionesResource as Promociones } from '../../src/app/promociones/promociones.resource';
import { Api, Bank, dia, instante, noData, refuse, stateOf } from '../ground';

/** Whether the login shows a promotion after a logout. */
export const destacada = stateOf<Bank, { ofrecida: boolean }>(() => ({ ofrecida: true }));

/**
 * `dias` counts from today, and a negative value gives a promotion that has already expired.
 * Without it the date is the text '0'. The image is read from disk on each call.
 */
const promocion = (id: number, titulo: string, descripcion: string, tarjetas: string[], dias?: number) => ({
  id, titulo, nombre: `${titulo}. `, descripcion, tarjetas,
  fechaVencimiento: dias ? instante(dia(dias)) / 1000 : '0',
  imagenPromocion: readFileSync(new URL('promocion.png', import.meta.url)).toString('base64'),
}); // prettier-ignore

const todas = () => [
  promocion(1, 'Miércoles de supermercado', '20% de ahorro en supermercados, todos los miércoles', ['tarjeta1', 'tarjeta4'], 30),
  promocion(2, 'Viajes en cuotas', '12 cuotas sin interés en pasajes y hoteles', ['tarjeta1', 'tarjeta2', 'tarjeta3']),
  promocion(3, 'Vuelta al cole', '15% de ahorro en librerías', ['tarjeta2'], -10),
];

export function promociones(api: Api, bank: Bank): void {
  api.get<Promociones['getAll']>('/publico/promociones', todas);
  // Registered ahead of the route with `:idPromocion`, whose pattern would match `destacada` too.
  api.get<Promociones['getDestacada']>('/publico/promociones/destacada', () => (destacada(bank).ofrecida ? todas()[0] : noData()));
  // The path parameter is text, so the numeric id is converted before comparing.
  api.get<Promociones['getPromocion']>(
    '/publico/promociones/:idPromocion',
    ({ params }) => todas().find(({ id }) => String(id) === params.idPromocion) ?? refuse('La promoción no existe.'),
  );
  api.get<Promociones['getLegales']>('/publico/promociones/legales/:idPromocion', () => [
    { bases: '<b>V&aacute;lida en los comercios adheridos</b> de todo el pa&iacute;s.', legales: 'No acumulable con otras promociones.' },
  ]);
}
