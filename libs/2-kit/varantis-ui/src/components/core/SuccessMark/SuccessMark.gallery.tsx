/*
 * Lists the mark for the gallery, once filled and once outlined.
 */
import type { GalleryEntry } from '../../../gallery/types';
import { SuccessMark } from './SuccessMark';

export const gallery: GalleryEntry = {
  name: 'SuccessMark',
  component: SuccessMark,
  states: { filled: {}, outlined: { outlined: true } },
};
