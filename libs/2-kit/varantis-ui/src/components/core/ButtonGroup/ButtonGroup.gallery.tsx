/*
 * Shows the inner component, so the gallery doesn't set off ButtonGroup's warning.
 */
import type { GalleryEntry } from '../../../gallery/types';
import { ButtonGroupComponent } from './ButtonGroup';

export const gallery: GalleryEntry = { name: 'ButtonGroup', component: ButtonGroupComponent };
