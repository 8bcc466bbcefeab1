/** The packages of one bonus, and their purchase. */
export { CasinoShopRedemptionFeature } from './CasinoShopRedemptionFeature';
