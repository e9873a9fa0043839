/*
 * Quotes and creates the purchase and sale of dollars through a bond. Validation and creation both
 * call `cotizar`, which finds the two accounts, works out debit and credit and checks the balance.
 * The debit is part of the `conversationId`, so creation can tell whether the quote still holds
 * without storing it. The created operation carries both account entries and a callback that books
 * the bond trades.
 */
import type { CuentasComitentesResource as Titulos, PedidoMep } from '../../../src/app/inversiones/cuentas-comitentes.resource';
import { Api, Bank, Cuenta, Usuario, cuentaVisible, formatCents, formatDay, hoy, refuse, simbolo } from '../../ground';
import { TITULOS, comitente, cuentasParaOperar, estaVinculada, operar, vinculada } from './comitentes';

const BONO = 'BL30';
/** In cents. */
const precios = { compra: 148_236, venta: 147_110 };

/** Dollars through a bond that is bought in one currency and sold in the other. */
export function mep(api: Api, bank: Bank): void {
  // The peso and the dollar path give the same list, with accounts of both currencies.
  for (const path of ['getCuentasVinculadasTitulos', 'getCuentasDolaresVinculadasTitulos']) {
    api.get<Titulos['getCuentasVinculadasTitulos']>(`/privado/titulos/${path}`, ({ usuario }) =>
      cuentasParaOperar(usuario, usuario.cuentas.filter((cuenta) => estaVinculada(usuario, cuenta)).map(cuentaVisible)),
    );
  }

  const especies = (precio: number) => ({
    especies: [
      {
        codigoInterno: 5921,
        nombre: TITULOS[BONO].nombre,
        cotizacion: formatCents(precio),
        fechaHoraCotizacion: `${formatDay(hoy())} 11:05`,
      },
    ],
  });
  api.get<Titulos['getEspeciesTitulosDolarMEP']>('/privado/titulos/v2/getEspeciesTitulosDolarMEP', () => especies(precios.compra));
  api.get<Titulos['getEspeciesTitulosVentaDolarMEP']>('/privado/titulos/v2/getEspeciesTitulosVentaDolarMEP', () => especies(precios.venta));

  api.post<Titulos['validarOperacionDolarMepV2']>('/privado/titulos/v2/validarOperacionDolarMEP', ({ usuario, body }) => {
    // Validation identifies the account by its visible number, while creation uses its id. Both
    // end up with the same kind of account for `cotizar`.
    const cuenta = usuario.cuentas.find((propia) => cuentaVisible(propia).numero === body.numeroCuenta) ?? refuse('La cuenta no existe.');
    const { debito } = cotizar(usuario, body, cuenta);
    // This is only a warning in the answer. It doesn't stop the purchase, and creation doesn't
    // look at it.
    const alertaTestInversor =
      body.tipoAccion === 'compra' ? 'Atencion: la concertacion de esta operacion excede su perfil de inversor.' : undefined;
    return { resultado: { importeCalculado: formatCents(debito), conversationId: `mep-${debito}`, alertaTestInversor } };
  });

  api.post<Titulos['crearOperacionDolarMEP']>('/privado/titulos/v2/crearOperacionDolarMEP/:conFirma', ({ usuario, params, body }) => {
    const { custodia, origen, destino, debito, credito, pesos } = cotizar(usuario, body, bank.cuentaPropia(usuario, body.idCuentaDebito));
    if (body.conversationId !== `mep-${debito}`) refuse('La cotización de la operación ya no está vigente.');
    // Each entry is in the cents of its own account's currency, so the two don't add up to zero.
    const partidas = [
      { cuenta: origen, importe: -debito },
      { cuenta: destino, importe: credito },
    ];
    const alActivar = () => {
      // Books a purchase and a sale of the same number of bonds, since the bond is only the
      // vehicle for the change of currency. The number is rounded up to whole bonds.
      for (const concepto of ['Compra', 'Venta'] as const) operar(custodia, BONO, concepto, Math.ceil(pesos / TITULOS[BONO].precio));
    };
    const operacion = {
      tipo: 6,
      descripcion: `${body.tipoAccion.toUpperCase()} DE DOLAR MEP`,
      origen,
      destino,
      importe: debito,
      partidas,
      atributos: { 'Cuenta comitente': custodia.numero, Acreditado: `${simbolo(destino)} ${formatCents(credito)}` },
      alActivar,
    };
    return bank.operaciones.crear(usuario, operacion, params.conFirma);
  });
}

function cotizar(usuario: Usuario, { cuentaComitente, tipoAccion, cantidadVETitulos, cantidadVN }: PedidoMep, cuenta: Cuenta) {
  const compra = tipoAccion === 'compra';
  const custodia = comitente(usuario, cuentaComitente);
  const [origen, destino] = [vinculada(custodia, compra ? '1' : '2', cuenta), vinculada(custodia, compra ? '2' : '1')];
  // `cambio` is how much of the credited currency one unit of the debited currency gives: 100 /
  // 148236 dollars for a peso on a purchase, 1471.10 pesos for a dollar on a sale.
  const cambio = compra ? 100 / precios.compra : precios.venta / 100;
  // The customer fixes either the amount to pay, `cantidadVETitulos`, or the amount to receive,
  // `cantidadVN`, and the other follows from the rate. Buying 100 dollars debits 14,823,600 cents,
  // that is 148,236.00 pesos, and credits 10,000 cents.
  const debito = Math.round(100 * (cantidadVETitulos || cantidadVN / cambio));
  const credito = Math.round(100 * (cantidadVN || cantidadVETitulos * cambio));
  if (debito > origen.saldo) refuse('El saldo de la cuenta no alcanza para la operación.');
  // `pesos` is the peso side in either direction: what is paid on a purchase, what is received on
  // a sale. The number of bonds is worked out from it.
  return { custodia, origen, destino, debito, credito, pesos: compra ? debito : credito };
}
