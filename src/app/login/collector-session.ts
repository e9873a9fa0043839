import { DestroyRef, Injectable, inject } from '@angular/core';
import type { CollectorData } from '../core/session/auth.service';
import { UserService } from '../core/user/user.service';
import { BiocatchService } from '../shared/collector/biocatch.service';

/** The session of the fraud-detection collector. Each visit to the login screen has its own. */
@Injectable()
export class CollectorSession {
  private readonly biocatch = inject(BiocatchService);
  private readonly users = inject(UserService);
  data: CollectorData = { parametrosLink: 'Started' };

  constructor() {
    const opening = setTimeout(() => this.open(), 500);
    inject(DestroyRef).onDestroy(() => {
      clearTimeout(opening);
      void this.biocatch.declareContext('contextoNoDeclarado');
    });
  }

  /** Starts a stopped collector. */
  async start(): Promise<void> {
    if ((await this.state()) !== 'STOPPED') return;
    const started = await this.biocatch.startBC();
    this.data = { customerSessionId: started?.uuid, parametrosLink: started?.error ? 'Not Started' : 'Started' };
  }

  /** Opens a new session if the collector already runs. Otherwise it starts the collector, but only for companies. */
  private async open(): Promise<void> {
    if ((await this.state()) === 'STARTED') {
      this.data.customerSessionId = await this.biocatch.startNewSession().catch(() => undefined);
    } else if (this.users.user.tipo === 'empresa') {
      await this.start();
    }
  }

  private state(): Promise<string> {
    return this.biocatch.getPluginState().catch(() => '');
  }
}
