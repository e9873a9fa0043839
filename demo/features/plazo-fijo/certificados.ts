/*
 * Keeps one list of certificates per bank and renders an entry as the answer the app expects. New
 * entries enter through `emitir`, both from the sample data of `crearPasado` and from the deposit
 * creation in `constitucion.ts`. Interest and due date are not stored: `cedipVisible` derives them
 * from capital, rate, start and term on each call. The state decides which actions an answer
 * permits, unless `respuesta` overrides it.
 */
import type { Cedip } from '../../../src/app/plazo-fijo/cedip/cedip';
import { Bank, dia, fechaServidor, formatCents, hoy, instante, stateOf } from '../../ground';
import { interesDe, porciento } from './circulares';

export interface Parte {
  nombre: string;
  cuit: string;
}

export interface Certificado {
  numero: number;
  tenedor: Parte;
  /** In cents. */
  capital: number;
  /**
   * `cedipVisible` renders '1' as currency code '032' and '2' as '840'.
   */
  moneda: '1' | '2';
  /**
   * Yearly rate in percent, over a year of 365 days.
   */
  tasa: number;
  desde: string;
  plazo: number;
  cbu: string;
  tipoAcreditacion: string;
  estado: 'ACTIVO' | 'ACTIVO-PENDIENTE' | 'DEPOSITADO';
  /**
   * Goes together with the state 'ACTIVO-PENDIENTE'; `pendiente` sets both at once.
   */
  transmision?: { de: Parte; a: Parte; estado: string };
  /** Fields to add to this certificate in the bank's answers. They replace the usual fields with the same name. */
  respuesta?: Cedip;
}

/** The certificates of all customers: what one transmits, another receives. */
export const certificados = stateOf<Bank, Certificado[]>(() => []);

/**
 * `datos` is spread last, so it wins over the defaults. The deposit creation passes no `desde`, so
 * its certificate starts on the day this runs.
 */
export function emitir(bank: Bank, tenedor: Parte, datos: Pick<Certificado, 'numero' | 'capital' | 'cbu'> & Partial<Certificado>): void {
  certificados(bank).push({ tenedor, moneda: '1', tasa: 35, desde: hoy(), plazo: 90, tipoAcreditacion: 'AV', estado: 'ACTIVO', ...datos });
}

/**
 * `as const` keeps the state a literal type; as a plain string it would not fit `estado`.
 */
export const pendiente = (de: Parte, a: Parte) => ({ estado: 'ACTIVO-PENDIENTE', transmision: { de, a, estado: 'PENDIENTE' } }) as const;

/**
 * In cents: 10,000,000 at 35 % for 90 days gives 863,014.
 */
export const interes = ({ capital, tasa, plazo }: Certificado): number => interesDe(capital, tasa, plazo);

/** Gives certificates to two companies. Each has transmitted some of them to the other. */
export function crearPasado(bank: Bank, cbuAjeno: string): void {
  const { bruno, lucia } = bank.habituales;
  // The bases keep the numbers of the two companies apart: 810_001 to 810_012 and 820_001 to
  // 820_012.
  for (const [cliente, otra, base] of [
    [bruno.cliente, lucia.cliente, 810_000],
    [lucia.cliente, bruno.cliente, 820_000],
  ] as const) {
    // Accounts are taken by position, so the customer needs at least three, with the dollar
    // account third.
    const [pesos, , dolares] = cliente.cuentas;
    const embargado = { respuesta: { isCedipEmbargado: true } };
    const pasado: Partial<Certificado>[] = [
      { respuesta: { leyendas: [{ leyenda: 'Los dep&oacute;sitos cuentan con la <b>garant&iacute;a</b> que fija la ley.' }] } },
      { moneda: '2', capital: 300_000, tasa: 2, cbu: dolares.cbu },
      { respuesta: { isAptoDeposito: false } },
      { respuesta: { isAptoTransmision: false } },
      { respuesta: { isAptoModificacionCta: false, fraccionado: undefined } },
      embargado,
      { cbu: cbuAjeno, tipoAcreditacion: 'PC' },
      { desde: dia(-50) },
      pendiente(cliente, otra),
      { ...pendiente(cliente, otra), moneda: '2', capital: 120_000, tasa: 2, cbu: dolares.cbu },
      { ...pendiente(cliente, otra), ...embargado },
      { estado: 'DEPOSITADO' },
    ];
    // `mas` comes last and replaces the generated values. The first entry gets capital 10,000,000
    // and starts yesterday; the one with `dia(-50)` keeps that start instead of eight days ago.
    pasado.forEach((mas, i) =>
      emitir(bank, cliente, { numero: base + i + 1, capital: (i + 2) * 5_000_000, cbu: pesos.cbu, desde: dia(-i - 1), ...mas }),
    );
  }
}

/**
 * Cuts by position (two, eight, then the rest), so the CUIT must come without separators.
 */
const enPartes = ({ cuit }: Parte) => ({
  tipoPersona: cuit.slice(0, 2),
  nroDocumento: cuit.slice(2, 10),
  digitoVerificador: cuit.slice(10),
});

export function cedipVisible(bank: Bank, certificado: Certificado): Cedip {
  const { numero, tenedor, capital, tasa, desde, plazo, cbu, estado, transmision } = certificado;
  // When no account is found for the CBU, the short account text falls back to the CBU itself.
  const cuenta = bank.cuenta(cbu);
  // A pending or deposited certificate allows none of the three actions. `respuesta` is spread at
  // the end of the answer and can still change each of them; when it is undefined, the spread adds
  // nothing.
  const activo = estado === 'ACTIVO';
  // `tea` compounds the rate of one term over a year: 35 % for 90 days shows '35,00' as `tna` and
  // '39,89' as `tea`.
  return {
    id: `CDP${numero}`,
    tipoCertificado: 'Transferible',
    numeroCertificado: numero,
    codigoBanco: '947',
    fechaEmision: fechaServidor(instante(desde)),
    fechaVencimiento: fechaServidor(instante(dia(plazo, desde))),
    lugarEmision: 'Ciudad Autónoma de Buenos Aires',
    tipoMoneda: certificado.moneda === '1' ? '032' : '840',
    plazo,
    fraccionado: false,
    fraccionNumero: 0,
    montoDepositado: formatCents(capital),
    montoDepositadoLetras: `Son ${formatCents(capital)}`,
    montoIntereses: formatCents(interes(certificado)),
    montoRetencion: '0,00',
    montoAcobrar: formatCents(capital + interes(certificado)),
    tna: porciento(tasa),
    tea: porciento(((1 + (tasa * plazo) / 36_500) ** (365 / plazo) - 1) * 100),
    codigoRuta: `9470011000${numero}`,
    tenedorNombre: tenedor.nombre,
    tenedorDocumento: tenedor.cuit,
    tenedorTipoDocumento: 'CUIT',
    tenedorCuit: enPartes(tenedor),
    cbuAcreditar: cbu,
    ctaAcreditarCorta: cuenta ? `${cuenta.descripcionCorta} ${cuenta.cuentaFormateada}` : cbu,
    tipoAcreditacion: certificado.tipoAcreditacion,
    estado: { businessPK: estado, descripcion: estado },
    ultimaTransmision: transmision && {
      tipo: 'NOM',
      estado: transmision.estado,
      razonSocialTransmisor: transmision.de.nombre,
      cuitTransmisor: enPartes(transmision.de),
      razonSocialBeneficiario: transmision.a.nombre,
      beneficiarioCuitString: transmision.a.cuit,
    },
    isAptoDeposito: activo,
    isAptoTransmision: activo,
    isAptoModificacionCta: activo,
    ...certificado.respuesta,
  };
}
