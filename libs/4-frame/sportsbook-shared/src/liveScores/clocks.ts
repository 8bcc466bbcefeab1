import { formatDayMonth, formatShortTime } from './dates';
import type { LiveEventData, Maybe } from './liveEventData';
import { getPeriodValue } from './periods';
import { rulesOf } from './sportRules';
import { clockOf } from './sportRules/gameClock';

export const getGameTime = (record: Maybe<LiveEventData>, sportId?: Maybe<string>): string | undefined =>
  record && rulesOf(sportId).hasGameTime ? clockOf(record) : undefined;

/** Period and clock as one text. */
export const getSportClock = (
  sportId: Maybe<string>,
  record: Maybe<LiveEventData>,
  competitionName = '',
): string | undefined => (record ? rulesOf(sportId).clock(record, competitionName) : undefined);

/** What stands in the clock's place: the start time before the match, its day afterwards. */
export function getDisplayTime(record: Maybe<LiveEventData>, sportId: Maybe<string>, competitionName = ''): string {
  if (record?.postMatch) return formatDayMonth(record.startTime);
  if (getPeriodValue(record, sportId) <= 0) return formatShortTime(record?.startTime);
  const clock = getSportClock(sportId, record, competitionName) ?? '';
  // Of a tennis match there is room for the game alone.
  return clock.slice(Math.max(0, clock.indexOf('Game')));
}
