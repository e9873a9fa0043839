import { Phone, Refusal, StandIn } from './phone';

const moment = (milliseconds: number) => new Promise((later) => setTimeout(later, milliseconds));

/** The QR code scanner. */
export const scanner = (phone: Phone): Record<string, StandIn> => {
  const { isIOS, seen } = phone;
  /** The current scan; undefined after it was stopped. */
  let settings: object | undefined;
  let running = false;
  let light = false;

  const stop = () => {
    settings = undefined;
    running = light = false;
  };
  const look = async (mine: object) => {
    while (settings === mine && !phone.page.isClosed()) {
      const { code } = phone;
      // The plug-in reports the code again with each picture of the camera.
      if (code !== undefined) await phone.tell('BarcodeScanner', 'barcodesScanned', { barcodes: [{ rawValue: code }] });
      await moment(50);
    }
  };
  const camera = () => ({ camera: phone.permissions.has('CAMERA') ? 'granted' : 'denied' });

  return {
    'BarcodeScanner.checkPermissions': camera,
    'BarcodeScanner.requestPermissions': async () => {
      await phone.ask('CAMERA');
      return camera();
    },
    'BarcodeScanner.startScan': async () => {
      stop();
      settings = {};
      // Android's camera starts later. The plug-in fails if another call has stopped or started a scan meanwhile.
      if (!isIOS) await moment(100);
      if (!settings) throw new Refusal("Attempt to read from field 'int lensFacing' on a null object reference");
      if (running) throw new Refusal('No supported surface combination is found for camera device - Id : 0.');
      running = true;
      void look(settings);
    },
    'BarcodeScanner.stopScan': () => {
      stop();
      phone.code = undefined;
    },
    // iOS finds the light only while the camera is running, Android at any time.
    'BarcodeScanner.isTorchAvailable': () => ({ available: !isIOS || running }),
    'BarcodeScanner.isTorchEnabled': () => ({ enabled: light }),
    'BarcodeScanner.enableTorch': () => void (light = running),
    'BarcodeScanner.disableTorch': () => void (light = false),
    'BarcodeScanner.openSettings': () => void seen.push('settings'),
  };
};
