/*
 * Puts the differences between enabling a credit card and a debit card behind one table and one
 * card shape. A screen picks a row by type, loads the cards with `pendientes`, tests the typed
 * date with the row's patterns and calls the functions of the chosen card. Those functions
 * remember the card's number and account data, so the screens pass just the date and an account
 * id.
 */
import { foundNothing } from '../../core/http/outcome';
import type { RespuestaCreacion } from '../../segundo-factor';
import { formatDebitCard, ultimosCuatro } from '../../shared/formats/cuentas';
import { listaDe, itemsDe } from '../../shared/list/listas';
import type { TarjetasResource } from '../tarjetas.resource';

/** A new card that the customer has to enable. Its expiry date is sent as "YYMM". */
export interface Pendiente {
  /**
   * Text of the number. The requests use the number held by the functions below, not this one.
   */
  numero: string;
  /** Asks the bank if this is the card's expiry date. Only credit cards have this check. */
  validar?: (vencimiento: string) => Promise<boolean>;
  habilitar: (vencimiento: string, sourceAccountId: string | null) => Promise<RespuestaCreacion>;
}

/**
 * The digits as typed. Credit cards accept the months 3 and 03 and years from 10 to 99; debit
 * cards need 03 and a year from 22 to 99.
 */
export interface DueDate {
  month: string;
  year: string;
}

/**
 * Month 3 and year 27 give "2703". The year is not padded, so it must already have two digits.
 */
export const comoYYMM = ({ month, year }: DueDate) => year + month.padStart(2, '0');

/** The differences between credit and debit cards. */
export const HABILITACIONES = {
  credito: {
    pendientes: pendientesDeCredito,
    month: /^(0?[1-9]|1[0-2])$/,
    year: /^[1-9]\d$/,
    encabezado: 'Verifique sus datos',
    lista: 'banca.habilitar-plastico-credito',
    detalle: 'banca.habilitar-plastico-credito-detalle',
    firma: 'banca.habilitar-plastico-credito-segundo-factor',
  },
  debito: {
    pendientes: pendientesDeDebito,
    month: /^(0[1-9]|1[0-2])$/,
    year: /^(2[2-9]|[3-9]\d)$/,
    encabezado: 'Verificá los datos',
    lista: 'banca.habilitar-plastico-debito',
    detalle: 'banca.habilitar-plastico-detalle',
    firma: 'banca.habilitar-plastico-segundo-factor',
  },
} as const;

/** The credit cards to enable: only those of the account's holder, not those of additional holders. */
async function pendientesDeCredito(resource: TarjetasResource): Promise<Pendiente[]> {
  const cuentas = (await resource.findTarjetasPorHabilitar())?.tarjetas;
  // A missing list is a failure, while an empty one passes and means that no card is waiting.
  if (!cuentas) throw new Error('The answer has no cards');
  // `nroCuenta` and `esEmpresa` belong to the account, so each card is joined here with the data
  // of its own account.
  return listaDe(cuentas).flatMap(({ nroCuenta: cuenta, esEmpresa: empresa, listItemTarjetaDTO }) =>
    itemsDe(listItemTarjetaDTO)
      .filter(({ esTitular }) => esTitular)
      .map(({ tarjetaNro, esTitular: titular, apellidoNombre }): Pendiente => {
        // Both credit card requests send just these digits, together with the account number.
        const numeroTarjeta = ultimosCuatro(tarjetaNro);
        return {
          numero: String(tarjetaNro ?? ''),
          validar: async (fechaVto) => {
            const respuesta = await resource.validarFechaVtoTC({ nroTarjeta: numeroTarjeta, fechaVto, cuenta });
            // Thrown so that an empty answer does not count as a wrong date: false would ask the
            // customer to type the date again.
            if (!respuesta) throw new Error('The answer is empty');
            return !!respuesta.fechaValida;
          },
          habilitar: (fechaVencimiento, sourceAccountId) =>
            resource.habilitarTarjetaCredito({
              sourceAccountId,
              numeroTarjeta,
              fechaVencimiento,
              apellidoNombre,
              titular,
              empresa,
              cuenta,
              conFirma: true,
            }),
        };
      }),
  );
}

/**
 * A function declaration is hoisted, so the table above can use it before this point.
 */
async function pendientesDeDebito(resource: TarjetasResource): Promise<Pendiente[]> {
  const respuesta = await resource.getTarjetasDebito().catch((fallo) => {
    // A failure that means "nothing found" becomes an empty list; other failures go on to the
    // caller.
    if (foundNothing(fallo)) return undefined;
    throw fallo;
  });
  // A card without the `habilitadaParaCompra` field is also listed as pending.
  return listaDe(respuesta?.tarjetas)
    .filter(({ habilitadaParaCompra }) => !habilitadaParaCompra)
    .map(({ numeroTarjetaDebito: numeroTarjeta, numeroTarjetaDebitoEnmascarada }) => ({
      numero: formatDebitCard(numeroTarjetaDebitoEnmascarada),
      // There is no `validar` here, so the typed date first reaches the bank with this request.
      habilitar: (vencimiento, sourceAccountId) =>
        resource.habilitarTarjetaDebito({ numeroTarjeta, vencimiento, conFirma: true, sourceAccountId }),
    }));
}
