import { Directory, File, Paths } from 'expo-file-system';
import { startActivityAsync } from 'expo-intent-launcher';
import { plainFilename, type DocumentOptions } from './types';

const GRANT_READ_PERMISSION = 1;

// The package declares these members for the phone only, and the check of the browser's files reads this one too.
interface PhoneFolder {
  create(options: { intermediates: boolean; idempotent: boolean }): void;
}
interface PhoneFile {
  readonly contentUri: string;
  write(bytes: Uint8Array): void;
}

/** Hands a document to the phone's own viewer. Resolves when the player comes back from it. */
export async function openDocument(bytes: ArrayBuffer, { filename, mimeType }: DocumentOptions): Promise<void> {
  const folder = new Directory(Paths.cache, 'temporary-documents');
  (folder as unknown as PhoneFolder).create({ intermediates: true, idempotent: true });
  const file = new File(folder, plainFilename(filename)) as unknown as PhoneFile;
  file.write(new Uint8Array(bytes));
  await startActivityAsync('android.intent.action.VIEW', {
    data: file.contentUri,
    type: mimeType,
    flags: GRANT_READ_PERMISSION,
  });
}
