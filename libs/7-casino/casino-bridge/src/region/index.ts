/** Where the casino's features may run. */
export { type CasinoRegion, useCasinoValidJurisdiction } from './useCasinoValidJurisdiction';
