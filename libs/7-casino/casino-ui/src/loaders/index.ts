/** What fills the screen while the casino waits. */
export { CasinoLoaderTypeEnum, SovrelBackground } from './SovrelBackground';
