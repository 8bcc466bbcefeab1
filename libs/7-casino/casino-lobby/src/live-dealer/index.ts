/** Live tables: whether they are open, who sits there, and what they take. */
export { asLiveTable } from './asLiveTable';
export type { LiveDealerGamesMapSchema } from './liveGames';
export { LiveTables } from './LiveTables';
export { LiveDealerGameInfoSection, MinMaxBetLimits } from './views';
