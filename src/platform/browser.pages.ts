import type { Pages } from './platform';

/**
 * Opens the window at once, because browsers allow it only during a tap, and loads the address when it arrives. Returns
 * `undefined` if no address comes or `signal` aborts, and null if the window was blocked.
 */
async function openWindow(address: Promise<string | undefined>, signal: AbortSignal): Promise<Window | null | undefined> {
  const page = open('', '_blank');
  page?.document.body.append('Cargando…');
  const close = () => page?.close();
  signal.addEventListener('abort', close);
  let url: string | undefined;
  try {
    url = await address;
  } finally {
    signal.removeEventListener('abort', close);
    if (!url) close();
  }
  if (!url || signal.aborted) return undefined;
  if (page) {
    page.opener = null;
    page.location.href = new URL(url, location.href).href;
  }
  return page;
}

export const openLater: Pages['openLater'] = async (address, signal) => (await openWindow(address, signal)) !== null;

/** The window's address can be read only while it is on the application's own host. */
export const watchWindow: Pages['watch'] = async (address, ends, signal) => {
  const page = await openWindow(address, signal);
  if (page === null) throw new Error('The window was blocked');
  const close = () => page?.close();
  signal.addEventListener('abort', close);
  try {
    while (page && !page.closed) {
      const address = addressOf(page);
      if (address && ends(address)) return address;
      await new Promise((done) => setTimeout(done, 200));
    }
    return undefined;
  } finally {
    signal.removeEventListener('abort', close);
    close();
  }
};

function addressOf(page: Window): string | undefined {
  try {
    return page.location.href;
  } catch {
    return undefined;
  }
}
