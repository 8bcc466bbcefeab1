/** The casino's quick-play menu: a button at the edge of a page, and games in a drawer over it. */
export { CasinoQuickPlayFeature } from './CasinoQuickPlayFeature';
export type { QuickPlayApiResponseSchema } from './quickPlayService';
