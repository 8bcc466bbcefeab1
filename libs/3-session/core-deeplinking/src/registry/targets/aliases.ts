import type { TargetParam } from '../types';

/**
 * Marketing links number their parameters ("deep_link_sub1" to "deep_link_sub5"), and each target
 * gives the numbers a meaning of its own.
 */
export const slot = (number: 1 | 2 | 3 | 4 | 5): string => `deep_link_sub${number}`;

export const promoCode = (first: string): TargetParam => ({
  canonical: 'bc',
  aliases: [first, 'promocode', 'promoCode', 'Promocode', 'PromoCode', 'promo'],
});

export const affiliateReference = (first: string): TargetParam => ({
  canonical: 'ar',
  aliases: [first, 'AR', 'alternativeReference'],
});
