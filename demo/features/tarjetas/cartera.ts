import type { TarjetaDebitoCabal } from '../../../src/app/tarjetas/tarjetas.model';
import { Cliente, Cuenta, dia, instante, stateOf } from '../../ground';

/** A card of a credit card account. */
export interface Plastico {
  idTarjeta: string;
  numero: string;
  nombre: string;
  componente: string;
  producto: 'TC' | 'TD';
  /** Delivered, and not enabled yet. */
  nuevo?: boolean;
}

export interface CuentaDeCredito {
  codigoProducto: string;
  nroCuenta: string;
  plasticos: Plastico[];
  /** The customer's number among the holders of a Cabal account. Without it, the Cabal screens can't show the account. */
  componente?: string;
  sinResumen?: boolean;
  sinAcceso?: boolean;
  /** Its statement is paid by an automatic debit. */
  debitoAutomatico?: boolean;
}

export interface Debito extends Pick<TarjetaDebitoCabal, 'claseTarjeta' | 'habilitadaParaCompra'> {
  numero: string;
  vinculadas: Cuenta[];
  domestica?: Cuenta;
  exterior?: Cuenta;
  /** The temporary limits. They replace those of the card's class. */
  temporales?: Partial<TarjetaDebitoCabal>;
}

/** A customer's cards. Their last four digits are those of the CUIT before its check digit, or 2001, 2002 and so on. */
export const cartera = stateOf(({ nombre, cuit, cuentas, numero: adherente }: Cliente) => {
  const final = cuit.slice(6, 10);
  const plastico = (numero: string, mas: Partial<Plastico> = {}): Plastico => ({
    idTarjeta: `T${numero.slice(0, 4)}${numero.slice(-4)}`, numero, nombre: nombre.toUpperCase(), componente: '01', producto: 'TC', ...mas,
  }); // prettier-ignore
  const adicional = { nombre: 'JULIÁN MEDINA', componente: '02' };
  const cuenta = (codigoProducto: string, n: number, plasticos: Plastico[], mas: Partial<CuentaDeCredito> = {}): CuentaDeCredito => ({
    codigoProducto, nroCuenta: `00${n}${cuit.slice(4, 10)}`, plasticos, ...mas,
  }); // prettier-ignore
  const cabal = [
    plastico(`589657000000${final}`),
    plastico('5896570000002001', adicional),
    plastico('6042010000002002', { producto: 'TD', componente: '03' }),
    plastico('5896570000002003', { nuevo: true }),
  ];
  const creditos = [
    cuenta('VI', 1, [plastico(`454600000000${final}`), plastico('4546000000002004', adicional)], { debitoAutomatico: true }),
    cuenta('MA', 2, [plastico('5399000000002005')], { debitoAutomatico: true }),
    cuenta('CB', 3, cabal, { componente: '01', debitoAutomatico: true }),
    cuenta('AG', 4, [plastico('5896570000002006', { componente: '02' })], { componente: '02', sinResumen: true }),
    ...(adherente ? [] : [cuenta('EP', 5, [plastico('5896570000002007')])]),
    cuenta('VI', 6, [], { sinAcceso: true }),
    cuenta('ZZ', 7, []),
  ];
  const enPesos = cuentas.filter(({ moneda }) => moneda === '1');
  const debitos: Debito[] = [
    {
      numero: `604201000000${final}`,
      claseTarjeta: '02',
      habilitadaParaCompra: true,
      vinculadas: cuentas,
      domestica: enPesos[0],
      exterior: cuentas.find(({ moneda }) => moneda === '2'),
    },
    { numero: '6042010000002008', claseTarjeta: '01', habilitadaParaCompra: true, vinculadas: enPesos.slice(-1) },
    { numero: '6042010000002009', claseTarjeta: '01', habilitadaParaCompra: false, vinculadas: enPesos, domestica: enPesos[0] },
  ];
  return { creditos, debitos };
});

/** All cards have the code 123 and expire in 12/30. */
export const CVV = '123';
export const VENCIMIENTO = '3012';

export const enGrupos = (numero: string) => numero.replace(/\d{4}(?!$)/g, '$& ');
export const enmascarado = (numero: string) => `${numero.slice(0, 4)}XXXXXXXX${numero.slice(-4)}`;
export const pan = (numero: string) => `${numero.slice(0, 4)} XXXX XXXX ${numero.slice(-4)}`;
export const hace = (dias: number) => instante(dia(-dias), '12:00');
export const habilitados = ({ plasticos }: CuentaDeCredito) => plasticos.filter(({ nuevo }) => !nuevo);
