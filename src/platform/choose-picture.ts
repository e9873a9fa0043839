import type { PictureOptions } from './platform';

/** The page's own file chooser. Answers nothing when it is closed without a choice. */
export function choosePicture(): Promise<Blob | undefined> {
  const input = Object.assign(document.createElement('input'), { type: 'file', accept: 'image/*' });
  return new Promise((resolve) => {
    input.onchange = input.oncancel = () => resolve(input.files?.[0]);
    input.click();
  });
}

/** A chosen picture as a phone's camera would hand it over: no larger than asked for, as Base64 text. Empty without a choice. */
export async function choosePictureAsJpeg({ width = Infinity, height = Infinity, quality = 90 }: PictureOptions): Promise<string> {
  const file = await choosePicture();
  if (!file) return '';
  const picture = await createImageBitmap(file);
  const scale = Math.min(1, width / picture.width, height / picture.height);
  const canvas = Object.assign(document.createElement('canvas'), { width: picture.width * scale, height: picture.height * scale });
  canvas.getContext('2d')!.drawImage(picture, 0, 0, canvas.width, canvas.height);
  return canvas.toDataURL('image/jpeg', quality / 100).split(',')[1];
}
