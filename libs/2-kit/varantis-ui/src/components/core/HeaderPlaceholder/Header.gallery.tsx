/*
 * Shows the placeholder header in the gallery, 320 wide.
 */
import type { GalleryEntry } from '../../../gallery/types';
import { Header } from '.';

export const gallery: GalleryEntry = { name: 'Header', component: Header, width: 320 };
