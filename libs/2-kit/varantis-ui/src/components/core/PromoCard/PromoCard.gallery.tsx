/*
 * Gallery entry that shows PromoCard with sample content at a fixed width.
 */
import { View } from 'react-native';
import type { GalleryEntry } from '../../../gallery/types';
import { PromoCard } from './PromoCard';
import { promoCardStyles } from './promoCardStyles';

/**
 * Taken from the style definition, so options added to these variants reach the gallery without an
 * edit here.
 */
const { ctaLayout, badgePosition, bodyPadding } = promoCardStyles.variants;

/**
 * showBorder and skeleton are listed by hand, and the badge is a separate state because it needs a
 * whole object.
 */
export const gallery: GalleryEntry = {
  name: 'PromoCard',
  component: PromoCard,
  variants: { ctaLayout, badgePosition, bodyPadding, showBorder: { true: {}, false: {} }, skeleton: { true: {} } },
  props: {
    title: 'Bet $5, Get $150',
    description: 'Place your first bet and get Bonus Bets, win or lose.',
    imageFallback: <View className="size-full bg-bg-primary" />,
    imageAlt: 'Welcome offer',
    imageAspectRatio: 8 / 3,
    ctas: [{ text: 'Opt In' }, { text: 'More Info', type: 'tertiary' }],
  },
  states: { badge: { badge: { text: 'IN PROGRESS', status: 'positive', size: 'sm', shape: 'square' } } },
  width: 320,
};
