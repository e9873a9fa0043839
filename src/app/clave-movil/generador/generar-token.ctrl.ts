import { Component, OnInit, inject } from '@angular/core';
import { logFailure } from '../../core/log';
import { ModalComponent } from '../../core/modal/modal.component';
import { NavigationService } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { PopupService } from '../../core/popup/popup.service';
import { IconComponent } from '../../core/screen/icon.component';
import { ScreenComponent } from '../../core/screen/screen.component';
import { whileShown } from '../../core/while-shown';
import { AccionesComponent } from '../../shared/acciones/acciones.component';
import { CodeBoxesComponent } from '../../shared/code-boxes/code-boxes.component';
import { FormsModule } from '../../shared/form/forms.module';
import { InformacionComponent } from '../../shared/informacion/informacion.component';
import { ClaveMovilTotp } from '../clave-movil-totp';
import { ClaveMovilService, SIN_SEMILLA } from '../clave-movil.service';
import { AcercaDeComponent } from './acerca-de.component';
import { NO_SINCRONIZADA, SINCRONIZADA, salidaDelGenerador } from './generador';

/** Asks for the 4-digit key that opens this device's seed. */
@Component({
  imports: [
    AccionesComponent,
    AcercaDeComponent,
    CodeBoxesComponent,
    FormsModule,
    IconComponent,
    InformacionComponent,
    ModalComponent,
    ScreenComponent,
  ],
  templateUrl: './views/generar-token.html',
})
export class GenerarTokenCtrl implements OnInit {
  private readonly service = inject(ClaveMovilService);
  private readonly totp = inject(ClaveMovilTotp);
  private readonly navigation = inject(NavigationService);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();

  claveMovil = '';
  error = '';
  acercaDe = false;

  async ngOnInit(): Promise<void> {
    // If the seed can't be read, stay here: `ingresar` reads it again and shows the error message.
    const haySemilla = await this.whileShown(this.service.semilla()).catch(() => true);
    if (!haySemilla) this.navigation.go(this.navigation.twin('clave-movil.acerca-de'));
  }

  readonly ingresar = oneAtATime(async () => {
    const passcode = this.claveMovil;
    try {
      const semilla = await this.whileShown(this.service.semilla());
      if (!this.service.decryptedSeed(semilla?.seed ?? null, passcode)) this.error = 'Clave incorrecta.';
      else this.navigation.go(this.navigation.twin('clave-movil.generar-token-progress-bar'), { passcode });
    } catch {
      this.error = SIN_SEMILLA;
    }
  });

  readonly sincronizar = oneAtATime(async () => {
    try {
      await this.whileShown(this.totp.getAndsaveDelta());
      void this.popups.getAlert(SINCRONIZADA, 'Aviso');
    } catch (fallo) {
      logFailure('Time synchronisation', fallo);
      void this.popups.getAlert(NO_SINCRONIZADA, 'Aviso');
    }
  });

  readonly volver = salidaDelGenerador(this.navigation);
}
