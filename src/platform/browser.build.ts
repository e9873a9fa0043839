/** Past every cache, and nothing where the line fails. */
const ask = (address: string) => fetch(address, { cache: 'no-store', signal: AbortSignal.timeout(5000) }).catch(() => undefined);

/**
 * Whether the server has put up another build than the one that runs here: its page begins with other scripts by now, or it
 * answers that it has no such file, whose address most browsers put into the failure.
 */
export async function isReplaced(failure: unknown): Promise<boolean> {
  const page = await ask(location.pathname);
  // The line may still fail in the middle of it.
  const text = page?.ok && (await page.text().catch(() => undefined));
  // A notice of works, or a network that wants a login of its own, answers for every file.
  if (!text || !text.includes('<app-root')) return false;
  const scripts = [...document.querySelectorAll('script[src]')].map((script) => script.getAttribute('src')!);
  if (scripts.some((script) => !text.includes(script))) return true;
  const [file] = /https?:\S+/.exec(String(failure)) ?? [];
  const answer = file ? await ask(file) : undefined;
  return !!answer && answer.status < 500 && !/javascript/.test(answer.headers.get('Content-Type') ?? '');
}
