import { Phone, Refusal, StandIn } from './phone';

/** Pages over the application and outside it. */
export const pages = ({ seen }: Phone): Record<string, StandIn> => ({
  'AppLauncher.openUrl': ({ url }) => {
    seen.push(`open ${url}`);
    return { completed: true };
  },
  'Browser.open': ({ url }) => void seen.push(`tab ${url}`),
  'Browser.close': () => {
    throw new Refusal('No active window to close!');
  },
  'InAppBrowser.openInWebView': ({ url }) => void seen.push(`page ${url}`),
  'InAppBrowser.close': () => undefined,
});
