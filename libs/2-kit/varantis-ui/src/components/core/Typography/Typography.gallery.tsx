import type { GalleryEntry } from '../../../gallery/types';
import { Typography } from './Typography';
import { TypographyStyles } from './TypographyStyles';

export const gallery: GalleryEntry = {
  name: 'Typography',
  component: Typography,
  variants: { variant: TypographyStyles.variants.variant, size: TypographyStyles.variants.size },
  props: { children: 'Place your bet' },
  states: { subtle: { color: 'fg-subtle' }, link: { color: 'fg-text-link' }, raw: { color: '#C01F2B' } },
};
