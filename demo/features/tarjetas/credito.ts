/*
 * Serves the credit card screens: statements, movements, limits, the enabling of new cards and the
 * stopping of automatic debits. The accounts come from cartera, and cuentaDeCredito finds one by
 * number among the customer's own; the Cabal routes use it too. Enabling and stopping each create
 * an operation, and the flag on the card or account changes only when that operation is activated.
 * The lists are computed from those flags on each request, so they follow the change.
 */
import type { TarjetaCabalResource as Cabal } from '../../../src/app/tarjetas/cabal/tarjeta-cabal.resource';
import type { TarjetaMovimientos } from '../../../src/app/tarjetas/tarjetas.model';
import type { TarjetasResource as Tarjetas } from '../../../src/app/tarjetas/tarjetas.resource';
import { Api, Bank, Usuario, cuentaVisible, formatCents, noData, refuse } from '../../ground';
import { CuentaDeCredito, Plastico, VENCIMIENTO, cartera, habilitados, hace, pan } from './cartera';

/**
 * A product code that is not listed here gives an undefined empresa in the automatic debit list.
 */
const MARCAS: Record<string, string> = { CB: '114', VI: '115', MA: '116' };

/** Days ago, shop, amount in cents, and currency. */
const compras = [
  [9, 'SUPERMERCADO DEL SUR', 4_825_090, 'pesos'],
  [2, 'FARMACIA CENTRAL', 1_230_000, 'pesos'],
  [5, 'MUSICA EN LINEA', 1_099, 'dolares'],
] as const;

const creditosDe = ({ cliente }: Usuario) => cartera(cliente).creditos;

export function cuentaDeCredito(usuario: Usuario, nroCuenta: string): CuentaDeCredito {
  return creditosDe(usuario).find((cuenta) => cuenta.nroCuenta === nroCuenta) ?? refuse('La cuenta no pertenece al cliente.');
}

/** The credit card accounts: statements, movements and limits, enabling a new card, and stopping an automatic debit. */
export function credito(api: Api, { operaciones }: Bank): void {
  api.get<Tarjetas['getResumenesBuzon']>('/privado/tarjeta/resumenBuzon', ({ usuario }) => {
    // An account without a statement is still listed, but without dates and balances, since
    // spreading false adds no keys. The negative argument of hace puts the due date six days
    // ahead.
    const tarjetas = creditosDe(usuario).map((cuenta) => ({
      codigoProducto: cuenta.codigoProducto,
      cuentaProducto: cuenta.nroCuenta,
      ...(!cuenta.sinResumen && { fechaCierreActual: hace(12), fechaVencimiento: hace(-6), ...saldosDe(cuenta) }),
    }));
    return tarjetas.length ? { tarjetas } : noData();
  });

  api.post<Tarjetas['getMovimientosCuenta']>('/privado/tarjeta/:tipo/movimientosCuenta', ({ usuario, body }) => {
    const cuenta = cuentaDeCredito(usuario, body.nroCuenta);
    // This must come before the next check. The account without access has no cards either, so in
    // the other order it would get the no-data answer instead of this refusal.
    if (cuenta.sinAcceso) refuse({ codigoError: -6, mensaje: 'Usted no tiene permitido consultar esta cuenta.' });
    if (cuenta.sinResumen || !cuenta.plasticos.length) noData();
    // Debit cards and cards not yet enabled are left out.
    const tarjetas = habilitados(cuenta)
      .filter(({ producto }) => producto === 'TC')
      .map(movimientosDe);
    const pago = { nombreLocal: 'SU PAGO', fecha: hace(20), tipoMoneda: 'pesos', importe: '95.000,00', ticket: '004512' };
    // The payment belongs to no card, so it is added as a last entry that has the account number
    // in place of a card number. The totals are fixed text that matches the purchases: 48,250.90
    // plus 12,300.00 is 60,550.90 pesos. A change in compras needs the same change here and in
    // movimientosDe.
    return {
      idCuenta: cuenta.nroCuenta,
      tarjetas: [...tarjetas, { numTarjeta: cuenta.nroCuenta, nombreYApellido: usuario.cliente.nombre, movimientos: [pago] }],
      pagosAnteriores: [{ titulo: 'SU PAGO EN DOLARES', fecha: hace(21), tipoMoneda: 'dolares', importe: '10,99' }],
      totalPesos: '60.550,90',
      totalDolares: '10,99',
    };
  });

  api.post<Tarjetas['getResumen']>('/privado/tarjeta/visa/resumen', ({ usuario, body }) => {
    // The amounts are in thousands of pesos. Multiplying by 100,000 turns them into cents: 300
    // becomes 30,000,000 cents, which is 300,000 pesos.
    const montos = { compra: 1500, compracuotas: 1500, compradisp: 1210, compracuotasdisp: 980, financiacion: 1350, adelantos: 300 };
    const limits = Object.entries(montos).map(([clave, miles]) => ({
      descriptionKey: `tarjetas.visa.resumen.cuenta.limite.${clave}`,
      value: formatCents(miles * 100_000),
    }));
    // Numbers in the request that match no enabled card of the customer are silently left out of
    // the answer.
    const plasticos = creditosDe(usuario)
      .flatMap(habilitados)
      .filter(({ numero }) => body.includes(numero));
    return Object.fromEntries(
      plasticos.map(({ numero, nombre: completo, componente }) => {
        // The first word is taken as the given name and the rest as the surname, so a name of
        // three words has a two-word surname.
        const [nombre, ...apellido] = completo.split(' ');
        const dataHeader = { nombre, apellido: apellido.join(' '), tarjetaActiva: numero };
        // The answer is keyed by full card number. An additional card gets its header but no
        // limits.
        return [numero, { resumen: { dataHeader, content: componente === '01' ? { limits } : undefined } }];
      }),
    );
  });

  api.post<Cabal['findDisponibles']>('/privado/tarjeta/cabal/disponibles', ({ usuario, body }) => ({
    tarjetas: habilitados(cuentaDeCredito(usuario, body.nroCuenta))
      .filter(({ producto }) => producto === 'TC')
      .map(({ nombre, numero }) => ({
        titularTarjeta: nombre, numeroTarjeta: numero,
        importePesosCompra: '250.000,00', importePesosCompraCuotas: '400.000,00', importePesosAnticipo: '50.000,00', importePesosAnticipoCuotas: '80.000,00',
        importeDolaresCompra: '250,00', importeDolaresCompraCuotas: '400,00', importeDolaresAnticipo: '50,00', importeDolaresAnticipoCuotas: '80,00',
      })), // prettier-ignore
  }));

  api.get<Tarjetas['getTarjetasCredito']>('/privado/tarjeta/cabal/tarjetas', ({ usuario }) => {
    // The componente filtered here is the account's, which selects the Cabal accounts; the one
    // that decides titularidad further down is the card's.
    const tarjetas = creditosDe(usuario)
      .filter(({ componente }) => componente)
      .flatMap(habilitados)
      .filter(({ producto }) => producto === 'TC')
      .map(({ numero, nombre, componente }) => ({
        plastico: pan(numero),
        plasticoEnmascarado: pan(numero),
        prefijoTarjeta: numero.slice(0, 6),
        apellidoNombre: nombre,
        titularidad: componente === '01' ? 'Titular' : 'Adicional',
        tarjeta: 'Cabal Crédito',
      }));
    return tarjetas.length ? { tarjetas } : noData('No posee tarjetas Cabal de crédito.');
  });

  const nuevos = ({ plasticos }: CuentaDeCredito) => plasticos.filter(({ nuevo }) => nuevo);
  // Finds a card by its last digits among those not yet enabled. Once a card is enabled it is
  // refused here, so it can't be enabled twice.
  const porHabilitar = (usuario: Usuario, cuenta: string, final: string) =>
    nuevos(cuentaDeCredito(usuario, cuenta)).find(({ numero }) => numero.endsWith(final)) ??
    refuse('La tarjeta no está pendiente de habilitación.');

  // Accounts with no card to enable are included too, with an empty list.
  api.get<Tarjetas['findTarjetasPorHabilitar']>('/privado/tarjeta/cabal/findTarjetasPorHabilitar', ({ usuario }) => ({
    tarjetas: creditosDe(usuario).map((cuenta) => ({
      nroCuenta: cuenta.nroCuenta,
      esEmpresa: usuario.tipo === 'empresa',
      listItemTarjetaDTO: nuevos(cuenta).map(({ numero, nombre }) => ({
        tarjetaNro: pan(numero),
        esTitular: true,
        apellidoNombre: nombre,
      })),
    })),
  }));

  // porHabilitar returns a card or refuses, so the value of fechaValida is decided by the
  // comparison of dates.
  api.post<Tarjetas['validarFechaVtoTC']>('/privado/tarjeta/cabal/validarFechaVtoTC', ({ usuario, body }) => ({
    fechaValida: porHabilitar(usuario, body.cuenta, body.nroTarjeta) && body.fechaVto === VENCIMIENTO,
  }));

  api.post<Tarjetas['habilitarTarjetaCredito']>('/privado/tarjeta/cabal/habilitarTC', ({ usuario, body }) => {
    const plastico = porHabilitar(usuario, body.cuenta, body.numeroTarjeta);
    // The date is checked again here, before the operation is created, because validarFechaVtoTC
    // leaves no trace of having been called.
    if (body.fechaVencimiento !== VENCIMIENTO) refuse('La fecha de vencimiento no corresponde a la tarjeta.');
    return operaciones.crear(usuario, {
      tipo: 141,
      descripcion: 'Habilitación de tarjeta de crédito',
      atributos: { Tarjeta: pan(plastico.numero) },
      // The callback holds the card object itself. Clearing the flag moves it from the list of new
      // cards to the enabled ones.
      alActivar: () => void (plastico.nuevo = false),
    });
  });

  const conDebito = (usuario: Usuario) => creditosDe(usuario).filter(({ debitoAutomatico }) => debitoAutomatico);

  api.get<Tarjetas['findStopDebit']>('/privado/stopdebit/findStopDebit', ({ usuario }) => ({
    listaStopDebit: conDebito(usuario).map((cuenta) => {
      const { saldoActualPesos: importePesos, saldoActualDolares: importeDolar, pagoMinimo } = saldosDe(cuenta);
      // For a customer without bank accounts the field stays undefined, and cuentaVisible is not
      // called.
      const cuentaFormatoBanca = usuario.cuentas[0] && cuentaVisible(usuario.cuentas[0]).tipoYcuentaFormateada;
      const { nroCuenta, codigoProducto } = cuenta;
      // The numeric id loses the leading zeros, so '003123456' becomes 3123456. cuentaTarjeta
      // keeps them and adds two spaces at the end.
      return {
        id: Number(nroCuenta),
        cuentaTarjeta: `${nroCuenta}  `,
        cuentaFormatoBanca,
        importePesos,
        importeDolar,
        pagoMinimo,
        empresa: MARCAS[codigoProducto],
      };
    }),
  }));

  api.post<Tarjetas['aceptarTyC']>('/privado/stopdebit/solicitudStopDebit/s', ({ usuario, body }) => {
    // The comparison is exact, so the request must send the account number without the two spaces
    // that the list adds.
    const cuentas = conDebito(usuario).filter(({ nroCuenta }) =>
      body.listaStopDebit.some(({ cuentaTarjeta }) => cuentaTarjeta === nroCuenta),
    );
    // If one requested account no longer has an automatic debit, the whole request is declined and
    // no operation is created.
    if (cuentas.length < body.listaStopDebit.length) return { errorCode: 1, errorMessage: 'El débito automático ya no puede detenerse.' };
    const creada = operaciones.crear(usuario, {
      tipo: 142,
      descripcion: 'Stop Debit',
      atributos: { Cuentas: cuentas.map(({ nroCuenta }) => nroCuenta).join(', ') },
      // Until activation the accounts keep their flag and go on appearing in findStopDebit.
      alActivar: () => cuentas.forEach((cuenta) => (cuenta.debitoAutomatico = false)),
    });
    return { errorCode: 0, ...creada };
  });
}

function saldosDe({ nroCuenta }: CuentaDeCredito) {
  // The third character of the account number, after two zeros, scales the balance. For account
  // '003123456' it is 3 * 4,312,550 = 12,937,650 cents, or 129,376.50 pesos, with a tenth of that
  // as the minimum payment.
  const pesos = 4_312_550 * Number(nroCuenta[2]);
  return { saldoActualPesos: formatCents(pesos), saldoActualDolares: '10,99', pagoMinimo: formatCents(pesos / 10) };
}

/** Only the holder's card has movements. */
function movimientosDe({ numero, nombre, componente }: Plastico): TarjetaMovimientos {
  const tarjeta = { numTarjeta: numero, nombreYApellido: nombre };
  // An additional card is returned with its number and name only, so movimientos is absent rather
  // than empty.
  if (componente !== '01') return tarjeta;
  // The totals are written by hand and must agree with the entries: the purchases add up to
  // totalPesos, and 4 pending instalments of 12,500 make the 50,000 of totalCuotasPesos.
  return {
    ...tarjeta,
    movimientos: compras.map(([dias, nombreLocal, importe, tipoMoneda]) => ({
      nombreLocal,
      fecha: hace(dias),
      importe: formatCents(importe),
      tipoMoneda,
    })),
    totalPesos: '60.550,90',
    totalDolares: '10,99',
    autorizaciones: [{ nombreLocal: 'ESTACION DE SERVICIO', fecha: hace(1), tipoMoneda: 'pesos', importe: '32.000,00' }],
    cuotasPendientes: [{ nombreLocal: 'CASA DEL HOGAR', fecha: hace(70), cuotas: 4, moneda: 'pesos', importe: '12,500.00' }],
    totalCuotasPesos: '50.000,00',
  };
}
