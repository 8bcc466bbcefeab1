import type { GalleryEntry } from './types';

interface Context {
  keys(): string[];
  (key: string): { gallery?: GalleryEntry };
}

// Found by their file name, so that a new component shows without a list to be edited.
const files = (require as unknown as { context(folder: string, deep: boolean, name: RegExp): Context }).context(
  '../components',
  true,
  /\.gallery\.tsx$/,
);

export const entries: GalleryEntry[] = files
  .keys()
  .map((key) => files(key).gallery)
  .filter((entry) => entry !== undefined)
  .sort((a, b) => a.name.localeCompare(b.name));
