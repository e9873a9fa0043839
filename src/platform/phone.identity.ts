/*
 * Takes identity pictures with the phone's camera, and shows a web page over the application until
 * it reaches an address that `ends` accepts. Pictures go through `takePicture` and reach the
 * application by way of `capturesOf`.
 */
import { Camera, CameraDirection } from '@capacitor/camera';
import { DefaultWebViewOptions, InAppBrowser, WebViewOptions, iOSViewStyle } from '@capacitor/inappbrowser';
import { asked } from './asked';
import { CANCELLED, Subject, capturesOf } from './captures';
import { escaped } from './link';
import { takePicture } from './phone.pictures';
import type { IdentityCapture, Pages } from './platform';

export const phoneIdentity: IdentityCapture = {
  cameraPermitted: async () => (await Camera.checkPermissions()).camera === 'granted',
  requestCamera: async () => void (await asked(Camera.requestPermissions({ permissions: ['camera'] }))),
  ...capturesOf(picture),
};

async function picture(subject: Subject, signal: AbortSignal): Promise<string> {
  // Between the front and the back of the document the signal may have aborted; the camera must
  // not open again then.
  if (signal.aborted) throw CANCELLED;
  const direction = subject === 'face' ? CameraDirection.Front : CameraDirection.Rear;
  const taken = await takePicture({ source: 'camera', quality: 85, width: 1280, height: 1280 }, direction);
  if (!taken) throw CANCELLED;
  return taken;
}

/** The toolbar has only the button "Cerrar", which closes the page. */
const options: WebViewOptions = {
  ...DefaultWebViewOptions,
  showURL: false,
  showToolbar: true,
  showNavigationButtons: false,
  closeButtonText: 'Cerrar',
  leftToRight: true,
  mediaPlaybackRequiresUserAction: false,
  android: { ...DefaultWebViewOptions.android, allowZoom: false, hardwareBack: false },
  iOS: { ...DefaultWebViewOptions.iOS, enableViewportScale: true, allowInLineMediaPlayback: true, viewStyle: iOSViewStyle.PAGE_SHEET },
};

/**
 * Resolves with the final address, or with `undefined` if the customer closes the page, `signal`
 * aborts or no address comes.
 */
export const watchWebView: Pages['watch'] = async (address, ends, signal) => {
  const url = await address;
  if (!url || signal.aborted) return undefined;
  try {
    return await new Promise<string | undefined>((resolve, reject) => {
      const close = (address?: string) => {
        // Settles first: closing may itself fire `browserClosed`, whose `undefined` then comes too
        // late to replace the address.
        resolve(address);
        // A page can't be closed while it is still opening.
        opened.then(() => InAppBrowser.close()).catch(() => undefined);
      };
      // The extra function keeps the abort event from being passed to `close` as an address.
      signal.addEventListener('abort', () => close());
      void InAppBrowser.addListener('browserClosed', () => resolve(undefined));
      // The listeners are added before the page opens, so that an early navigation isn't missed.
      void InAppBrowser.addListener('browserPageNavigationCompleted', (page) => page.url && ends(page.url) && close(page.url));
      const opened = InAppBrowser.openInWebView({ url: escaped(url), options });
      opened.catch(reject);
    });
  } finally {
    // Removes the plug-in's listeners of every caller, so two pages can't be watched at the same
    // time.
    InAppBrowser.removeAllListeners();
  }
};
