import { Phone, Refusal, StandIn } from './phone';

/** The cameras and the album. Their pictures are large and contain faint print, which gets lost first if the quality is too low. */
export const pictures = (phone: Phone): Record<string, StandIn> => {
  const { isIOS } = phone;
  let running = false;
  const state = () => ({ camera: phone.permissions.has('CAMERA') ? 'granted' : 'prompt', photos: 'granted' });
  return {
    'Camera.checkPermissions': state,
    'Camera.requestPermissions': async () => {
      await phone.ask('CAMERA');
      return state();
    },
    'Camera.getPhoto': async ({ source, resultType, quality }) => {
      if (source === 'CAMERA' && !(await phone.ask('CAMERA'))) throw new Refusal('User denied access to camera');
      if (resultType !== 'dataUrl') throw new Error(`no stand-in gives a ${resultType}`);
      return { format: 'jpeg', dataUrl: await photograph(phone, quality / 100) };
    },
    'CameraPreview.start': async () => {
      if (!(await phone.ask('CAMERA')))
        throw new Refusal(isIOS ? 'Camera permission denied' : 'Permission failed: user denied access to camera.');
      if (running) throw new Refusal('camera already started');
      running = true;
    },
    'CameraPreview.stop': () => {
      if (!running) throw new Refusal('camera already stopped');
      if (!isIOS && !phone.isActive) throw new Error('Can not perform this action after onSaveInstanceState');
      running = false;
    },
    'CameraPreview.capture': async ({ quality = 85 }) => {
      if (!running) throw new Refusal('Camera is not running');
      // iOS divides the quality as a whole number: any value below 100 becomes 0.
      const dataUrl = await photograph(phone, isIOS ? Math.trunc(quality / 100) : quality / 100);
      return { value: dataUrl.split(',')[1] };
    },
  };
};

/** The pictures by their quality. Each is drawn only once, because that takes seconds on a busy machine. */
const drawn = new Map<number, string>();

async function photograph(phone: Phone, quality: number): Promise<string> {
  const picture = drawn.get(quality) ?? (await draw(phone, quality));
  drawn.set(quality, picture);
  return picture;
}

const draw = ({ page }: Phone, quality: number): Promise<string> =>
  page.evaluate((quality) => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 3000, height: 4000 });
    const context = canvas.getContext('2d')!;
    context.fillStyle = 'white';
    context.fillRect(0, 0, 3000, 4000);
    context.fillStyle = '#ddd';
    context.font = '40px sans-serif';
    for (let line = 0; line < 100; line++) context.fillText('Páguese a la orden de '.repeat(10), -line, line * 40);
    return canvas.toDataURL('image/jpeg', quality);
  }, quality);
