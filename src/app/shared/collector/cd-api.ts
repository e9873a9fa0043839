import { ENV } from '../../core/config/env';

const { serverURL, customerID, logServerURL } = ENV.linkURL;

/**
 * The web collector, an external script, reads its settings and session id through this object. The application uses the other
 * functions to send it messages, for example when the screen changes.
 */
export const cdApi = {
  getConfigurations(answer: (configuration: object) => void): void {
    answer({
      wupServerURL: `${serverURL}/api/v4/wup?cid=${customerID}`,
      logServerURL,
      enableStartupCustomerSessionId: true,
      collectionSettings: { mode: { agentType: 'secondary', collectionMode: 'lean' } },
    });
  },
  getCustomerSessionID(answer: (id: string) => void): void {
    answer(document.querySelector<HTMLMetaElement>('meta[name=customerSessionId]')?.content ?? '');
  },
  changeContext: (context: string) => post({ type: 'ContextChange', context }),
  startNewSession: (csid: string) => post({ type: 'ResetSession', resetReason: 'customerApi', csid }),
  setCustomerBrand: (brand: string) => post({ type: 'cdSetCustomerBrand', brand }),
  setCustomerSessionId: (csid: string) => post({ type: 'cdSetCsid', csid }),
};

const post = (message: object) => window.postMessage(message, location.origin);

/** Writes the session id for the collector into the page. Without an id, it removes the old one. */
export function markPage(sessionId?: string): void {
  document.querySelectorAll('meta[name=isHybrid], meta[name=customerSessionId]').forEach((mark) => mark.remove());
  if (!sessionId) return;
  for (const [name, content] of [['isHybrid', 'true'], ['customerSessionId', sessionId]]) {
    document.head.append(Object.assign(document.createElement('meta'), { name, content }));
  } // prettier-ignore
}

export async function loadWebCollector(): Promise<void> {
  Object.assign(window, { cdApi });
  const script = Object.assign(document.createElement('script'), { src: 'vendor/link/jsWebView.js' });
  await new Promise((loaded, failed) => {
    Object.assign(script, { onload: loaded, onerror: failed });
    document.head.append(script);
  });
}
