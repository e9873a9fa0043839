import { Injectable, inject } from '@angular/core';
import { CONST_CORE } from '../config/const-core';
import { Api } from '../http/api';
import { errorBody } from '../http/error-body';
import { NavigationService } from '../navigation/navigation.service';
import { UserService } from '../user/user.service';
import { ModoTokenDBService } from './modo-token-db.service';

const { estadosBilletera } = CONST_CORE.MODO;

export type EstadoBilletera = (typeof estadosBilletera)[keyof typeof estadosBilletera];

interface BilleteraActiva {
  billeteraActiva: boolean;
  /** The wallet was completed and signed. */
  billeteraConfirmada: boolean;
  /** The token is that of an active wallet, on this device. */
  tokenCelularActivo: boolean;
  tokenActivo: boolean;
  /** The token belongs to whoever is logged in. */
  tokenPropio: boolean;
  celular?: string;
  email?: string;
}

@Injectable({ providedIn: 'root' })
export class ModoBilleteraService {
  private readonly tokens = inject(ModoTokenDBService);
  private readonly users = inject(UserService);
  private readonly navigation = inject(NavigationService);
  private readonly activa = inject(Api).post<{ tieneToken: boolean; tokenBilletera: string | null }, BilleteraActiva>(
    '/privado/modo/billetera/activa',
  );

  /** Without an answer of the bank there is none, and the wallet's error screen tells so. */
  async getEstadoBilletera(): Promise<EstadoBilletera | undefined> {
    try {
      const token = await this.tokens.getToken();
      const billetera = await this.activa({ tieneToken: !!token, tokenBilletera: token || null });
      Object.assign(this.users.user, { celularMODO: billetera.celular, emailMODO: billetera.email });
      return estado(billetera, !!token);
    } catch (failure) {
      const continuar = { estado: 'banca.cuentas', textoBtn: 'Volver' };
      this.navigation.go('banca.modo.error.banca', { error: errorBody(failure), continuar });
      return undefined;
    }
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
