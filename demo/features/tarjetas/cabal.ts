/*
 * Answers the Cabal screens about travel notices, spending categories and limits, instalment
 * plans, virtual cards and charges. A request names an account, and often a card, which cuentaDe
 * and plasticoDe resolve among the user's own before state is read or changed. Notices, plans and
 * virtual cards live per account in vigentes, while categories live per card in rubrosDe. Handlers
 * change those stored objects in place, so later requests see the result. Some refusals go through
 * refuse, others are returned as an errorCode with a message.
 */
import type * as M from '../../../src/app/tarjetas/cabal/cabal.model';
import type { TarjetaCabalResource as Cabal } from '../../../src/app/tarjetas/cabal/tarjeta-cabal.resource';
import { Api, Bank, Usuario, dia, diaDe, formatCents, hoy, instante, noData, refuse, stateOf } from '../../ground';
import { CVV, CuentaDeCredito, Plastico, VENCIMIENTO, cartera, enGrupos, habilitados, hace, pan } from './cartera';
import { cuentaDeCredito } from './credito';

const RUTA = '/privado/tarjeta/cabal';
/**
 * Each id is the position plus one. The travel notices find a country's name with PAISES[pais -
 * 1], so ids and order must stay in step.
 */
const PAISES = ['Brasil', 'Chile', 'España', 'Estados Unidos', 'Italia', 'Paraguay', 'Uruguay'].map((pais, i) => ({ id: i + 1, pais }));
/**
 * The order matters: a category's id is its position here plus one, and rubroDe uses the id as an
 * index.
 */
const RUBROS = ['SUPERMERCADOS', 'COMBUSTIBLES', 'RESTAURANTES', 'INDUMENTARIA', 'FARMACIAS', 'TURISMO', 'COMPRAS POR INTERNET', 'JUEGOS DE AZAR', 'ADELANTOS EN EFECTIVO']; // prettier-ignore
const TOPES = { limiteMinimo: 1000, limiteMaximo: 250_000 };
const CONDICIONES = { importeMinimo: 1000, importeMaximo: 300_000, cuotasMinimo: '2', cuotasMaximo: 12, comercio: 990_001 };

/** The holder's card has a limit for every category, the other cards only for the first two. */
const rubrosDe = stateOf(({ componente }: Plastico) =>
  RUBROS.map((descripcion, i) => ({
    id: i + 1,
    descripcion,
    activo: i !== 7,
    limite: componente === '01' || i < 2 ? 20_000 * (i + 1) : undefined,
  })),
);

const vigentes = stateOf((cuenta: CuentaDeCredito) => {
  // The first plan below belongs to plasticos[0], so the account needs at least one enabled card.
  const plasticos = habilitados(cuenta);
  // The expiry is year and month without a separator: the date 2030-03-14 is cut to '30-03' and
  // becomes '3003'.
  const virtual = {
    idTarjeta: 'V1',
    limite: 15_000,
    pan: enGrupos('5896579000004417'),
    vencimiento: dia(31).slice(2, 7).replace('-', ''),
    cvv: '042',
  };
  return {
    avisos: [{ pais: 1, desde: dia(20), hasta: dia(34), plasticos: plasticos.slice(0, 2) }],
    planes: [
      { id: 1, idTarjeta: plasticos[0].idTarjeta, importeOriginal: 120_000, cuota: 12_904.5, cuotasOriginal: 12, cuotasRestantes: 10 },
    ] as M.CuotificacionVigente[],
    virtuales: [virtual] as M.TarjetaVirtualCabal[],
  };
});

/**
 * The request must carry a componente, but the account is found by its number alone.
 */
const cuentaDe = (usuario: Usuario, { nroCuenta, componente }: M.DeCuenta) =>
  componente ? cuentaDeCredito(usuario, nroCuenta) : refuse('Falta el componente de la cuenta.');
/**
 * The search covers enabled cards only, so a card still waiting to be enabled is refused like one
 * from another account.
 */
const plasticoDe = (usuario: Usuario, tarjeta: M.DeTarjeta) =>
  habilitados(cuentaDe(usuario, tarjeta)).find(({ idTarjeta }) => idTarjeta === tarjeta.idTarjeta) ??
  refuse('La tarjeta no pertenece a la cuenta.');
/**
 * For lists whose empty case is answered by noData rather than by an empty array.
 */
const algunos = <T>(lista: T[]) => (lista.length ? lista : noData());
/**
 * Turns '20300314' into '2030-03-14', the form in which notices store their dates. Text without
 * eight digits in a row is returned unchanged.
 */
const diaCompacto = (compacto: string) => compacto.replace(/(\d{4})(\d\d)(\d\d)/, '$1-$2-$3');
/** The answer to a successful change: the application reads nothing in it. */
const hecho = {};

/** Removes an item. A refusal comes with status 200, as from the real bank. */
function quitar<T>(lista: T[], es: (item: T) => boolean, errorMessage: string) {
  const lugar = lista.findIndex(es);
  if (lugar < 0) return { errorCode: 1, errorMessage };
  // The array is edited in place, so callers must pass the stored list itself; a filtered copy
  // would lose the removal.
  lista.splice(lugar, 1);
  return hecho;
}

/** What a person can do with a Cabal account: travel notices, limits, instalments, virtual cards. */
export function cabal(api: Api, bank: Bank): void {
  api.post<Cabal['findCuentasCabal']>(`${RUTA}/findCuentas`, ({ usuario }) => {
    // Accounts without a componente are left out, because the later requests have to send one.
    const conocidas = cartera(usuario.cliente).creditos.filter(({ componente }) => componente);
    return { cuentas: algunos(conocidas).map(({ nroCuenta, componente }) => ({ numeroCuenta: nroCuenta, componente })) };
  });
  api.post<Cabal['findTarjetasPorCuenta']>(`${RUTA}/findTarjetasPorCuenta`, ({ usuario, body }) =>
    habilitados(cuentaDe(usuario, body)).map(visible),
  );
  api.post<Cabal['solicitarFirma']>(`${RUTA}/solicitarFirma`, ({ usuario }) => bank.factor.solicitar(usuario));
  avisosDeViaje(api);
  rubros(api);
  cuotificaciones(api, bank);
  tarjetasVirtuales(api, bank);
  consumos(api);
}

function avisosDeViaje(api: Api): void {
  api.get<Cabal['findPaises']>(`${RUTA}/findPaises`, () => ({ paises: PAISES }));

  api.post<Cabal['findAvisosViaje']>(`${RUTA}/findAvisosViaje`, ({ usuario, body }) =>
    algunos(vigentes(cuentaDe(usuario, body)).avisos).map(({ pais, desde, hasta, plasticos }) => ({
      pais,
      nombrePais: PAISES[pais - 1].pais,
      fechaDesde: instante(desde),
      fechaHasta: String(instante(hasta)),
      producto: 'Cabal',
      pan_DTO: plasticos.map(visible),
    })),
  );

  api.post<Cabal['avisoViaje']>(`${RUTA}/avisoViaje`, ({ usuario, body }) => {
    const { avisos } = vigentes(cuentaDe(usuario, body));
    // Each card is resolved on its own, so a single one outside the account refuses the whole
    // notice before anything is stored.
    const plasticos = body.idTarjetas.map((idTarjeta) => plasticoDe(usuario, { ...body, idTarjeta }));
    const [pais, desde, hasta] = [Number(body.pais), diaCompacto(body.fechaDesde), diaCompacto(body.fechaHasta)];
    // Two notices clash when they share the country, at least one card and at least one day. Both
    // ends count: a stored notice from 2030-03-10 to 2030-03-24 clashes with a new one that starts
    // on 2030-03-24. Cards are compared by identity, which works because habilitados returns the
    // account's own card objects.
    const repetido = avisos.some(
      (otro) => otro.pais === pais && otro.desde <= hasta && desde <= otro.hasta && otro.plasticos.some((p) => plasticos.includes(p)),
    );
    if (repetido) return { errorCode: 1, errorMessage: 'Ya existe un aviso de viaje a ese destino para esas fechas.' };
    avisos.push({ pais, desde, hasta, plasticos });
    return hecho;
  });

  api.post<Cabal['eliminarAvisoViaje']>(`${RUTA}/eliminarAvisoViaje`, ({ usuario, body }) => {
    const plastico = plasticoDe(usuario, body);
    // A notice has no id, so it is recognised by its country, its exact dates and the card it
    // covers.
    const aviso = vigentes(cuentaDe(usuario, body)).avisos.find(
      ({ pais, desde, hasta, plasticos }) =>
        pais === Number(body.pais) &&
        desde === diaCompacto(body.fechaDesde) &&
        hasta === diaCompacto(body.fechaHasta) &&
        plasticos.includes(plastico),
    );
    // Takes one card out of the notice; the other cards keep it. When no notice was found, the
    // empty list makes quitar answer with its error message.
    return quitar(
      aviso?.plasticos ?? [],
      (otro) => otro === plastico && otro.componente === body.componente,
      'El aviso de viaje no existe.',
    );
  });
}

function rubros(api: Api): void {
  // Category 3 is read from index 2. An id of 0, one past the end or one that is not a number
  // finds nothing and is refused.
  const rubroDe = (usuario: Usuario, tarjeta: M.DeTarjeta, id: unknown) =>
    rubrosDe(plasticoDe(usuario, tarjeta))[Number(id) - 1] ?? refuse('El rubro no existe.');

  // The list is reversed after map has made a new array, so the stored order, on which rubroDe
  // depends, is not disturbed.
  api.post<Cabal['findRubroPorTarjeta']>(`${RUTA}/findRubroPorTarjeta`, ({ usuario, body }) => ({
    rubros: rubrosDe(plasticoDe(usuario, body))
      .map(({ id, descripcion, activo }) => ({ id, descripcion, activo }))
      .reverse(),
  }));

  api.post<Cabal['bloquearRubro']>(`${RUTA}/bloquearRubro`, ({ usuario, body }) => {
    // The two arrays are paired by index. The flags are text, so they are compared with 'true';
    // the string 'false' would otherwise count as true.
    body.idRubros.forEach((id, i) => (rubroDe(usuario, body, id).activo = body.activos[i] === 'true'));
    return hecho;
  });

  api.post<Cabal['findLimites']>(`${RUTA}/findLimites`, ({ usuario, body }) => {
    // Drops the categories without a limit. An additional card starts with two entries, 20,000 and
    // 40,000.
    const conLimite = rubrosDe(plasticoDe(usuario, body)).filter(({ limite }) => limite);
    return {
      limites: {
        ...TOPES,
        limites: conLimite.map(({ id, descripcion, limite }) => ({ idRubro: id, descripcionRubro: descripcion, limite, ...TOPES })),
      },
    };
  });

  api.post<Cabal['modificarLimite']>(`${RUTA}/modificarLimite`, ({ usuario, body }) => {
    // Both bounds are accepted: 1,000 and 250,000 pass, 999 does not.
    if (body.limite < TOPES.limiteMinimo || body.limite > TOPES.limiteMaximo)
      return { errorCode: 1, errorMessage: 'El límite está fuera del rango permitido.' };
    // Setting a limit on a category that had none also makes it appear in findLimites.
    rubroDe(usuario, body, body.idRubro).limite = body.limite;
    return hecho;
  });
}

function cuotificaciones(api: Api, bank: Bank): void {
  /** The interest is two per cent of the amount for each instalment. VAT is added to the interest. */
  const calcular = (usuario: Usuario, pedido: M.PedidoCuotificacion) => {
    // Called for its refusal when the card is not an enabled one of the account; the card itself
    // is not needed.
    plasticoDe(usuario, pedido);
    const { monto, cuotas } = pedido;
    if (monto < CONDICIONES.importeMinimo || monto > CONDICIONES.importeMaximo) refuse('El importe está fuera del rango permitido.');
    // The amount is in pesos and the interest in cents, so two per cent is simply monto * 2. For
    // 10,000 in 3 instalments the interest is 60,000 cents, the VAT 12,600 and the total
    // 1,072,600. That gives a montoTotal of 10,726 and a montoCuota of 3,575.33.
    const intereses = monto * 2 * Number(cuotas);
    const iva = Math.round(intereses * 0.21);
    const total = monto * 100 + intereses + iva;
    return {
      intereses: intereses / 100,
      ivaintereses: iva / 100,
      montoTotal: total / 100,
      montoCuota: Math.round(total / Number(cuotas)) / 100,
      tna: 42.5,
      tem: 51.8,
      cft: 65.4,
    };
  };

  // Unlike the notices and virtual cards, an account without plans gets an empty array.
  api.post<Cabal['findCuotificaciones']>(`${RUTA}/findCuotificaciones`, ({ usuario, body }) => vigentes(cuentaDe(usuario, body)).planes);
  api.post<Cabal['findInformacionDeCuenta']>(`${RUTA}/findInformacionDeCuenta`, ({ usuario, body }) => ({
    cuotificacion: { ...CONDICIONES, pan_DTO: habilitados(cuentaDe(usuario, body)).map(visible) },
  }));
  api.post<Cabal['validarCuotificacion']>(`${RUTA}/validarCuotificacion`, ({ usuario, body }) => ({ calculo: calcular(usuario, body) }));

  api.post<Cabal['firmarCuotificacion']>(`${RUTA}/firmarCuotificacion`, ({ usuario, body }) => {
    bank.factor.exigir(usuario, body);
    if (body.CVV2 !== CVV || body.vencimiento !== VENCIMIENTO)
      return { errorCode: 1, errorMessage: 'El código de seguridad o el vencimiento de la tarjeta no son correctos.' };
    // The figures are worked out again from the request, so the card and amount checks hold for
    // signing too, even if validarCuotificacion was not called before.
    const calculo = calcular(usuario, body);
    const { idTarjeta, monto } = body;
    // The plan keeps the number of instalments as a number, whatever form the request used.
    const cuotas = Number(body.cuotas);
    const plan = {
      id: bank.nuevoId(),
      idTarjeta,
      importeOriginal: monto,
      cuota: calculo.montoCuota,
      cuotasOriginal: cuotas,
      cuotasRestantes: cuotas,
    };
    vigentes(cuentaDe(usuario, body)).planes.push(plan);
    // montoTotal follows the spread on purpose of order: it replaces the total with interest by
    // the amount requested, 10,000 instead of 10,726 in the example above.
    return { errorCode: 0, cuotificacion: { ...calculo, montoTotal: monto } };
  });

  api.post<Cabal['cancelarCuotificacion']>(`${RUTA}/cancelarCuotificacion`, ({ usuario, body }) =>
    quitar(vigentes(cuentaDe(usuario, body)).planes, ({ id }) => id === body.idCuotificacion, 'La cuotificación no existe.'),
  );
}

function tarjetasVirtuales(api: Api, bank: Bank): void {
  api.post<Cabal['findTarjetasVirtuales']>(`${RUTA}/findTarjetasVirtuales`, ({ usuario, body }) =>
    algunos(vigentes(cuentaDe(usuario, body)).virtuales),
  );

  api.post<Cabal['crearTarjetaVirtual']>(`${RUTA}/firmarAltaTarjetaVirtual`, ({ usuario, body }) => {
    bank.factor.exigir(usuario, body);
    // Only checks that the card is an enabled one of the account.
    plasticoDe(usuario, body);
    const id = String(bank.nuevoId());
    // The seven-digit prefix and the id padded to nine make sixteen digits. Id 1234 gives '5896
    // 5790 0000 1234' and the code '234'.
    const nueva = { pan: enGrupos(`5896579${id.padStart(9, '0')}`), cvv: id.slice(-3) };
    vigentes(cuentaDe(usuario, body)).virtuales.push({ idTarjeta: `V${id}`, limite: body.limite, vencimiento: body.vencimiento, ...nueva });
    return { errorCode: 0, ...nueva };
  });

  api.post<Cabal['eliminarTarjetaVirtual']>(`${RUTA}/eliminarTarjetaVirtual`, ({ usuario, body }) =>
    quitar(vigentes(cuentaDe(usuario, body)).virtuales, ({ idTarjeta }) => idTarjeta === body.idTarjeta, 'La tarjeta virtual no existe.'),
  );
}

function consumos(api: Api): void {
  api.post<Cabal['findDebitosAutomaticos']>(`${RUTA}/findDebitosAutomaticos`, ({ usuario, body }) => {
    // Every debit carries the name and last digits of the account's first card, so the account
    // must have one.
    const [{ nombre, numero }] = cuentaDeCredito(usuario, body.nroCuenta).plasticos;
    // Entries alternate between two shops, and every second one has its date as a string, so a
    // reader has to accept both forms.
    const debitos = [3, 11, 34, 42, 65, 400].map((dias, i) => ({
      fechaFacturacion: i % 2 ? String(hace(dias)) : hace(dias),
      ...(i % 2
        ? { nombreComercio: 'SEGUROS DEL PLATA', nroComercio: 55_120_034 }
        : { nombreComercio: 'CLUB SOCIAL', nroComercio: 55_873_001 }),
      importe: formatCents(1_890_000 - i * 45_050),
      nombre,
      tarjetaUltimosCuatroNum: numero.slice(-4),
    }));
    // diaDe reduces both sides to the day, so a debit on the starting date itself is included.
    return { debitos: debitos.filter(({ fechaFacturacion }) => diaDe(fechaFacturacion) >= diaDe(body.fechaDesde)) };
  });

  api.post<Cabal['findInformeAnual']>(`${RUTA}/findInformeAnual`, ({ usuario, body }) => {
    // Refuses an account that is not the customer's; the figures below don't depend on which
    // account it is.
    cuentaDeCredito(usuario, body.nroCuenta);
    const consumosProcesados = Array.from({ length: 12 }, (_, i) => {
      // Counting from the 15th keeps each step of about 30.4 days inside a different month. In
      // March 2030 the first step goes back 30 days to 2030-02-13, giving '02 - 2030', and the
      // twelfth goes back 365 days to March 2029.
      const [anio, mes] = dia(-Math.round(30.4 * (i + 1)), `${hoy().slice(0, 7)}-15`).split('-');
      // Amounts fall by 4,100 for each older month, so the payment of a period equals the charges
      // of the month before it.
      const pesos = 129_376.5 - i * 4100;
      return {
        periodo: `${mes} - ${anio}`, importeCuotasEnPesos: pesos, importeCuotasEnDolares: 10.99, pagosEnPesos: pesos - 4100, pagosEnDolares: 10.99,
        interesesEnPesos: 1250.75, interesesEnDolares: '0.00', pagoMinimoEnPesos: Math.round(pesos / 10), pagoMinimoEnDolares: '0.00',
        limiteEnPesos: 650_000, limiteEnDolares: 650, saldoEnPesos: pesos + 1250.75, saldoEnDolares: 10.99,
      }; // prettier-ignore
    });
    return { consumosProcesados };
  });
}

/**
 * The form in which a card leaves these routes: pan keeps just the first and last four digits of
 * the number.
 */
function visible({ idTarjeta, numero, nombre, componente, producto }: Plastico): M.PlasticoCabal {
  return {
    idTarjeta,
    pan: pan(numero),
    nombre,
    componente,
    producto,
    descripcionComponente: componente === '01' ? 'Titular' : 'Adicional',
  };
}
