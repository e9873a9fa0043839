/** Past every cache, and nothing where the line fails. */
const ask = (address: string) => fetch(address, { cache: 'no-store', signal: AbortSignal.timeout(5000) }).catch(() => undefined);

/**
 * Whether the server has put up another build than the one that runs here: its page begins with other scripts by now, or it
 * answers that it has no such file, whose address most browsers put into the failure. Or it has the file, and the browser
 * never asks for it again: Firefox keeps the failure for as long as the page stands.
 */
export async function needsReload(failure: unknown): Promise<boolean> {
  const page = await ask(location.pathname);
  // The line may still fail in the middle of it.
  const text = page?.ok && (await page.text().catch(() => undefined));
  // A notice of works, or a network that wants a login of its own, answers for every file.
  if (!text || !text.includes('<app-root')) return false;
  const scripts = [...document.querySelectorAll('script[src]')].map((script) => script.getAttribute('src')!);
  if (scripts.some((script) => !text.includes(script))) return true;
  const [file = ''] = /https?:\S+/.exec(String(failure)) ?? [];
  const answer = file && (await ask(file));
  if (!answer || answer.status >= 500) return false;
  if (!/javascript/.test(answer.headers.get('Content-Type') ?? '')) return true;
  const late = new Promise((done) => setTimeout(done, 5000));
  return Promise.race([import(/* @vite-ignore */ file), late])
    .then(() => false)
    .catch(() => true);
}
