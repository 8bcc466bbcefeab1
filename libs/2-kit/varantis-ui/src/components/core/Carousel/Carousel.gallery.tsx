/*
 * Gallery entry for the carousel: dots with fades, whole pages with controls, and lazy rendering.
 */
import { View } from 'react-native';
import type { GalleryEntry } from '../../../gallery/types';
import { Body } from '../Typography/Typography';
import { Carousel } from './Carousel';

/**
 * At Tailwind's default scale, eight slides of 112 and seven gaps of 8 make 952, far beyond the
 * width of 360, so there is something to scroll.
 */
const slides = Array.from({ length: 8 }, (_, index) => (
  <View key={index} className="h-16 w-28 items-center justify-center rounded-md bg-bg-layer-two">
    <Body>{index + 1}</Body>
  </View>
));

export const gallery: GalleryEntry = {
  name: 'Carousel',
  component: Carousel,
  width: 360,
  props: { children: slides, itemSpacing: 8 },
  states: {
    'dots and fades': { showPagination: true, showFade: true },
    'pages and controls': { showPagination: true, paginationMode: 'page', showControls: 'always' },
    lazy: { renderStrategy: 'lazy' },
  },
};
