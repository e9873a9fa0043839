/*
 * Answers with an account's movements, grouped by day, and with its state. Both movement endpoints
 * first check that the account belongs to the user, then let `porFecha` select a range of days,
 * and report no data when it is empty. One person is prepared with accounts for the special cases:
 * a balance in UVA, many movements in a day, and no CBU.
 */
import type { MovimientoResource as Resource } from '../../src/app/movimientos/movimiento.resource';
import type { CuentasResource as Cuentas } from '../../src/app/shared/cuenta/cuentas.service';
import { Api, Bank, Cuenta, dia, diaDe, formatCents, hoy, instante, mover, noData } from '../ground';

export function movimientos(api: Api, bank: Bank): void {
  const { cuentas } = bank.persona('31100001', 'Renata Ibarra', 'Cuentas con saldo en UVA, con 120 movimientos en el día y sin CBU');
  const [enUva, movida, sinCbu] = cuentas;
  // Each amount differs by one cent, from 10_001 to 10_120, so every row can be told apart.
  for (let cobro = 1; cobro <= 120; cobro++) mover(movida, 10_000 + cobro, `COBRO ${cobro}`);
  // Replaces the CBU in the answer for this account, leaving the account's own data alone.
  sinCbu.respuesta = { cbu: undefined };
  // The login answer has a person's name and CUIT in the fields of a company's name and CUIT.
  bank.alIngresar.push(({ tipo, nombre, apellido, cliente }) =>
    tipo === 'persona' ? { razonSocial: `${apellido} ${nombre}`.toUpperCase(), cuitEmpresa: cliente.cuit } : {},
  );

  api.get<Resource['getUltimos']>('/privado/movimientos/ultimos/:accountid', ({ usuario, params }) => {
    const cuenta = bank.cuentaPropia(usuario, params.accountid);
    const movimientosPorFecha = porFecha(cuenta, hoy(), hoy());
    if (!movimientosPorFecha.length) noData('La cuenta no registra movimientos en el día.');
    return { movimientosPorFecha, mostrarSaldoUva: cuenta === enUva };
  });

  api.get<Resource['mesAnterior']>('/privado/movimientos/ultimoMes/:accountid', ({ usuario, params }) => {
    const cuenta = bank.cuentaPropia(usuario, params.accountid);
    // The range ends yesterday, so today's movements appear only in the other endpoint.
    const movimientosPorFecha = porFecha(cuenta, dia(-31), dia(-1));
    if (!movimientosPorFecha.length) noData('La cuenta no registra movimientos en el último mes.');
    // Works in cents: a balance of 4_500_000 divided by 1500 gives 3000, which is formatted as
    // 30,00.
    const uva = { mostrarSaldoUva: true, saldoUva: { saldoActual: formatCents(Math.round(cuenta.saldo / 1500)) } };
    // For any other account the spread value is false and adds no fields.
    return { movimientosPorFecha, ...(cuenta === enUva && uva) };
  });

  api.get<Cuentas['get']>('/privado/cuentas/estado/:idCuentas', ({ usuario, params }) => {
    const corriente = bank.cuentaPropia(usuario, params.idCuentas).descripcionCorta === 'CC$';
    const deTodas = { depositos24hs: '12.500,00', depositos48hs: '0,00', depositos72hs: '', interesesDevengados: '41,27' };
    const conCheques = { limiteDeCredito: '300.000,00', importeChequesRechazados: '18.000,00', cantChequesRechazados: 1 };
    // The order matters: for a current account `conCheques` comes last and its count of 1 replaces
    // the 0.
    return { ...deTodas, cantChequesRechazados: 0, ...(corriente && conCheques) };
  });
}

/**
 * Days outside the range and days without movements give no group. Both limits are included, and
 * they are compared as text, so the day format must sort by date.
 */
function porFecha({ movimientos }: Cuenta, desde: string, hasta: string) {
  const dias = new Set(movimientos.map(({ momento }) => diaDe(momento)).filter((fecha) => fecha >= desde && fecha <= hasta));
  // Groups keep the order in which their days first occur in the account's movements; nothing is
  // sorted here. A movement of -150_000 becomes a debit of 1.500,00 with a credit of 0,00.
  return [...dias].map((fecha) => ({
    fechaMovimientos: instante(fecha),
    movimientos: movimientos
      .filter(({ momento }) => diaDe(momento) === fecha)
      .map(({ descripcion, importe }) => ({
        descripcion,
        credito: formatCents(Math.max(importe, 0)),
        debito: formatCents(Math.max(-importe, 0)),
      })),
  }));
}
