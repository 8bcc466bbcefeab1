/** The casino's promotions on the rewards pages. */
export { CasinoPromosCarouselFeature, CasinoPromosListFeature } from './features';
export { CasinoPromoScreen } from './CasinoPromoScreen';
export { CASINO_PROMOS_NAVIGATION, CASINO_PROMOS_TITLE } from './navigation';
