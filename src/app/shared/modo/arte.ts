/*
 * Chooses how a card looks from the loosely spelled data that comes with it. `marcaDe` ignores
 * case and picks one image and icon, while `arteDe` compares exact spellings and builds style
 * classes and the texts to print. The two work independently, so a card can have an image from one
 * and no texts from the other.
 */
import { MedioPago, minusculas } from './medios';

/** `de` is compared with "emisor|tipoTarjeta" in lower case. */
const marcas = [
  { de: /^cabal\|credito$/, imagen: 'cabal_credito', icono: 'cabal' },
  { de: /cabal.*\|debito$/, imagen: 'cabal_debito', icono: 'cabal' },
  { de: /^visa\|credito$/, imagen: 'visa', icono: 'visa' },
  { de: /^visa\|debito$|^visa debito\|/, imagen: 'visa_debito', icono: 'visa' },
  { de: /^master\|/, imagen: 'mastercard', icono: 'mastercard' },
  { de: /^maestro\|/, imagen: 'maestro', icono: 'maestro' },
  { de: /^american_express\|/, imagen: 'amex', icono: 'amex' },
];

/**
 * The first match wins. A "Visa Debito" issuer of kind "Debito" gives "visa debito|debito" and
 * finds `visa_debito`. An account has neither field, gives "|" and finds nothing.
 */
export const marcaDe = ({ emisor, tipoTarjeta }: MedioPago) =>
  marcas.find(({ de }) => de.test(`${minusculas(emisor)}|${minusculas(tipoTarjeta)}`));

const DISCOVER_CREDITO = '6502';
const DISCOVER_DEBITO = '6500';
const DISCOVER = [DISCOVER_CREDITO, DISCOVER_DEBITO];
/**
 * Compared exactly: "VISA" is in neither list, so without a known title such a card gets no text.
 */
const EMISORES = ['Visa', 'visa', 'Master', 'master', 'maestro', 'american_express'];
const TITULOS = ['Visa Classic', 'Visa Platinum', 'Visa Signature', 'Visa Gold', 'Visa Business'];

/**
 * Classes and texts for the picture of a card; `ajena` is a card of another bank, or one that can't pay. Upper and lower case
 * matter: the bank writes "Visa" for its own cards, MODO writes "visa".
 */
export function arteDe(tarjeta: MedioPago, ajena: boolean) {
  const { emisor = '', titulo = '', tipoBanca } = tarjeta;
  // Only the first four digits count: "65021" becomes "6502". A missing number or bin becomes an
  // empty text, which the `!!` tests below treat as absent.
  const [numero, bin] = [tarjeta.number, tarjeta.bin].map((digitos) => String(digitos ?? '').slice(0, 4));
  // A card qualifies by issuer and number, or by title and bin, as long as the prefix is not the
  // Discover one. Issuer "Cabal Debito" with 60421 gives "6042", which differs from "6500", so
  // `cabal-debito` applies.
  const cabal = (suEmisor: string, suTitulo: string, discover: string) =>
    (emisor === suEmisor && !!numero && numero !== discover) || (titulo === suTitulo && !!bin && bin !== discover);
  // The number decides alone, whatever the issuer; the bin counts only together with the title.
  const cabalDiscover = (suTitulo: string, discover: string) => numero === discover || (titulo === suTitulo && bin === discover);
  const estilos = {
    cabal: cabal('Cabal', 'Cabal Crédito', DISCOVER_CREDITO),
    'cabal-debito': cabal('Cabal Debito', 'Cabal Débito', DISCOVER_DEBITO),
    'cabal-credito-discover': cabalDiscover('Cabal Crédito', DISCOVER_CREDITO),
    'cabal-debito-discover': cabalDiscover('Cabal Débito', DISCOVER_DEBITO),
    visa: emisor === 'Visa' || titulo === 'Visa Classic',
    'visa-platinum': (emisor === 'Visa' && tipoBanca === 'PLATINUM') || titulo === 'Visa Platinum',
    'visa-signature': (emisor === 'Visa' && tipoBanca === 'SIGNATURE') || (emisor === 'visa' && titulo === 'Visa Signature'),
    mastercard: emisor === 'Master' || emisor === 'master',
    'master-debito': titulo === 'Master Débito',
    'visa-gold': titulo === 'Visa Gold',
    'visa-business': titulo === 'Visa Business',
    'mastercard-gen': ajena && emisor === 'master',
    'cabal-gen': ajena && titulo === 'Cabal Crédito',
    'cabal-debito-gen': ajena && titulo === 'Cabal Débito Banco Cabal',
    'visa-gen': ajena && emisor === 'visa',
    'otros-bancos-gen': emisor === 'maestro' || emisor === 'american_express',
  };
  // Wider than the styles above: it also accepts the lower-case "cabal", even without a number.
  const esCabal =
    (['Cabal', 'Cabal Debito'].includes(emisor) && !!numero) ||
    emisor === 'cabal' ||
    DISCOVER.includes(numero) ||
    (['Cabal Crédito', 'Cabal Débito'].includes(titulo) && !!bin);
  // Stays empty for a card recognised by its title alone, so its face is drawn without a brand
  // text.
  const personas = ['cabal', 'cabal debito'].includes(minusculas(emisor)) ? 'Cabal Personas' : '';
  // A card that is not `ajena` names its bank only if that differs from the bank written here and
  // the issuer is not Visa in any case.
  const conBanco = ajena || (tarjeta.banco !== 'Orvalenta' && minusculas(emisor) !== 'visa');

  // The two tests below are independent, so the list can hold no face, one or two, with the Cabal
  // or Discover one first.
  const caras: { marca: string; banco?: string }[] = [];
  if (esCabal) caras.push({ marca: DISCOVER.includes(numero) || DISCOVER.includes(bin) ? 'Discover' : personas });
  if (EMISORES.includes(emisor) || TITULOS.includes(titulo)) {
    // A given `marca` wins. Otherwise "Visa" with "PLATINUM" becomes "Visa platinum", and `trim`
    // drops the space left when there is no level.
    caras.push({ marca: tarjeta.marca || `${emisor ?? ''} ${minusculas(tipoBanca)}`.trim(), banco: conBanco ? tarjeta.banco : undefined });
  }
  return {
    estilos: Object.entries(estilos).flatMap(([estilo, vale]) => (vale ? `buzon-tarjeta-${estilo}` : [])),
    /** The brands to show; empty for an unknown card. */
    caras,
  };
}
