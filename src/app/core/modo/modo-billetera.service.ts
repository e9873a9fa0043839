import { Injectable, inject } from '@angular/core';
import { Api } from '../http/api';
import { logFailure } from '../log';
import { whileInSession } from '../session/session-end';
import { UserService } from '../user/user.service';
import { errorGenerico } from './error-generico';
import { ModoTokenDBService } from './modo-token-db.service';

export const estadosBilletera = {
  activa: 'activa',
  noPerteneceUsuario: 'no-pertenece-usuario',
  activaOtroDispositivo: 'activa-otro-dispositivo',
  confirmadaNoActiva: 'confirmada-no-activa',
  inactiva: 'inactiva',
} as const;

export type EstadoBilletera = (typeof estadosBilletera)[keyof typeof estadosBilletera];

interface BilleteraActiva {
  billeteraActiva: boolean;
  /** The wallet was completed and signed. */
  billeteraConfirmada: boolean;
  /** This device's token belongs to the customer's active wallet. */
  tokenCelularActivo: boolean;
  tokenActivo: boolean;
  /** False if this device's token belongs to another customer. */
  tokenPropio: boolean;
  celular?: string;
  email?: string;
}

/** Reads the state of the customer's wallet, activates it on this device, and deletes one that was not completed. */
@Injectable({ providedIn: 'root' })
export class ModoBilleteraService {
  private readonly api = inject(Api);
  private readonly tokens = inject(ModoTokenDBService);
  private readonly users = inject(UserService);
  private readonly errorGenerico = errorGenerico();
  private readonly whileInSession = whileInSession();
  private readonly activa = this.api.post<{ tieneToken: boolean; tokenBilletera: string | null }, BilleteraActiva>(
    '/privado/modo/billetera/activa',
  );
  private readonly regenerar = this.api.get<void, { token?: string } | undefined>('/privado/modo/billetera/token/regenerar');

  readonly eliminarBilletera = this.api.get<void, unknown>('/privado/modo/billetera/eliminar');

  /** Also stores the wallet's phone and e-mail in the user record. */
  async tieneBilleteraMODOActiva(): Promise<EstadoBilletera> {
    const token = await this.whileInSession(this.tokens.getToken());
    const billetera = await this.activa({ tieneToken: !!token, tokenBilletera: token || null });
    Object.assign(this.users.user, { celularMODO: billetera.celular, emailMODO: billetera.email });
    return estado(billetera, !!token);
  }

  /** `undefined` if the request fails: the wallet's error screen then opens. */
  getEstadoBilletera(): Promise<EstadoBilletera | undefined> {
    return this.tieneBilleteraMODOActiva().catch((failure) => void this.errorGenerico(failure));
  }

  async regenerarToken(): Promise<void> {
    await this.whileInSession(this.tokens.setToken((await this.regenerar())?.token));
    void this.tieneBilleteraMODOActiva().catch((failure) => logFailure('Wallet state', failure));
  }
}

function estado(billetera: BilleteraActiva, hasToken: boolean): EstadoBilletera {
  const { billeteraActiva, billeteraConfirmada, tokenCelularActivo, tokenActivo, tokenPropio } = billetera;
  if (billeteraActiva && billeteraConfirmada) {
    if (tokenCelularActivo) return estadosBilletera.activa;
    return tokenActivo && hasToken ? estadosBilletera.noPerteneceUsuario : estadosBilletera.activaOtroDispositivo;
  }
  if (hasToken && !tokenPropio) return estadosBilletera.noPerteneceUsuario;
  return billeteraActiva ? estadosBilletera.confirmadaNoActiva : estadosBilletera.inactiva;
}
