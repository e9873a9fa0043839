import { BarcodeFormat, BarcodeScanner, LensFacing } from '@capacitor-mlkit/barcode-scanning';
import type { Scanner } from './platform';

const formats = [BarcodeFormat.QrCode];

/** The camera picture lies behind the page, which has to be see-through meanwhile. */
export const phoneScanner: Scanner & { openSettings(): Promise<void> } = {
  available: true,
  async prepare() {
    const { camera } = await BarcodeScanner.requestPermissions();
    if (camera !== 'granted') throw true;
    return true;
  },
  async scan() {
    // A scan from before the application was left would hand over the same code once more.
    await BarcodeScanner.removeAllListeners();
    return new Promise((resolve, reject) => {
      void BarcodeScanner.addListener('barcodesScanned', ({ barcodes }) => resolve(barcodes[0].rawValue ?? ''));
      void BarcodeScanner.addListener('scanError', ({ message }) => reject(new Error(message)));
    });
  },
  show: () => BarcodeScanner.startScan({ formats }),
  async getStatus() {
    const { camera } = await BarcodeScanner.checkPermissions();
    const authorized = camera === 'granted';
    const [{ available }, { enabled }] = await Promise.all([BarcodeScanner.isTorchAvailable(), BarcodeScanner.isTorchEnabled()]);
    return { authorized, canOpenSettings: true, canChangeCamera: true, canEnableLight: available, lightEnabled: enabled };
  },
  destroy: () => void BarcodeScanner.removeAllListeners().then(() => BarcodeScanner.stopScan()),
  pausePreview: () => void BarcodeScanner.stopScan(),
  setLight: (on) => void (on ? BarcodeScanner.enableTorch() : BarcodeScanner.disableTorch()),
  async useCamera(which) {
    await BarcodeScanner.stopScan();
    await BarcodeScanner.startScan({ formats, lensFacing: which === 'front' ? LensFacing.Front : LensFacing.Back });
  },
  openSettings: () => BarcodeScanner.openSettings(),
};
