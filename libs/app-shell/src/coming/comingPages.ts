/**
 * Pages whose feature is still being built, by their address among the routes. A page leaves this
 * table when its route file shows the real screen; a test keeps the two in step.
 */
export const comingPages = {
  'promos/casino/promo/[promoId]': 'Promotion',
  'promos/casino/promo/static/[slug]': 'Promotion',
} as const;

export type ComingPage = keyof typeof comingPages;
