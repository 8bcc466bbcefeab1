export interface DocumentOptions {
  /** With its extension, and without a folder. */
  filename: string;
  mimeType: string;
}

/** By a file's extension. */
export const MimeTypes = {
  pdf: 'application/pdf',
  png: 'image/png',
  jpg: 'image/jpeg',
  jpeg: 'image/jpeg',
  gif: 'image/gif',
  csv: 'text/csv',
  json: 'application/json',
  txt: 'text/plain',
} as const;

/** Names come from links and answers, and must not lead out of the folder. */
export const plainFilename = (filename: string): string => filename.replace(/[/\\]/g, '_').replace(/^\.+/, '');
