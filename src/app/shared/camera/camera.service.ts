import { Injectable, inject } from '@angular/core';
import { PictureOptions, Platform } from '../../../platform/platform';
import { Rectangle, Size, visibleThrough } from './frame';

/** How the bank wants its pictures. */
interface CameraSetting {
  width?: number;
  height?: number;
  compresion?: number;
}

@Injectable({ providedIn: 'root' })
export class CameraService {
  private readonly camera = inject(Platform).camera;
  private remoteSetting: CameraSetting = {};

  /** Returns a picture from the camera or the album: a JPEG as Base64 text. */
  async gettingPicture(options: PictureOptions): Promise<string> {
    if (!this.camera.available) throw new Error('Camera not available');
    return this.takePicture(options);
  }

  takePicture(options: PictureOptions): Promise<string> {
    return this.camera.getPicture(options);
  }

  /** Returns the current picture of the live preview: a JPEG as Base64 text. */
  takePictureCP(options: Omit<PictureOptions, 'source'>): Promise<string> {
    return this.camera.capturePreview(options);
  }

  async revisarAspectoImagen(source: string): Promise<'horizontal' | 'vertical'> {
    const { naturalWidth, naturalHeight } = await load(source);
    return naturalWidth > naturalHeight ? 'horizontal' : 'vertical';
  }

  async convertImgToBase64URL(url: string, type = 'image/jpeg'): Promise<string> {
    const image = await load(url);
    const { naturalWidth: width, naturalHeight: height } = image;
    return draw(image, { x: 0, y: 0, width, height }).toDataURL(type, 1);
  }

  /** Cuts a camera picture (JPEG) to the part that the frame in the window showed. Returns a data URL. */
  async b64CropToFrame(base64: string, frame: Rectangle, window: Size): Promise<string> {
    const image = await load(`data:image/jpeg;base64,${base64}`);
    return draw(image, visibleThrough(frame, window, image)).toDataURL('image/jpeg');
  }

  setRemoteSetting(setting: CameraSetting): void {
    this.remoteSetting = setting;
  }

  getRemoteSetting(): CameraSetting {
    return this.remoteSetting;
  }
}

async function load(source: string): Promise<HTMLImageElement> {
  const image = new Image();
  image.crossOrigin = 'anonymous';
  image.src = source;
  await image.decode();
  return image;
}

function draw(image: HTMLImageElement, { x, y, width, height }: Rectangle): HTMLCanvasElement {
  const canvas = document.createElement('canvas');
  Object.assign(canvas, { width, height });
  canvas.getContext('2d')!.drawImage(image, x, y, width, height, 0, 0, width, height);
  return canvas;
}
