/*
 * Offers CountdownComponent to the gallery, which collects entries by file suffix.
 */
import type { GalleryEntry } from '../../../gallery/types';
import { CountdownComponent } from './Countdown';

export const gallery: GalleryEntry = { name: 'Countdown', component: CountdownComponent };
