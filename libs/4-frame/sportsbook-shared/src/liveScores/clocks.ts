/*
 * Writes the texts that tell how far a match has come: its clock, its period, or both in one. A
 * label function per sport names the period, and withClock joins that name to the time for the
 * sports that have a clock. getDisplayTime sits on top and chooses between start time, live text
 * and day. A clock that can't be read becomes undefined on the way, so callers can tell it from
 * 00:00.
 */
import { COMPETITIONS, SPORT } from '../api/sports';
import { formatDayMonth, formatShortTime, twoDigits } from './dates';
import { type GameTime, getPeriodValue, type LiveEventData, type Maybe } from './liveEventData';

export const HALFTIME = 'HALFTIME';
const OVERTIME = 'OT';
const TENNIS_LABELS = { SET: 'Set', GAME: 'Game' } as const;

/** The values of `strPeriod`. */
const SOCCER_PHASE = {
  FIRST_HALF: 'FIRST_HALF',
  HALF_TIME: 'HALF_TIME',
  SECOND_HALF: 'SECOND_HALF',
  EXTRA_TIME_FIRST_HALF: 'EXTRA_TIME_FIRST_HALF',
  EXTRA_TIME_SECOND_HALF: 'EXTRA_TIME_SECOND_HALF',
} as const;

/**
 * Clock values wrap at this length.
 */
const DAY_SECONDS = 86_400;

/** "05:32"; minutes run on past the hour. */
export function formatClock(seconds: unknown): string {
  if (typeof seconds !== 'number' || !Number.isFinite(seconds)) return '';
  // The remainder is taken twice because in JavaScript it keeps the sign of its left side; adding
  // a day brings negatives into 0 to 86,399. For 3725 the result is unchanged, giving 62 minutes
  // and 5 seconds.
  const ofDay = ((Math.trunc(seconds) % DAY_SECONDS) + DAY_SECONDS) % DAY_SECONDS;
  return `${twoDigits(Math.floor(ofDay / 60))}:${twoDigits(ofDay % 60)}`;
}

/**
 * Undefined means the time is unknown, and 0 that it has run out; the halftime checks depend on
 * that difference. Both parts must be present. A negative part makes the whole 0, so -1 minutes
 * and 30 seconds doesn't become -30.
 */
function getSecondsLeftInPeriod(gameTime: Maybe<GameTime>): number | undefined {
  const { minutes, seconds } = gameTime ?? {};
  if (minutes == null || seconds == null) return undefined;
  return minutes < 0 || seconds < 0 ? 0 : minutes * 60 + seconds;
}

/**
 * The empty text of an unknown time turns into undefined, while '00:00' is a non-empty string and
 * stays.
 */
const clockOf = (record: Maybe<LiveEventData>) => formatClock(getSecondsLeftInPeriod(record?.gameTime)) || undefined;
const hasRunOut = (record: LiveEventData) => getSecondsLeftInPeriod(record.gameTime) === 0;

export const getGameTime = (record: Maybe<LiveEventData>, sportId?: Maybe<string>): string | undefined =>
  sportId === SPORT.BASEBALL || sportId === SPORT.TENNIS ? undefined : clockOf(record);

function ordinal(number: number): string {
  // Zero stays a bare "0", without an ending.
  if (number < 1) return String(number);
  const isTeen = number % 100 >= 11 && number % 100 <= 13;
  // The last digit picks the ending, so 22 gives "22nd". Digits from 4 up fall outside the list
  // and take "th", as do 11 to 13, also within larger numbers such as 111.
  return `${number}${(!isTeen && ['th', 'st', 'nd', 'rd'][number % 10]) || 'th'}`;
}

/** College women play quarters, so this is narrower than "a college competition". */
export const playsHalves = (competitionName: string): boolean => /ncaa basketball|ncaab/i.test(competitionName);

function quarterLabel(record: LiveEventData, competitionName: string): string {
  const { quarter = 0 } = record;
  // College overtimes are numbered from the fifth quarter: quarter 6 gives OT2. Elsewhere they
  // share one label.
  if (quarter > 4) return competitionName === COMPETITIONS.FOOTBALL.NCAAF ? `${OVERTIME}${quarter - 4}` : OVERTIME;
  return quarter === 2 && hasRunOut(record) ? HALFTIME : `Q${quarter}`;
}

function basketballLabel(record: LiveEventData, competitionName: string): string {
  const { period = 0 } = record;
  const [letter, regulation] = playsHalves(competitionName) ? (['H', 2] as const) : (['Q', 4] as const);
  if (period > regulation) return OVERTIME;
  // Halftime falls after half of the regular periods: period 1 of 2 in halves, period 2 of 4 in
  // quarters. At other breaks the label stays, as in "Q4" with the clock at zero.
  return period === regulation / 2 && hasRunOut(record) ? HALFTIME : `${letter}${period}`;
}

/**
 * Periods 1 to 3 read "1ST", "2ND" and "3RD"; from the fourth on it is overtime.
 */
const hockeyLabel = ({ period = 0 }: LiveEventData) => (period > 3 ? OVERTIME : ordinal(period).toUpperCase());

function getSoccerPeriodLabel(phase: Maybe<string>, period: number, clock?: Maybe<GameTime>): string {
  switch (phase) {
    case SOCCER_PHASE.HALF_TIME:
      return HALFTIME;
    case SOCCER_PHASE.FIRST_HALF:
      // Exactly 45 minutes, with the seconds at zero or absent, reads as the break. One second
      // more is stoppage time and stays H1.
      return period === 1 && clock?.minutes === 45 && !clock.seconds ? HALFTIME : 'H1';
    case SOCCER_PHASE.SECOND_HALF:
      return 'H2';
    case SOCCER_PHASE.EXTRA_TIME_FIRST_HALF:
    case SOCCER_PHASE.EXTRA_TIME_SECOND_HALF:
      return 'ET';
    default:
      // Without a known phase the number decides: 2 gives H2, 3 gives ET.
      return period > 2 ? 'ET' : `H${period}`;
  }
}

const soccerLabel = ({ strPeriod, period = 0, gameTime }: LiveEventData) =>
  getSoccerPeriodLabel(strPeriod, period, gameTime);

/** The feed doesn't name the half of an inning: it is the top while the visitors bat. */
function inningLabel({ inning, scores }: LiveEventData): string {
  // The side in possession is the one at bat. If neither side has it, or its role is unknown, the
  // inning stands without a half.
  const batting = scores?.find(({ possession }) => possession)?.role;
  const half = batting === 'ROLE_AWAY' ? 'Top ' : batting === 'ROLE_HOME' ? 'Bottom ' : '';
  return `${half}${ordinal(inning?.number ?? 0)}`;
}

/** The period of a match in play, without its clock: "Q3", "2ND", "Top 5th", "HALFTIME". */
export function getGameState(record: LiveEventData, sportId: Maybe<string>, competitionName = ''): string | undefined {
  // Sports without a case, tennis among them, have no period label.
  switch (sportId) {
    case SPORT.FOOTBALL:
      return quarterLabel(record, competitionName);
    case SPORT.BASKETBALL:
      return basketballLabel(record, competitionName);
    case SPORT.HOCKEY:
      return hockeyLabel(record);
    case SPORT.SOCCER:
      return soccerLabel(record);
    case SPORT.BASEBALL:
      return inningLabel(record);
    default:
      return undefined;
  }
}

function withClock(record: LiveEventData, period: number | undefined, label: string, separator = ' | ') {
  const clock = clockOf(record);
  // Without a clock the whole text is undefined, label included; without a period number the bare
  // clock is shown. Halftime drops its clock, which would just repeat the zero.
  if (!clock || !period) return clock;
  return label === HALFTIME ? label : `${label}${separator}${clock}`;
}

function formatQuarterBasedClock(record: LiveEventData, competitionName = ''): string | undefined {
  // The label tells the two overtimes apart: "OT1" is longer than the plain "OT" and goes out
  // without the time, yet a readable clock is still required for it to show.
  const label = quarterLabel(record, competitionName);
  // College overtime is played without a clock.
  if (label !== OVERTIME && label.startsWith(OVERTIME)) return clockOf(record) && label;
  return withClock(record, record.quarter, label, ' ');
}

const formatBasketballClock = (record: LiveEventData, competitionName = '') =>
  withClock(record, record.period, basketballLabel(record, competitionName));

const formatPeriodBasedClock = (record: LiveEventData) => withClock(record, record.period, hockeyLabel(record));

const formatSoccerClock = (record: LiveEventData) => withClock(record, record.period, soccerLabel(record));

/** Period and clock as one text. */
export function getSportClock(
  sportId: Maybe<string>,
  record: Maybe<LiveEventData>,
  competitionName = '',
): string | undefined {
  if (!record) return undefined;
  switch (sportId) {
    case SPORT.FOOTBALL:
      return formatQuarterBasedClock(record, competitionName);
    case SPORT.BASKETBALL:
      return formatBasketballClock(record, competitionName);
    case SPORT.HOCKEY:
      return formatPeriodBasedClock(record);
    case SPORT.SOCCER:
      return formatSoccerClock(record);
    case SPORT.BASEBALL:
      // An inning of 0 or none gives undefined, where inningLabel would write "0".
      return record.inning?.number ? inningLabel(record) : undefined;
    case SPORT.TENNIS: {
      const { currentSet, currentGame } = record;
      const parts = [
        currentSet && `${TENNIS_LABELS.SET} ${currentSet}`,
        currentGame && `${TENNIS_LABELS.GAME} ${currentGame}`,
      ];
      // A set or game that is 0 or absent is skipped, together with its separator; with neither,
      // the empty text becomes undefined.
      return parts.filter(Boolean).join(' | ') || undefined;
    }
    default:
      return clockOf(record);
  }
}

/** What stands in the clock's place: the start time before the match, its day afterwards. */
export function getDisplayTime(record: Maybe<LiveEventData>, sportId: Maybe<string>, competitionName = ''): string {
  // Tested first, because a finished record may still carry the period it ended in and would
  // otherwise read as in play.
  if (record?.postMatch) return formatDayMonth(record.startTime);
  // No period yet means that play hasn't begun.
  if (getPeriodValue(record, sportId) <= 0) return formatShortTime(record?.startTime);
  const clock = getSportClock(sportId, record, competitionName) ?? '';
  // Tennis keeps just the game: "Set 2 | Game 5" is cut from position 8 to "Game 5". With no game
  // indexOf gives -1, and raising that to 0 keeps "Set 2" whole instead of its last character.
  return sportId === SPORT.TENNIS ? clock.slice(Math.max(0, clock.indexOf(TENNIS_LABELS.GAME))) : clock;
}
