export { GalleryScreen } from './GalleryScreen';
export type { GalleryEntry } from './types';
