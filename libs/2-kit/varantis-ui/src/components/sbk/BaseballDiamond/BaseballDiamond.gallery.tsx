/*
 * Shows the diamond with one runner, with full bases and in its dark scheme.
 */
import type { GalleryEntry } from '../../../gallery/types';
import { BaseballDiamond } from './BaseballDiamond';

/**
 * The dark state needs its black surface, or the white outlines would be lost.
 */
export const gallery: GalleryEntry = {
  name: 'BaseballDiamond',
  component: BaseballDiamond,
  props: { width: 32 },
  states: {
    'on first': { options: { first: true } },
    loaded: { options: { first: true, second: true, third: true } },
    'on dark': { options: { second: true, colorScheme: 'onDark' } },
  },
  surfaces: { 'on dark': 'bg-fg-global-black' },
};
