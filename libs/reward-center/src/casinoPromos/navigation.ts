/** Where this app keeps the casino's promotions. */
export const CASINO_PROMOS_NAVIGATION = {
  basePath: '/promos/casino/promo',
  listPath: '/promos/promotions',
};
export const CASINO_PROMOS_TITLE = 'CASINO PROMOTIONS';
