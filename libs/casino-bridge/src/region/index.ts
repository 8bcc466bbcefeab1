/** Where the casino's features may run. */
export { CasinoJurisdictionError, type CasinoRegion, useCasinoValidJurisdiction } from './useCasinoValidJurisdiction';
