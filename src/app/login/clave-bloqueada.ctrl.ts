/*
 * Gives its template the support phone numbers and the mailbox from the settings, plus the service
 * that opens media; it has no logic of its own.
 */
import { Component, inject } from '@angular/core';
import { SETTINGS } from '../../settings';
import { MediaService } from '../core/media/media.service';
import { IconComponent } from '../core/screen/icon.component';
import { ScreenComponent } from '../core/screen/screen.component';

@Component({
  imports: [IconComponent, ScreenComponent],
  templateUrl: './views/clave-bloqueada.html',
  styleUrl: './views/como-adherirse.css',
})
export class ClaveBloqueada {
  readonly media = inject(MediaService);
  readonly telefonos = SETTINGS.phones;
  readonly mailbox = SETTINGS.internetBankingMailbox;
}
