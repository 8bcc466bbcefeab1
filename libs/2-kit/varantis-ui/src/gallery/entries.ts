import type { GalleryEntry } from './types';

interface Files {
  keys(): string[];
  (key: string): { gallery?: GalleryEntry };
}

/** The bundler's way to find files, which its types leave out. */
export type GalleryFiles = (folder: string, deep: boolean, name: RegExp) => Files;

export const galleryEntriesIn = (files: Files): GalleryEntry[] =>
  files
    .keys()
    .map((key) => files(key).gallery)
    .filter((entry) => entry !== undefined);

// Found by their file name, so that a new component shows without a list to be edited.
const files = (require as unknown as { context: GalleryFiles }).context('../components', true, /\.gallery\.tsx$/);

export const entries = galleryEntriesIn(files);
