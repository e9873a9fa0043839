import { Phone, Refusal, StandIn } from './phone';

/** Stores the application's files, and records in `seen` which of them were opened or shared. */
export const files = ({ files, seen }: Phone): Record<string, StandIn> => ({
  'Filesystem.writeFile': ({ path, data }) => {
    const uri = `file:///data/files/${encodeURIComponent(path)}`;
    files.set(uri, Buffer.from(data, 'base64'));
    return { uri };
  },
  'FileViewer.openDocumentFromLocalPath': ({ path }) => {
    if (!files.has(path)) throw new Refusal('The file you are trying to open does not exist.', 'OS-PLUG-FLVW-0004');
    seen.push(`view ${path}`);
  },
  'Share.share': ({ text, files }) => {
    seen.push(`share ${text ?? files[0]}`);
    return { activityType: 'com.whatsapp' };
  },
});
