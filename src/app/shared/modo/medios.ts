/** An account as the MODO network knows it. */
export interface CuentaModo {
  /** Identifies the account in the wallet. */
  cbuHash: string;
  cbuNumber?: string;
  accountType?: 'SAVINGS' | 'CURRENT';
  currencyCode?: string;
  /** Four characters that are never shown, the number, and its check digit. */
  accountNumber?: string;
  sucursalCode?: string;
  sucursalDescription?: string;
  nombre?: string;
  /** "1500.50", and "(1500.50)" below zero: read it with `saldoEnCentavos`. */
  saldo?: string | number;
  vinculada?: boolean;
  /** The account that receives money: true or 1. */
  favourite?: boolean | number;
  seleccionada?: boolean;
  habilitada?: boolean;
}

/** A card as the MODO network knows it. */
export interface TarjetaModo {
  cardId: string;
  number?: string;
  bin?: string;
  month?: string | number;
  year?: string | number;
  /** The brand, in any spelling: "Visa", "visa debito", "american_express". */
  emisor?: string;
  marca?: string;
  /** "Credito" or "Debito". */
  tipoTarjeta?: string;
  /** The level, such as "PLATINUM". */
  tipoBanca?: string;
  titulo?: string;
  banco?: string;
  vinculada?: boolean;
  seleccionada?: boolean;
  habilitada?: boolean;
}

/** A card has its `cardId`, an account its `cbuHash`. */
export type MedioPago = Partial<CuentaModo & TarjetaModo>;

export const esFavorita = ({ favourite }: CuentaModo): boolean => Number(favourite) === 1;

export const minusculas = (text: unknown): string => String(text ?? '').toLowerCase();

/** CSS classes for the marks that the screen has set on an entry. */
export const marcasDe = ({ seleccionada, habilitada }: MedioPago) => ({
  'tarjeta-seleccionada': !!seleccionada,
  'tarjeta-deshabilitada': !seleccionada,
  'tarjeta-habilitada': !!habilitada,
});

/** "3 - (Cuota Simple)". */
export const cuotasEnTexto = (cuotas?: { realQuantity?: string | number | null; label?: string | null } | null): string =>
  [cuotas?.realQuantity, cuotas?.label && `(${cuotas.label})`].filter(Boolean).join(' - ');
