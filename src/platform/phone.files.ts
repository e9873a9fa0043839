/*
 * Downloads, stores, opens and shares files on a phone. `download` checks the answer before it
 * hands the body to `write`, whose address `open` and `share` can then use. Failures of the server
 * or of writing become errors made by `refusal`.
 */
import { Capacitor } from '@capacitor/core';
import { FileViewer } from '@capacitor/file-viewer';
import { Directory, Filesystem } from '@capacitor/filesystem';
import { Share, ShareOptions } from '@capacitor/share';
import { asked } from './asked';
import { asDataUrl } from './data-url';
import { BEGINNING, checkDocument, refusal } from './document';
import type { Files } from './platform';

const directory = Capacitor.getPlatform() === 'android' ? Directory.Data : Directory.Documents;

export const phoneFiles: Files = {
  /** Uses `fetch`, because the download plug-in needs a permission on older Android versions. */
  async download(url, name, headers) {
    const answer = await fetch(url, { headers, signal: AbortSignal.timeout(120_000) });
    if (!answer.ok) throw refusal(await answer.text(), { code: 0, status: answer.status });
    const body = await answer.blob();
    // Only the first 4096 bytes are read as text, and before writing, so a refused answer never
    // reaches the disk.
    checkDocument(name, await body.slice(0, BEGINNING).text());
    return phoneFiles.write(name, body);
  },
  async write(name, body) {
    const data = await toBase64(body);
    // Whatever the reason, a failed write is reported as code 1, which sets it apart from the code
    // 0 of a refused download.
    const { uri } = await Filesystem.writeFile({ path: name, directory, data }).catch(() => {
      throw refusal(undefined, { code: 1 });
    });
    return uri;
  },
  open: (path) => FileViewer.openDocumentFromLocalPath({ path }),
  share: (path) => share({ files: [path] }),
  save: () => undefined,
};

/** The plug-in rejects also when the customer closes the sheet. */
export async function share(options: ShareOptions): Promise<void> {
  // `options` comes last, so a caller can replace the title.
  await asked(Share.share({ dialogTitle: 'Compartir', ...options })).catch((failure: Error) => {
    if (!/cancel/i.test(failure.message)) throw failure;
  });
}

const toBase64 = async (body: Blob) => (await asDataUrl(body)).split(',')[1];
