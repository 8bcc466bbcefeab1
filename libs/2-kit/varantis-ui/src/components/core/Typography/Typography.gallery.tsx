import type { GalleryEntry } from '../../../gallery/types';
import { Typography } from './Typography';
import { typographyMap } from './typographyMap';

/** Each variant has sizes of its own: a body text knows no "2xl". */
const sizes = Object.entries(typographyMap).flatMap(([variant, classes]) =>
  Object.keys(classes).map((size) => [`${variant} ${size}`, { variant, size }]),
);

export const gallery: GalleryEntry = {
  name: 'Typography',
  component: Typography,
  props: { children: 'Place your bet' },
  states: {
    ...Object.fromEntries(sizes),
    subtle: { color: 'fg-subtle' },
    link: { color: 'fg-text-link' },
    raw: { color: '#C01F2B' },
  },
};
