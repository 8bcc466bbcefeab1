/** Live tables: whether they are open, who sits there, and what they take. */
export { asLiveTable } from './asLiveTable';
export { useLiveDealerGame } from './liveDealerStore';
export type { LiveDealerGamesMapSchema } from './liveGames';
export { liveDealerDataTopic, liveDealerEnabledTopic, liveDealerStatusTopic } from './liveGames';
export { LiveTables } from './LiveTables';
export {
  LiveDealerGameInfoSection,
  LiveDealerInfo,
  LiveDealerMinBet,
  LiveDealerSchedule,
  LiveDealerSeats,
  LiveDealerTileOverlay,
  MinMaxBetLimits,
} from './views';
