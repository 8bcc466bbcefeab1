import { REWARD_ROUTES } from '@varantis/reward-center-data/routes';

/** Where this app keeps the casino's promotions. */
export const CASINO_PROMOS_NAVIGATION = {
  basePath: `${REWARD_ROUTES.base}/casino/promo`,
  listPath: REWARD_ROUTES.promotions,
};
export const CASINO_PROMOS_TITLE = 'CASINO PROMOTIONS';
