import { Injectable, inject } from '@angular/core';
import { Api } from '../core/http/api';

interface OfertaSeguro {
  /** "OK" when there is an offer. */
  errorMessage: string;
  nombreImagen: string;
  idSeguro: number;
}

export interface AccionSeguro {
  accion: 'COTIZAR_SEGURO_COMPONENTE' | 'COTIZAR_SEGURO_POPUP' | 'POSPONER_SEGURO_POPUP' | 'RECHAZAR_SEGURO_POPUP';
  idSegAutogestion: number;
}

const REGISTRAR = '/privado/seguros/registrarAccionSocio';

@Injectable({ providedIn: 'root' })
export class SegurosResource {
  private readonly api = inject(Api);

  /** Sends `componente` also in the address, unless it is null. */
  segurosPopup(componente: string | null): Promise<OfertaSeguro> {
    const query = componente ? `?${new URLSearchParams({ componente })}` : '';
    return this.api.post<{ componente: string | null }, OfertaSeguro>(`/privado/seguros/popup${query}`)({ componente });
  }

  readonly registrarSocios = this.api.post<AccionSeguro, { errorMessage: string; linkAseguradora: string } | undefined>(REGISTRAR);
  /** Notes that the customer refused the offer or postponed it. */
  readonly anotar = this.api.note<AccionSeguro>(REGISTRAR);
}
