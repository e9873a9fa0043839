/*
 * Runs the device's camera preview behind the page and turns a shot into the picture of one side
 * of the cheque. `foto` decides the phase: while it is empty the preview runs, and once it is
 * filled the camera is stopped and the capture waits to be accepted, repeated or discarded.
 * `encendida` holds the latest start of the camera, and both taking a picture and stopping wait
 * for it. Accepted pictures go into the deposit shared through `DepositoService`.
 */
import { Component, OnDestroy, inject } from '@angular/core';
import { asked } from '../../../../platform/asked';
import { Platform } from '../../../../platform/platform';
import { logFailure } from '../../../core/log';
import { BackButton } from '../../../core/navigation/back-button';
import { NavigationService, screenParams } from '../../../core/navigation/navigation.service';
import { oneAtATime } from '../../../core/one-at-a-time';
import { IconComponent } from '../../../core/screen/icon.component';
import { whileShown } from '../../../core/while-shown';
import { EcheqUtil } from '../../../echeq';
import { SIN_CAMARA } from '../../../shared/biometria/biometria.service';
import { CameraService } from '../../../shared/camera/camera.service';
import { DepositoService } from './deposito.service';

/**
 * Set on the body, outside this component, so it must be removed on leaving or it would stay on
 * for the other screens.
 */
const TRANSPARENTE = 'hide-panel-camera-preview';
/** The frame's upper and left marks stay out of the picture. */
const MARCA = 10;

/** The camera preview is behind the transparent page. The part inside the frame becomes the picture of one side of the cheque. */
@Component({
  imports: [IconComponent],
  templateUrl: './views/camara.html',
  styleUrl: './views/camara.css',
  host: { class: 'ion-page' },
})
export class CameraPreviewCtrl implements OnDestroy {
  private readonly camera = inject(CameraService);
  private readonly preview = inject(Platform).camera;
  private readonly service = inject(DepositoService);
  private readonly util = inject(EcheqUtil);
  private readonly whileShown = whileShown();
  private readonly navigation = inject(NavigationService);

  readonly SIN_CAMARA = SIN_CAMARA;
  readonly lado = screenParams<'banca.cheques.cameraPreview'>().lado;
  /** The capture under review. */
  foto = '';
  sinCamara = false;
  private encendida = Promise.resolve();

  constructor() {
    const button = inject(BackButton);
    button.whileShown(button.unconfirmed, () => true);
    document.body.classList.add(TRANSPARENTE);
    this.encender();
  }

  ngOnDestroy(): void {
    document.body.classList.remove(TRANSPARENTE);
    // With a capture under review, `tomarFoto` has already stopped the camera.
    if (!this.foto) this.apagar();
  }

  readonly tomarFoto = oneAtATime(async (marco: HTMLElement) => {
    const { width, height, compresion } = this.camera.getRemoteSetting();
    const borde = marco.getBoundingClientRect();
    // Position and size shrink together, so the right and lower edges stay put: a frame at x = 20
    // with width 300 gives x = 30 and width 290, both ending at 320.
    const recorte = { x: borde.x + MARCA, y: borde.y + MARCA, width: borde.width - MARCA, height: borde.height - MARCA };
    try {
      // A tap may come before the camera has started. `encendida` also resolves after a failed
      // start; the capture is then attempted, and if it fails, the camera is started again below.
      await this.whileShown(asked(this.encendida));
      const entera = await this.whileShown(this.camera.takePictureCP({ width, height, quality: compresion }));
      // The crop is measured in page coordinates, so the window's size goes along with it.
      const ventana = { width: innerWidth, height: innerHeight };
      // `asked` prevents the loading overlay: the camera preview is still visible behind the page.
      this.foto = await this.whileShown(asked(this.camera.b64CropToFrame(entera, recorte, ventana)));
      this.apagar();
    } catch (fallo) {
      logFailure('Picture of a cheque', fallo);
      this.encender();
    }
  });

  readonly aceptar = oneAtATime(async () => {
    try {
      // `foto` is kept if this fails, so the customer can accept the same capture again.
      await this.whileShown(this.service.ponerEnBlancoYNegro(this.lado, this.foto));
      this.navigation.go('banca.cheques.scanBackCheck');
    } catch (fallo) {
      this.util.showError(fallo);
    }
  });

  volver(): void {
    const { frente, dorso } = this.service.deposito.fotos;
    this.navigation.go(frente || dorso ? 'banca.cheques.scanBackCheck' : 'banca.cheques.scanCheck');
  }

  descartar(): void {
    delete this.service.deposito.fotos[this.lado];
    this.navigation.go('banca.cheques.constituirdeposito');
  }

  repetir(): void {
    delete this.service.deposito.fotos[this.lado];
    // Emptied along with the restart, because `ngOnDestroy` stops the camera only when there is no
    // capture.
    this.foto = '';
    this.encender();
  }

  encender(): void {
    this.sinCamara = false;
    // The failure is caught here, so `encendida` never rejects and those who wait for it need no
    // handling of their own. The screen learns of it through `sinCamara`.
    this.encendida = this.preview.startPreview().catch((fallo) => {
      logFailure('Camera preview', fallo);
      this.sinCamara = true;
    });
  }

  /** Waits until the camera has started: before that it ignores `stopPreview`. */
  private apagar(): void {
    void this.encendida.then(() => this.preview.stopPreview());
  }
}
