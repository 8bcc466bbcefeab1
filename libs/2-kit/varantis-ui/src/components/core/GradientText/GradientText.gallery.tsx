/*
 * Shows gradient text in the gallery with both kinds of children: a heading element by default,
 * and a plain string that needs its own font style.
 */
import type { GalleryEntry } from '../../../gallery/types';
import { Display } from '../Typography/Typography';
import { GradientText } from './GradientText';

const gold = ['#F9E7A8', '#B8862B'];

export const gallery: GalleryEntry = {
  name: 'GradientText',
  component: GradientText,
  props: { colors: gold, children: <Display size="lg-bold">$1,204,337.18</Display> },
  states: {
    text: { children: 'Grand', style: { fontFamily: 'OswaldSemiBold', fontSize: 32, lineHeight: 40 }, angle: 90 },
    'one colour': { colors: ['#B8862B'] },
  },
};
