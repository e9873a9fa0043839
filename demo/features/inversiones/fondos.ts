/*
 * Lists the funds and the accounts to trade them from, and quotes, validates and creates
 * subscriptions and redemptions. Validation and creation both go through `cotizar`, and no quote
 * is stored between the two requests. Creation works out the quote again from its own body and
 * compares the `conversationId`. Holdings change only in the `alActivar` callback that goes with
 * the created operation.
 */
import type { CuentasComitentesResource as Titulos } from '../../../src/app/inversiones/cuentas-comitentes.resource';
import { Api, Bank, Usuario, cuentaVisible, dia, formatCents, formatDay, refuse, simbolo, toCents } from '../../ground';
import { Comitente, FONDOS, comitente, cuentasParaOperar, encuestaDe, estaVinculada, operar, vinculada } from './comitentes';

type Pedido = Parameters<Titulos['validarSuscripcionFCI']>[0];

/**
 * A fund that the custody account doesn't hold counts as 0 units. The code itself must exist in
 * FONDOS, because reading `valor` of a missing entry throws; the route for one holding calls
 * `fondo` first, which refuses an unknown code.
 */
export function saldoFondo({ tenencias }: Comitente, codigo: string) {
  const [cuotasPartes, valorCuotaParte] = [tenencias[codigo] ?? 0, FONDOS[codigo].valor];
  return { cuotasPartes: String(cuotasPartes), valorCuotaParte, saldoDisponibleValorizado: (cuotasPartes * valorCuotaParte).toFixed(4) };
}

/**
 * Refuses an unknown code, so callers can read FONDOS[codigo] afterwards. `codigoInterno` comes
 * from the position in FONDOS: the first fund gets 900 and the third 902, so reordering the
 * entries changes these numbers.
 */
function fondo(codigo: string) {
  const { nombre, clase, moneda, valor } = FONDOS[codigo] ?? refuse('El fondo no existe.');
  return {
    codigo, nombre, labelProperty: `<b>${nombre}</b> - ${clase}`, cotizacion: String(valor).replace('.', ','),
    fechaHoraCotizacion: `${formatDay(dia(-1))} 18:00`, simboloMoneda: moneda, descripcionMoneda: moneda === '$' ? 'Pesos' : 'Dólares',
    codigoInterno: 900 + Object.keys(FONDOS).indexOf(codigo), plazo: 0, agrupante: 'FCI', mercado: 'CAFCI',
    linkLeyenda: 'Ver el reglamento de gestión', linkURL: `/vexobmbackendpdf/Reglamento-${codigo}.pdf`,
  }; // prettier-ignore
}

export function fondos(api: Api, bank: Bank): void {
  // Lists all accounts, but only those linked to the custody account can be chosen. Here `isAptoSolicitud: true` means that an account
  // can't be chosen.
  const cuentas = (usuario: Usuario, { moneda, cuentaComitente }: { moneda?: string; cuentaComitente?: string }) =>
    cuentasParaOperar(
      usuario,
      usuario.cuentas
        .filter((cuenta) => !moneda || simbolo(cuenta) === moneda)
        .map((cuenta) => ({
          ...cuentaVisible(cuenta),
          isAptoSolicitud: !estaVinculada(usuario, cuenta, cuentaComitente),
          mensajeSolicitud: 'No está vinculada a la cuenta comitente.',
        })),
    );
  // This route and the next give the same list. The currency and the custody account narrow it or
  // mark accounts only if the request has them.
  api.get<Titulos['getCuentasVinculadasFCIV2']>('/privado/titulos/getCuentasVinculadasFCI/v2', ({ usuario, params }) =>
    cuentas(usuario, params),
  );
  api.get<Titulos['getCuentasVinculadasFCIByCuentaComitente']>(
    '/privado/titulos/getCuentasVinculadasFCIByCuentaComitente',
    ({ usuario, params }) => cuentas(usuario, params),
  );

  api.get<Titulos['getFondosCI']>('/privado/titulos/getFondosCI', ({ usuario, params: { cuentaComitente } }) => {
    // Without a custody account all funds are listed. With one, only funds with a holding remain,
    // and a holding of 0 is dropped just like a missing one.
    const codigos = Object.keys(FONDOS).filter((codigo) => !cuentaComitente || comitente(usuario, cuentaComitente).tenencias[codigo]);
    return codigos.length ? { especies: codigos.map(fondo) } : refuse('La cuenta comitente no tiene fondos para rescatar.');
  });

  api.get<Titulos['findCotizacionTenencia']>('/privado/titulos/findCotizacionTenencia', ({ usuario, params }) => ({
    cotizacion: fondo(params.codigoEspecie),
    saldo: saldoFondo(comitente(usuario, params.cuentaComitente), params.codigoEspecie),
  }));

  /** Calculates an operation from a number of units or from an amount of money. */
  function cotizar(usuario: Usuario, pedido: Pedido, concepto: 'Suscripción' | 'Rescate', cuanto: { cuotas?: unknown; monto?: unknown }) {
    const { codigo, nombre, simboloMoneda } = fondo(pedido.codigoEspecie);
    const custodia = comitente(usuario, pedido.cuentaComitente);
    const cuenta = vinculada(custodia, simboloMoneda === '$' ? '1' : '2', bank.cuentaPropia(usuario, pedido.idCuentaDebito));
    const { valor } = FONDOS[codigo];
    // Units win if they are given. Otherwise Number(undefined) is NaN, which is falsy, and the
    // units come from the amount, rounded to four decimals: 1000 at a unit value of 300 gives
    // 3.3333.
    const cuotas = Number(cuanto.cuotas) || Number((Number(cuanto.monto) / valor).toFixed(4));
    // Here the amount wins over the units. A request with both keeps its exact amount, with no
    // rounding error from multiplying the units back.
    const importe = toCents(Number(cuanto.monto) || cuotas * valor);
    // The comparison is negated so that NaN is refused too, which is what results when neither
    // units nor an amount came in. The minimum is in cents.
    if (!(importe >= 10_000)) refuse(`El importe mínimo de la operación es ${simboloMoneda} 100,00.`);
    // Kept as a function because it must run twice: now, for the quote, and again on activation,
    // when the holding or the survey may have changed since the operation was created.
    const exigir = () => {
      if (concepto === 'Rescate' && cuotas > (custodia.tenencias[codigo] ?? 0)) refuse('El rescate supera su tenencia disponible.');
      if (concepto === 'Suscripción' && !encuestaDe(usuario.cliente).vigente) refuse('Su perfil de inversor no está vigente.');
    };
    exigir();
    // The id is built from the fund and the cents alone, so equal requests give equal ids: an
    // amount of 1500 ends in `-150000`.
    const resultado = {
      cantidadCuotasPartes: cuotas,
      importeCalculado: `${simboloMoneda} ${formatCents(importe)}`,
      conversationId: `fci-${codigo}-${importe}`,
    };
    // A redemption pays into the account, so it is the `destino`; a subscription takes the money
    // from it, so it is the `origen`.
    const operacion = {
      ...(concepto === 'Rescate'
        ? { tipo: 52, descripcion: 'RESCATE DE FCI', destino: cuenta }
        : { tipo: 53, descripcion: 'SUSCRIPCION DE FCI', origen: cuenta }),
      importe,
      atributos: { Fondo: nombre, 'Cuenta comitente': custodia.numero, Cuotapartes: String(cuotas) },
      alActivar: () => {
        exigir();
        operar(custodia, codigo, concepto, cuotas);
      },
    };
    return { resultado, operacion };
  }

  api.post<Titulos['validarSuscripcionFCI']>('/privado/titulos/validarSuscripcion', ({ usuario, body }) => ({
    resultado: cotizar(usuario, body, 'Suscripción', { monto: body.importe }).resultado,
  }));
  api.post<Titulos['validarRescateFCI']>('/privado/titulos/validarRescate', ({ usuario, body }) => ({
    resultado: cotizar(usuario, body, 'Rescate', body.isRescatePorMonto ? { monto: body.rescatePorMonto } : { cuotas: body.importe })
      .resultado,
  }));

  for (const [path, concepto] of [
    ['Suscribir', 'Suscripción'],
    ['Rescatar', 'Rescate'],
  ] as const) {
    api.post<Titulos['crearSuscripcionFCI']>(`/privado/titulos/crearOperacion${path}/:conFirma`, ({ usuario, params, body }) => {
      const { resultado, operacion } = cotizar(usuario, body, concepto, { cuotas: body.cuotaPartes, monto: body.rescatePorMonto });
      // The id differs if the fund, the amount or the unit value behind it is no longer the one
      // that was validated.
      if (resultado.conversationId !== body.conversationId) refuse('La cotización de la operación ya no está vigente.');
      return bank.operaciones.crear(usuario, operacion, params.conFirma);
    });
  }
}
