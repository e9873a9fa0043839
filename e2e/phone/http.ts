import type { Route } from '@playwright/test';
import { Phone, Refusal, StandIn } from './phone';

/** The backend's address in the installed application. Requests to it are redirected to the test's own server. */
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

/** Replaces `CapacitorHttp`, the plug-in that sends the requests of an installed application. */
export const http = (phone: Phone): Record<string, StandIn> => ({
  'CapacitorHttp.request': async ({ url, method, headers, data, dataType, responseType = 'text' }) => {
    if (dataType === 'file' || dataType === 'formData') throw new Error(`a body of the type ${dataType} is not played`);
    // The native code sends the body only if there is a `Content-Type`.
    const typed = Object.keys(headers).some((name) => name.toLowerCase() === 'content-type');
    const body = !typed || data === undefined || typeof data === 'string' ? data : JSON.stringify(data);
    // iOS escapes an address only if nothing in it is escaped yet.
    const address = phone.isIOS && url === decoded(url) ? encodeURI(url) : url;
    const answer = await send(phone, { url: address, method, headers, body: typed ? body : undefined }).catch(() => {
      throw phone.isIOS
        ? new Refusal('The network connection was lost.', 'NSURLErrorDomain')
        : new Refusal('unexpected end of stream', 'IOException');
    });
    return { url, status: answer.status, ...(phone.isIOS ? readOnIos : readOnAndroid)(answer, responseType) };
  },
});

/** Answers GET requests: Capacitor's script sends them to a special address of the page, which the native code intercepts. */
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

/** Answers requests that don't go through Capacitor, such as those of pictures in a template. */
export async function loadPicture({ page }: Phone, route: Route): Promise<void> {
  const url = route.request().url().replace(BANK, new URL(page.url()).origin);
  await route.fulfill({ response: await route.fetch({ url }) });
}

/** Sends the request from the page, so that a test's `page.route` also catches the requests of a phone. */
async function send(phone: Phone, { url, ...request }: Request): Promise<Answer> {
  // Before iOS 17, an address with unescaped characters is invalid.
  if (phone.isIOS && /[^\x21-\x7e]|["<>\\^`{|}]|%(?![\da-f]{2})/i.test(url)) throw new Error(`${url} is no address`);
  const { base64, ...answer } = await phone.page.evaluate(
    async ({ url, request }) => {
      const { CapacitorWebFetch } = window as unknown as { CapacitorWebFetch: typeof fetch };
      const answer = await CapacitorWebFetch(url, request);
      const reader = new FileReader();
      reader.readAsDataURL(await answer.blob());
      await new Promise((done) => (reader.onload = done));
      const headers = Object.fromEntries(answer.headers);
      // The browser has already decompressed the body: remove the headers that describe the compressed one.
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
  // If the text isn't valid UTF-8, iOS returns no data.
  return { headers, data: bytes.equals(Buffer.from(bytes.toString())) ? bytes.toString() : undefined };
}

function parseOnIos(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    // For invalid JSON, iOS returns this error text as the data, in the phone's language.
    return 'The data couldn’t be read because it isn’t in the correct format.';
  }
}

function readOnAndroid({ status, headers, bytes }: Answer, responseType: ResponseType): object {
  const type = headers['content-type'] ?? '';
  const asSent = Object.entries(headers).map(([name, value]) => [name.replace(/\b\w/g, (letter) => letter.toUpperCase()), value]);
  // Android reads the text line by line, and joins the lines with `\n`.
  const text = bytes.toString().replace(/\r\n?/g, '\n').replace(/\n$/, '');
  const refused = status >= 400;
  const isJson = type.includes('application/json') || (refused ? type.includes('application/vnd.api+json') : responseType === 'json');
  const isFile = !refused && ['blob', 'arraybuffer'].includes(responseType);
  const data = isJson ? parseOnAndroid(text) : isFile ? bytes.toString('base64').replace(/.{1,76}/g, '$&\n') : text;
  return { headers: Object.fromEntries(asSent), data, ...(refused && { error: true }) };
}

/** Android's JSON library accepts more texts than `JSON.parse`, but both reject a text that is cut off. */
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
