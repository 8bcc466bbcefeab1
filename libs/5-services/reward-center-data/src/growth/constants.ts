/** Names under which operations watch how long the rewards pages take. */
export const GROWTH_METRICS = {
  PROMO_PAGE_LOAD: 'promo_page_load',
  PROMO_DETAILS_LOAD: 'promo_details_load',
  PROMO_OPT_IN: 'promo_opt_in',
  PROMO_BANNERS_LOAD: 'promo_banners_load',
  PROMO_CLICKED: 'promo_clicked',
} as const;

export const GROWTH_SCREENS = {
  PROMOTIONS: 'Promotions',
  HOME: 'Home',
  SPORT: 'Sport',
  COMPETITION: 'Competition',
} as const;
