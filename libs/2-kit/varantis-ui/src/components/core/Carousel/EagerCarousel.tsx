import { CarouselBase } from './CarouselBase';
import { CarouselEager } from './CarouselEager';
import type { CarouselProps } from './types';

/** For pages that come with the first visit: `Carousel` brings the code of virtual lists along. */
export const EagerCarousel = (props: Omit<CarouselProps, 'renderStrategy'>) => (
  <CarouselBase {...props} Strip={CarouselEager} />
);
