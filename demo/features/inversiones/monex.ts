/*
 * Serves the dollar purchase and sale at the official quote, or at a special quote for one
 * customer. Entry, opening hours and CUIT each have their own route, and one customer is set up to
 * fail at each. Validation returns the quote together with the request itself, and creation gets
 * that request back as `pedido` and runs `cotizar` on it again. No quote is kept on the server in
 * between.
 */
import type { MonedaExtranjeraResource as Monex } from '../../../src/app/inversiones/monex/moneda-extranjera.resource';
import { Api, Bank, Usuario, formatCents, refuse, simbolo, toCents } from '../../ground';

type Tipo = 'compra' | 'venta';
type Pedido = Parameters<Monex['validarVenta']>[0];

/**
 * The DNI alone decides which special case a customer meets. The handlers below compare against
 * these constants.
 */
const [CON_ESPECIAL, FUERA_DE_HORARIO, CUIT_INHIBIDO, DIA_INHABIL] = ['17384620', '17384621', '17384622', '17384623'];

/** In cents. `compra` is the price at which the customer buys. */
const referencia = { compra: 146_550, venta: 141_500 };
/**
 * Both prices are better for the customer than the reference: lower to buy, higher to sell. `tope`
 * is in cents of a dollar, so 20,050 is U$S 200,50.
 */
const especial = { compra: 144_025, venta: 143_000, tope: 20_050 };

/** Dollars at the official quote. */
export function monex(api: Api, bank: Bank): void {
  bank.persona(CON_ESPECIAL, 'Nora Etchart', 'Cotización especial hasta U$S 200,50');
  bank.persona(FUERA_DE_HORARIO, 'Oscar Funes', 'Dólares: fuera de horario');
  bank.persona(CUIT_INHIBIDO, 'Paula Godoy', 'Dólares: CUIT inhabilitado');
  bank.persona(DIA_INHABIL, 'Raúl Herrera', 'Dólares: día sin mercado');

  api.get<Monex['ingreso']>('/privado/monex/ingreso', ({ usuario }) => {
    if (usuario.dni === DIA_INHABIL) refuse({ codigoError: 111, mensaje: 'Hoy no opera el mercado de cambios.' });
  });
  api.get<Monex['validarHorario']>('/privado/monex/validarHorario', ({ usuario }) => {
    if (usuario.dni === FUERA_DE_HORARIO) refuse('El horario de operaciones es de 10 a 15 hs.');
  });
  api.get<Monex['validadCuit']>('/privado/monex/validar/cuit', ({ usuario }) => {
    if (usuario.dni === CUIT_INHIBIDO) refuse('Su CUIT no está habilitado para operar en cambios.');
  });
  api.get<Monex['getTasas']>('/privado/monex/tasas', () => ({
    cotizacionDolar: [
      { cotizacionCompra: true, precio: `$ ${formatCents(referencia.compra)}` },
      { precio: `$ ${formatCents(referencia.venta)}` },
    ],
  }));

  // Both the validation and the creation of an operation depend on this calculation, so a rule
  // added here holds for the two of them.
  function cotizar(usuario: Usuario, tipo: Tipo, { monto, tipoCotizacion, idCuentaOrigen, idCuentaDestino }: Pedido) {
    const [origen, destino] = [idCuentaOrigen, idCuentaDestino].map((id) => bank.cuentaPropia(usuario, id));
    const dolares = toCents(monto);
    // The currencies are joined as text, '1' for pesos and '2' for dollars. A purchase needs '12'
    // and a sale '21', so two accounts in the same currency are refused as well.
    if (origen.moneda + destino.moneda !== (tipo === 'compra' ? '12' : '21')) refuse('Las cuentas no son de las monedas de la operación.');
    // Written as a negation so that an amount that isn't a number is refused along with zero and
    // negative ones.
    if (!(dolares > 0)) refuse('El monto debe ser mayor a cero.');
    // The special quote needs both the right customer and an amount within the limit; exactly the
    // limit is still accepted.
    if (tipoCotizacion === 'E' && (usuario.dni !== CON_ESPECIAL || dolares > especial.tope))
      refuse('La cotización especial no corresponde.');
    const precio = (tipoCotizacion === 'E' ? especial : referencia)[tipo];
    // Cents of a dollar times cents of a peso must be divided by 100 to give peso cents. Buying
    // U$S 100 gives 10,000 * 146,550 / 100 = 14,655,000. The 30 % added on purchases is 4,396,500,
    // so the debit is 19,051,500 cents, or 190,515.00 pesos.
    const pesos = Math.round((dolares * precio) / 100);
    const percepcion = tipo === 'compra' ? Math.round(pesos * 0.3) : 0;
    const [debito, credito] = tipo === 'compra' ? [pesos + percepcion, dolares] : [dolares, pesos];
    return { origen, destino, dolares, precio, pesos, percepcion, debito, credito };
  }

  for (const tipo of ['compra', 'venta'] as const) {
    // Customers without a special quote get an empty object, not a refusal. The prices and the
    // limit leave here in whole units, not in cents.
    api.get<Monex['getTasaCompraEspecial']>(`/privado/monex/tasa/${tipo}`, ({ usuario }) =>
      usuario.dni === CON_ESPECIAL
        ? { cotizacion: { cotEspecialPorUnidad: especial[tipo] / 100, importeCalificado: especial.tope / 100 } }
        : {},
    );

    api.post<Monex['validarVenta']>(`/privado/monex/validar/${tipo}`, ({ usuario, body }) => {
      const { dolares, precio, pesos, percepcion } = cotizar(usuario, tipo, body);
      const impuestos = { impuestoPais: '     0.00', impuestoPercepcionRg: formatCents(percepcion), percepcionRg5430: '0,00' };
      const importes = {
        importePesos: formatCents(pesos),
        importeOperacionMonex: formatCents(dolares),
        cotizacion: (precio / 1000).toFixed(4),
      };
      // On a sale the spread of `false` adds nothing, so the tax fields appear only on a purchase.
      return { compraVenta: { ...importes, ...(tipo === 'compra' && impuestos), pedido: body } };
    });
  }

  api.post<Monex['crearOperacionMonex']>('/privado/monex/crear/:conFirma', ({ usuario, c, body: { tef } }) => {
    const tipo = tef['descTipoOper'] as Tipo;
    const { origen, destino, precio, debito, credito } = cotizar(usuario, tipo, tef['pedido'] as Pedido);
    // The limit is that of the debited currency: pesos on a purchase, including the 30 %, and
    // dollars on a sale.
    if (debito > usuario.cliente.limites[tipo === 'compra' ? '$' : 'U$S']) refuse('La operación supera su límite diario.');
    const partidas = [
      { cuenta: origen, importe: -debito },
      { cuenta: destino, importe: credito },
    ];
    const atributos = { Cotización: `$ ${formatCents(precio)}`, Acreditado: `${simbolo(destino)} ${formatCents(credito)}` };
    const operacion = { tipo: 6, descripcion: `${tipo.toUpperCase()} DE DOLARES`, origen, destino, importe: debito, partidas, atributos };
    return bank.operaciones.crear(usuario, operacion, c.req.param('conFirma'));
  });
}
