/*
 * Lists the running deposits of a customer and cancels them early. The list in `depositos` is the
 * shared state: setup fills it with samples, `constitucion.ts` appends to it, and the cancel route
 * removes from it. Interest and due date are worked out for each answer, so a stored deposit holds
 * just the terms it was made with.
 */
import type { PlazoFijoResource as Plazos } from '../../../src/app/plazo-fijo/plazo-fijo.resource';
import { Api, Bank, Cliente, Cuenta, dia, formatCents, instante, mover, refuse, stateOf } from '../../ground';
import { Tipo, circular, interesDe, porciento } from './circulares';

interface Deposito {
  numero: number;
  tipo: Tipo;
  cuenta: Cuenta;
  /** In cents. */
  capital: number;
  tasa: number;
  /**
   * The cancel route compares this with `>` as text, so the day format must sort in date order.
   */
  desde: string;
  plazo: number;
  renueva?: boolean;
  /** Pledged: the bank refuses to cancel it. */
  enGarantia?: boolean;
}

/**
 * Kept per customer and not per user, so the operators of one company see the same deposits.
 */
export const depositos = stateOf<Cliente, Deposito[]>(() => []);

/** Type, capital in cents, days since the start, and term in days. */
const pasado = [
  [60, 50_000_000, 45, 120],
  [60, 20_000_000, 10, 90],
  [1, 35_000_000, 12, 30],
  [98, 15_000_000, 100, 180],
  [2, 250_000, 20, 60],
  [60, 80_000_000, 60, 365],
];

export function vigentes(api: Api, bank: Bank): void {
  // Users may share a customer; without the Set, its samples would be added twice under the same
  // numbers.
  for (const cliente of new Set(Object.values(bank.habituales).map((usuario) => usuario.cliente))) {
    pasado.forEach(([id, capital, hace, plazo], i) => {
      // The ids in `pasado` must exist in `circulares`, as nothing here handles a missing kind.
      const tipo = circular(id)!;
      // Takes the first account in the currency of the kind, so each customer needs one for pesos
      // and one for dollars.
      const cuenta = cliente.cuentas.find(({ moneda }) => moneda === (tipo.tipoMoneda === '$' ? '1' : '2'))!;
      // Numbers run from 700101 to 700106. Only the last row has a term of 365 days, so 700106 is
      // the pledged deposit that the note below names; reordering `pasado` would break that match.
      depositos(cliente).push({
        numero: 700_101 + i,
        tipo,
        cuenta,
        capital,
        tasa: tipo.tasa,
        desde: dia(-hace),
        plazo,
        enGarantia: plazo === 365,
      });
    });
  }
  bank.notas.push('El banco rechaza la precancelación del plazo fijo 700106.');

  api.get<Plazos['getPlazosFijos']>('/privado/plazofijo', ({ usuario }) => ({
    plazosFijos: depositos(usuario.cliente).map(({ numero, tipo, cuenta, capital, tasa, desde, plazo, renueva }) => ({
      denominacionComercial: tipo.descripcionComercial,
      nroOperacion: numero,
      fechaValor: String(instante(desde)),
      fechaVencimiento: instante(dia(plazo, desde)),
      moneda: cuenta.moneda === '1' ? 'ARS' : 'USD',
      capitalAjustado: formatCents(capital),
      montoReembolso: formatCents(capital + interesDe(capital, tasa, plazo)),
      plazo,
      interesesCapitalizar: [{ tasa: porciento(tasa), importeInteres: formatCents(interesDe(capital, tasa, plazo)) }],
      pago: renueva ? 'Renovación automática' : 'Acreditación en cuenta',
      nroCircular: tipo.idCircular,
      precancelable: tipo.isPrecancelable,
    })),
  }));

  api.get<Plazos['especificaciones']>('/privado/plazofijo/especificaciones', () => ({
    contenidos: [
      { cabecera: 'Plazo Fijo Tradicional', cuerpo: 'Tasa fija, desde <b>30 d&iacute;as</b>. Puede renovarse autom&aacute;ticamente.' },
      { cabecera: 'Plazo Fijo UVA', cuerpo: 'El capital se ajusta por el valor de la UVA, desde <b>90 d&iacute;as</b>.' },
      { cabecera: 'CEDIP', cuerpo: 'Un plazo fijo que puede transmitirse a un tercero antes de su vencimiento.' },
    ],
  }));

  // The second factor and the right to sign are checked before the deposit is looked up.
  api.post<Plazos['precancelar']>('/privado/plazofijo/v2/precancelar', ({ usuario, body }) => {
    bank.factor.exigir(usuario, body);
    if (!usuario.firmante) refuse('El operador no está habilitado para firmar.');
    const propios = depositos(usuario.cliente);
    const deposito = propios.find(({ numero }) => numero === Number(body.nroOperacion));
    // The optional chaining also refuses a number that is not found. A deposit must be at least 30
    // days old: of the samples of kind 60, those begun 45 and 60 days ago pass and the one begun
    // 10 days ago does not.
    if (!deposito?.tipo.isPrecancelable || deposito.desde > dia(-30)) refuse('El plazo fijo no puede precancelarse.');
    // Answered as a normal response with an error code, not through `refuse`.
    if (deposito.enGarantia) return { errorCode: 12, errorMessage: 'El plazo fijo está afectado en garantía y no puede precancelarse.' };
    // Changes the stored array itself; a filtered copy would leave the deposit in the state.
    propios.splice(propios.indexOf(deposito), 1);
    // The amount moved is the capital alone, without interest.
    mover(deposito.cuenta, deposito.capital, 'PRECANCELACION DE PLAZO FIJO');
    return { errorMessage: 'OK' };
  });
}
