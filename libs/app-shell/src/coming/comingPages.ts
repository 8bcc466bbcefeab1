/**
 * Pages whose feature is still being built, by their address among the routes. A page leaves this
 * table when its route file shows the real screen; a test keeps the two in step.
 */
export const comingPages = {
  'promos/refer': 'Refer a Friend',
  'promos/welcome-offer': 'Welcome Offer',
  'promos/bonuses': 'Bonuses',
  'promos/leaderboards': 'Leaderboards',
  'promos/leaderboard/[leaderboardId]': 'Leaderboard',
  'promos/leaderboard/[leaderboardId]/details': 'Leaderboard',
  'promos/casino/promo/[promoId]': 'Promotion',
  'promos/casino/promo/static/[slug]': 'Promotion',
  'promos/bonus/[bonusId]': 'Bonus',
  'casino/leaderboard/[leaderboardId]': 'Leaderboard',
  'dominara-builder': 'Tier Progress',
  free_to_play: 'Games',
} as const;

export type ComingPage = keyof typeof comingPages;
