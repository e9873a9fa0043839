/*
 * Serves the sworn statements for buying, selling and funds, with one route for each key of
 * parrafos. Adding a key there is enough to add its route.
 */
import type { ParrafoDdjj } from '../../../src/app/shared/resources/ddjj.service';
import type { Api } from '../../ground';

const ddjj = { habilitar: true, titulo_confeccion: 'Antes de comprar', titulo_confirmacion: 'Declaraci&oacute;n Jurada' };
/**
 * Closes both the buying and the selling statements. Its sentence stops before the activity is
 * named.
 */
const actividad = { texto: 'Declaro que los fondos provienen de mi actividad de', mostrar: true };

/**
 * Paragraphs with mostrar false are sent too; leaving them out of view is up to the reader of the
 * answer.
 */
const parrafos: Record<string, ParrafoDdjj[]> = {
  compra: [
    { texto: 'Declaro que esta compra <b>no supera</b> los límites de la normativa cambiaria.', mostrar: true, pantalla_confeccion: true },
    { texto: 'Texto de una norma derogada.', mostrar: false, pantalla_confeccion: true },
    { texto: 'Declaro que los datos consignados son correctos y completos.', mostrar: true },
    actividad,
  ],
  venta: [{ texto: 'Declaro que los dólares que vendo son de origen lícito.', mostrar: true, pantalla_confeccion: false }, actividad],
  fci: [
    { texto: 'Las cuotapartes <b>no son depósitos</b> ni cuentan con su garantía.', mostrar: true, suscribir: true },
    { texto: 'El importe final resulta del valor de la cuotaparte al cierre del día.', mostrar: true, suscribir: true, rescatar: true },
    { texto: 'Fondo en dólares: opera en días hábiles de 10 a 14 hs.', mostrar: false, codigo: 'fcrd' },
    { texto: 'Los fondos operan en días hábiles de 10 a 15 hs.', mostrar: false, codigo: 'OTROS' },
  ],
};

export function declaraciones(api: Api): void {
  for (const [tipoInversion, textos] of Object.entries(parrafos)) {
    // Each part is turned into JSON by itself, so the answer is a list of texts and not of
    // objects, with the titles first. For compra that makes 1 + 4 = 5 texts. The value of tipoAdh
    // does not change the answer.
    api.get(`/privado/decjurada/obtener/${tipoInversion}/:tipoAdh`, () => [ddjj, ...textos].map((parte) => JSON.stringify(parte)));
  }
}
