import { Capacitor, CapacitorHttp, HttpHeaders, HttpResponse } from '@capacitor/core';

/** Android sets `error` for a status of 400 or more: `data` is then plain text instead of Base64. */
type NativeAnswer = HttpResponse & { error?: boolean };

/**
 * Capacitor sends the requests of an installed application, and converts every answer except those of GET to text: files lose
 * bytes, and on an iPhone an empty answer becomes an error text. This `fetch` returns the same answers as in a browser.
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
  // Capacitor has already parsed the JSON. If `data` is a text, it lost its quotes, or the JSON was invalid: then Android returns it
  // unchanged, and an iPhone returns an error text.
  if (typeof data !== 'string') return JSON.stringify(data);
  if (Capacitor.getPlatform() === 'android') return /^\s*([{[<"]|$)/.test(data) ? data : `"${data}"`;
  const length = Number(header(answer, 'content-length'));
  const quoted = JSON.stringify(data);
  return !length ? '' : new Blob([quoted]).size === length ? quoted : data;
}

/** Android keeps the capital letters of header names, an iPhone returns them in lower case. */
const header = ({ headers }: NativeAnswer, name: string) =>
  Object.entries(headers).find(([given]) => given.toLowerCase() === name)?.[1] ?? '';
