/*
 * Serves the investor survey and records whether a customer has a current one. It sets up a
 * company whose survey starts out of date, with one operator who signs and one who doesn't.
 * Posting a full set of answers marks the survey as current for the whole customer, so one
 * operator's answers count for the other too. Fund subscriptions read that same flag and are
 * refused while it is false.
 */
import type { CuentasComitentesResource as Titulos } from '../../../src/app/inversiones/cuentas-comitentes.resource';
import type { Api, Bank } from '../../ground';
import { encuestaDe } from './comitentes';

/** Each question's options run from the most careful to the boldest. */
const preguntas = [
  ['¿Por cuánto tiempo piensa mantener su inversión?', 'Menos de un año', 'De uno a tres años', 'Más de tres años'],
  ['¿Qué experiencia tiene en el mercado de capitales?', 'Ninguna', 'Alguna', 'Mucha'],
  ['¿Qué parte de sus ahorros piensa invertir?', 'Hasta un cuarto', 'Hasta la mitad', 'Más de la mitad'],
  ['¿Qué haría si su inversión bajara un 20 %?', 'Vendería', 'Esperaría', 'Compraría más'],
  ['¿Cuál es su objetivo?', 'Preservar el capital', 'Obtener una renta', 'Hacerlo crecer'],
].map(([textoPregunta, ...opciones], lugar) => ({
  id: 11 + lugar,
  textoPregunta,
  opciones: opciones.map((textoOpcion, orden) => ({ idOpcion: orden + 1, textoOpcion })),
}));

export function encuesta(api: Api, bank: Bank): void {
  const empresa = bank.empresa('1710', 'Acopios del Oeste S.A.');
  bank.operador(empresa, '17384610', 'Luis Carrizo', 'Encuesta de inversor vencida; firma');
  bank.operador(empresa, '17384611', 'Mónica Duarte', 'Encuesta de inversor vencida; no firma', { firmante: false, sinPermisos: ['sign'] });
  encuestaDe(empresa).vigente = false;

  api.get<Titulos['getEncuesta']>('/privado/titulos/encuesta', () => ({ encuesta: { preguntas } }));

  api.post<Titulos['actualizarEncuesta']>('/privado/titulos/actualizarEncuesta', ({ usuario, body }) => {
    // A question without an answer gives Number(undefined), which is NaN, and one NaN makes the
    // whole sum NaN. The check below therefore catches an incomplete survey.
    const puntos = preguntas.reduce((suma, { id }) => suma + Number(body.respuestas.find((respuesta) => respuesta.id === id)?.opts), 0);
    if (!puntos) return { errorCode: -1, mensajeEncuesta: 'Debe responder todas las preguntas.' };
    encuestaDe(usuario.cliente).vigente = true;
    // With one to three points for each of the five questions, the sum runs from 5 to 15. Taking
    // the middle option throughout gives 10, a Moderado; 7 is still Conservador and 12 is already
    // Agresivo.
    const perfil = puntos < 8 ? 'Conservador' : puntos < 12 ? 'Moderado' : 'Agresivo';
    return { errorCode: 0, perfil, mensajeEncuesta: `Su perfil de inversor es <b>${perfil}</b>.` };
  });
}
