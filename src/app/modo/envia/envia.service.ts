import { Injectable, inject } from '@angular/core';
import type { Pedido } from '../../core/modo/modo-pedi.service';
import { formatAmount } from '../../core/money';
import type { ConFirma } from '../../shared/confirmacion/confirmacion.component';
import type { Concepto } from '../../transferencias';
import { Contacto, nombreDe } from '../contactos/contactos.service';
import type { CuentaBilletera } from '../medios-pago/medios-pago.service';
import { ModoCoreService } from '../modo-core.service';
import { EnvioCreado, ModoEnviaResource } from './envia.resource';

/** The central bank's code for general reasons. Payments of a request always use it; other transfers have it as the default. */
export const VARIOS = { codigo: 'VAR', descripcion: 'Varios' };

export interface EnvioDinero {
  cuentaOrigen?: CuentaBilletera;
  concepto?: Concepto;
  observacion: string;
  monto: number;
}

/** A transfer has a `contacto`. The payment of a request has a `cupon`, which fixes amount, recipient and reason. */
export interface EnvioParams {
  contacto?: Contacto;
  cupon?: Pedido;
  envioDinero?: EnvioDinero;
}

/** The recipient's name, or the phone number of a contact without a name. */
export const destinatario = ({ cupon, contacto }: EnvioParams): string =>
  cupon ? cupon.user_name || '(sin nombre)' : nombreDe(contacto!) || contacto!.modoUserPhoneNumber.phoneNumber;

export const importe = ({ cupon, envioDinero }: EnvioParams): string => `$ ${formatAmount(cupon ? cupon.amount : envioDinero?.monto)}`;

@Injectable({ providedIn: 'root' })
export class ModoEnviaService {
  private readonly resource = inject(ModoEnviaResource);
  private readonly core = inject(ModoCoreService);

  crearOperacionEnvio(
    { cuentaOrigen, concepto, observacion, monto }: EnvioDinero,
    contacto: Contacto,
    conFirma: ConFirma,
  ): Promise<EnvioCreado> {
    const { normalizedPhoneNumber, phoneNumber } = contacto.modoUserPhoneNumber;
    return this.resource.enviar({
      currencyCode: cuentaOrigen!.currencyCode,
      reasonCode: concepto!.businessPK,
      reasonDescription: concepto!.description,
      phoneNumber: normalizedPhoneNumber || phoneNumber,
      nota: observacion,
      sourceCbuHash: cuentaOrigen!.cbuHash,
      sourceAccountId: cuentaOrigen!.id,
      importe: monto,
      beneficiario: nombreDe(contacto),
      conFirma,
    });
  }

  async ejecutarPedido(cupon: Pedido, cuentaOrigen: CuentaBilletera, conFirma: ConFirma): Promise<EnvioCreado> {
    return this.resource.pagarPedido({
      cupon: cupon.id,
      currencyCode: cuentaOrigen.currencyCode,
      reasonDescription: VARIOS.descripcion,
      reasonCode: VARIOS.codigo,
      nota: cupon.note,
      sourceCbuHash: cuentaOrigen.cbuHash,
      sourceAccountId: cuentaOrigen.id,
      importe: cupon.amount,
      beneficiario: cupon.user_name,
      conFirma,
      ...(await this.core.token()),
    });
  }
}
