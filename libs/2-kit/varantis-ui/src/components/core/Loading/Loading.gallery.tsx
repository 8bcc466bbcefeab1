/*
 * Sets out Loading for the gallery in its sizes and colour variants, with further states for dots
 * and a caption.
 */
import type { GalleryEntry } from '../../../gallery/types';
import { Loading } from './Loading';
import { LoadingStyles } from './loadingStyles';

/**
 * Read from the style table, so a size added there is listed here too.
 */
const { size, variant } = LoadingStyles.variants;

export const gallery: GalleryEntry = {
  name: 'Loading',
  component: Loading,
  variants: { size, variant },
  surfaces: { 'variant inverse': 'self-start rounded-md bg-fg-default p-xs' },
  states: {
    dots: { type: 'dots' },
    'small subtle dots': { type: 'dots', size: 'sm', variant: 'subtle' },
    'still dots': { type: 'dots', animation: false },
    'with caption': { size: '2xl', label: 'Placing your bet' },
  },
};
