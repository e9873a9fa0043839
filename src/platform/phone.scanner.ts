import { BarcodeFormat, BarcodeScanner, LensFacing } from '@capacitor-mlkit/barcode-scanning';
import type { Scanner } from './platform';

let last: Promise<unknown> = Promise.resolve();

/**
 * Runs the camera's commands one after another. If two starts overlap on Android, the second one fails, and a camera picture
 * stays behind the page.
 */
function inTurn(order: () => Promise<void>): Promise<void> {
  const turn = last.then(order, order);
  last = turn;
  return turn;
}

const start = (lensFacing: LensFacing) => inTurn(() => BarcodeScanner.startScan({ formats: [BarcodeFormat.QrCode], lensFacing }));
const stop = () => void inTurn(() => BarcodeScanner.stopScan());

/** The camera picture is drawn behind the page, which has to be transparent meanwhile. */
export const phoneScanner: Scanner & { openSettings(): Promise<void> } = {
  available: true,
  async prepare() {
    const { camera } = await BarcodeScanner.requestPermissions();
    if (camera !== 'granted') throw true;
    return true;
  },
  async scan() {
    // Listeners from before the application went to the background would return the same code again.
    await BarcodeScanner.removeAllListeners();
    return new Promise((resolve, reject) => {
      void BarcodeScanner.addListener('barcodesScanned', ({ barcodes }) => resolve(barcodes[0].rawValue ?? ''));
      void BarcodeScanner.addListener('scanError', ({ message }) => reject(new Error(message)));
    });
  },
  show: () => start(LensFacing.Back),
  async getStatus() {
    const { camera } = await BarcodeScanner.checkPermissions();
    const authorized = camera === 'granted';
    const [{ available }, { enabled }] = await Promise.all([BarcodeScanner.isTorchAvailable(), BarcodeScanner.isTorchEnabled()]);
    return { authorized, canOpenSettings: true, canChangeCamera: true, canEnableLight: available, lightEnabled: enabled };
  },
  destroy: () => {
    void BarcodeScanner.removeAllListeners();
    stop();
  },
  pausePreview: stop,
  setLight: (on) => void (on ? BarcodeScanner.enableTorch() : BarcodeScanner.disableTorch()),
  useCamera: (which) => void start(which === 'front' ? LensFacing.Front : LensFacing.Back),
  openSettings: () => BarcodeScanner.openSettings(),
};
