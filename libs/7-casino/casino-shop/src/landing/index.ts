/** The credit shop's first page. */
export { CasinoShopLandingFeature } from './CasinoShopLandingFeature';
