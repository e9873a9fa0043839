import { asked } from './asked';
import { asDataUrl } from './data-url';
import type { PictureOptions } from './platform';

/** The page's own file chooser. Answers nothing when it is closed without a choice. */
export function choosePicture(): Promise<Blob | undefined> {
  const input = Object.assign(document.createElement('input'), { type: 'file', accept: 'image/*' });
  return new Promise((resolve) => {
    input.onchange = input.oncancel = () => resolve(input.files?.[0]);
    input.click();
  });
}

/** A chosen picture as a phone's camera would hand it over. Empty without a choice. */
export async function choosePictureAsJpeg(options: PictureOptions): Promise<string> {
  const file = await asked(choosePicture());
  return file ? asSent(await asDataUrl(file), options) : '';
}

/** How pictures leave for the bank, but for a cheque's: a JPEG as Base64 text, upright, and no larger than a slow line carries. */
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
