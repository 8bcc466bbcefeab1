export { Market, marketCardStyles, type MarketProps } from './Market';
export { TeamGradient } from './TeamGradient';
