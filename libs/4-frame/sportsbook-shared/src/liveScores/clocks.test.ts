/*
 * Pins the texts written for clocks, periods, dates and sport icons, largely through tables of
 * input and expected output. The sport id 'football' stands for soccer in these tables, and
 * American football is 'americanfootball'. Dates are built from local parts, so the expected texts
 * don't depend on the machine's time zone.
 */
import { getDisplayTime, getSportClock } from './clocks';
import { formatDayMonth, formatDayToThreeLetters, formatShortTime, getDifferenceInMinutes } from './dates';
import type { LiveEventData } from './liveEventData';
import { buildVuiCompetitionSportIconName } from './sportIconName';
import { formatClock } from './sportRules/gameClock';

/**
 * Leaving out the seconds gives a clock that can't be read, as in the row that expects undefined.
 */
const at = (minutes: number, seconds?: number) => ({ gameTime: { minutes, seconds } });

// Fractions are cut off, minutes run past 60, and a full day wraps: 86,405 seconds leave 5.
it.each([
  [0, '00:00'],
  [754.9, '12:34'],
  [3725, '62:05'],
  [86_405, '00:05'],
  [Number.NaN, ''],
])('writes %d seconds as "%s"', (seconds, text) => {
  expect(formatClock(seconds)).toBe(text);
});

// Neighbouring rows differ in one detail. A clock at zero means halftime in the NBA's second
// period but not in its fourth, and soccer turns from HALFTIME at 45:00 to H1 at 45:01. In a fifth
// quarter the NFL shows its clock, while NCAAF shows the number of the overtime, 5 - 4 = 1.
it.each<[string, string, LiveEventData, string | undefined]>([
  ['americanfootball', 'NFL', { quarter: 2, ...at(12, 0) }, 'Q2 12:00'],
  ['americanfootball', 'NFL', { quarter: 2, ...at(0, 0) }, 'HALFTIME'],
  ['americanfootball', 'NFL', { quarter: 5, ...at(8, 1) }, 'OT 08:01'],
  ['americanfootball', 'NCAAF', { quarter: 5, ...at(8, 1) }, 'OT1'],
  ['americanfootball', 'NFL', { quarter: 1, ...at(5) }, undefined],
  ['americanfootball', 'NFL', at(-1, 30), '00:00'],
  ['basketball', 'NCAA Basketball', { period: 1, ...at(0, 0) }, 'HALFTIME'],
  ['basketball', 'NCAA Basketball', { period: 2, ...at(0, 0) }, 'H2 | 00:00'],
  ['basketball', 'NCAA Basketball', { period: 3, ...at(4, 0) }, 'OT | 04:00'],
  ['basketball', 'NBA', { period: 2, ...at(0, 0) }, 'HALFTIME'],
  ['basketball', 'NBA', { period: 4, ...at(0, 0) }, 'Q4 | 00:00'],
  ['icehockey', 'NHL', { period: 2, ...at(12, 34) }, '2ND | 12:34'],
  ['icehockey', 'NHL', { period: 4, ...at(3, 0) }, 'OT | 03:00'],
  ['football', '', { period: 1, strPeriod: 'FIRST_HALF', ...at(45, 0) }, 'HALFTIME'],
  ['football', '', { period: 1, strPeriod: 'FIRST_HALF', ...at(45, 1) }, 'H1 | 45:01'],
  ['football', '', { period: 3, ...at(95, 0) }, 'ET | 95:00'],
  ['baseball', 'MLB', { inning: { number: 11 }, scores: [{ role: 'ROLE_HOME', possession: true }] }, 'Bottom 11th'],
  ['baseball', 'MLB', { inning: { number: 3 } }, '3rd'],
])('reads the clock of %s %s %j as %s', (sport, competition, record, text) => {
  expect(getSportClock(sport, record, competition)).toBe(text);
});

/**
 * Months count from 0, so 8 is September.
 */
const evening = new Date(2026, 8, 7, 21, 5).toISOString();

it('shows the start time before the match, the game during it and the day afterwards', () => {
  const playing = { startTime: evening, currentSet: 2, currentGame: 5 };
  // The finished record still carries its set and game, which shows that postMatch outranks them.
  const times = [{ startTime: evening }, playing, { ...playing, postMatch: true }];
  expect(times.map((record) => getDisplayTime(record, 'tennis'))).toEqual(['9:05pm', 'Game 5', '09/07']);
});

it('writes dates in local time, and nothing for one that is none', () => {
  expect([formatDayToThreeLetters(evening), formatShortTime(new Date(2026, 0, 1, 0, 7))]).toEqual(['Mon', '12:07am']);
  expect([formatDayMonth(null), formatDayToThreeLetters('soon'), formatShortTime('')]).toEqual(['', '', '']);
  const start = Date.parse(evening);
  // The start is 1.5 minutes ahead and then 1.5 behind: the first gives 2, the second -1, so a
  // start in the past is negative.
  expect([start - 90_000, start + 90_000].map((now) => getDifferenceInMinutes(evening, now))).toEqual([2, -1]);
  expect(getDifferenceInMinutes('', start)).toBeNull();
});

// A competition's name must match closely enough: 'NBAX' falls back to the icon of its sport. A
// sport without special treatment lends its own id to the icon's name.
it.each([
  ['americanfootball', 'Super Bowl LIX', 'brand_nfl'],
  ['basketball', 'NBAX', 'sports_basketball'],
  ['football', '', 'sports_soccer'],
  ['curling', '', 'sports_curling'],
])('gives %s %s the icon %s', (sport, competition, icon) => {
  expect(buildVuiCompetitionSportIconName(sport, competition)).toBe(icon);
});
