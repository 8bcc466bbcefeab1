/** What fills the screen while the casino waits. */
export {
  type CasinoLoaderType,
  CasinoLoaderTypeEnum,
  SovrelBackground,
  type SovrelBackgroundProps,
} from './SovrelBackground';
