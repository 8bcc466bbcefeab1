/*
 * Describes the hero to the component gallery, without a picture, taking its alignments from the
 * style variants.
 */
import type { GalleryEntry } from '../../../gallery/types';
import { Hero, HeroStyles } from '.';

export const gallery: GalleryEntry = {
  name: 'Hero',
  component: Hero,
  width: 340,
  variants: { alignment: HeroStyles.variants.alignment },
  props: { title: 'Opening Weekend', subtitle: 'Boosts on every game', rounded: 'lg', height: 110 },
};
