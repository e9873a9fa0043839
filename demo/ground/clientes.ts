import type { LoginAnswer } from '../../src/app/core/session/login.resource';
import type { Limites } from '../../src/app/shared/resources/contrato.resource';
import type { Bank } from './bank';
import type { Cuenta } from './cuentas';
import type { Ficha } from './ficha';

export const CLAVE = 'clave123';

/** A customer, who has accounts and operations: a person or a company. */
export interface Cliente {
  nombre: string;
  cuit: string;
  /** The number that identifies a company at the login ("Núm. Adherente"). */
  numero?: string;
  /** "80" for a legal person; below 19 for a natural person, with or without a business. */
  tipoDocumento: string;
  cuentas: Cuenta[];
  /** The daily limits, in cents. */
  limites: { $: number; U$S: number };
  limiteTransitorio?: Limites['limiteTransitorio'];
}

/** Somebody who logs in: a person, or one of a company's operators. */
export interface Usuario {
  tipo: 'persona' | 'empresa';
  cliente: Cliente;
  /** The same list as `cliente.cuentas`. */
  cuentas: Cuenta[];
  dni: string;
  clave: string;
  usuario?: string;
  nombre: string;
  apellido: string;
  ficha: Ficha;
  /** `muestra` describes the user in the list that the bank prints when it starts, `grupo` is the heading there. */
  muestra: string;
  grupo?: string;
  factor: 'SIN_SEGUNDO_FACTOR' | 'CLAVE_MOVIL' | 'TARJETA_COORDENADAS';
  /** Why the factor can't be used: its state, or "NINGUNO" if there is no factor. */
  factorImpedido?: 'INACTIVO' | 'BLOQUEADO' | 'NINGUNO';
  /** The login password is accepted in place of the factor. */
  byPass?: boolean;
  /** The seed of the mobile key. */
  semilla: string;
  /** Gets whole amounts without cents: "15.000". */
  sinCentavos?: boolean;
  /** May sign what the company's operators prepare. */
  firmante: boolean;
  /** Permissions that the operator lacks: "componente/funcion", or only a component or a function for all its permissions. */
  sinPermisos: string[];
  /** The home screen shows a notice that opens this page or screen. With an empty text, the notice only closes. */
  aviso?: string;
  intentos: number;
  /** The login is refused with this answer until the password is changed. */
  rechazo?: { codigoError: number | string; mensaje?: string; [field: string]: unknown };
  /** Additional fields for the login answer. They override the usual ones. */
  respuesta: Partial<LoginAnswer>;
}

/** The customers for the main paths of all features. Each feature adds the customers that only its own special cases need. */
export function crearHabituales(bank: Bank) {
  const molinos = bank.empresa('100', 'Molinos del Litoral S.R.L.', { documento: '71234567' });
  const vivero = bank.empresa('200', 'Vivero Los Aromos S.A.', { documento: '70987654' });
  const taller = bank.empresa('300', 'Marcos Ferreyra', { documento: '22333444', unipersonal: true });
  const tarjeta = { factor: 'TARJETA_COORDENADAS' } as const;
  return {
    bruno: bank.operador(molinos, '20333444', 'Bruno Paz', 'Firma con la contraseña'),
    ana: bank.operador(molinos, '20111222', 'Ana Sosa', 'Prepara operaciones para la firma', {
      firmante: false,
      sinPermisos: ['firmar', 'sign'],
    }),
    carla: bank.operador(molinos, '20555666', 'Carla Ruiz', 'Firma con la tarjeta de coordenadas', tarjeta),
    diego: bank.operador(molinos, '20777888', 'Diego Mora', 'Firma con la clave móvil', { factor: 'CLAVE_MOVIL', sinCentavos: true }),
    lucia: bank.operador(vivero, '22111222', 'Lucía Benítez', 'Otra empresa'),
    marcos: bank.operador(taller, '22333444', 'Marcos Ferreyra', 'Empresa unipersonal'),
    elena: bank.persona('30111222', 'Elena Vidal', 'Firma con la contraseña'),
    felix: bank.persona('30333444', 'Félix Luna', 'Firma con la tarjeta de coordenadas', tarjeta),
    gloria: bank.persona('30555666', 'Gloria Ríos', 'Firma con la clave móvil; usuario "gloria"', {
      factor: 'CLAVE_MOVIL',
      usuario: 'gloria',
      sinCentavos: true,
    }),
    hilda: bank.persona('30777888', 'Hilda Ponce', 'Tarjeta de coordenadas sin activar', { ...tarjeta, factorImpedido: 'INACTIVO' }),
    ivan: bank.persona('30999000', 'Iván Salas', 'Sin segundo factor', { factorImpedido: 'NINGUNO' }),
  };
}
