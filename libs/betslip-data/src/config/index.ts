export {
  clearBetConfigCache,
  clearMyBetsCache,
  clearWelcomeOfferBannerCache,
  getBetConfig,
  getBetConfigFromCache,
  getDefaultBetConfig,
  setCachedConfig,
} from './betConfig';
export type { BetConfig } from './betConfig';
