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

interface Answer {
  status: number;
  headers: Record<string, string>;
  bytes: Buffer;
}

type ResponseType = 'text' | 'blob' | 'arraybuffer' | 'json';

/** `CapacitorHttp`, which takes the place of the page's own requests. */
export const http = (phone: Phone): Record<string, StandIn> => ({
  'CapacitorHttp.request': async ({ url, method, headers, data, dataType, responseType = 'text' }) => {
    if (dataType === 'file' || dataType === 'formData') throw new Error(`a body of the type ${dataType} is not played`);
    // Without a type the native half leaves the body out.
    const typed = Object.keys(headers).some((name) => name.toLowerCase() === 'content-type');
    const body = !typed || data === undefined || typeof data === 'string' ? data : JSON.stringify(data);
    // An iPhone encodes an address that holds nothing encoded yet.
    const address = phone.isIOS && url === decoded(url) ? encodeURI(url) : url;
    const answer = await send(phone, { url: address, method, headers, body: typed ? body : undefined }).catch(() => {
      throw phone.isIOS
        ? new Refusal('The network connection was lost.', 'NSURLErrorDomain')
        : new Refusal('unexpected end of stream', 'IOException');
    });
    return { url, status: answer.status, ...(phone.isIOS ? readOnIos : readOnAndroid)(answer, responseType) };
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

/** What a page shows of the bank without a request of its own comes straight. */
export async function loadPicture({ page }: Phone, route: Route): Promise<void> {
  const url = route.request().url().replace(BANK, new URL(page.url()).origin);
  await route.fulfill({ response: await route.fetch({ url }) });
}

/** Over the page's own line, so that a test's routes hold on a phone too. */
async function send(phone: Phone, { url, ...request }: Request): Promise<Answer> {
  // Older iPhones make no address of one that isn't encoded.
  if (phone.isIOS && /[^\x21-\x7e]|["<>\\^`{|}]|%(?![\da-f]{2})/i.test(url)) throw new Error(`${url} is no address`);
  const { base64, ...answer } = await phone.page.evaluate(
    async ({ url, request }) => {
      const { CapacitorWebFetch } = window as unknown as { CapacitorWebFetch: typeof fetch };
      const answer = await CapacitorWebFetch(url, request);
      const reader = new FileReader();
      reader.readAsDataURL(await answer.blob());
      await new Promise((done) => (reader.onload = done));
      const headers = Object.fromEntries(answer.headers);
      // The browser has unpacked it.
      if (headers['content-encoding']) delete headers['content-length'];
      delete headers['content-encoding'];
      return { status: answer.status, headers, base64: (reader.result as string).split(',')[1] };
    },
    { url: url.replace(BANK, ''), request },
  );
  return { ...answer, bytes: Buffer.from(base64 ?? '', 'base64') };
}

function readOnIos({ headers, bytes }: Answer, responseType: ResponseType): object {
  const type = (headers['content-type'] ?? '').toLowerCase();
  if (type.includes('application/json') || responseType === 'json') return { headers, data: parseOnIos(bytes.toString()) };
  if (responseType !== 'text') return { headers, data: bytes.toString('base64') };
  // What isn't UTF-8 is no text to it, and the answer has no data then.
  return { headers, data: bytes.equals(Buffer.from(bytes.toString())) ? bytes.toString() : undefined };
}

function parseOnIos(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    // In the phone's language.
    return 'The data couldn’t be read because it isn’t in the correct format.';
  }
}

function readOnAndroid({ status, headers, bytes }: Answer, responseType: ResponseType): object {
  const type = headers['content-type'] ?? '';
  const asSent = Object.entries(headers).map(([name, value]) => [name.replace(/\b\w/g, (letter) => letter.toUpperCase()), value]);
  // Read line by line, and put together anew.
  const text = bytes.toString().replace(/\r\n?/g, '\n').replace(/\n$/, '');
  const refused = status >= 400;
  const isJson = type.includes('application/json') || (refused ? type.includes('application/vnd.api+json') : responseType === 'json');
  const isFile = !refused && ['blob', 'arraybuffer'].includes(responseType);
  const data = isJson ? parseOnAndroid(text) : isFile ? bytes.toString('base64').replace(/.{1,76}/g, '$&\n') : text;
  return { headers: Object.fromEntries(asSent), data, ...(refused && { error: true }) };
}

/** Its library forgives more than this one, but nothing that ends too early. */
function parseOnAndroid(text: string): unknown {
  const trimmed = text.trim();
  if (/^".*"$/.test(trimmed)) return trimmed.slice(1, -1);
  if (/^-?\d+$/.test(trimmed) && Number(trimmed) !== (Number(trimmed) | 0)) {
    throw new Refusal(`For input string: "${trimmed}"`, 'NumberFormatException');
  }
  try {
    return JSON.parse(trimmed);
  } catch {
    return trimmed && text;
  }
}

function decoded(url: string): string | undefined {
  try {
    return decodeURIComponent(url);
  } catch {
    return undefined;
  }
}
