/*
 * Enters the countdown placeholder in the gallery, without props or states.
 */
import type { GalleryEntry } from '../../../gallery/types';
import { CountdownComponent } from '.';

export const gallery: GalleryEntry = { name: 'Countdown', component: CountdownComponent };
