import { asDataUrl } from './data-url';
import type { PictureOptions } from './platform';

/** Opens the browser's file chooser. Resolves with `undefined` if it is closed without a choice. */
export function choosePicture(): Promise<Blob | undefined> {
  const input = Object.assign(document.createElement('input'), { type: 'file', accept: 'image/*' });
  return new Promise((resolve) => {
    input.onchange = input.oncancel = () => resolve(input.files?.[0]);
    input.click();
  });
}

/** Lets the customer choose a picture, and returns it like a phone's camera does; empty without a choice. */
export async function choosePictureAsJpeg(options: PictureOptions): Promise<string> {
  const file = await choosePicture();
  return file ? asSent(await asDataUrl(file), options) : '';
}

/** Converts a picture to a JPEG as Base64 text: upright, and small enough for a slow connection. */
export async function asSent(
  address: string,
  { width = 2560, height = 2560, quality = 90 }: Omit<PictureOptions, 'source'>,
): Promise<string> {
  const picture = Object.assign(new Image(), { src: address });
  await picture.decode();
  const scale = Math.min(1, width / picture.width, height / picture.height);
  const canvas = Object.assign(document.createElement('canvas'), { width: picture.width * scale, height: picture.height * scale });
  const context = canvas.getContext('2d')!;
  context.imageSmoothingQuality = 'high';
  context.drawImage(picture, 0, 0, canvas.width, canvas.height);
  return canvas.toDataURL('image/jpeg', quality / 100).split(',')[1];
}
