import type { Promo } from '../records';

/** Which of the routes shows a promotion, and the part of the address that names it. */
export interface PromoDetailTarget {
  kind: 'bonus' | 'static' | 'staticById';
  param: string;
}

/** By its slug, unless it shares the slug with another of the list. */
export function resolvePromoDetailTarget(promo: Promo, promos: readonly Promo[]): PromoDetailTarget {
  const { slug, isStatic } = promo;
  const isAmbiguous = !slug || promos.filter((other) => other.isStatic === isStatic && other.slug === slug).length > 1;
  if (isStatic) return isAmbiguous ? { kind: 'staticById', param: promo.uid } : { kind: 'static', param: slug };
  return { kind: 'bonus', param: isAmbiguous ? promo.bonusConfigurationId : slug };
}
