import { Capacitor, CapacitorHttp, HttpHeaders, HttpResponse } from '@capacitor/core';

/** Of an Android whose bank has refused, `data` is a text. */
type NativeAnswer = HttpResponse & { error?: boolean };

/**
 * The requests of an installed application leave through Capacitor's native half. What only reads comes back as it was sent,
 * but of any other answer its script keeps a text: a file's bytes get lost, and an empty answer turns into the words of an
 * error. Here such an answer means what it does in a browser.
 */
const read = window.fetch;
window.fetch = async (address, options = {}) => {
  const { method = 'GET', headers, body } = options;
  if (method === 'GET' || typeof (body ?? '') !== 'string') return read(address, options);
  const request = { url: String(address), method, headers: headers as HttpHeaders, data: body ?? undefined };
  const answer: NativeAnswer = await CapacitorHttp.request({ ...request, responseType: 'blob' });
  const type = header(answer, 'content-type');
  return new Response(answer.status === 204 ? null : content(answer, type), { status: answer.status, headers: { 'Content-Type': type } });
};

function content(answer: NativeAnswer, type: string): BodyInit {
  const { data, error } = answer;
  if (!/application\/json/i.test(type)) return error ? data : Uint8Array.from(atob(data), (byte) => byte.charCodeAt(0));
  // It has been parsed already. What could not be is a text, too: as it came, or on an iPhone the words of an error.
  if (typeof data !== 'string') return JSON.stringify(data);
  if (Capacitor.getPlatform() === 'android') return /^\s*([{[<"]|$)/.test(data) ? data : `"${data}"`;
  const length = Number(header(answer, 'content-length'));
  const quoted = JSON.stringify(data);
  return !length ? '' : new Blob([quoted]).size === length ? quoted : data;
}

/** Android names them as the bank does, an iPhone in small letters. */
const header = ({ headers }: NativeAnswer, name: string) =>
  Object.entries(headers).find(([given]) => given.toLowerCase() === name)?.[1] ?? '';
