/** Where the casino's features may run. */
export {
  CasinoJurisdictionError,
  type CasinoJurisdiction,
  type CasinoRegion,
  isCasinoSupportedState,
  useCasinoValidJurisdiction,
} from './useCasinoValidJurisdiction';
