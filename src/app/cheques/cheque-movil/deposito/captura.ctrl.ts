import { Component, inject } from '@angular/core';
import { asDataUrl } from '../../../../platform/data-url';
import { Platform } from '../../../../platform/platform';
import { BackButton } from '../../../core/navigation/back-button';
import { NavigationService } from '../../../core/navigation/navigation.service';
import { oneAtATime } from '../../../core/one-at-a-time';
import { IconComponent } from '../../../core/screen/icon.component';
import { ScreenComponent } from '../../../core/screen/screen.component';
import { whileShown } from '../../../core/while-shown';
import { EcheqUtil } from '../../../echeq';
import { FormsModule } from '../../../shared/form/forms.module';
import { DepositoService, Lado } from './deposito.service';
import { reparoDe } from './importar';

const PANTALLAS: Record<string, { importa: boolean; consejos: boolean }> = {
  'banca.cheques.scanCheck': { importa: false, consejos: true },
  'banca.cheques.scanBackCheck': { importa: false, consejos: false },
  'banca.cheques.importFront': { importa: true, consejos: true },
  'banca.cheques.importBack': { importa: true, consejos: false },
};

/** Maximum size of a picture until the bank's limit is known. */
const MEGABYTES = 3;

/** Gets the pictures of both sides, from the camera or from the device's files. It shows tips first, then the pictures taken so far. */
@Component({
  imports: [FormsModule, IconComponent, ScreenComponent],
  templateUrl: './views/captura.html',
  styleUrl: './views/captura.css',
})
export class CapturaCtrl {
  private readonly platform = inject(Platform);
  private readonly util = inject(EcheqUtil);
  private readonly whileShown = whileShown();
  readonly service = inject(DepositoService);
  readonly navigation = inject(NavigationService);

  readonly pantalla = PANTALLAS[this.navigation.current];
  readonly verbo = this.pantalla.importa ? 'Importar' : 'Digitalizar';
  readonly lados: Lado[] = ['frente', 'dorso'];
  readonly fotos = this.service.deposito.fotos;
  errorMessage = '';
  /** Preview of the chosen picture, until its black-and-white version arrives. */
  imageURI = '';

  constructor() {
    const button = inject(BackButton);
    // Ask before the customer leaves: after the side menu the deposit starts again from the beginning, and "back" from the tips deletes
    // the pictures.
    button.whileShown(button.unconfirmed, () => true);
    button.whileShown(button.typed, () => this.pantalla.consejos && (this.fotos.frente ?? this.fotos.dorso));
  }

  readonly volver = () => {
    if (!this.pantalla.consejos) {
      if (!this.pantalla.importa && this.service.conAmbosLados) this.navigation.go('banca.cheques.scanCheck');
      else this.service.capturar(this.pantalla.importa ? 'importar' : 'camara');
      return;
    }
    this.service.deposito.fotos = {};
    this.navigation.go('banca.cheques.constituirdeposito');
  };

  abrirCaptura(lado: Lado): void {
    if (this.pantalla.importa) void this.selectPicture(lado);
    else this.navigation.go('banca.cheques.cameraPreview', { lado });
  }

  /** Don't block the screen while the file chooser is open: an older chooser doesn't report that it was closed. */
  private async selectPicture(lado: Lado): Promise<void> {
    this.whileShown(this.service.pedirParametros()).catch((fallo) => this.util.showError(fallo));
    const archivo = await this.whileShown(this.platform.camera.choosePicture()).catch(() => undefined);
    if (archivo) await this.importar(lado, archivo);
    else if (this.platform.installedOn === 'android') this.errorMessage = 'Error seleccionando imagen. Por favor, intente nuevamente.';
  }

  private readonly importar = oneAtATime(async (lado: Lado, archivo: Blob) => {
    const { parametros } = this.service;
    this.errorMessage = reparoDe(archivo, parametros ? parametros.tamanoMaxImagen : MEGABYTES);
    if (this.errorMessage) return;
    try {
      const foto = await this.whileShown(asDataUrl(archivo));
      this.imageURI = this.platform.installedOn === 'android' ? '' : foto;
      await this.whileShown(this.service.ponerEnBlancoYNegro(lado, foto));
      this.imageURI = '';
      if (this.pantalla.consejos) this.navigation.go('banca.cheques.importBack');
    } catch (fallo) {
      this.util.showError(fallo);
    }
  });
}
