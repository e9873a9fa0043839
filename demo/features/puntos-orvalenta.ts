/*
 * Runs two loyalty programmes, points and miles, whose memberships are separate flags of one
 * record per user. Setup gives a few users a starting state, and the routes then read and change
 * it. Points have a real balance that redeeming lowers, along with the stock of the reward. Miles
 * have only the membership flag, and their totals come from a fixed figure.
 */
import type { MillasResource as Millas, PuntosOrvalentaResource as Puntos } from '../../src/app/puntos-orvalenta/programas.resource';
import { Api, Bank, Usuario, dia, imagen, instante, noData, refuse, stateOf } from '../ground';

/**
 * Created on first use with everything off, so a user without setup can join both programmes.
 * `rechazado` blocks the eligibility checks of both.
 */
const socio = stateOf<Usuario, Record<'puntos' | 'millas' | 'rechazado', boolean> & { saldo: number; canjeados: number }>(() => ({
  puntos: false, millas: false, rechazado: false, saldo: 0, canjeados: 0,
})); // prettier-ignore

const rubros = { 0: 'Todos', 3: 'Hogar &amp; Cocina', 7: 'Entretenimiento', 16: 'Transporte' };
/**
 * The position in this list is the id of the range, and the catalogue route parses the text, so
 * order and format both matter.
 */
const rangos = ['Todos', '1-5000', '5001-20000'];

/**
 * The category drives the extra input: category 3 asks for an address and category 16 for one more
 * code. The name is encoded because it becomes part of a path and may hold spaces or accents.
 */
const recompensa = (id: number, idRubro: number, nombre: string, descripcion: string, valorPuntos: number, stock: number) => ({
  idRecompensa: id, idTipoRecompensa: idRubro, idRubro, nombre, descripcion, valorPuntos, stock,
  urlimagenGde: `/sitio/premios/${encodeURIComponent(nombre)}`,
  requiereDomicilio: { domicilio: idRubro === 3 },
  datosAdicionales: idRubro === 16 ? [{ codigo: 'SUBE5000' }] : undefined,
}); // prettier-ignore

export function puntosOrvalenta(api: Api, bank: Bank): void {
  // Built once per setup and shared by the users of this bank, so a reward redeemed by one is gone
  // for the others.
  const recompensas = [
    recompensa(1, 3, 'Pava eléctrica', 'De acero, con corte para mate.', 4200, 8),
    recompensa(2, 3, 'Juego de sartenes', 'Tres piezas antiadherentes.', 3800, 0),
    recompensa(3, 3, 'Cafetera express', 'Con vaporizador de leche.', 18_000, 3),
    recompensa(4, 7, 'Entrada de cine', 'Para cualquier función en 2D.', 900, 40),
    recompensa(5, 16, 'Carga SUBE', 'Una carga de $ 5.000 para su tarjeta.', 1500, 100),
  ];
  // Returns the stored reward itself, not a copy; redeeming relies on this to lower the stock.
  // `Number` accepts ids sent as text.
  const buscar = (id: unknown) => recompensas.find(({ idRecompensa }) => idRecompensa === Number(id)) ?? refuse('El premio no existe.');

  // Merges into the existing record, so fields not named here keep their initial values.
  Object.assign(socio(bank.habituales.elena), { puntos: true, millas: true, saldo: 12_500 });
  socio(bank.persona('32600001', 'Olga Medina', 'Socia de Puntos Orvalenta sin puntos')).puntos = true;
  socio(bank.persona('32600002', 'Pedro Acuña', 'No puede adherirse a puntos ni a millas')).rechazado = true;
  bank.persona('32600003', 'Rita Quiroga', 'Sin correo para adherirse').ficha.correo = undefined;
  bank.notas.push('Elena Vidal tiene puntos y millas; las otras personas pueden adherirse. Tarjeta SUBE: 6061 26 1234567890');

  // The keys double as path segments and as field names of the user's record.
  for (const programa of ['puntos', 'millas'] as const) {
    api.get<Puntos['faq']>(`/privado/${programa}/faq`, () => ({
      contenidos: [
        { cabecera: `¿Cómo sumo ${programa}?`, cuerpo: 'Con cada compra que pague con sus tarjetas del banco.' },
        { cabecera: '¿Tiene costo?', cuerpo: 'No. La adhesión y la baja son gratuitas.' },
      ],
    }));
    api.get<Puntos['bases']>(`/privado/${programa}/bases`, () => ({
      bases: `<b>Programa de ${programa}</b><br>Participan los titulares de tarjetas al d&iacute;a.`,
    }));
    api.get(`/privado/${programa}/baja`, ({ usuario }) => {
      if (!socio(usuario)[programa]) refuse('Usted no está adherido al programa.');
      // Leaving points also clears the balance and the redeemed total. For miles the last argument
      // is `false`, which `Object.assign` ignores, so the points stay untouched.
      Object.assign(socio(usuario), { [programa]: false }, programa === 'puntos' && { saldo: 0, canjeados: 0 });
      return { errorCode: 0 };
    });
  }

  // An empty answer means that the user may join; the two refusals carry different codes, for not
  // eligible and already a member.
  api.get<Puntos['aptaPuntos']>('/privado/puntos/aptaPuntos', ({ usuario }) => {
    if (socio(usuario).rechazado) refuse({ codigoError: 221, mensaje: 'Usted no posee tarjetas que participen del programa.' });
    return socio(usuario).puntos ? refuse({ codigoError: 222, mensaje: 'Ya está adherido.' }) : {};
  });
  api.get<Puntos['getDatosInteres']>('/privado/puntos/datosInteres', () => ({
    datoInteres: { datosInteres: ['Hogar', 'Tecnología', 'Viajes'].map((descripcion, i) => ({ id: i + 1, descripcion })) },
  }));
  api.post<Puntos['adherir']>('/privado/puntos/adherir', ({ usuario }) => {
    // Checked again here, because this route can be called without the eligibility check.
    if (socio(usuario).puntos) refuse('Usted ya está adherido al programa.');
    socio(usuario).puntos = true;
    return { alta: { nroCuentaPuntos: bank.nuevoId() } };
  });
  api.get<Puntos['getSaldo']>('/privado/puntos/saldo', ({ usuario }) => ({ saldo: { balance: socio(usuario).saldo } }));
  api.get<Puntos['getPuntos']>('/privado/puntos', ({ usuario }) => {
    const { saldo, canjeados } = socio(usuario);
    // Redeemed points count as earned, so redeeming does not alter the history. A balance of
    // 12,500 splits into 1,250 for this month and 11,250 before; after spending 4,200 the sum is
    // still 12,500.
    const ganados = (saldo + canjeados) / 10;
    // At most 800 points expire. With a zero balance the field is undefined instead of 0.
    const vencen = { fechaVencimiento: instante(dia(60)), puntosAVencer: Math.min(saldo, 800) || undefined };
    return { puntos: { acumMesAnt: ganados * 9, puntosMesCur: ganados, puntosCanjeadosMes: canjeados, ...vencen } };
  });
  api.get<Puntos['getRubros']>('/privado/puntos/rubros', () => ({
    rubros: {
      rubros: Object.entries(rubros).map(([id, nombre]) => ({ idRubro: Number(id), nombre })),
      rangos: rangos.map((nombre, idRango) => ({ idRango, nombre })),
    },
  }));
  api.get<Puntos['getCatalogo']>('/privado/puntos/catalogo/:idRubro/:idRango', ({ params }) => {
    // '5001-20000' becomes the numbers 5001 and 20000.
    const [desde, hasta] = rangos[Number(params.idRango)].split('-').map(Number);
    // Both ends are inclusive. In category 3, range 1 finds the rewards of 4200 and 3800 points,
    // and range 2 the one of 18,000. Sold-out rewards stay in the list with stock 0.
    const halladas = recompensas.filter((r) => r.idRubro === Number(params.idRubro) && r.valorPuntos >= desde && r.valorPuntos <= hasta);
    return halladas.length ? { catalogo: { recompensas: halladas } } : noData('No hay premios en ese rubro y rango.');
  });
  api.get<Puntos['getDetalle']>('/privado/puntos/catalogo/detalle/:idRecompensa', ({ params }) => ({
    detalle: buscar(params.idRecompensa),
  }));
  api.get<Puntos['getProvincias']>('/privado/puntos/provincias', () => ({
    provincias: ['Buenos Aires', 'Capital Federal', 'Santa Fe'].map((description, i) => ({ businessPK: String(i + 1), description })),
  }));
  api.post<Puntos['canjear']>('/privado/puntos/canjear', ({ usuario, body }) => {
    const premio = buscar(body.idRecompensa);
    const total = premio.valorPuntos * body.cantidad;
    // Stock and balance are both checked before anything changes, so a refusal leaves no partial
    // redemption. With 12,500 points, two rewards of 4,200 leave 4,100, while three would need
    // 12,600 and are refused.
    if (body.cantidad > premio.stock || total > socio(usuario).saldo) refuse('No fue posible realizar el canje.');
    premio.stock -= body.cantidad;
    socio(usuario).saldo -= total;
    // Must rise by the same total that the balance loses, since the points summary adds the two.
    socio(usuario).canjeados += total;
    return { errorCode: 0, errorMessage: 'El canje se realiz&oacute; con &eacute;xito.' };
  });
  // Serves the image paths that `recompensa` builds.
  api.page('/sitio/premios/:nombre', (c) => imagen(c.req.param('nombre')!));

  api.get<Millas['aptaMillas']>('/privado/millas/aptaMillas', ({ usuario }) =>
    socio(usuario).rechazado
      ? refuse({ codigoError: 232, mensaje: 'Usted no posee tarjetas de crédito que sumen millas.' })
      : { persona: { adherido: socio(usuario).millas, habilitado: true } },
  );
  // `void` drops the value of the assignment, so the route answers without data. Joining twice has
  // no further effect.
  api.post<Millas['adherir']>('/privado/millas/adherir', ({ usuario }) => void (socio(usuario).millas = true));
  api.get<Millas['getSaldo']>('/privado/millas/saldo', ({ usuario }) => {
    // Independent of the membership flag. With 420 a month the yearly total is 4,620 and the total
    // since joining 12,600; for other users all figures are 0.
    const mes = usuario === bank.habituales.elena ? 420 : 0;
    return {
      millas: {
        totalMensual: mes,
        totalMensualBonus: mes / 10,
        totalAnual: mes * 11,
        totalDesdeAdhesion: mes * 30,
        totalDesdeAdhesionBonus: mes * 3,
      },
    };
  });
}
