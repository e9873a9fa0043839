import { Injectable, inject } from '@angular/core';
import { Api } from '../../core/http/api';
import type { ConFirma } from '../../shared/confirmacion/confirmacion.component';
import type { Contacto } from '../contactos/contactos.service';
import type { SolicitudFirma } from '../firma/desafio';

interface Transferencia {
  currencyCode?: string;
  reasonCode: string;
  reasonDescription: string;
  nota?: string;
  sourceCbuHash: string;
  sourceAccountId?: string;
  beneficiario?: string;
  conFirma: ConFirma;
}

/** A created operation with its challenge, which is missing if the operation waits for other signers. */
export interface EnvioCreado extends SolicitudFirma {
  solicitarFirmaResponse?: SolicitudFirma;
}

@Injectable({ providedIn: 'root' })
export class ModoEnviaResource {
  private readonly api = inject(Api);

  readonly contactosEnvia = this.api.post<{ phoneNumbers: { phoneNumber: string }[] }, Contacto[]>('/privado/modo/envia/contactos');
  /** `modoRequestDTO` is the wallet's token. */
  readonly contactosFrecuentes = this.api.post<{ modoRequestDTO: string }, Contacto[]>('/privado/modo/envia/contactosFrecuentes', {
    quiet: true,
  });
  readonly enviar = this.api.create<Transferencia & { phoneNumber?: string; importe: number }, EnvioCreado>(
    '/privado/modo/envia/transferencia/',
  );
  /** `importe` is the amount as the payment request shows it: "1.234,56". */
  readonly pagarPedido = this.api.create<Transferencia & { cupon: string; importe: string; tokenBilletera: string }, EnvioCreado>(
    '/privado/modo/pedi/transferencia',
  );
}
