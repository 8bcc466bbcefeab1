export { isBefore24HoursFromNow, isSportEligibleForLiveScores } from '@varantis/core-data-stream/sportsbook';
export { buildColumns as buildScoreboardColumns } from '@varantis/ui/sbk/Scoreboard';

export { buildBoxScore } from './buildBoxScore';
export {
  formatBasketballClock,
  formatClock,
  formatPeriodBasedClock,
  formatQuarterBasedClock,
  formatSoccerClock,
  getDisplayTime,
  getGameTime,
  getSecondsLeftInPeriod,
  getSoccerPeriodLabel,
  getSportClock,
  HALFTIME,
  TENNIS_LABELS,
} from './clocks';
export {
  configureCompetitors,
  configureLiveScore,
  enrichCompetitorWithLiveData,
  getScore,
  getTeamName,
  isEventHomeFirst,
  resolveScoreEntry,
  transformLiveEventScores,
} from './competitors';
export type { LiveCompetitor, LiveTeamScore, TennisLiveScore } from './competitors';
export { formatDayMonth, formatDayToThreeLetters, formatShortTime, getDifferenceInMinutes } from './dates';
export {
  buildBoxScoreEventDetails,
  configureLiveEventDetails,
  getLiveEventMetadata,
  mapToEventDetails,
  MATCH_OVER,
} from './eventDetails';
export type { LiveEventDetails, LiveEventMetadata, LiveScoreSnapshot } from './eventDetails';
export { getPeriodValue, LiveEventDataSchema, parseLiveEventData } from './liveEventData';
export type { LiveEventData, LiveScoreEntry } from './liveEventData';
export {
  deriveActiveColumnIndex,
  extractPeriodScores,
  extractSummaryScores,
  getPeriodHeaders,
  getPeriodsForCompetition,
  isCollegeSport,
} from './periods';
export { buildVuiCompetitionSportIconName } from './sportIconName';
export { livescoresSyncGenerator, playerStatSyncGenerator, type PlayerStatSnapshot } from './syncGenerators';
export { useLiveEventData } from './useLiveEventData';
