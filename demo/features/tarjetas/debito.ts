/*
 * Registers the debit-card handlers on the given `api`, working on the cards that `cartera` holds
 * for each customer. Reads turn the stored cards into response objects, while writes look the card
 * up, check the request and hand a callback to `bank.operaciones.crear`. The card changes only
 * when that callback runs, so a handler that has returned may still have left the card as it was.
 * The callbacks hold on to the stored card object itself, so later reads see what they changed.
 */
import type { TarjetaDebitoCabal } from '../../../src/app/tarjetas/tarjetas.model';
import type { TarjetasResource as Tarjetas } from '../../../src/app/tarjetas/tarjetas.resource';
import { Api, Bank, Cuenta, NuevaOperacion, Usuario, formatCents, noData, refuse, simbolo } from '../../ground';
import { Debito, VENCIMIENTO, cartera, enmascarado, hace, pan } from './cartera';

/**
 * The amounts are display text with dots for thousands, so '1.000' is one thousand. A card stores
 * just its `claseTarjeta` and takes the amounts from here, so removing a class that a card still
 * uses breaks `visible`.
 */
const CLASES = [
  { claseTarjeta: '01', limiteRetiro: '60.000', limiteRetiroDolar: '200', limiteCompra: '300.000', limiteCompraDolar: '500' },
  { claseTarjeta: '02', limiteRetiro: '100.000', limiteRetiroDolar: '400', limiteCompra: '600.000', limiteCompraDolar: '1.000' },
  { claseTarjeta: '03', limiteRetiro: '150.000', limiteRetiroDolar: '600', limiteCompra: '900.000', limiteCompraDolar: '1.500' },
  { claseTarjeta: '04', limiteRetiro: '250.000', limiteRetiroDolar: '900', limiteCompra: '1.500.000', limiteCompraDolar: '3.000' },
];

/**
 * Reads the property on each call instead of keeping the array, because reporting a card as lost
 * replaces the array.
 */
const debitosDe = ({ cliente }: Usuario) => cartera(cliente).debitos;
/**
 * Searches the customer's own cards, so another customer's number is refused just like an unknown
 * one. The callers use the result without a check, which relies on `refuse` not returning.
 */
const tarjetaDe = (usuario: Usuario, buscado: string) =>
  debitosDe(usuario).find(({ numero }) => numero === buscado) ?? refuse('La tarjeta no pertenece al cliente.');

/** The debit cards: limits, principal accounts, enabling a new card and reporting one as lost. Also the replacement of any card. */
export function debito(api: Api, bank: Bank): void {
  // Shared by the card operations of this function: they differ in type, description and in the
  // change to make on activation.
  const crear = (usuario: Usuario, { numero }: Debito, tipo: number, descripcion: string, alActivar: NuevaOperacion['alActivar']) =>
    bank.operaciones.crear(usuario, { tipo, descripcion, atributos: { Tarjeta: pan(numero) }, alActivar });

  api.get<Tarjetas['getTarjetasDebito']>('/privado/debito/tarjetas', ({ usuario }) => {
    const tarjetas = debitosDe(usuario).map((tarjeta) => visible(tarjeta, usuario));
    // An empty wallet is answered through `noData`, not with an empty list.
    return tarjetas.length ? { tarjetas } : noData('No posee tarjetas de débito.');
  });

  api.get<Tarjetas['getLimitesTarjetas']>('/privado/debito/limites', () => ({ limites: CLASES }));
  api.get<Tarjetas['getLimitesTemporalesRetiro']>('/privado/debito/limitesTemporalesRetiro', () => ({
    limites: CLASES.map(({ claseTarjeta, limiteRetiro }) => ({ claseTarjeta, limiteRetiro })),
  }));

  api.post<Tarjetas['solicitarCambio']>('/privado/debito/solicitud', ({ usuario, body }) => {
    bank.cuentaPropia(usuario, body.idCuenta);
    const tarjeta = tarjetaDe(usuario, body.numeroTarjetaDebito);
    // Without `tipoLimite` the request is a lasting change of class; with it, a temporary limit on
    // top of the current class.
    if (!body.tipoLimite) {
      const { claseTarjeta } =
        CLASES.find(({ claseTarjeta }) => claseTarjeta === body.claseNueva) ?? refuse('El límite elegido no existe.');
      // The temporary limits are cleared together with the class change, because `visible` lays
      // them over the class amounts and they would hide the new ones.
      return crear(usuario, tarjeta, 143, 'Cambio de límites', () => void Object.assign(tarjeta, { claseTarjeta, temporales: undefined }));
    }
    // The cap is 10,000 when `moneda` is set and 5,000,000 otherwise; an amount equal to the cap
    // passes.
    if (Number(body.montoTemporal) > (body.moneda ? 10_000 : 5_000_000))
      refuse('El monto supera el máximo permitido para un límite temporal.');
    // 'LTR' is decided before the currency is looked at, so `moneda` only chooses between the two
    // purchase limits. The names must match the fields that `visible` returns, or the override
    // would have no effect.
    const limite = body.tipoLimite === 'LTR' ? 'limiteRetiroActual' : body.moneda ? 'limiteCompraActualDolares' : 'limiteCompraActual';
    // `formatCents` takes cents, hence the factor of 100; cutting the last three characters drops
    // the decimals to match the style of `CLASES`. An amount of 150000 goes in as 15,000,000 cents
    // and comes out as 150.000.
    const monto = formatCents(Number(body.montoTemporal) * 100).slice(0, -3);
    // The spread runs on activation, so a temporary limit activated in the meantime is kept, and
    // only one for the same field is replaced.
    return crear(
      usuario,
      tarjeta,
      144,
      'Cambio temporal de límites',
      () => void (tarjeta.temporales = { ...tarjeta.temporales, [limite]: monto }),
    );
  });

  api.get<Tarjetas['getMovimientos']>('/privado/debito/movimientos/:idCuenta', ({ usuario, params }) => {
    const cuenta = bank.cuentaPropia(usuario, params.idCuenta);
    // The index varies the two purchases: the first gets `hace(8)`, receipt 007310 and 845,000
    // cents, the second `hace(3)`, 007311 and 1,157,050 cents.
    const movimientos = ['PANADERIA LA ESPIGA', 'LIBRERIA NORTE'].map((comercio, i) => ({
      comercio, fecha: hace(8 - i * 5), tipoMovimieno: 'Compra', comprobante: `00${7310 + i}`, importe: formatCents(845_000 + i * 312_050),
    })); // prettier-ignore
    const usadas = debitosDe(usuario).filter(({ vinculadas, habilitadaParaCompra }) => habilitadaParaCompra && vinculadas.includes(cuenta));
    // Only enabled cards linked to the account appear, keyed by masked number, and they share the
    // same list of purchases. The link is tested by object identity, so `vinculadas` must hold the
    // very account objects that `bank.cuentaPropia` returns.
    return { movimientosTarjeta: Object.fromEntries(usadas.map(({ numero }) => [enmascarado(numero), movimientos])) };
  });

  // Keeps only the digits of the formatted number. The list of linked accounts sends this form out
  // and the change of principal account matches against it, so both must go on using it.
  const numeroDe = ({ cuentaFormateada }: Cuenta) => cuentaFormateada.replace(/\D/g, '');

  api.get<Tarjetas['getCuentasVinculadas']>('/privado/debito/cuentasVinculadas/:numeroTarjeta', ({ usuario, params }) => {
    const { vinculadas, domestica, exterior } = tarjetaDe(usuario, params.numeroTarjeta);
    return {
      cuentas: vinculadas.map((cuenta) => ({
        number: numeroDe(cuenta),
        type: simbolo(cuenta),
        shortDescription: cuenta.descripcionCorta,
        description: cuenta.cuentaFormateada,
        ctaPrincipalDomestica: cuenta === domestica,
        ctaPrincipalExterior: cuenta === exterior,
      })),
    };
  });

  api.post<Tarjetas['cambioCuentaTarjetaDebito']>('/privado/debito/cambioCuentaTarjetaDebito/true', ({ usuario, body }) => {
    const tarjeta = tarjetaDe(usuario, body.numeroTarjetaDebito);
    // Resolves a number among the accounts linked to this card, not among all those of the
    // customer.
    const vinculada = (numero: string) =>
      tarjeta.vinculadas.find((cuenta) => numeroDe(cuenta) === numero) ?? refuse('La cuenta no está vinculada a la tarjeta.');
    const domestica = vinculada(body.ctaPrincipalDomestica);
    // A single space means that no principal account is wanted for use abroad. It is stored as
    // undefined, and then no linked account is flagged as `ctaPrincipalExterior`.
    const exterior = body.ctaPrincipalExterior === ' ' ? undefined : vinculada(body.ctaPrincipalExterior);
    return crear(usuario, tarjeta, 145, 'Cambio de cuenta principal', () => void Object.assign(tarjeta, { domestica, exterior }));
  });

  api.post<Tarjetas['habilitarTarjetaDebito']>('/privado/debito/habilitartd', ({ usuario, body }) => {
    const tarjeta = tarjetaDe(usuario, body.numeroTarjeta);
    // The expected expiry is one constant shared by the cards, not a field of the card.
    if (body.vencimiento !== VENCIMIENTO) refuse('La fecha de vencimiento no corresponde a la tarjeta.');
    return crear(usuario, tarjeta, 146, 'Habilitación de tarjeta de débito', () => void (tarjeta.habilitadaParaCompra = true));
  });

  api.post<Tarjetas['denunciarTarjetaDebito']>('/privado/debito/denunciar', ({ usuario, body }) => {
    const tarjeta = tarjetaDe(usuario, body.numeroTarjeta);
    // The list is read again on activation and filtered by object identity, so other changes made
    // since the request survive. From then on `tarjetaDe` refuses the card.
    return crear(usuario, tarjeta, 147, 'Denuncia de tarjeta de débito', () => {
      cartera(usuario.cliente).debitos = debitosDe(usuario).filter((otra) => otra !== tarjeta);
    });
  });

  // The first reason has no `ingresaTexto` and carries an HTML entity, so a client meets an absent
  // flag as well as false, and encoded as well as plain accents.
  api.get<Tarjetas['motivosReposicion']>('/privado/solicitud/motivosReposicion', () => ({
    motivos: [
      { descripcion: 'Banda magn&eacute;tica dañada' },
      { descripcion: 'Plástico roto', ingresaTexto: false },
      { descripcion: 'Otro motivo', ingresaTexto: true },
    ],
  }));

  api.post<Tarjetas['solicitudResposicionTarjetaSegura']>('/privado/solicitud/reposicion', ({ usuario, body }) => {
    const { creditos, debitos } = cartera(usuario.cliente);
    // Debit cards carry their own number, while a credit account can have several `plasticos`,
    // which are flattened into the same list.
    const todas = [...debitos, ...creditos.flatMap(({ plasticos }) => plasticos)];
    // The request brings just the last four digits, so one card with that ending is enough to go
    // on.
    if (!todas.some(({ numero }) => numero.slice(-4) === body.ultimosNrosTarjeta)) refuse('La tarjeta no pertenece al cliente.');
    const atributos = { 'Tarjeta terminada en': body.ultimosNrosTarjeta };
    // No `alActivar` is passed, so a replacement leaves the wallet as it is.
    const { crearResponse, solicitarFirmaResponse } = bank.operaciones.crear(usuario, {
      tipo: 148,
      descripcion: 'Reposición de tarjeta',
      atributos,
    });
    // Flattens the two partial responses; if either is absent, its fields are undefined.
    return {
      idOperacion: crearResponse?.idOperacion,
      firma: solicitarFirmaResponse?.firma,
      errorMessage: solicitarFirmaResponse?.errorMessage,
    };
  });
}

/**
 * Builds the card as the client sees it. The temporary limits are spread last so that they win
 * over the class: a '01' card with a temporary `limiteRetiroActual` of '80.000' shows that amount
 * and keeps its purchase limit of '300.000'.
 */
function visible({ numero, claseTarjeta, habilitadaParaCompra, temporales }: Debito, { cliente, cuentas }: Usuario): TarjetaDebitoCabal {
  const clase = CLASES.find((clase) => clase.claseTarjeta === claseTarjeta)!;
  return {
    numeroTarjetaDebito: numero,
    numeroTarjetaDebitoEnmascarada: enmascarado(numero),
    claseTarjeta,
    habilitadaParaCompra,
    cuenta: cuentas[0]?.id,
    apellidoNombre: cliente.nombre.toUpperCase(),
    titularidad: 'Titular',
    tarjeta: 'Cabal Débito',
    limiteRetiroActual: clase.limiteRetiro,
    limiteRetiroActualDolares: clase.limiteRetiroDolar,
    limiteCompraActual: clase.limiteCompra,
    limiteCompraActualDolares: clase.limiteCompraDolar,
    ...temporales,
  };
}
