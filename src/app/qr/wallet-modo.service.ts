/*
 * Builds and sends the requests of a QR payment, from the check of the wallet to the charge
 * itself. The wallet token, in most calls with the device's fingerprint, is read again for each
 * request and not kept here. The signature request and the payment both take their amount from
 * `cobroDe`, so they agree only if they get the same plan and cashier data. For cards they also
 * share the security code stored on the device: one reports it, the other sends it and may replace
 * it.
 */
import { Injectable, inject } from '@angular/core';
import { outcome } from '../core/http/outcome';
import { logFailure } from '../core/log';
import { ModoCoreService, ModoTarjetasDBService } from '../modo';
import { DatosFactor, TipoSegundoFactor, clavesEnviadas } from '../segundo-factor';
import { Id, Intencion, ModoWalletResource, OrdenPago, RespuestaPago } from './modo-wallet.resource';
import { MedioTarjeta, PagoElegido, cobroDe, esPropia, paymentDe } from './pago';

export type WalletStatus = 'activo' | 'activo-otro-dispositivo' | 'inactivo' | 'no-pertenece-al-usuario';

interface FirmaQR {
  secondFactorType: TipoSegundoFactor;
  /**
   * The signature's token, sent to the bank as `tokenFirma`. `pagar` does not ask for one itself.
   */
  token?: string;
  secondFactorData: DatosFactor;
}

/** The requests of a QR payment. Each one identifies this device's wallet. */
@Injectable({ providedIn: 'root' })
export class WalletMODOService {
  private readonly resource = inject(ModoWalletResource);
  private readonly modo = inject(ModoCoreService);
  private readonly tarjetas = inject(ModoTarjetasDBService);

  /**
   * The order of the checks decides the answer: a token that is not the user's own wins over the
   * other flags. An empty answer from the bank counts as no flags at all, so it gives
   * "no-pertenece-al-usuario".
   */
  async tieneBilleteraActivaPublico(): Promise<WalletStatus> {
    const dispositivo = await this.dispositivo();
    if (!dispositivo.tokenBilletera) return 'inactivo';
    const { tokenPropio, billeteraActiva, tokenCelularActivo } = (await this.resource.tieneBilleteraActiva(dispositivo)) ?? {};
    if (!tokenPropio) return 'no-pertenece-al-usuario';
    if (!billeteraActiva) return 'inactivo';
    return tokenCelularActivo ? 'activo' : 'activo-otro-dispositivo';
  }

  async getInfoQR(qr: string) {
    return this.resource.getInfoQR({ ...(await this.dispositivo()), qr });
  }

  async sendCardInfoQR(idTarjetas: string[], importe: number, qr: string) {
    const { tokenBilletera, fingerprint } = await this.dispositivo();
    return this.resource.sendCardInfoQR({ tokenBilletera, importe, idTarjetas, qr, fingerprint });
  }

  async getPromocionesQR(importe: number, qr: string) {
    const { tokenBilletera, fingerprint } = await this.dispositivo();
    return this.resource.getPromocionesQR({ tokenBilletera, importe, qr, fingerprint });
  }

  async crear(intencion: Intencion) {
    return this.resource.crear({ ...(await this.dispositivo()), ...intencion });
  }

  async polling(id: Id) {
    return this.resource.polling({ id, ...(await this.dispositivo()) });
  }

  /** Tells the bank whether the card's security code is stored on this device: the required factor depends on it. */
  async solicitarFirma(pago: PagoElegido) {
    const { medio } = pago;
    // An account has no security code, so the storage is not read for it.
    const guardada = medio.type === 'CARD' ? await this.tarjetas.getTarjeta(medio.cardId) : null;
    return this.resource.solicitarFirma({
      tokenBilletera: await this.modo.getTokenBilleteraMODO(),
      monto: cobroDe(pago).centavos / 100,
      debitoEnCuenta: medio.type === 'ACCOUNT',
      cvvPreexistente: !!guardada,
      cvvFechaCaptura: guardada?.fechaIngreso ? new Date(guardada.fechaIngreso).toISOString() : '',
    });
  }

  async pagar(pago: PagoElegido, firma: FirmaQR): Promise<RespuestaPago | undefined> {
    const orden = { ...(await this.dispositivo()), ...ordenDe(pago, firma) };
    return pago.medio.type === 'CARD' ? this.pagarConTarjeta(orden, pago.medio) : this.resource.pagar(orden);
  }

  private async pagarConTarjeta(orden: OrdenPago, tarjeta: MedioTarjeta): Promise<RespuestaPago | undefined> {
    const { cardId } = tarjeta;
    const tipeado = orden.firma.segundoFactor.cvv;
    // Read before the deletion below, because the order still carries the old code.
    const guardada = await this.tarjetas.getTarjeta(cardId);
    // If the bank asks for the code although one is stored, the stored one is too old.
    if (guardada && tipeado) this.tarjetas.borrarTarjeta(cardId).catch((fallo) => logFailure('Card code', fallo));
    // With 111 stored and 222 typed, `cvv` is 111 and the typed 222 stays in the signature. With
    // nothing stored, the typed code fills both places.
    const respuesta = await this.resource.pagar({ ...orden, cvv: guardada?.cvv ?? tipeado, cvvOtroBanco: !esPropia(tarjeta) });
    // Only `icono` decides whether the payment is done: an `errorCode` of 0 without it does not
    // count. Codes of other banks' cards are not saved.
    if (esPropia(tarjeta) && respuesta?.cvv && outcome({ icono: respuesta.icono }) === 'done') {
      // Not awaited, and a failure is dropped: the payment is already made, and a storage problem
      // must not make it look failed.
      this.tarjetas.guardarTarjeta(cardId, respuesta.cvv).catch(() => undefined);
    }
    return respuesta;
  }

  private async dispositivo() {
    const fingerprint = await this.modo.getFingerprint();
    return { tokenBilletera: await this.modo.getTokenBilleteraMODO(), fingerprint };
  }
}

/**
 * Turns the payment and its second factor into the bank's order, without the device's data. Card
 * and account fields exclude each other: an account sends `modoCard` as null, and a card sends
 * `cbu` and `accountId` empty.
 */
function ordenDe(pago: PagoElegido, { secondFactorType: tipo, secondFactorData: factor, token }: FirmaQR) {
  const { medio, qr } = pago;
  const { installmentsFinancingEnable, merchantName, currency } = paymentDe(pago);
  const { centavos, cuotas } = cobroDe(pago);
  const cuenta = medio.type === 'ACCOUNT' ? medio : undefined;
  // A typed card code goes as `cvv`. Other factors use the keys that `clavesEnviadas` gives, and
  // where it gives none, the password goes as `claveIngreso`.
  const claves = tipo === 'TARJETA_CVV' ? { cvv: factor.cvv } : (clavesEnviadas(tipo, factor) ?? { claveIngreso: factor.contrasena });
  return {
    tipoMedioDePago: medio.type,
    modoCard: medio.type === 'CARD' ? { ...medio, vinculada: true, type: undefined, seleccionada: undefined, habilitada: undefined } : null,
    cbu: cuenta?.cbuNumber ?? '',
    accountId: cuenta?.accountId ?? '',
    modoInstallment: cuotas,
    sistemasPropios: installmentsFinancingEnable,
    comercio: merchantName,
    monto: centavos / 100,
    qr,
    currencyCode: currency,
    firma: { segundoFactor: { tipoSegundoFactor: tipo, ...claves }, tokenFirma: token },
  };
}
