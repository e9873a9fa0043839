import { CONST_CORE } from '../../core/config/const-core';
import { formatDebitCard, ultimosCuatro } from '../../shared/formats/cuentas';
import type { Domicilio } from '../../shared/resources/datos-basicos.resource';
import type { TarjetaCreditoCabal, TarjetaDebitoCabal } from '../tarjetas.model';

export type Reponible = Partial<TarjetaDebitoCabal & TarjetaCreditoCabal>;

/** Passed from the list to the request and back, to keep the loaded cards and what the customer entered. */
export interface Reposicion {
  tipo: keyof typeof REPOSICIONES;
  tarjetas: Reponible[];
  /** The card to replace. `acepta` and `otrosMotivos` belong to this card only. */
  tarjeta?: Reponible;
  acepta: boolean;
  otrosMotivos: string;
}

export interface SolicitudParams {
  data: Reposicion & { tarjeta: Reponible };
  /** Where a debit card is sent to. */
  domicilio?: Domicilio;
}

const { codTipoDocumento: archivos } = CONST_CORE;

export const REPOSICIONES = {
  debito: {
    titulo: 'Reposición Cabal Débito',
    lista: 'banca.reposicion-tarjetas.debito',
    condiciones: 'Desde aquí podrás consultar las condiciones actualmente aplicables al contrato de Tarjeta de Dédito.',
    documentos: [
      { texto: 'Términos y Condiciones', archivo: archivos.TERMINOS_CABAL_DEBITO },
      { texto: 'Comisiones de Servicios', archivo: archivos.COMISIONES_CABAL_DEBITO },
    ],
  },
  credito: {
    titulo: 'Reposición Cabal Crédito',
    lista: 'banca.reposicion-tarjetas.credito',
    condiciones: 'Desde aquí podrás consultar las condiciones actualmente aplicables al contrato de Tarjeta de Crédito.',
    documentos: [
      { texto: 'Términos y Condiciones', archivo: archivos.TERMINOS_CABAL_CREDITO },
      { texto: 'Contrato de emisión de tarjeta de Crédito', archivo: archivos.CONTRATO_CABAL_CREDITO },
      { texto: 'Comisiones de Servicios', archivo: archivos.COMISIONES_CABAL_CREDITO },
    ],
  },
} as const;

export const numeroDe = (tarjeta: Reponible) =>
  tarjeta.numeroTarjetaDebito ? formatDebitCard(tarjeta.numeroTarjetaDebitoEnmascarada) : tarjeta.plastico;

/** The card's last four digits. Those of a credit card follow the 15th character of `plastico`: "XXXX-XXXX-XXXX-4455". */
export const ultimosNrosDe = ({ numeroTarjetaDebito, prefijoTarjeta, plastico }: Reponible) =>
  ultimosCuatro(numeroTarjetaDebito || `${prefijoTarjeta ?? ''}${String(plastico ?? '').slice(15)}`);

/** The characters that the bank accepts. The range "_-ñ" has the small letters and most of the accented ones. */
export const MOTIVO_VALIDO = /^\s*[A-Z\d,.\sóú_-ñ]{1,50}\s*$/;

export function lugarDeEntrega(domicilio?: Domicilio | null): string {
  const { calle, numero, localidad, codigoPostal, departamento, piso } = domicilio ?? {};
  const partes = [
    calle,
    numero,
    localidad,
    codigoPostal && `(CP${codigoPostal})`,
    departamento && `DTO: ${departamento} Piso: ${piso ?? ''}`,
  ];
  const lugar = partes.filter(Boolean).join(' ') || 'en el domicilio del titular de la tarjeta.';
  return `El lugar de entrega de la tarjeta solicitada será ${lugar}`;
}
