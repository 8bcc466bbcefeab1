export { galleryEntriesIn } from './entries';
export type { GalleryFiles } from './entries';
export { GalleryScreen } from './GalleryScreen';
export type { GalleryEntry } from './types';
