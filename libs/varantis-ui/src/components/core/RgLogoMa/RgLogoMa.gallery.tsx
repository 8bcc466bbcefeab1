/*
 * Offers RgLogoMa to the gallery, which collects entries by file suffix.
 */
import type { GalleryEntry } from '../../../gallery/types';
import { RgLogoMa } from './RgLogoMa';

export const gallery: GalleryEntry = { name: 'RgLogoMa', component: RgLogoMa };
