/** Requests a file without any cache; `undefined` if the request fails. */
const ask = (address: string) => fetch(address, { cache: 'no-store', signal: AbortSignal.timeout(5000) }).catch(() => undefined);

/** Whether only a reload helps after a failed download of code, usually because the server has a new build. */
export async function needsReload(failure: unknown): Promise<boolean> {
  const page = await ask(location.pathname);
  // The connection may still break while the page is being read.
  const text = page?.ok && (await page.text().catch(() => undefined));
  // A maintenance page, or the login page of a Wi-Fi network, answers every request: it is not a new build.
  if (!text || !text.includes('<app-root')) return false;
  const scripts = [...document.querySelectorAll('script[src]')].map((script) => script.getAttribute('src')!);
  if (scripts.some((script) => !text.includes(script))) return true;
  // Most browsers name the file in the error.
  const [file = ''] = /https?:\S+/.exec(String(failure)) ?? [];
  const answer = file && (await ask(file));
  if (!answer || answer.status >= 500) return false;
  if (!/javascript/.test(answer.headers.get('Content-Type') ?? '')) return true;
  // The server has the file, but Firefox never requests a failed module again: then only a reload helps.
  const late = new Promise((done) => setTimeout(done, 5000));
  return Promise.race([import(/* @vite-ignore */ file), late])
    .then(() => false)
    .catch(() => true);
}
