import { Component, inject } from '@angular/core';
import { Platform } from '../../platform/platform';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { oneAtATime } from '../core/one-at-a-time';
import { PopupService } from '../core/popup/popup.service';
import { IconComponent } from '../core/screen/icon.component';
import { ScreenComponent } from '../core/screen/screen.component';
import { whileShown } from '../core/while-shown';
import { CameraService } from '../shared/camera/camera.service';
import { FormsModule } from '../shared/form/forms.module';
import { InformacionComponent } from '../shared/informacion/informacion.component';
import type { Datos } from './solicitud';

const SIN_FOTO = 'No pudimos obtener la foto. Verificá que la aplicación pueda usar la cámara, y reintentá.';

/** Shows tips until there is a picture of the document's front. Then it shows both sides, and each can be taken again. */
@Component({
  imports: [FormsModule, IconComponent, InformacionComponent, ScreenComponent],
  templateUrl: './views/fotos.html',
  styles: 'img { max-height: 240px; object-fit: contain }',
})
export class RetiroDineroDocCtrl {
  private readonly camera = inject(CameraService);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();
  readonly navigation = inject(NavigationService);

  readonly datos: Datos = screenParams<'retiro-dinero-digDorso'>().datos ?? { fotos: {} };
  readonly primera = !this.datos.fotos.frente;
  readonly lados = ['frente', 'dorso'] as const;

  private readonly pedirFoto = async (lado: 'frente' | 'dorso') => {
    // The same limit for height and width: with a smaller height, the text of an upright picture would be unreadable.
    const toma = this.camera.takePicture({ source: 'camera', width: 1000, height: 1000, quality: 30 });
    const foto = await this.whileShown(toma).catch(() => void this.popups.inform(SIN_FOTO));
    if (!foto) return;
    this.datos.fotos[lado] = foto;
    if (this.primera) this.navigation.go('retiro-dinero-digDorso', { datos: this.datos });
  };

  /** Don't block the screen while a browser's file chooser is open: an older browser doesn't report that it was closed. */
  readonly tomarFoto = inject(Platform).camera.available ? oneAtATime(this.pedirFoto) : this.pedirFoto;
}
