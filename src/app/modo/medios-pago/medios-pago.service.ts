import { Injectable, inject } from '@angular/core';
import { Api } from '../../core/http/api';
import { onSessionEnd } from '../../core/session/session-end';
import { UserService } from '../../core/user/user.service';
import { modoBankAccountToString, saldoEnCentavos } from '../../shared/formats/modo';
import { leerLista } from '../../shared/list/listas';
import type { CuentaModo, TarjetaModo } from '../../shared/modo/medios';
import { MEDIOS_DE_PAGO } from '../consultas';
import type { ModoFirmaDTO } from '../firma/desafio';
import { ConToken, ModoCoreService, cbuDe } from '../modo-core.service';

/** Fields that are added to the wallet's accounts from the bank's own data. They are never sent back. */
const agregados = ['cuentaFormateada', 'descripcionCorta', 'descripcionLarga', 'id', 'tipoYcuentaFormateada', 'simboloMoneda'] as const;

export type CuentaBilletera = CuentaModo & Partial<Record<(typeof agregados)[number], string>> & { tipoYcuentaFormateada: string };

/** One kind is edited at a time: the other list is empty. */
export interface MediosPago {
  cuentas: CuentaBilletera[];
  tarjetas: TarjetaModo[];
}

/** The lists as they came, and the copy that the customer changes. */
export interface Edicion {
  mediosPagoSrc: MediosPago;
  mediosPagoView: MediosPago;
}

export const vinculadas = <T extends { vinculada?: boolean }>(medios: T[]): T[] => medios.filter(({ vinculada }) => vinculada);

type Firmado = ConToken & { modoFirmaDTO: ModoFirmaDTO };
type Busqueda = ConToken & { refreshToken: ''; cuentas: string[] };
type Tarjetas = { fingerprint: object; tarjetas: TarjetaModo[] };

@Injectable({ providedIn: 'root' })
export class ModoMediosPagoResource {
  private readonly api = inject(Api);

  readonly cuentasModo = this.api.post<Busqueda & { onboarding: boolean }, CuentaModo[]>('/privado/modo/cuentas/modo/search');
  readonly cuentasBanco = this.api.post<string[], CuentaModo[]>('/privado/modo/cuentas/orvalenta/search');
  readonly tarjetasBanco = this.api.get<{ idDidivi: string | null }, TarjetaModo[]>('/privado/modo/tarjetas/:idDidivi');
  readonly guardar = this.cambio<ConToken & Tarjetas & { cuentas: CuentaModo[] }>('/privado/modo/cuentas/medios_pago');
  readonly cuentasGestion = this.api.post<Busqueda, CuentaModo[]>('/privado/modo/cuentas/gestionar/cuentas');
  readonly tarjetasGestion = this.api.post<ConToken & { idDidivi: string | null }, TarjetaModo[]>(
    '/privado/modo/tarjetas/gestionar/tarjetas',
  );
  readonly vincularCuentas = this.cambio<Firmado & { cuentasVincular: CuentaModo[]; cuentasDesvincular: CuentaModo[] }>(
    '/privado/modo/cuentas/gestionar/vincular_desvincular',
  );
  readonly vincularTarjetas = this.cambio<Firmado & Tarjetas>('/privado/modo/tarjetas/vincular_desvincular');
  readonly favorita = this.cambio<Firmado & { cbuHash: string }>('/privado/modo/cuentas/favorita');

  private cambio<In>(path: string) {
    return this.api.act(this.api.post<In, unknown>(path), MEDIOS_DE_PAGO);
  }
}

/** The accounts and cards that the wallet may use. */
@Injectable({ providedIn: 'root' })
export class ModoMediosPagoService {
  private readonly resource = inject(ModoMediosPagoResource);
  private readonly core = inject(ModoCoreService);
  private readonly users = inject(UserService);

  /** Chosen during the registration; kept until its signature. */
  cuentasOnboarding: CuentaBilletera[] = [];
  tarjetasOnboarding: TarjetaModo[] = [];

  constructor() {
    onSessionEnd(() => this.vaciarOnboarding());
  }

  vaciarOnboarding(): void {
    this.cuentasOnboarding = [];
    this.tarjetasOnboarding = [];
  }

  async getCuentasMODO(onboarding: boolean): Promise<CuentaBilletera[]> {
    const cuentas = this.core.filtrarCBUCuentasPermitidas();
    return this.completar(this.resource.cuentasModo({ ...(await this.core.token()), refreshToken: '', cuentas, onboarding }));
  }

  /** The accounts that the wallet knows. If there are none, or with `cuentasVEXO`, the bank's own accounts. */
  async getCuentasOnboarding(cuentasVEXO: boolean): Promise<CuentaBilletera[]> {
    const conocidas = cuentasVEXO ? [] : await this.getCuentasMODO(true);
    return porSaldo(
      conocidas.length ? conocidas : await this.completar(this.resource.cuentasBanco(this.core.filtrarCBUCuentasPermitidas())),
    );
  }

  getTarjetasVEXO(): Promise<TarjetaModo[]> {
    return this.conTitular(this.resource.tarjetasBanco({ idDidivi: this.users.user.idDidiviEmpresa }));
  }

  async guardarCuentasYTarjetasVEXOMODO(): Promise<void> {
    const medios = { cuentas: this.cuentasOnboarding.map(sinAgregados), tarjetas: this.tarjetasOnboarding };
    await this.resource.guardar({ fingerprint: await this.core.getFingerprint(), ...medios, ...(await this.core.token()) });
    // Clear the choice only after a success: otherwise a customer who signs again after a failure would send empty lists, and see a
    // success.
    this.vaciarOnboarding();
  }

  async getCuentasGestionMediosPago(): Promise<CuentaBilletera[]> {
    const cuentas = this.core.filtrarCBUCuentasPermitidas();
    return porSaldo(await this.completar(this.resource.cuentasGestion({ ...(await this.core.token()), cuentas, refreshToken: '' })));
  }

  async getTarjetasGestionMediosPago(): Promise<TarjetaModo[]> {
    return this.conTitular(this.resource.tarjetasGestion({ ...(await this.core.token()), idDidivi: this.users.user.idDidiviEmpresa }));
  }

  /** Links and unlinks accounts. Only what has changed is sent. */
  async vincularDesvincularCuentas(antes: CuentaBilletera[], ahora: CuentaBilletera[], modoFirmaDTO: ModoFirmaDTO): Promise<unknown> {
    const estaban = vinculadas(antes).map(({ cbuHash }) => cbuHash);
    const cambiadas = ahora.filter(({ cbuHash, vinculada }) => !!vinculada !== estaban.includes(cbuHash)).map(sinAgregados);
    return this.resource.vincularCuentas({
      ...(await this.core.token()),
      cuentasVincular: vinculadas(cambiadas),
      cuentasDesvincular: cambiadas.filter(({ vinculada }) => !vinculada),
      modoFirmaDTO,
    });
  }

  async vincularDesvincularTarjetas(tarjetas: TarjetaModo[], modoFirmaDTO: ModoFirmaDTO): Promise<unknown> {
    return this.resource.vincularTarjetas({
      fingerprint: await this.core.getFingerprint(),
      ...(await this.core.token()),
      modoFirmaDTO,
      tarjetas,
    });
  }

  async cambiarCuentaFavorita({ cbuHash }: CuentaModo, modoFirmaDTO: ModoFirmaDTO): Promise<unknown> {
    return this.resource.favorita({ cbuHash, ...(await this.core.token()), modoFirmaDTO });
  }

  /** Adds the bank's own data to the wallet's accounts. An account that the bank's list lacks keeps the wallet's name. */
  private async completar(pedido: Promise<CuentaModo[]>): Promise<CuentaBilletera[]> {
    return (await leerLista(pedido)).map((cuenta) => {
      const propia = this.users.user.cuentas?.find((propia) => cbuDe(propia) === String(cuenta.cbuNumber));
      const campos = Object.entries(propia ?? {}).filter(([campo]) => esAgregado(campo));
      return { ...cuenta, tipoYcuentaFormateada: modoBankAccountToString(cuenta), ...Object.fromEntries(campos) };
    });
  }

  /** The network wants the holder's name with each card that is linked. */
  private async conTitular(pedido: Promise<TarjetaModo[]>): Promise<TarjetaModo[]> {
    const { nombreOperador, apellidoOperador } = this.users.user;
    return (await leerLista(pedido)).map((tarjeta) => ({
      ...tarjeta,
      firstName: nombreOperador?.trim(),
      lastName: apellidoOperador?.trim(),
    }));
  }
}

const esAgregado = (campo: string) => (agregados as readonly string[]).includes(campo);

const sinAgregados = (cuenta: CuentaBilletera) =>
  Object.fromEntries(Object.entries(cuenta).filter(([campo]) => !esAgregado(campo))) as unknown as CuentaModo;

/** Sorts by balance, the highest first, and converts it to the number that is sent back. Accounts without a balance come last. */
function porSaldo(cuentas: CuentaBilletera[]): CuentaBilletera[] {
  const legible = (cuenta: CuentaModo) => !Number.isNaN(saldoEnCentavos(cuenta));
  const legibles = cuentas.filter(legible).map((cuenta) => ({ ...cuenta, saldo: saldoEnCentavos(cuenta) / 100 }));
  return [...legibles.sort((a, b) => b.saldo - a.saldo), ...cuentas.filter((cuenta) => !legible(cuenta))];
}
