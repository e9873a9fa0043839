import type { DatosFactor } from './ajustes';
import type { ClavesEnviadas, TipoSegundoFactor } from './operaciones.resource';

export interface Factor {
  /** Name of the input screen, as the fraud-detection collector knows it. */
  clase: 'ClaveUsuario' | 'ClaveMovil' | 'TarjetaCoodenadas' | 'CVVTarjetaModo';
  /** Selects the entered values to send; `undefined` if the bank signs no operations with this factor. */
  claves: ((entrado: DatosFactor) => Omit<ClavesEnviadas, 'tipoSegundoFactor'>) | undefined;
}

const FACTORES: Record<TipoSegundoFactor, Factor> = {
  SIN_SEGUNDO_FACTOR: { clase: 'ClaveUsuario', claves: ({ contrasena }) => ({ claveIngreso: contrasena }) },
  CLAVE_MOVIL: { clase: 'ClaveMovil', claves: ({ claveMovil }) => ({ claveMovil }) },
  TARJETA_COORDENADAS: { clase: 'TarjetaCoodenadas', claves: ({ coordenadaA, coordenadaB }) => ({ coordenadaA, coordenadaB }) },
  TARJETA_CVV: { clase: 'CVVTarjetaModo', claves: undefined },
};

/** The bank may send a kind that this version doesn't know. Then the customer enters the password, which some calls accept. */
export const factorDe = (tipo: TipoSegundoFactor): Factor =>
  tipo in FACTORES ? FACTORES[tipo] : { clase: 'ClaveUsuario', claves: undefined };
