import { Injectable, inject } from '@angular/core';
import { Semillas } from '../core/database/semillas';
import { listaDe } from '../shared/list/rows';
import { CelularHabilitado, ClaveMovilResource } from './clave-movil.resource';
import { decryptSeed } from './seed-format';
import { TokenServer } from './token-server';
import { genTotp } from './totp';

/** For a tap that finds the seed unreadable, or gone. */
export const SIN_SEMILLA = 'No pudimos leer la Clave Móvil guardada en este dispositivo. Por favor, intentá nuevamente.';

/**
 * The mobile key of this device. Its seed is stored as the token server encrypted it; in clear it lives only while a
 * code is made.
 */
@Injectable({ providedIn: 'root' })
export class ClaveMovilService {
  private readonly semillas = inject(Semillas);
  private readonly server = inject(TokenServer);
  private readonly resource = inject(ClaveMovilResource);

  readonly solicitarFirma = this.resource.solicitarFirma;
  readonly haySemilla = () => this.semillas.haySemilla();
  readonly semilla = () => this.semillas.getSeed();

  /** The phones that the bank has certified. */
  async celularesHabilitados(): Promise<CelularHabilitado[]> {
    return listaDe((await this.resource.getHabilitados())?.celularesHabilitados).filter((celular) => celular.numero);
  }

  /** The encrypted seed that belongs to the coupon of the SMS. Rejects with the text to show. */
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
    // It comes as a number or as a text.
    if (!Number(time)) throw new Error('No se pudo obtener el delta');
    return { delta: Date.now() - Number(time), sincronizacion };
  }

  /** Compares this device's clock with the token server's again; does nothing where no seed is stored. */
  async getAndsaveDelta(): Promise<number | undefined> {
    const semilla = await this.semilla();
    if (!semilla) return undefined;
    const { delta } = await this.getTimeDelta();
    void this.semillas.updateDelta(semilla.id, delta).catch(() => undefined);
    return delta;
  }

  /** The current code, from the seed on this device; null when the 4-digit key is wrong. Rejects without a seed. */
  async generarToken(passcode: string): Promise<string | null> {
    const semilla = await this.semilla();
    if (!semilla) throw new Error('There is no seed');
    const clear = decryptSeed(semilla.seed, passcode);
    return clear && genTotp(clear, semilla.counter);
  }
}
