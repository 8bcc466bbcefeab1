/** Where the casino's features may run. */
export {
  CasinoJurisdictionError,
  type CasinoRegion,
  isCasinoSupportedState,
  useCasinoValidJurisdiction,
} from './useCasinoValidJurisdiction';
