import { Injectable, inject } from '@angular/core';
import { SETTINGS } from '../../../settings';
import { CONST_CORE } from '../../core/config/const-core';
import { foundNothing, reasonOf } from '../../core/http/outcome';
import { NavigationService } from '../../core/navigation/navigation.service';
import { onSessionEnd } from '../../core/session/session-end';
import { listaDe, itemsDe } from '../../shared/list/listas';
import type { CuentaTarjeta } from '../tarjetas.model';
import type { CondicionesCuotificacion, DeCuenta, DestinoViaje, PlasticoCabal } from './cabal.model';
import { TarjetaCabalResource } from './tarjeta-cabal.resource';

/** Why the Cabal screens can't show an account. */
interface Impedimento {
  mensaje: string;
  fallo?: unknown;
}

/** A travel notice in preparation: each step fills in more. Days are "2026-12-24". */
export interface AvisoDeViaje {
  tarjetasSeleccionadas?: PlasticoCabal[];
  destino?: DestinoViaje;
  fechaDesde?: string;
  fechaHasta?: string;
}

const { generico } = CONST_CORE.mensajeError;
const SIN_PLASTICOS = `No existen plasticos Activos. Comuníquese con Orvalenta Responde al ${SETTINGS.callCentrePhone} de lunes a viernes de 8:00 a 20:00 hs.`;

/** The data that the Cabal screens share: the account that was chosen in the card list, and what the customer prepares for it. */
@Injectable({ providedIn: 'root' })
export class TarjetaCabalService {
  private readonly resource = inject(TarjetaCabalResource);
  private readonly navigation = inject(NavigationService);

  accountData?: CuentaTarjeta & DeCuenta;
  /** Resolves with the reason why the account can't be used, or with undefined after `accountData.componente` has been set. */
  impedimento?: Promise<Impedimento | undefined>;
  condicionesCuotificacion?: CondicionesCuotificacion;
  aviso: AvisoDeViaje = {};

  constructor() {
    onSessionEnd(() => this.olvidar());
  }

  elegir(cuenta: CuentaTarjeta): void {
    this.olvidar();
    this.accountData = { ...cuenta };
    this.impedimento = this.buscar(this.accountData);
  }

  olvidar(): void {
    this.accountData = this.impedimento = this.condicionesCuotificacion = undefined;
    this.aviso = {};
  }

  /** Calls `accion` after the account has been checked. Without a usable account, the card list opens and the promise never resolves. */
  async pedir<T>(accion: (cuenta: DeCuenta) => Promise<T>): Promise<T> {
    const cuenta = this.accountData;
    if (cuenta && !(await this.impedimento)) return accion({ nroCuenta: cuenta.nroCuenta, componente: cuenta.componente });
    this.navigation.go('banca.tarjetas-listado');
    return new Promise(() => undefined);
  }

  private async buscar(cuenta: DeCuenta): Promise<Impedimento | undefined> {
    const { nroCuenta } = cuenta;
    try {
      const hallada = listaDe((await this.resource.findCuentasCabal())?.cuentas).find(
        ({ numeroCuenta }) => String(numeroCuenta) === String(nroCuenta),
      );
      if (!hallada) return { mensaje: SIN_PLASTICOS };
      cuenta.componente = hallada.componente;
      const tarjetas = await this.resource.findTarjetasPorCuenta({ nroCuenta, componente: cuenta.componente });
      return itemsDe(tarjetas).length ? undefined : { mensaje: generico };
    } catch (fallo) {
      return { fallo, mensaje: (!foundNothing(fallo) && reasonOf(fallo)) || generico };
    }
  }
}
