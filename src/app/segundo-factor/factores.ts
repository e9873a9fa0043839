import type { Data2doFactor } from './host';
import type { ClavesEnviadas, TipoSegundoFactor } from './operaciones.resource';

export interface Factor {
  /** The screen that asks for it, as the fraud-detection collector names them. */
  pantalla: 'ClaveUsuario' | 'ClaveMovil' | 'TarjetaCoodenadas' | 'CVVTarjetaModo';
  /** What is sent of what was entered; none where the bank signs no operation with it. */
  claves: ((entrado: Data2doFactor) => Omit<ClavesEnviadas, 'tipoSegundoFactor'>) | undefined;
}

const FACTORES: Record<TipoSegundoFactor, Factor> = {
  SIN_SEGUNDO_FACTOR: { pantalla: 'ClaveUsuario', claves: ({ contrasena }) => ({ claveIngreso: contrasena }) },
  CLAVE_MOVIL: { pantalla: 'ClaveMovil', claves: ({ claveMovil }) => ({ claveMovil }) },
  TARJETA_COORDENADAS: { pantalla: 'TarjetaCoodenadas', claves: ({ coordenadaA, coordenadaB }) => ({ coordenadaA, coordenadaB }) },
  TARJETA_CVV: { pantalla: 'CVVTarjetaModo', claves: undefined },
};

/** The bank may name a kind that this version doesn't know: it is asked for the password, which some calls sign with. */
export const factorDe = (tipo: TipoSegundoFactor): Factor =>
  tipo in FACTORES ? FACTORES[tipo] : { pantalla: 'ClaveUsuario', claves: undefined };
