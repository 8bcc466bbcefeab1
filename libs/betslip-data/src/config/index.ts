export { getBetConfig, getBetConfigFromCache, getDefaultBetConfig, setCachedConfig } from './betConfig';
export type { BetConfig } from './betConfig';
