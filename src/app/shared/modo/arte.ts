import { MedioPago, minusculas } from './medios';

/** By the card's `emisor` and `tipoTarjeta` in lower case, with a bar between. */
const marcas = [
  { de: /^cabal\|credito$/, imagen: 'cabal_credito', icono: 'cabal' },
  { de: /cabal.*\|debito$/, imagen: 'cabal_debito', icono: 'cabal' },
  { de: /^visa\|credito$/, imagen: 'visa', icono: 'visa' },
  { de: /^visa\|debito$|^visa debito\|/, imagen: 'visa_debito', icono: 'visa' },
  { de: /^master\|/, imagen: 'mastercard', icono: 'mastercard' },
  { de: /^maestro\|/, imagen: 'maestro', icono: 'maestro' },
  { de: /^american_express\|/, imagen: 'amex', icono: 'amex' },
];

export const marcaDe = ({ emisor, tipoTarjeta }: MedioPago) =>
  marcas.find(({ de }) => de.test(`${minusculas(emisor)}|${minusculas(tipoTarjeta)}`));

const DISCOVER_CREDITO = '6502';
const DISCOVER_DEBITO = '6500';
const DISCOVER = [DISCOVER_CREDITO, DISCOVER_DEBITO];
const EMISORES = ['Visa', 'visa', 'Master', 'master', 'maestro', 'american_express'];
const TITULOS = ['Visa Classic', 'Visa Platinum', 'Visa Signature', 'Visa Gold', 'Visa Business'];

/**
 * How a card is drawn as a tile. Here the letter case counts: the bank writes "Visa" of its own cards and the network
 * "visa". `ajena` is a card of another bank, or one that can't pay.
 */
export function arteDe(tarjeta: MedioPago, ajena: boolean) {
  const { emisor = '', titulo = '', tipoBanca } = tarjeta;
  const [numero, bin] = [tarjeta.number, tarjeta.bin].map((digitos) => String(digitos ?? '').slice(0, 4));
  const cabal = (suEmisor: string, suTitulo: string, discover: string) =>
    (emisor === suEmisor && !!numero && numero !== discover) || (titulo === suTitulo && !!bin && bin !== discover);
  const cabalDiscover = (suTitulo: string, discover: string) => numero === discover || (titulo === suTitulo && bin === discover);
  /** Each with its two colours, dark enough for white text. Of several that fit, the last is drawn. */
  const fondos: [colores: string, vale: boolean][] = [
    ['#142c66, #2a57b8', cabal('Cabal', 'Cabal Crédito', DISCOVER_CREDITO)],
    ['#0c4a5c, #16758c', cabal('Cabal Debito', 'Cabal Débito', DISCOVER_DEBITO)],
    ['#142c66, #8a4312', cabalDiscover('Cabal Crédito', DISCOVER_CREDITO)],
    ['#0c4a5c, #8a4312', cabalDiscover('Cabal Débito', DISCOVER_DEBITO)],
    ['#14213d, #3b3f92', emisor === 'Visa' || titulo === 'Visa Classic'],
    ['#3d4452, #6a7284', (emisor === 'Visa' && tipoBanca === 'PLATINUM') || titulo === 'Visa Platinum'],
    ['#0d0f16, #2c3040', (emisor === 'Visa' && tipoBanca === 'SIGNATURE') || (emisor === 'visa' && titulo === 'Visa Signature')],
    ['#26262b, #6b2a2f', emisor === 'Master' || emisor === 'master'],
    ['#5a2026, #9a3b22', titulo === 'Master Débito'],
    ['#5c4406, #8a6a12', titulo === 'Visa Gold'],
    ['#12332b, #0b6850', titulo === 'Visa Business'],
    ['#3a4256, #6b4a4f', ajena && emisor === 'master'],
    ['#3a4256, #3f5f8f', ajena && titulo === 'Cabal Crédito'],
    ['#3a4256, #3f5f8f', ajena && titulo === 'Cabal Débito Banco Cabal'],
    ['#3a4256, #55598f', ajena && emisor === 'visa'],
    ['#3a4256, #40676b', emisor === 'maestro' || emisor === 'american_express'],
  ];
  const esCabal =
    (['Cabal', 'Cabal Debito'].includes(emisor) && !!numero) ||
    emisor === 'cabal' ||
    DISCOVER.includes(numero) ||
    (['Cabal Crédito', 'Cabal Débito'].includes(titulo) && !!bin);
  const personas = ['cabal', 'cabal debito'].includes(minusculas(emisor)) ? 'Cabal Personas' : '';
  const conBanco = ajena || (tarjeta.banco !== 'Orvalenta' && minusculas(emisor) !== 'visa');

  const caras: { marca: string; banco?: string }[] = [];
  if (esCabal) caras.push({ marca: DISCOVER.includes(numero) || DISCOVER.includes(bin) ? 'Discover' : personas });
  if (EMISORES.includes(emisor) || TITULOS.includes(titulo)) {
    caras.push({ marca: tarjeta.marca || `${emisor ?? ''} ${minusculas(tipoBanca)}`.trim(), banco: conBanco ? tarjeta.banco : undefined });
  }
  return {
    /** None of an unknown brand. */
    colores: fondos.findLast(([, vale]) => vale)?.[0],
    /** Its brands: none of an unknown one. */
    caras,
  };
}
