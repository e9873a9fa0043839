/*
 * Takes the pictures for an identity check with the browser's camera, in a dialog with a live
 * view. `capturesOf` calls `picture` for each subject; it starts the camera, waits for a button
 * and returns one frame as Base64. Every failure after the dialog is built still stops the camera
 * and removes the dialog.
 */
import { asked } from './asked';
import { CANCELLED, Subject, capturesOf } from './captures';
import { takeColour } from './colour';
import type { IdentityCapture } from './platform';

const titles: Record<Subject, string> = { front: 'Frente del DNI', back: 'Dorso del DNI', face: 'Mirá a la cámara' };

export const browserIdentity: IdentityCapture = {
  // A browser asks only when the camera starts, so only a permanent "denied" counts.
  cameraPermitted: async () => (await cameraPermission()) !== 'denied',
  requestCamera: async () => undefined,
  ...capturesOf(picture),
};

/**
 * Gives `undefined` where the browser has no Permissions API or refuses the name "camera".
 * `cameraPermitted` then counts as true, and `picture` treats the start as one that may ask.
 */
const cameraPermission = async () => (await navigator.permissions?.query({ name: 'camera' }).catch(() => undefined))?.state;

async function picture(subject: Subject, signal: AbortSignal): Promise<string> {
  // If the camera is already permitted, the browser asks nothing: show the loading overlay while it starts.
  const isWait = (await cameraPermission()) === 'granted';
  // Plain values are only preferences, so a computer with a single camera still gets a stream.
  const start = navigator.mediaDevices.getUserMedia({
    video: { facingMode: subject === 'face' ? 'user' : 'environment', width: 1280 },
  });
  const stream = await (isWait ? start : asked(start));
  const dialog = Object.assign(document.createElement('dialog'), { className: 'captura', ariaLabel: titles[subject] });
  dialog.innerHTML = `
    <h2 class="subtitulo">${titles[subject]}</h2>
    <video autoplay muted playsinline></video>
    <div class="botones">
      <button type="button" class="boton secundario">Cancelar</button>
      <button type="button" class="boton" disabled>Tomar foto</button>
    </div>`;
  const video = dialog.querySelector('video')!;
  const [cancel, take] = dialog.querySelectorAll('button');
  try {
    const photo = new Promise<string>((resolve, reject) => {
      const cancelled = () => reject(CANCELLED);
      if (signal.aborted) cancelled();
      signal.addEventListener('abort', cancelled);
      // Covers the Escape key, which closes a modal dialog without a click on either button.
      dialog.addEventListener('close', cancelled);
      cancel.addEventListener('click', cancelled);
      take.addEventListener('click', () => resolve(frameOf(video)));
      // Before the video plays its size is 0 by 0, and the photo would be an empty text.
      video.addEventListener('playing', () => (take.disabled = false));
      video.srcObject = stream;
      takeColour(document.body.appendChild(dialog));
      dialog.showModal();
    });
    return await asked(photo);
  } finally {
    for (const track of stream.getTracks()) track.stop();
    dialog.remove();
  }
}

function frameOf(video: HTMLVideoElement): string {
  const canvas = Object.assign(document.createElement('canvas'), { width: video.videoWidth, height: video.videoHeight });
  canvas.getContext('2d')!.drawImage(video, 0, 0);
  // Keeps what follows the comma: "data:image/jpeg;base64,AAAA" gives "AAAA".
  return canvas.toDataURL('image/jpeg', 0.85).split(',')[1];
}
