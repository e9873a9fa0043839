/*
 * Serves account data: the accounts a screen may offer, the limits by currency, the balances and
 * the holdings at the end of last year. The requests only read from the user and the client and
 * reshape the values, turning cents into text; the one thing changed is the set of permissions
 * granted at start.
 */
import type { CuentasPropiasResource as Propias } from '../../src/app/shared/cuenta/cuentas-propias.service';
import type { CuentasResource as Cuentas } from '../../src/app/shared/cuenta/cuentas.service';
import type { ContratoResource as Contrato } from '../../src/app/shared/resources/contrato.resource';
import { Api, Bank, Usuario, cuentaVisible, formatCents, hoy, instante } from '../ground';

/**
 * Unlinked accounts are left out. Without `moneda` the accounts of every currency pass.
 */
const propias = ({ cuentas }: Usuario, moneda?: string) => ({
  cuentas: cuentas.filter((cuenta) => !cuenta.sinVincular && (!moneda || cuenta.moneda === moneda)).map(cuentaVisible),
});

export function cuentas(api: Api, bank: Bank): void {
  bank.permitir({
    saldosMovimientos: ['ingresar'],
    pagoServicios: ['ingresar'],
    modelosOrdenesFrecuentes: ['ingresar'],
    consDebin: ['ingresar'],
  });

  // `:componente` is not read, so any screen gets the same list. It covers a single path segment,
  // which keeps this route from catching the two longer ones below.
  api.get<Propias['getAll']>('/privado/cuentas/:componente', ({ usuario }) => propias(usuario));
  api.get<Propias['getAll']>('/privado/cuentas/pesos_usd/:componente', ({ usuario }) => propias(usuario));
  api.get<Propias['getAll']>('/privado/cuentas/pesos/:componente', ({ usuario }) => propias(usuario, '1'));

  api.get<Contrato['getLimite']>('/privado/contratos/limites/:componente', ({ usuario: { cliente } }) => ({
    limites: Object.entries(cliente.limites).map(([monedaSimbolo, monto]) => ({ monedaSimbolo, monto: formatCents(monto) })),
    limiteTransitorio: cliente.limiteTransitorio,
  }));

  // Unlike `propias`, this also returns unlinked accounts when their id is asked for. Without
  // `idCuentas` in the query the answer is an empty list.
  api.get<Cuentas['getSaldos']>('/privado/saldos', ({ usuario, c }) =>
    usuario.cuentas.filter(({ id }) => c.req.queries('idCuentas')?.includes(id)).map(cuentaVisible),
  );

  api.get<Cuentas['getTenenciasAnuales']>('/privado/saldos/getTenenciasAnuales', ({ usuario }) => {
    // Noon on 31 December of the year before the current one, whatever the day of the request.
    const fechaInformada = instante(`${Number(hoy().slice(0, 4)) - 1}-12-31`, '12:00');
    // The account number is the third part of `cuentaFormateada` when it is split at the dashes.
    const saldosCuentas = usuario.cuentas.map(({ descripcionCorta, cuentaFormateada, cbu, saldo }) => ({
      tipoCtaDescripcionCorta: descripcionCorta,
      sucursal: '001',
      numeroCuenta: cuentaFormateada.split('-')[2],
      cbu,
      saldoCuenta: formatCents(saldo),
      fechaInformada,
    }));
    // A fixed example, the same for each customer. It matures 30 days after the reported date,
    // written in milliseconds.
    const plazo = {
      numeroCertificado: '00012345',
      fechaVencimiento: fechaInformada + 30 * 86_400_000,
      moneda: '$',
      capital: '100.000,00',
      montoReembolso: '103.000,00',
      fechaInformada,
    };
    return { saldosCuentas, plazosFijos: [plazo], cuentaTitulos: [] };
  });
}
