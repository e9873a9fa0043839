import { Cheque, fechaDe, importeDe } from '../cheque';

/** The rows of a card, by their captions. One without a value is left out. */
export type Datos = Record<string, string | number | false | null | undefined>;

const numeros = ({ chequeId, chequeNumero }: Cheque): Datos => ({ 'ID de Cheque': chequeId, 'Nro. de Cheque': chequeNumero });

export const datosDelCheque = (cheque: Cheque): Datos => ({
  ...numeros(cheque),
  Importe: importeDe(cheque),
  Emisor: cheque.emisorRazonSocial,
  'Fecha de Emisión': fechaDe(cheque.fechaEmision),
  'Fecha de Pago': fechaDe(cheque.fechaPago),
});

/** For the holder who answers its issuer. */
export const datosConEmisor = (cheque: Cheque): Datos => ({
  ...numeros(cheque),
  Monto: importeDe(cheque),
  'Fecha de Pago': fechaDe(cheque.fechaPago),
  Emisor: cheque.emisorRazonSocial,
  'CUIT/CUIL/CDI': cheque.emisorCuitFormat,
});

/** For the issuer who takes something back. */
export const datosConBeneficiario = (cheque: Cheque, importe: 'Monto' | 'Importe' = 'Monto'): Datos => ({
  ...numeros(cheque),
  [importe]: importeDe(cheque),
  'Fecha de Pago': fechaDe(cheque.fechaPago),
  Beneficiario: cheque.emitidoA?.nombre,
  'CUIT/CUIL/CDI': cheque.emitidoA?.documento,
});
