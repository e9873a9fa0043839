/*
 * Reads the purchases paid by QR and takes a refund from the request to the signature. The steps
 * build on each other: the details of a purchase, what the merchant needs, the refund read from
 * the merchant's QR code, and the signed cancellation. Each step adds its result to the parameters
 * of the next screen, so `CompraParams` grows into `DevolucionParams` or `ReembolsoParams`. The
 * service keeps no state; each call takes the purchase again and combines its id with the current
 * token in `delPago`.
 */
import { Injectable, inject } from '@angular/core';
import { Api } from '../../core/http/api';
import { completed } from '../../core/http/complete';
import { leerLista, exigirRespuesta } from '../../shared/list/listas';
import type { MedioPago } from '../../shared/modo/medios';
import { ACTIVIDAD } from '../consultas';
import type { ModoFirmaDTO } from '../firma/desafio';
import { ConToken, ModoCoreService } from '../modo-core.service';

/** A purchase that was paid by QR. */
export interface Pago {
  /** The bank misspells the name in its answers only. */
  banckPaymentId: string;
  merchantName?: string;
  totalAmount?: number;
  status?: string;
  installments?: { realQuantity?: number; label?: string };
}

/** What the merchant needs to undo a purchase. */
interface Instrucciones {
  /**
   * Decides how the refund goes on: with `QR_CANCELLATION` the customer has a code to scan.
   */
  type?: 'QR_CANCELLATION' | 'MERCHANT_CANCELLATION';
  requiredValues?: { field: string; descripcion?: string | null; value?: string | number }[];
}

/** The refund that the merchant's QR code offers. */
interface Reembolso {
  totalAmount?: number;
  merchantName?: string;
  operationType?: string;
}

/**
 * The payment method is optional, because the details may name neither an account nor a card.
 */
export interface CompraParams {
  pago: Pago;
  medioPago?: MedioPago;
}

export interface DevolucionParams extends CompraParams {
  detalleCancelacion: Instrucciones;
}

/**
 * Extends the purchase and not `DevolucionParams`, because `detalleCancelacion` now holds the
 * refund from the QR code in place of the instructions.
 */
export interface ReembolsoParams extends CompraParams {
  detalleCancelacion: Reembolso;
  /** The scanned text. */
  qr: string;
}

/**
 * Requests spell the id correctly, unlike the answers, so `banckPaymentId` must be renamed before
 * sending.
 */
interface DelPago extends ConToken {
  bankPaymentId: string;
}

@Injectable({ providedIn: 'root' })
export class ModoCancelacionResource {
  private readonly api = inject(Api);

  readonly pagos = this.api.post<ConToken, { payments?: Pago[] }>('/privado/modo/pagos');
  readonly detalle = this.api.post<
    DelPago & { cuentas: string[] },
    { paymentPCTReportResponse?: Pago; account?: MedioPago; card?: MedioPago }
  >('/privado/modo/pagos/detalle');
  readonly instrucciones = this.api.post<DelPago, Instrucciones>('/privado/modo/pagos/cancelacion/detalle');
  readonly leerQr = this.api.post<DelPago & { qr: string }, Reembolso>('/privado/modo/pagos/cancelacion/qr');
  readonly cancelar = this.api.act(
    this.api.post<DelPago & { qr: string; modoFirmaDTO: ModoFirmaDTO }, unknown>('/privado/modo/pagos/cancelacion'),
    ACTIVIDAD,
  );
}

@Injectable({ providedIn: 'root' })
export class ModoCancelacionService {
  private readonly resource = inject(ModoCancelacionResource);
  private readonly core = inject(ModoCoreService);

  async getActividad(): Promise<Pago[]> {
    // An empty answer is handled by `exigirRespuesta` before `payments` is read. An answer that
    // merely lacks the list goes on to `leerLista`.
    return leerLista(this.resource.pagos(await this.core.token()).then((respuesta) => exigirRespuesta(respuesta).payments));
  }

  async getDetallesPago(pago: Pago): Promise<CompraParams> {
    const cuentas = this.core.filtrarCBUCuentasPermitidas();
    // With an empty answer, the details fall back to an empty object and the screen shows what the
    // list already knew.
    const detalle = (await this.resource.detalle({ ...(await this.delPago(pago)), cuentas })) ?? {};
    // The answer has two shapes: the purchase is either nested in `paymentPCTReportResponse` or
    // spread over the top level. `suelto` collects the second, without the account and the card.
    const { paymentPCTReportResponse, account, card, ...suelto } = detalle;
    // The purchase from the list is the base that the details complete. If both an account and a
    // card are present, the account counts.
    return { pago: completed(pago, paymentPCTReportResponse ?? suelto), medioPago: account ?? card };
  }

  async getDetallesCancelacion(pago: Pago): Promise<Instrucciones> {
    // Without instructions the next screen still opens, with no type and no data to list.
    return (await this.resource.instrucciones(await this.delPago(pago))) ?? {};
  }

  async solicitarCancelacion(pago: Pago, qr: string): Promise<Reembolso> {
    const reembolso = await this.resource.leerQr({ ...(await this.delPago(pago)), qr });
    // An empty answer must stop here, because the next screen would otherwise offer a refund
    // without content for signing.
    if (!reembolso) throw new Error('There is nothing to sign');
    return reembolso;
  }

  async firmarCancelacion(pago: Pago, qr: string, modoFirmaDTO: ModoFirmaDTO): Promise<unknown> {
    // Sends the scanned text again with the signature, so `qr` must be the one that
    // `solicitarCancelacion` read.
    return this.resource.cancelar({ ...(await this.delPago(pago)), qr, modoFirmaDTO });
  }

  private async delPago({ banckPaymentId }: Pago): Promise<DelPago> {
    return { ...(await this.core.token()), bankPaymentId: banckPaymentId };
  }
}
