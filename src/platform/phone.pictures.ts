import { Camera, CameraDirection, CameraResultType, CameraSource } from '@capacitor/camera';
import { asked } from './asked';
import { asSent } from './choose-picture';
import type { PictureOptions } from './platform';

/**
 * Returns a picture that is ready to send; empty if the customer took none. The plug-in's newer calls return the original,
 * on an iPhone in a format that not every page can show, and don't delete its file.
 */
export async function takePicture({ source, ...format }: PictureOptions, direction = CameraDirection.Rear): Promise<string> {
  const from = source === 'camera' ? CameraSource.Camera : CameraSource.Photos;
  const photo = asked(Camera.getPhoto({ source: from, direction, quality: 90, resultType: CameraResultType.DataUrl }));
  const { dataUrl } = await photo.catch((failure: Error) => {
    if (/cancelled/.test(failure.message)) return { dataUrl: '' };
    throw failure;
  });
  return dataUrl ? asSent(dataUrl, format) : '';
}
