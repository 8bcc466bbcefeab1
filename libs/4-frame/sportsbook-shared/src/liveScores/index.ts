export { isSportEligibleForLiveScores } from '@varantis/core-data-stream/sportsbook';

export { buildBoxScore } from './buildBoxScore';
export { getSportClock } from './clocks';
export { isEventHomeFirst } from './competitors';
export { formatDayMonth, formatDayToThreeLetters, formatShortTime } from './dates';
export { configureLiveEventDetails, MATCH_OVER } from './eventDetails';
export { LiveEventDataSchema, parseLiveEventData } from './liveEventData';
export type { LiveEventData } from './liveEventData';
export { buildVuiCompetitionSportIconName } from './sportIconName';
export { rulesOf } from './sportRules';
export { useLiveEventData } from './useLiveEventData';
