/*
 * Serves QR payments from memory, from reading a code to recording the purchase. A request first
 * goes through pagador, which settles who pays. A signature request stores the customer and the
 * amount under a new token, and pagar must present that token with the same amount before it
 * checks the payment method, debits an account and adds the purchase. Where the cashier decides
 * the total, an intent must be created and polled before paying, because the amount check reads
 * its state.
 */
import { randomUUID } from 'node:crypto';
import type { SolicitudFirma } from '../../../src/app/modo';
import type { ModoWalletResource as Resource, OrdenPago, Plan } from '../../../src/app/qr/modo-wallet.resource';
import { Api, Bank, Usuario, mover, refuse, toCents } from '../../ground';
import { abrirBilletera, billeteraDe, duenoDe, exigirBilletera } from '../modo/billetera';
import { Codigo, codigos } from './codigos';
import { codigoDe, infoDe, metodoDe, plan, planesDe, precioDe, promosDe, rechazosDe, tarjetasDe } from './oferta';

const CVV = '123';
const PUBLICO = '/publico/modo/pagos';

interface Intencion {
  usuario: Usuario;
  codigo: Codigo;
  /** The total and the instalments that the cashier will choose. */
  cobro: Plan;
  /**
   * Both the polling route and montoValido compare this count with the code's demora, so the
   * cashier's total cannot be paid before it has been shown.
   */
  polls: number;
}

export function qr(api: Api, bank: Bank): void {
  // Balances are in cents: 50,000.00 and 300.00, and an overdraft of 12,500.00. The second account
  // is there to make a payment fail for lack of funds.
  const saldos: ['CA$' | 'CC$', number][] = [['CA$', 5_000_000], ['CA$', 30_000], ['CC$', -1_250_000]]; // prettier-ignore
  abrirBilletera(bank.persona('38181801', 'Úrsula Vega', 'Una cuenta con poco saldo y otra en descubierto', { saldos }));
  bank.notas.push(
    'Para pagar sin ingresar: ingresar, activar la billetera en este dispositivo y salir. El código de toda tarjeta es 123.',
    ...Object.entries(codigos).map(([texto, { muestra }]) => `QR ${texto.padEnd(14)} ${muestra}`),
    'Cualquier otro texto es un código ilegible.',
  );

  // Insertion order matters: montoValido takes the customer's last intent for a code.
  const intenciones = new Map<unknown, Intencion>();
  // Signatures that were requested and not yet spent, by token. The amount is kept so that a token
  // obtained for one payment does not sign another.
  const firmas = new Map<unknown, { usuario: Usuario; monto: number; conCvv: boolean }>();

  /** Without a session, the wallet's token identifies the customer. */
  function pagador(usuario: Usuario | undefined, token: string): Usuario {
    // The user in session wins over the owner of the token. exigirBilletera then checks the wallet
    // against the token in both cases.
    const dueno = usuario ?? bank.usuarios.find(({ cliente }) => cliente === duenoDe(bank, token));
    exigirBilletera(dueno ?? refuse('La billetera MODO no está activa en este dispositivo.'), token);
    return dueno!;
  }

  // Asks the bank for a second factor and reshapes its answer: the pair of coordinates becomes two
  // named fields. If the bank gives no firma, segundoFactorInfo stays undefined and the verdict
  // tells why. The token comes from the caller, so a retry can keep the one it has.
  function desafio(usuario: Usuario, tokenFirma?: string): SolicitudFirma {
    const { firma, ...veredicto } = bank.factor.solicitar(usuario);
    const [coordenadaA, coordenadaB] = firma?.coordenadas ?? [];
    const segundoFactorInfo = firma && { ...firma, coordenadas: undefined, coordenadaA, coordenadaB };
    return { ...veredicto, solicitudFirma: { tokenFirma, segundoFactorInfo } };
  }

  /** A token signs only once. But after wrong values from a coordinates card, the customer can try again with other cells. */
  function exigirFirma(usuario: Usuario, { firma: { tokenFirma, segundoFactor }, monto }: OrdenPago): void {
    const pedida = firmas.get(tokenFirma);
    // An unknown or spent token gives no pedida, so it fails here in the same way as another
    // customer's token or a changed amount.
    if (pedida?.usuario !== usuario || pedida.monto !== monto) refuse('La solicitud de firma venció. Volvé a intentarlo.');
    const valida = pedida.conCvv ? segundoFactor.cvv === CVV : bank.factor.verificar(usuario, segundoFactor);
    // Only a wrong answer from a coordinates card keeps its token, and the refusal then carries a
    // new challenge under it. A wrong card code, or another kind of factor, uses the token up.
    const reintento = !valida && !pedida.conCvv && usuario.factor === 'TARJETA_COORDENADAS';
    // This runs for a valid signature too, so sending the same payment twice fails the second
    // time.
    if (!reintento) firmas.delete(tokenFirma);
    if (valida) return;
    const solicitudFirma = reintento ? desafio(usuario, tokenFirma).solicitudFirma : undefined;
    refuse({ codigoError: 152, mensaje: 'El dato ingresado para firmar es incorrecto.', solicitudFirma });
  }

  function montoValido(usuario: Usuario, codigo: Codigo, { monto, modoInstallment }: OrdenPago): boolean {
    if (codigo.selectPaymentMethod) {
      // Only the customer's latest intent for this code counts. For CAJERO it needs two polls, and
      // the amount must equal the total that the cashier set. AUSENTE has an infinite demora, so
      // it never passes.
      const ultima = [...intenciones.values()].filter((otra) => otra.usuario === usuario && otra.codigo === codigo).at(-1);
      return !!ultima && ultima.polls >= codigo.demora! && ultima.cobro.totalAmount === monto;
    }
    // The number of instalments matters only if the bank finances the code; otherwise the total is
    // the price itself.
    const cuotas = codigo.installmentsFinancingEnable ? Number(modoInstallment?.realQuantity ?? 1) : 1;
    // The plan is computed again instead of trusting the amount sent. FINANCIADO costs 240,000 in
    // one or three payments, but 283,200 in six.
    if (codigo.status === 'CLOSED') return plan(precioDe(codigo), cuotas).totalAmount === monto;
    // With an open code the amount is already the total, so only the share is checked: 11,800 in
    // six must come with instalments of 1,966.67.
    const enCuotas = !modoInstallment || toCents(modoInstallment.amount) === Math.round(toCents(monto) / cuotas);
    // Both limits are included, so RANGO takes 100 and 500. Without limits, anything from one cent
    // up is valid.
    return enCuotas && monto >= Number(codigo.minAmount ?? 0.01) && monto <= Number(codigo.maxAmount ?? Infinity);
  }

  function pagar(usuario: Usuario, orden: OrdenPago) {
    const { cliente } = usuario;
    const { compras, vinculadas, favorita } = billeteraDe(cliente);
    const codigo = codigoDe(orden.qr);
    // The signature is spent before the checks below, so a payment that they turn down needs a new
    // one. An unreadable code fails earlier and leaves the token in place.
    exigirFirma(usuario, orden);
    // The id and the CBU must both belong to the same linked account.
    const cuenta = vinculadas.find((cuenta) => metodoDe(cuenta) === orden.accountId && cuenta.cbu === orden.cbu);
    const tarjeta = tarjetasDe(cliente).find(({ cardId }) => cardId === orden.modoCard?.cardId);
    // If the order names both an account and a card, the account is the one compared with the
    // rejected methods.
    const medio = cuenta ? orden.accountId : tarjeta?.cardId;
    if (!medio || rechazosDe(cliente, codigo).some(({ id }) => id === medio)) refuse('El comercio no acepta ese medio de pago.');
    if (tarjeta && orden.cvv !== CVV) refuse('El código de seguridad de la tarjeta no es válido.');
    if (codigo.exceedUserAvailableLimit || !montoValido(usuario, codigo, orden)) refuse('El monto no corresponde al código QR.');

    const [comercio, importe] = [codigo.merchantName!, toCents(orden.monto)];
    const propia = tarjeta?.banco === 'Orvalenta';
    // A debit card of the bank takes the money from the favourite account. A credit card or a card
    // of another bank moves no balance here; the purchase is only recorded.
    const debitada = propia && tarjeta.tipoTarjeta === 'Debito' ? favorita : cuenta;
    // Lack of funds is a normal answer with its own icon, not a refusal, and it leaves no purchase
    // behind.
    if (debitada && debitada.saldo < importe) return { icono: '1', mensaje: 'El pago fue rechazado por fondos insuficientes.' };
    if (debitada) mover(debitada, -importe, `PAGO CON QR ${comercio.toUpperCase()}`);
    const { modoInstallment: elegidas } = orden;
    const cuotas = elegidas ? { realQuantity: Number(elegidas.realQuantity), label: elegidas.label } : undefined;
    // Added at the front, so the list stays with the newest purchase first.
    compras.unshift({
      id: `compra-${bank.nuevoId()}`,
      comercio,
      importe,
      momento: Date.now(),
      status: 'APPROVED',
      cuenta,
      tarjeta,
      cuotas,
    });
    return { icono: '0', mensaje: '¡Listo! Tu pago fue aprobado.', cvv: propia ? CVV : undefined };
  }

  api.post<Resource['getPromocionesQR']>(`${PUBLICO}/qr/promociones`, ({ body }) => ({
    rewards: promosDe(pagador(undefined, body.tokenBilletera).cliente, codigoDe(body.qr), toCents(body.importe)),
  }));

  // Gives plans for an amount that the customer typed, which infoDe cannot do for an open code.
  // Only plans of the cards asked for are sent.
  api.post<Resource['sendCardInfoQR']>(`${PUBLICO}/qr/financiar`, ({ body }) => {
    const planes = planesDe(pagador(undefined, body.tokenBilletera).cliente, toCents(body.importe));
    return {
      modoPaymentPCTInstallmentsFinanceResponse: {
        installmentsFinancingPlans: planes.filter(({ cardId }) => body.idTarjetas.includes(String(cardId))),
      },
      unsupportedPaymentMethods: [{ id: 'ajena-debito', reason: 'UNSUPPORTED_DEBIT_CARD' }],
    };
  });

  // The same handlers serve both prefixes. Where there is no user in session, the wallet's token
  // has to identify one.
  for (const base of [PUBLICO, '/privado/modo/pagar']) {
    api.post<Resource['tieneBilleteraActiva']>(`${base}/billetera/activa`, ({ usuario, body }) => {
      const dueno = duenoDe(bank, body.tokenBilletera);
      const cliente = usuario?.cliente ?? dueno;
      const billeteraActiva = !!cliente && billeteraDe(cliente).estado === 'firmada';
      // A token without an owner counts as the customer's own. It is foreign only if it belongs to
      // a client other than the one in session.
      return { tokenPropio: !dueno || dueno === cliente, billeteraActiva, tokenCelularActivo: !!dueno };
    });

    api.post<Resource['getInfoQR']>(`${base}/qr/datos/v2`, ({ usuario, body }) =>
      infoDe(pagador(usuario, body.tokenBilletera).cliente, codigoDe(body.qr)),
    );

    api.post<Resource['crear']>(`${base}/qr/intencion/crear`, ({ usuario: enSesion, body }) => {
      const [usuario, codigo, id] = [pagador(enSesion, body.tokenBilletera), codigoDe(body.qr), randomUUID()];
      // Only a credit card gets six instalments. CAJERO costs 30,000, so after the discount the
      // total is 27,000 in one payment, or 31,860 in six with 18% interest.
      const aCredito = tarjetasDe(usuario.cliente).some(
        ({ cardId, tipoTarjeta }) => cardId === body.metodoPago.id && tipoTarjeta === 'Credito',
      );
      // The cashier gives a discount of 10%.
      intenciones.set(id, { usuario, codigo, cobro: plan(precioDe(codigo) * 0.9, aCredito ? 6 : 1), polls: 0 });
      return { id };
    });

    api.post<Resource['polling']>(`${base}/qr/intencion/polling`, ({ usuario, body }) => {
      const intencion = intenciones.get(body.id);
      if (intencion?.usuario !== pagador(usuario, body.tokenBilletera)) refuse('No encontramos el pago.');
      // The count goes up before the comparison. With a demora of 2, the first poll still reports
      // a pending person and the second returns the total.
      if (++intencion.polls < intencion.codigo.demora!) return { due: ['human_interaction'] };
      const { installment, totalAmount, totalFinancialCost, annualNominalRate } = intencion.cobro;
      return { due: [], cuotas: { ...installment, totalFinancialCost, annualNominalRate }, montoTotal: totalAmount };
    });

    api.post<Resource['solicitarFirma']>(`${base}/firma/solicitar`, ({ usuario: enSesion, body }) => {
      const [usuario, tokenFirma] = [pagador(enSesion, body.tokenBilletera), randomUUID()];
      // A card whose code was not given before is signed with that code. Direct debits and cards
      // with a known code use the customer's second factor at the bank.
      const conCvv = !body.debitoEnCuenta && !body.cvvPreexistente;
      firmas.set(tokenFirma, { usuario, monto: body.monto, conCvv });
      if (!conCvv) return desafio(usuario, tokenFirma);
      return {
        errorCode: 0,
        solicitudFirma: { tokenFirma, segundoFactorInfo: { tipoSegundoFactor: 'TARJETA_CVV', estadoSegunfoFactor: 'ACTIVO' } },
      };
    });

    api.post<Resource['pagar']>(`${base}/pagar`, ({ usuario, body }) => pagar(pagador(usuario, body.tokenBilletera), body));
  }
}
