/*
 * Shows the logo at the size it takes without props.
 */
import type { GalleryEntry } from '../../../gallery/types';
import { RgLogoMa } from '.';

export const gallery: GalleryEntry = { name: 'RgLogoMa', component: RgLogoMa };
