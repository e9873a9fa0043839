import type { Route } from '@playwright/test';
import { Phone, Refusal, StandIn } from './phone';

/** The host that a phone's build names. */
export const BANK = 'https://banco.example';

interface Request {
  url: string;
  method: string;
  headers: Record<string, string>;
  body?: string;
}

/** `CapacitorHttp`, which takes the place of the page's own requests. */
export const http = (phone: Phone): Record<string, StandIn> => ({
  'CapacitorHttp.request': async ({ url, method, headers, data }) => {
    const body = data === undefined || typeof data === 'string' ? data : JSON.stringify(data);
    const answer = await send(phone, { url, method, headers, body }).catch(() => {
      throw new Refusal('unexpected end of stream', 'IOException');
    });
    const text = answer.bytes.toString();
    const isJson = answer.headers['content-type']?.includes('application/json');
    const parse = phone.isIOS ? parseOnIos : parseOnAndroid;
    return { url, status: answer.status, headers: answer.headers, data: isJson ? parse(text) : text };
  },
});

/** Reads go through the page's own loader, which hands them to the native half. */
export async function sendNatively(phone: Phone, route: Route): Promise<void> {
  const request = route.request();
  try {
    const url = new URL(request.url()).searchParams.get('u')!;
    const { status, headers, bytes } = await send(phone, { url, method: request.method(), headers: request.headers() });
    await route.fulfill({ status, headers, body: bytes });
  } catch {
    await route.abort().catch(() => undefined);
  }
}

/** Over the page's own line, so that a test's routes hold on a phone too. */
async function send(
  phone: Phone,
  { url, ...request }: Request,
): Promise<{ status: number; headers: Record<string, string>; bytes: Buffer }> {
  const { base64, ...answer } = await phone.page.evaluate(
    async ({ url, request }) => {
      const { CapacitorWebFetch } = window as unknown as { CapacitorWebFetch: typeof fetch };
      const answer = await CapacitorWebFetch(url, request);
      const reader = new FileReader();
      reader.readAsDataURL(await answer.blob());
      await new Promise((done) => (reader.onload = done));
      const headers = Object.fromEntries(answer.headers);
      // The browser has unpacked it.
      delete headers['content-encoding'];
      delete headers['content-length'];
      return { status: answer.status, headers, base64: (reader.result as string).split(',')[1] };
    },
    { url: url.replace(BANK, ''), request },
  );
  return { ...answer, bytes: Buffer.from(base64 ?? '', 'base64') };
}

function parseOnIos(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return "The data couldn't be read because it isn't in the correct format.";
  }
}

function parseOnAndroid(text: string): unknown {
  const trimmed = text.trim();
  if (/^".*"$/.test(trimmed)) return trimmed.slice(1, -1);
  try {
    return JSON.parse(trimmed);
  } catch {
    return text;
  }
}
