import { Capacitor } from '@capacitor/core';
import { FileTransfer, FileTransferError } from '@capacitor/file-transfer';
import { FileViewer } from '@capacitor/file-viewer';
import { Directory, Filesystem } from '@capacitor/filesystem';
import { Share, ShareOptions } from '@capacitor/share';
import { asDataUrl } from './data-url';
import { BEGINNING, checkDocument, refusal } from './document';
import type { DownloadError, Files } from './platform';

const directory = Capacitor.getPlatform() === 'android' ? Directory.Data : Directory.Documents;

export const phoneFiles: Files = {
  async download(url, name, headers) {
    const { uri } = await Filesystem.getUri({ path: name, directory });
    await FileTransfer.downloadFile({ url, path: uri, headers }).catch((failure) => {
      throw downloadError(failure);
    });
    try {
      const { data } = await Filesystem.readFile({ path: uri, length: BEGINNING });
      const bytes = Uint8Array.from(atob(data as string), (character) => character.charCodeAt(0));
      checkDocument(name, new TextDecoder().decode(bytes));
    } catch (failure) {
      await Filesystem.deleteFile({ path: uri });
      throw failure;
    }
    return uri;
  },
  write: async (name, body) => (await Filesystem.writeFile({ path: name, directory, data: await toBase64(body) })).uri,
  open: (path) => FileViewer.openDocumentFromLocalPath({ path }),
  share: (path) => share({ files: [path] }),
  save: () => undefined,
};

/** The plug-in rejects also when the customer closes the sheet. */
export async function share(options: ShareOptions): Promise<void> {
  await Share.share(options).catch((failure: Error) => {
    if (!/cancel/i.test(failure.message)) throw failure;
  });
}

export async function readBase64(path: string): Promise<string> {
  return (await Filesystem.readFile({ path })).data as string;
}

/** For a picture that the camera has left behind: no document stays on the phone. */
export function readOnce(path: string): Promise<string> {
  return readBase64(path).finally(() => Filesystem.deleteFile({ path }).catch(() => undefined));
}

/** The bank's answer to a refused download, when it gave one. */
function downloadError({ code, data }: { code?: string; data?: FileTransferError }): DownloadError {
  return refusal(data?.body, { code: code === 'OS-PLUG-FLTR-0006' ? 1 : 0, status: data?.httpStatus });
}

const toBase64 = async (body: Blob) => (await asDataUrl(body)).split(',')[1];
