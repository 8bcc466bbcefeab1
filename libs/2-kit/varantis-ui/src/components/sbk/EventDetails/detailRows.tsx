/*
 * Turns the fields of an event into the short items of its details line. `prepareEventDetails`
 * walks `rowBuilders` in the order of its keys and hands a builder the whole event with the
 * matchers of both teams. A builder answers with one item, a list, or a falsy value that stands
 * for no item. Those wrapped in `inPlay` keep silent unless the event is live and not at halftime,
 * and `shorten` puts abbreviations for team names in free text.
 */
import { type DetailItem, formatDate } from '../../core/Details';
import { BaseballDiamond } from '../BaseballDiamond';
import type { EventDetailsData } from './types';

interface TeamMatcher {
  /** Finds any of the team's names, as the source of a regular expression. Empty without one. */
  names: string;
  abbr: string;
}

interface TeamMatchers {
  home: TeamMatcher;
  away: TeamMatcher;
}

/**
 * A builder may end in `field && item`, so an empty string or 0 can come out of it and counts as
 * no row.
 */
type Rows = DetailItem | DetailItem[] | false | undefined | '' | 0;
type RowBuilder = (event: EventDetailsData, teams: TeamMatchers) => Rows;

/** Two marks: the third out ends the half-inning. */
export function buildOutsText(outs: unknown): string | undefined {
  if (outs == null || !Number.isFinite(Number(outs))) return undefined;
  // The clamp keeps both `repeat` counts from going negative, which would throw: 3 gives "●●", -1
  // gives "○○" and 1.7 gives "●○".
  const count = Math.min(2, Math.max(0, Math.trunc(Number(outs))));
  return '●'.repeat(count) + '○'.repeat(2 - count);
}

export const batterCountText = (count: EventDetailsData['batterCount']): string | undefined =>
  typeof count === 'object' && count ? `${count.balls}-${count.strikes}` : count;

// In one pass, or one team's name could be found in the other's abbreviation.
function shorten(text: string, { home, away }: TeamMatchers): string {
  // A team without names must stay out, as an empty alternative would match between any two signs
  // that are not letters.
  const known = [home, away].filter(({ names, abbr }) => names && abbr);
  if (known.length === 0) return text;
  // Safari reads no lookbehind before 16.4, so the letter before the name is matched too.
  const anyTeam = new RegExp(`(^|[^a-z])(?:${known.map(({ names }) => `(${names})`).join('|')})(?![a-z])`, 'gi');
  // Each known team has its own group, so an unset `first` means that the second one matched. The
  // character before the name was matched too and is put back: "at Tulsa 20" becomes "at TUL 20"
  // if the abbreviation is "TUL".
  return text.replace(
    anyTeam,
    (_match, before: string, first?: string) => before + known[first === undefined ? 1 : 0]!.abbr,
  );
}

/**
 * A live event without a game state counts as in play.
 */
const isInPlay = ({ isLive, gameState }: EventDetailsData) => !!isLive && gameState?.toUpperCase() !== 'HALFTIME';
const inPlay =
  (build: RowBuilder): RowBuilder =>
  (event, teams) =>
    isInPlay(event) && build(event, teams);

const state = (tag: string, isLive?: boolean): DetailItem => (isLive ? { type: 'highlight', tag } : { tag });

/** A sentence, which gives way at the end of the line. */
export const PROSE = 'min-w-0 shrink pl-1';

/**
 * Gives two rows, date and time, until the event is live or has a game state to show in their
 * place.
 */
const startRows: RowBuilder = ({ startTime = '', isLive, gameState, today }) => {
  const { dateLabel, timeLabel, isValid } = formatDate(startTime, true, true, today);
  return isValid && !isLive && !gameState && [{ tag: dateLabel }, { tag: timeLabel }];
};

/** By the field that calls for them, in the order of the line: what changes its length most comes last. */
export const rowBuilders = {
  // A suspended or delayed event has its own mark, which takes the place of the live one.
  isLive: ({ isLive, isSuspended, isRainDelayed }) => isLive && !isSuspended && !isRainDelayed && { type: 'live' },
  isSuspended: ({ isSuspended }) => isSuspended && { type: 'suspended' },
  isRainDelayed: ({ isRainDelayed }) => isRainDelayed && { type: 'rain-delay' },
  startTime: startRows,
  // Not wrapped in `inPlay`, so that halftime and the states of an event that is not live are
  // shown too.
  gameState: ({ gameState, isLive }) => gameState && gameState.toLowerCase() !== 'live' && state(gameState, isLive),
  gameTime: inPlay(({ gameTime }) => gameTime && state(gameTime, true)),
  tennisSet: inPlay(({ tennisSet }) => tennisSet && state(`Set ${tennisSet}`, true)),
  tennisGame: inPlay(({ tennisGame }) => tennisGame && state(`Game ${tennisGame}`, true)),
  onBase: inPlay(({ onBase }) => onBase && { tag: <BaseballDiamond width={18} options={onBase} /> }),
  batterCount: inPlay(({ batterCount }) => batterCount && { tag: batterCountText(batterCount), showDivider: false }),
  outs: inPlay(({ outs }) => outs != null && { tag: `${outs} ${outs === 1 ? 'Out' : 'Outs'}` }),
  downAndDistance: inPlay(({ downAndDistance }, teams) => downAndDistance && { tag: shorten(downAndDistance, teams) }),
  redZone: inPlay(({ redZone, yardLine }, teams) => {
    // A string in `redZone` is the place itself; a bare `true` takes the place from `yardLine`,
    // and without that the words "Red Zone" stand in. The `yardLine` row is silent meanwhile, or
    // the place would appear twice.
    const place = typeof redZone === 'string' ? redZone : yardLine;
    return redZone && { tag: place ? shorten(place, teams) : 'Red Zone', fgColor: 'status-negative' };
  }),
  yardLine: inPlay(({ yardLine, redZone }, teams) => !redZone && yardLine && { tag: shorten(yardLine, teams) }),
  hasSGP: ({ hasSGP }) => hasSGP && { type: 'sgp', leftIcon: { size: 'sm', alt: 'Same game parlay' } },
  hasLivestream: ({ hasLivestream }) =>
    hasLivestream && { ...state('Watch', true), leftIcon: { name: 'ui_watch', size: 14, color: 'highlight-accent' } },
  lastScore: inPlay(({ lastScore }, teams) => lastScore && { tag: shorten(lastScore, teams), classes: PROSE }),
  goalScorers: ({ goalScorers }) => {
    // A side without scorers is dropped first, or the dot would stand beside nothing. "A\nB" and
    // "C" become "A, B · C"; with no scorers at all the tag is empty and there is no row.
    const sides = [goalScorers?.competitor1, goalScorers?.competitor2].filter((names) => !!names);
    const tag = sides.join(' · ').replaceAll('\n', ', ');
    return tag && { tag, classes: PROSE };
  },
} satisfies Partial<Record<keyof EventDetailsData, RowBuilder>>;
