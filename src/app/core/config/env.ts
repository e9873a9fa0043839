/*
 * Builds the addresses, time limits and store links from `SETTINGS` and the package's version,
 * once, when the module is first loaded. A later change to `SETTINGS` therefore doesn't reach the
 * values here. `as const` makes them read-only for the compiler only.
 */
import { version } from '../../../../package.json';
import { SETTINGS } from '../../../settings';

const { backendHost, collector, stores } = SETTINGS;
/**
 * The patch number is dropped, so "4.12.3" becomes "4.12".
 */
const [major, minor] = version.split('.');

/** The build's configuration. Every value is a text, and the callers rely on whether an address ends with "/". */
export const ENV = {
  endpoint: { url: `${backendHost}/vexobmbackend/api` },
  urlBMWeb: { url: `${backendHost}/vexobm/` },
  urlBMAvisos: { url: `${backendHost}/avisos/` },
  cguMaps: { apiKey: SETTINGS.mapsKey, urlPlace: `${SETTINGS.mapsHost}/maps/api/place` },
  endpointVU: { url: `${SETTINGS.tokenServerHost}/` },
  legalesWindowsPhone: { url: `${backendHost}/vexobmbackendpdf/` },
  pathImagenes: { url: backendHost },
  version: { version: `${major}.${minor}` },
  urlChatMesaDeAyuda: { urlChatMesaDeAyuda: `${SETTINGS.helpDeskHost}/` },
  timeouts: { timeoutSesion: String(SETTINGS.sessionLength), httpTimeout: '30000' },
  linkURL: {
    customerID: collector.customerId,
    serverURL: collector.host,
    logServerURL: `${collector.logHost}/api/v1/sendLogs`,
    brandCode: collector.brandCode,
    SDK_VERSION: '3.15.1.550',
  },
  stores: {
    urlWP: stores.windows,
    urlIOS: stores.ios,
    urlADR: stores.android,
    urlIOSDigital: stores.iosDigital,
    urlADRDigital: stores.androidDigital,
  },
} as const;
