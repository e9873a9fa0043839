import { DestroyRef, Injectable, inject } from '@angular/core';
import { BiocatchService } from '../core/collector/biocatch.service';

/** The fraud-detection collector's session of one visit to the login screen. */
@Injectable()
export class CollectorSession {
  private readonly biocatch = inject(BiocatchService);
  private uuid?: string;
  private failed = false;

  constructor() {
    inject(DestroyRef).onDestroy(() => void this.biocatch.declareContext('contextoNoDeclarado'));
  }

  get session(): { customerSessionId?: string; parametrosLink: 'Started' | 'Not Started' } {
    return { customerSessionId: this.uuid, parametrosLink: this.failed ? 'Not Started' : 'Started' };
  }

  /** A running collector opens a new session; a stopped one starts where `mayStart` says so. */
  async open(mayStart: () => boolean): Promise<void> {
    const state = await this.state();
    if (state === 'STARTED') this.uuid = await this.biocatch.startNewSession().catch(() => this.uuid);
    else if (state === 'STOPPED' && mayStart()) await this.start();
  }

  async start(): Promise<void> {
    if ((await this.state()) !== 'STOPPED') return;
    const started = await this.biocatch.startBC();
    this.uuid = started?.uuid;
    this.failed = !!started?.error;
  }

  private state(): Promise<string> {
    return this.biocatch.getPluginState().catch(() => '');
  }
}
