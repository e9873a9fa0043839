import { randomUUID } from 'node:crypto';
import type { SolicitudFirma } from '../../../src/app/modo';
import type { CuentaModo, TarjetaModo } from '../../../src/app/shared/modo/medios';
import { Bank, Cliente, Cuenta, Usuario, refuse, stateOf } from '../../ground';

/** A purchase that was paid by QR, from an account or with a card. */
export interface Compra {
  id: string;
  comercio: string;
  /** In cents. */
  importe: number;
  momento: number;
  status: 'APPROVED' | 'IN_PROCESS' | 'ANNULED' | 'REFUNDED' | 'REJECTED';
  cuenta?: Cuenta;
  tarjeta?: TarjetaModo;
  cuotas?: { realQuantity: number; label?: string };
  /** Only the merchant can cancel this purchase: the customer can't do it with a QR code. */
  sinQr?: boolean;
}

export interface Billetera {
  /** "pendiente" from the registration to its signature. */
  estado: 'ninguna' | 'pendiente' | 'firmada';
  /** The token of the only device on which the wallet works. */
  token?: string;
  celular?: string;
  email?: string;
  vinculadas: Cuenta[];
  favorita?: Cuenta;
  favoritaEnOtroBanco?: boolean;
  /** All cards that the customer has in this bank. `vinculada` marks those in the wallet. */
  tarjetas: TarjetaModo[];
  /** The latest first. */
  compras: Compra[];
}

export const billeteraDe = stateOf((cliente: Cliente): Billetera => ({
  estado: 'ninguna',
  vinculadas: [],
  tarjetas: tarjetasDe(cliente),
  compras: [],
}));

function tarjetasDe({ cuit }: Cliente): TarjetaModo[] {
  const tarjeta = (number: string, emisor: string, titulo: string, tipoTarjeta: string, tipoBanca = ''): TarjetaModo => ({
    cardId: `${cuit}-${number.slice(0, 4)}`, number, bin: number.slice(0, 6), emisor, titulo, tipoTarjeta, tipoBanca,
    month: '12', year: '2030', banco: 'Orvalenta', habilitada: true, vinculada: false,
  }); // prettier-ignore
  return [
    tarjeta('4546000000002004', 'Visa', 'Visa', 'Credito', 'PLATINUM'),
    tarjeta('5896570000002001', 'Cabal', 'Cabal Crédito', 'Credito'),
    tarjeta('6042010000002008', 'Cabal Debito', 'Cabal Débito', 'Debito'),
    tarjeta('5399000000002005', 'Master', 'Mastercard', 'Credito'),
  ];
}

export const enPesos = ({ cuentas }: Cliente): Cuenta[] => cuentas.filter(({ moneda }) => moneda === '1');

export const hashDe = ({ id }: Cuenta): string => `hash-${id}`;

/** Refuses the request if the customer has no such account. */
export const cuentaDe = ({ cliente }: Usuario, cbuHash: unknown): Cuenta =>
  enPesos(cliente).find((cuenta) => hashDe(cuenta) === cbuHash) ?? refuse('La cuenta no está habilitada para operar con MODO.');

/** An account as the wallet's answers show it. */
export function cuentaModo(cliente: Cliente, cuenta: Cuenta): CuentaModo {
  const { vinculadas, favorita } = billeteraDe(cliente);
  const saldo = (Math.abs(cuenta.saldo) / 100).toFixed(2);
  return {
    cbuHash: hashDe(cuenta),
    cbuNumber: cuenta.cbu,
    accountType: cuenta.descripcionCorta === 'CC$' ? 'CURRENT' : 'SAVINGS',
    currencyCode: 'ARS',
    accountNumber: `0001${cuenta.cuentaFormateada.split('-')[2].replace('/', '')}`,
    sucursalCode: '001',
    sucursalDescription: 'Casa Central',
    nombre: cliente.nombre,
    saldo: cuenta.saldo < 0 ? `(${saldo})` : saldo,
    vinculada: vinculadas.includes(cuenta),
    favourite: cuenta === favorita,
  };
}

/**
 * Gives a customer a signed wallet with the peso accounts and all cards but the last. No device has its token yet: the
 * customer must activate it first.
 */
export function abrirBilletera({ cliente, dni, ficha }: Usuario): Billetera {
  const billetera = billeteraDe(cliente);
  const vinculadas = enPesos(cliente);
  for (const tarjeta of billetera.tarjetas.slice(0, -1)) tarjeta.vinculada = true;
  const contacto = { celular: `+54911${dni}`, email: ficha.correo };
  return Object.assign(billetera, { estado: 'firmada', token: randomUUID(), vinculadas, favorita: vinculadas[0], ...contacto });
}

/** The customer whose wallet has this token. */
export const duenoDe = (bank: Bank, token: unknown): Cliente | undefined =>
  token ? bank.clientes.find((cliente) => billeteraDe(cliente).token === token) : undefined;

/** Refuses the request if the token is not that of the customer's signed wallet. */
export function exigirBilletera({ cliente }: Usuario, token: unknown): Billetera {
  const billetera = billeteraDe(cliente);
  const activa = billetera.estado === 'firmada' && billetera.token === token;
  return activa ? billetera : refuse('La billetera MODO no está activa en este dispositivo.');
}

const pedidas = stateOf<Usuario, Set<unknown>>(() => new Set());

/** Returns the challenge for the customer's second factor and a token for one signature, or the reason why the customer can't sign. */
export function pedirFirma(bank: Bank, usuario: Usuario): SolicitudFirma {
  const { firma, ...veredicto } = bank.factor.solicitar(usuario);
  if (!firma) return veredicto;
  const tokenFirma = randomUUID();
  pedidas(usuario).add(tokenFirma);
  return { ...veredicto, solicitudFirma: { tokenFirma, segundoFactorInfo: firma } };
}

/** Refuses the request if its `tokenFirma` is unknown or already used, or if the factor is wrong. */
export function exigirFirma(bank: Bank, usuario: Usuario, firma: { tokenFirma?: string } = {}): void {
  if (!pedidas(usuario).delete(firma.tokenFirma)) refuse('La solicitud de firma venció. Volvé a intentarlo.');
  bank.factor.exigir(usuario, firma);
}
