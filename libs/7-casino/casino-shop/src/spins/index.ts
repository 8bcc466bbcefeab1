/** The games whose spins reward credits buy. */
export { CasinoShopSpinsListFeature } from './CasinoShopSpinsListFeature';
