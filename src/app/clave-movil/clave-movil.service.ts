import { Injectable, inject } from '@angular/core';
import type { Semilla } from '../core/database/seed-table';
import { SqliteWrapService } from '../core/database/sqlite-wrap.service';
import { listaDe } from '../shared/list/listas';
import { CelularHabilitado, ClaveMovilResource } from './clave-movil.resource';
import { decryptSeed } from './seed-format';
import { TokenServer } from './token-server';
import { genTotp, getTotpTtl } from './totp';

/** The error message after a tap, if the stored seed is missing or can't be read. */
export const SIN_SEMILLA = 'No pudimos leer la Clave Móvil guardada en este dispositivo. Por favor, intentá nuevamente.';

/**
 * The mobile key (clave móvil) of this device: a seed, from which it makes six-digit codes. The seed is stored encrypted, and
 * read with the customer's 4-digit key.
 */
@Injectable({ providedIn: 'root' })
export class ClaveMovilService {
  private readonly database = inject(SqliteWrapService);
  private readonly server = inject(TokenServer);
  private readonly resource = inject(ClaveMovilResource);

  readonly solicitarFirma = this.resource.solicitarFirma;
  readonly haySemilla = this.database.haySemilla;

  /** The phones that the bank has certified. */
  async celularesHabilitados(): Promise<CelularHabilitado[]> {
    return listaDe((await this.resource.getHabilitados())?.celularesHabilitados).filter((celular) => celular.numero);
  }

  /** Downloads the encrypted seed for the code of the SMS (`coupon`). Rejects with the error message to show. */
  async getEncryptedSeed(coupon: string): Promise<string> {
    const answer = await this.server.ask({ cupon: coupon }, 50_000).catch(() => {
      throw new Error('Código de asociación incorrecto (cód. 99)');
    });
    if (JSON.stringify(answer)?.includes('URL Incorrecta - contacte Soporte Security')) {
      throw new Error('Código de asociación incorrecto (cód. 99)');
    }
    const seed: unknown = Array.isArray(answer) ? answer[0] : undefined;
    if (typeof seed !== 'string') throw new Error('Código de asociación incorrecto (cód. 70)');
    return seed;
  }

  /** How far this device's clock runs ahead of the token server's, in milliseconds. */
  async getTimeDelta(): Promise<{ delta: number; sincronizacion?: number }> {
    const answer = await this.server.ask({ timesyncmanual: 'do' }, 20_000).catch(() => undefined);
    const [time, sincronizacion] = Array.isArray(answer) ? answer : [];
    // The server sends the time as a number or as a text.
    if (!Number(time)) throw new Error('No se pudo obtener el delta');
    return { delta: Date.now() - Number(time), sincronizacion };
  }

  decryptedSeed(encryptedSeed: string | null, passcode: string): string | null {
    return encryptedSeed && decryptSeed(encryptedSeed, passcode);
  }

  genToken(seed: string, delta: number | string): string {
    return genTotp(seed, delta);
  }

  /** Whole seconds for which the current code is still valid. */
  getOTPTimeoutInSeconds(delta: number | string): number {
    return Math.floor(getTotpTtl(delta) / 1000);
  }

  /** The stored seed, if there is one. */
  async semilla(): Promise<Semilla | undefined> {
    return this.database.seed(await this.database.getSeed());
  }

  /** The current code, from the seed on this device; null when the 4-digit key is wrong. Rejects without a seed. */
  async generarToken(passcode: string): Promise<string | null> {
    const { seed, counter } = this.database.seed(await this.database.getSeed());
    const clear = this.decryptedSeed(seed, passcode);
    return clear && this.genToken(clear, counter);
  }
}
