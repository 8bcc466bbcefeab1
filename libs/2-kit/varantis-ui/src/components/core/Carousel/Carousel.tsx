/*
 * Picks the component that draws the strip by render strategy, eager unless told otherwise, and
 * leaves everything else to the shared base.
 */
import { CarouselBase } from './CarouselBase';
import { CarouselEager } from './CarouselEager';
import { CarouselLazy } from './CarouselLazy';
import { CarouselVirtual } from './CarouselVirtual';
import type { CarouselProps } from './types';

const strategies = { eager: CarouselEager, lazy: CarouselLazy, virtual: CarouselVirtual };

export const Carousel = ({ renderStrategy = 'eager', ...props }: CarouselProps) => (
  <CarouselBase {...props} Strip={strategies[renderStrategy]} />
);
