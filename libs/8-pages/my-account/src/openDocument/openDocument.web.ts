import { plainFilename, type DocumentOptions } from './types';

/** A browser saves the document: the press is too long ago for it to allow a new tab. */
export async function openDocument(bytes: ArrayBuffer, { filename, mimeType }: DocumentOptions): Promise<void> {
  const url = URL.createObjectURL(new Blob([bytes], { type: mimeType }));
  const link = document.createElement('a');
  link.href = url;
  link.download = plainFilename(filename);
  link.click();
  // The browser reads the address only after the click has been handled.
  setTimeout(() => URL.revokeObjectURL(url), 60_000);
}
