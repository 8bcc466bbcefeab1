/*
 * Gallery entry that shows the header at a width of 320.
 */
import type { GalleryEntry } from '../../../gallery/types';
import { Header } from './Header';

export const gallery: GalleryEntry = { name: 'Header', component: Header, width: 320 };
