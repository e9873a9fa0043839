import type { Parametria, Respuesta } from './autenticacion.resource';

export type Metodo = 'sms' | 'email' | 'tarjeta';

/** Where a code is sent, or the card that is asked for. */
export interface Medio {
  id?: number;
  /** The phone number or e-mail address as shown. Empty for a card. */
  nombre: string;
}

export interface Tarjeta {
  /** The last four digits. */
  nroTarjeta: string;
  cvv: string;
  /** Month and year, four digits. */
  fechaExp: string;
}

/** The transfer that waits for its new beneficiary. Fields without a declaration here are returned to the form unchanged. */
export interface DatosTransferencia {
  parametria?: Parametria;
  idCuentasTercerosAlta?: number;
  tipoTransferencia?: 'inmediata' | 'diferida' | 'credin';
  cuentaDestino?: unknown;
  detalleDestino?: unknown;
  [field: string]: unknown;
}

/** What a caller of `banca.autenticacion.tipos` hands over. */
export interface DesafioParams {
  titulo: string;
  tipo?: 'transferencia' | 'claveMovil';
  /** For a transfer. */
  data?: DatosTransferencia | null;
  /** For the mobile key, from the refusal that asks for the challenge. */
  otpCorreoHabilitado?: boolean;
  tarjetaCabalHabilitado?: boolean;
  correoOfuscado?: string | null;
  /** For the mobile key, handed on as received. */
  globalBioToken?: string | null;
  tokenJWT?: string | null;
  tieneByPassActivo?: unknown;
  /** The customer needs the key to sign the terms of a first login. `primerIngresoSF`: a second factor is already active. */
  primerIngreso?: boolean;
  primerIngresoSF?: boolean;
}

/** The parts of the challenge that differ between a transfer and the mobile key. */
export interface Desafio {
  readonly motivo: string;
  readonly metodos: Metodo[];
  /** Seconds before a new code may be asked for; a minute unless given. */
  readonly segundos?: number | null;
  /** The reason why a method can't be used. */
  impedimento(metodo: Metodo): string | undefined;
  /** What the customer has registered for a method. */
  medios(metodo: Metodo): Medio[];
  solicitarCodigo(metodo: Metodo, medio: Medio): Promise<Respuesta>;
  verificarCodigo(metodo: Metodo, token: string): Promise<Respuesta>;
  verificarTarjeta(tarjeta: Tarjeta): Promise<Respuesta>;
  /** Clears a transfer's destination after a failure, so that the form asks for it again. Does nothing for the mobile key. */
  olvidarDestino(): void;
  continuar(): void;
  salir(): void;
}
